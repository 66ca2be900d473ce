/*
 * Draws one driver of the list: a summary on the left and, on the right, whatever the driver's
 * state allows, which is a conflict label, an assign toggle or a link to the unmet requirements.
 * Two flags, showBlock and is_requirement_met, choose both the right side and the background, and
 * showBlock wins in both places. A blocked driver also gets the free-time picker under the row.
 * Assigning goes out through onAssign, while unassigning and the requirements popup are dispatched
 * here.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import type { ServerPopup } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { isSameId } from '@common/utils/isSameId';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { onUnAssignDriver } from '@vehicle/features/createBooking/state/createBookingSlice';
import { useVehicleSelector } from '@vehicle/features/createBooking/state/selectors';
import type { PreferenceDriver } from '@vehicle/features/createBooking/state/types';
import { translate } from '@vehicle/translate';
import { memo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { DriverSummary } from '../DriverSummary';
import { getDriverOrFleetInfo } from '../driverInfo';
import { SmallButton } from '../SmallButton';
import { ScheduleConflict } from './ScheduleConflict';

type ChoiceProps = { driver: PreferenceDriver; onAssign: (driver: PreferenceDriver) => void };

const Obstacle = ({ text }: { text: string }) => (
  <NormalText size={14} color={Colors.redSecondary} style={styles.obstacle}>
    {text}
  </NormalText>
);

const Choice = ({ driver, onAssign }: ChoiceProps) => {
  const dispatch = useAppDispatch();
  // Selects a yes or no instead of the assigned driver, so a new assignment makes this selector
  // render again only the rows whose answer flips.
  const isAssigned = useVehicleSelector(({ createBooking }) =>
    isSameId(createBooking.assignDriver?.id, driver.id),
  );
  // Stays below the hooks: showBlock can change between renders, and React needs the same hooks to
  // run in each of them.
  if (driver.showBlock) return <Obstacle text={translate('scheduleConflict')} />;
  if (driver.is_requirement_met) {
    return (
      <SmallButton
        title={translate(isAssigned ? 'selected' : 'assign')}
        isFilled={isAssigned}
        onPress={() => (isAssigned ? dispatch(onUnAssignDriver(driver)) : onAssign(driver))}
        testID="btn_assign"
      />
    );
  }
  // Hands over only the id and the name. The popup fetches the reasons itself by that id.
  const explain = () =>
    dispatch(
      openLayer({
        name: LAYER_NAME.REQUIREMENTS_NOT_MET,
        childProps: { id: driver.id, driverName: getDriverOrFleetInfo(driver).name },
        modalProps: { allowCollapse: false },
      }),
    );
  return (
    <TouchableOpacity
      accessibilityRole="button"
      hitSlop={10}
      onPress={explain}
      testID="btn_requirements"
    >
      <Obstacle text={translate('requirements')} />
      <View style={styles.notMet}>
        <Obstacle text={translate('notMet')} />
        <Icons.QuestionIcon />
      </View>
    </TouchableOpacity>
  );
};

type DriverRowProps = ChoiceProps & { explanation?: ServerPopup };

/**
 * A driver who is neither blocked nor short of a requirement gets false as the style, which React
 * Native ignores, so the row keeps no background of its own.
 */
export const DriverRow = memo(({ driver, onAssign, explanation }: DriverRowProps) => (
  <View
    style={driver.showBlock ? styles.busy : !driver.is_requirement_met && styles.unfit}
    testID={`driver_${driver.id}`}
  >
    <View style={styles.row}>
      <DriverSummary driver={driver} />
      <Choice driver={driver} onAssign={onAssign} />
    </View>
    {driver.showBlock ? <ScheduleConflict driver={driver} explanation={explanation} /> : null}
    <View style={styles.line} />
  </View>
));

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 15 },
  busy: { backgroundColor: Colors.tomatoFour },
  unfit: { backgroundColor: Colors.whiteSix },
  line: { height: 1, backgroundColor: Colors.grayBorder },
  obstacle: { textAlign: 'right' },
  notMet: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 5 },
});
