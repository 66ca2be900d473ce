/*
 * Asks whether the document return should be changed and decides what a tap on the edit button
 * does. While a driver is being found, the tap only calls back for a toast. Otherwise it opens the
 * document return screen for editing, provided that the booking allows it and this screen is in
 * front.
 */
import { FTL_STATUS, type FtlStatus } from '@common/booking/enums';
import { oneOf } from '@common/booking/statusGroups';
import { pushRoute } from '@common/navigation/navigation';
import { Modules } from '@common/navigation/routes';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { useIsFocused } from '@react-navigation/native';
import { useBookingStatus } from '@vehicle/booking/hooks/fields';
import { useIsEnableEditButton } from '@vehicle/booking/hooks/rules';
import { translate } from '@vehicle/translate';
import { Button } from '@vehicle/ui/Button';
import { StyleSheet, View } from 'react-native';

const isFindingDriver = oneOf<FtlStatus>(
  FTL_STATUS.assigning_driver,
  FTL_STATUS.cs_finding_driver,
  FTL_STATUS.locating_driver,
);

type EditProps = { showToastOnEdit: () => void };

/**
 * The button stays pressable when editing is refused; only its grey text shows the difference.
 */
const EditButton = ({ showToastOnEdit }: EditProps) => {
  const status = useBookingStatus();
  const isAllowed = useIsEnableEditButton();
  // A second tap must not open a second screen.
  const isShown = useIsFocused();
  // The search for a driver is tested first, so its toast appears even where editing is not
  // allowed. In the other statuses a refused tap does nothing.
  const edit = () => {
    if (isFindingDriver(status)) showToastOnEdit();
    else if (isAllowed && isShown) {
      pushRoute(Modules.DOCUMENT_RETURN, { navigateFromDetail: true, mode: 'editable' });
    }
  };
  return (
    <Button
      title={translate('editBooking')}
      onPress={edit}
      containerStyle={styles.button}
      textStyle={!isAllowed && styles.refused}
      testID="btn_edit"
    />
  );
};

/** Leads from the view into editing. */
export const EditPanel = (props: EditProps) => (
  <View style={styles.panel}>
    <NormalText size={14} style={styles.question} testID="tv_edit_description">
      {translate('wantToMakeChangesToDocumentReturn/CODinformation?')}
    </NormalText>
    <EditButton {...props} />
  </View>
);

const styles = StyleSheet.create({
  panel: {
    gap: 12,
    marginTop: 20,
    marginHorizontal: 20,
    padding: 15,
    borderRadius: 6,
    backgroundColor: Colors.greyThree,
  },
  question: { textAlign: 'center' },
  button: { borderWidth: 1, borderColor: Colors.gray1, backgroundColor: Colors.white },
  refused: { color: Colors.warmGrey },
});
