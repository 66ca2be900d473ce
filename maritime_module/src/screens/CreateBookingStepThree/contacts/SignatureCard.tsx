/*
 * Draws the checkbox that asks for a signature. The choice is one value for the whole shipment and
 * not one per side, which is why the card stands above both contacts; the section shows it for
 * door to door only.
 */
import { CheckBox } from '@common/ui/CheckBox';
import { Text } from '@common/ui/Text';
import { useEditFields } from '@maritime/state/bookingDetail/editHooks';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { StyleSheet, View } from 'react-native';
import { fields } from '../components/fields';
import { SECTION_PADDING } from '../components/Section';
import type { ContactForm } from './contactForm';

/**
 * The checked value is a real boolean even for a booking without one, because useContactForm
 * converts null and undefined when it starts.
 */
export const SignatureCard = ({ formControl }: { formControl: ContactForm }) => {
  // While editing is not allowed, the box keeps its value but cannot be pressed.
  const isEnabled = useEditFields().requireSignature;
  return (
    <CheckBox
      size={20}
      accessibilityLabel={translate('requireSignature')}
      checked={formControl.values.requireSignature}
      disabled={!isEnabled}
      onPress={formControl.toggleSignature}
      title={
        <View style={fields.fill}>
          <Text medium size={15}>
            {translate('requireSignature')}
          </Text>
          <Text size={12} color={MaritimeColors.warmGreyTwo}>
            {translate('applyToAllLocation')}
          </Text>
        </View>
      }
      containerStyle={styles.row}
      disabledContainerStyle={fields.locked}
      testID="cb_require_signature"
    />
  );
};

const styles = StyleSheet.create({
  row: {
    padding: SECTION_PADDING,
    borderBottomWidth: 1,
    borderBottomColor: MaritimeColors.whiteThree,
  },
});
