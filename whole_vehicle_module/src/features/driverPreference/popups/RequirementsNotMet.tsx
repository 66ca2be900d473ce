/*
 * Explains why a driver cannot be assigned. The dialog shows its title and the driver's name at
 * once, while the summary inside it fetches the unmet requirements and appears only when there is
 * something to say. The wording is built by a plain function apart from the component.
 */
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import type { LAYER_NAME } from '@vehicle/core/layerNames';
import type { LayerProps } from '@vehicle/core/layers';
import type { UnmetRequirements } from '@vehicle/features/createBooking/api';
import { fetchRequirmentNotMet } from '@vehicle/features/createBooking/drivers/driverOperations';
import { translate } from '@vehicle/translate';
import { DialogV1 } from '@vehicle/ui/dialogs/DialogV1';
import { Images } from '@vehicle/ui/images';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { outlined } from './looks';

/** Up to three are named; of more, two are named and the rest is counted. */
export const summarize = (unmet?: UnmetRequirements | null) => {
  const messages = unmet?.messages ?? [];
  // Covers a request still under way, a null answer and an empty list alike. Summary draws nothing
  // for this result, not even the dividing line.
  if (!messages.length) return '';
  // Anything other than 'missing', an absent type included, is labelled as a reason.
  const label = translate(unmet?.message_type === 'missing' ? 'missing' : 'reason');
  if (messages.length <= 3) return `${label}: ${messages.join(', ')}.`;
  // Five messages give the first two and a count of 3. At least four are needed to get here, so
  // the count is never below 2 and the text needs no singular.
  const message = messages.slice(0, 2).join(', ');
  return `${label}: ${translate('reasonAndOther', { message, count: messages.length - 2 })}`;
};

const Summary = ({ id }: Pick<LayerProps<LAYER_NAME.REQUIREMENTS_NOT_MET>, 'id'>) => {
  const dispatch = useAppDispatch();
  const [unmet, setUnmet] = useState<UnmetRequirements | null>();
  // Runs once, for the id present on mount. The parent uses the id as key, so another driver gets
  // a new Summary and with it a new request.
  useEffect(() => {
    dispatch(fetchRequirmentNotMet({ id })).then((outcome) => {
      // A failed request leaves the state undefined, and the dialog stays usable without a
      // summary.
      if (fetchRequirmentNotMet.fulfilled.match(outcome)) setUnmet(outcome.payload);
    });
  }, []);
  const summary = summarize(unmet);
  // The text arrives after the dialog has opened, so the live region lets Android's screen reader
  // announce it.
  return summary ? (
    <View style={styles.block} accessibilityLiveRegion="polite">
      <NormalText medium size={16} color={Colors.red_f04533} style={styles.summary}>
        {summary}
      </NormalText>
    </View>
  ) : null;
};

export const RequirementsNotMet = ({
  id,
  driverName,
  onClose,
}: LayerProps<LAYER_NAME.REQUIREMENTS_NOT_MET>) => (
  <DialogV1
    mainIcon={Images.driverPreferences}
    title={translate('requirementsNotMet')}
    subTitle={translate('doesNotMeetYourRequirements', { name: driverName })}
    customCenterView={<Summary key={id} id={id} />}
    firstTitleBtn={translate('back')}
    firstBtnContainerStyle={outlined}
    onClose={onClose}
  />
);

const styles = StyleSheet.create({
  block: {
    marginTop: 20,
    marginHorizontal: 20,
    paddingTop: 20,
    borderTopWidth: 1,
    borderTopColor: Colors.grayBorder,
  },
  summary: { textAlign: 'center' },
});
