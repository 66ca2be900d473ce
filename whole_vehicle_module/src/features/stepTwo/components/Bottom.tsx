/*
 * Draws the bar at the foot of the screen with the price tally and the buttons, and the spacer
 * that an edited booking needs further up. Without an onPress the main button dispatches
 * nextToStepThree with the navigation object; a screen that passes its own onPress takes over that
 * press entirely. Both components ask checkNormalEdit, so the back button and the spacer depend on
 * the same condition.
 */
import { useAppNavigation } from '@common/navigation/navigation';
import { CREATE_STACK } from '@common/navigation/routes';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { TallyBar } from '@vehicle/features/createBooking/price/TallyBar';
import {
  checkNormalEdit,
  useVehicleSelector,
} from '@vehicle/features/createBooking/state/selectors';
import { nextToStepThree } from '@vehicle/features/createBooking/steps/nextToStepThree';
import { translate } from '@vehicle/translate';
import { Button } from '@vehicle/ui/Button';
import { EDIT_LABEL_HEIGHT } from '@vehicle/ui/layout';
import { StyleSheet, View } from 'react-native';

type BottomProps = {
  /** A key of the module's texts. */
  title?: string;
  /**
   * Goes on the main button; the back button has its own fixed one.
   */
  testID?: string;
  /** In place of going on to step three. */
  onPress?: () => void;
  /**
   * Leaves out the tally and gives the row of buttons a top margin of 6 in its place.
   */
  hideTally?: boolean;
};

/** The foot of steps two and three. */
export const Bottom = ({ title = 'next', testID, onPress, hideTally = false }: BottomProps) => {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation<{ BookingStepThreeScreen: undefined }>();
  // Outside an edit the main button stands alone and fills the row; during one, flex 1 on both
  // buttons splits the width evenly with Back.
  const isEditing = useVehicleSelector(checkNormalEdit);
  return (
    <View style={styles.bar}>
      {!hideTally && <TallyBar screen={CREATE_STACK.BOOKING_STEP_TWO} />}
      <View style={[styles.buttons, hideTally && styles.alone]}>
        {isEditing && (
          <Button
            title={translate('back')}
            onPress={navigation.goBack}
            containerStyle={[styles.button, styles.back]}
            testID="btn_back"
          />
        )}
        <Button
          title={translate(title)}
          onPress={onPress ?? (() => dispatch(nextToStepThree(navigation)))}
          containerStyle={[styles.button, styles.main]}
          textStyle={styles.mainTitle}
          testID={testID}
        />
      </View>
    </View>
  );
};

/** Room for the banner that hangs below the header while a booking is edited. */
export const Spacing = () =>
  useVehicleSelector(checkNormalEdit) ? <View style={styles.spacing} /> : null;

const styles = StyleSheet.create({
  bar: {
    paddingTop: 4,
    paddingHorizontal: 10,
    paddingBottom: 10,
    gap: 4,
    borderTopWidth: 1,
    borderTopColor: Colors.grayBorder,
    backgroundColor: Colors.white,
  },
  buttons: { flexDirection: 'row', gap: 5 },
  alone: { marginTop: 6 },
  button: { flex: 1, borderWidth: 1 },
  back: { borderColor: Colors.gray1 },
  main: { borderColor: Colors.grassThree, backgroundColor: Colors.grassThree },
  mainTitle: { color: Colors.white },
  spacing: { height: EDIT_LABEL_HEIGHT },
});
