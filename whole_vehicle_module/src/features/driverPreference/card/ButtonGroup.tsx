/*
 * Draws the driver choices as one segmented row of radio buttons. The marked segment comes from
 * the store and a press is just handed to onChoose, so the mark moves when the store's type
 * changes and not with the press. A choice that first needs a list or a popup therefore leaves the
 * old segment marked.
 */
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import { ASSIGN_DRIVER_TYPE } from '@vehicle/core/enums';
import {
  getAssignDriverType,
  useVehicleSelector,
} from '@vehicle/features/createBooking/state/selectors';
import type { AssignDriverType } from '@vehicle/features/createBooking/state/types';
import { translate } from '@vehicle/translate';
import { StyleSheet, View } from 'react-native';

const { ALL, FAVORITE, ASSIGN } = ASSIGN_DRIVER_TYPE;

/**
 * A press on the segment that is already chosen is reported too; chooseDriverType ignores it.
 */
export const ButtonGroup = ({ onChoose }: { onChoose: (type: AssignDriverType) => void }) => {
  const chosen = useVehicleSelector(getAssignDriverType);
  const canAssign = useAppSelector(
    ({ setting }) => setting.serverConfig.customer_assign_driver_toggle,
  );
  // The corner styles go by index and length, so with two types FAVORITE gets the rounded right
  // end, and with three ASSIGN does.
  const types = canAssign ? [ALL, FAVORITE, ASSIGN] : [ALL, FAVORITE];
  return (
    <View accessibilityRole="radiogroup" style={styles.row}>
      {types.map((type, index) => (
        <Touchable
          key={type}
          accessibilityRole="radio"
          aria-checked={type === chosen}
          onPress={() => onChoose(type)}
          style={[
            styles.segment,
            index === 0 ? styles.first : styles.following,
            index === types.length - 1 && styles.last,
            type === chosen && styles.chosen,
          ]}
          testID={`btn_driver_${type}`}
        >
          <NormalText
            size={14}
            medium={type === chosen}
            color={type === chosen ? Colors.greenSecondary : undefined}
            style={styles.label}
          >
            {translate(type)}
          </NormalText>
        </Touchable>
      ))}
    </View>
  );
};

const RADIUS = 6;

/**
 * The margin of -1 lays each border over its neighbour's. The chosen segment needs its zIndex for
 * that: without it the next segment, drawn later, would cover its coloured right edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  segment: {
    flex: 1,
    minHeight: 44,
    justifyContent: 'center',
    padding: 4,
    borderWidth: 1,
    borderColor: Colors.grayBorder,
  },
  first: { borderTopLeftRadius: RADIUS, borderBottomLeftRadius: RADIUS },
  // Neighbours share one line.
  following: { marginLeft: -1 },
  last: { borderTopRightRadius: RADIUS, borderBottomRightRadius: RADIUS },
  chosen: { zIndex: 1, borderColor: Colors.grassThree, backgroundColor: Colors.grassTen },
  label: { textAlign: 'center' },
});
