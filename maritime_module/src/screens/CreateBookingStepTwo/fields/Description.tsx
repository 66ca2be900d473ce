/*
 * Draws the text field for an item's goods description, bound to the form. If the field is empty
 * when it mounts, it receives the usual text from the server configuration, and from then on it
 * changes only with the form's own value. Locked and faulty fields are marked by styles laid over
 * the basic box.
 */
import { markInvalid } from '@common/ui/spoken';
import { useSelector } from '@maritime/state/hooks';
import { selectGoodsDescription } from '@maritime/state/serverConfig/selectors';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useFieldController } from './controllers';
import { type FieldProps, fieldStyles, INPUT_HEIGHT } from './layout';
import { SectionTitle } from './SectionTitle';

export const Description = ({ index, editable }: FieldProps) => {
  const { value, error, onChange } = useFieldController('description', index);
  const usual = useSelector(selectGoodsDescription)?.text;

  // Only once: a description that the customer has cleared stays clear.
  const prefill = useEffectEvent(() => {
    // A description already in the form is kept. Null, undefined and an empty string count as
    // none.
    if (usual && !value) onChange(usual);
  });
  // The effect event reads the current text and value without being a dependency, which is what
  // allows the empty list here.
  useEffect(() => prefill(), []);

  return (
    <View>
      <SectionTitle title={translate('description')} error={error} />
      <TextInput
        accessibilityLabel={translate('description')}
        {...markInvalid(error)}
        editable={editable}
        maxLength={500}
        multiline
        onChangeText={onChange}
        style={[fieldStyles.text, styles.box, !editable && styles.locked, error && styles.error]}
        testID={`txtDescription_${index}`}
        value={value ?? ''}
      />
    </View>
  );
};

/**
 * The box grows with its text from one and a half input heights up to 112. The error style is
 * applied after the locked one, so its background wins when a field is both.
 */
const styles = StyleSheet.create({
  box: {
    minHeight: INPUT_HEIGHT * 1.5,
    maxHeight: 112,
    paddingVertical: 10,
    paddingHorizontal: 12,
    textAlignVertical: 'top',
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MaritimeColors.whiteTwo,
    backgroundColor: MaritimeColors.white,
  },
  locked: { backgroundColor: MaritimeColors.whiteTwo },
  error: { borderColor: MaritimeColors.red, backgroundColor: 'rgba(244, 67, 54, 0.05)' },
});
