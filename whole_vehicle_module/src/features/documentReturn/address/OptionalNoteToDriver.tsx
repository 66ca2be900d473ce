/*
 * Keeps the driver's note folded into a link until it is wanted, then shows a multiline field. It
 * opens on a press or as soon as there is a value, and nothing here folds it again, so clearing
 * the text leaves the field in place.
 */
import { Icons } from '@common/icons/Icons';
import { isIOS } from '@common/platform/os';
import { translate } from '@vehicle/translate';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Field } from '../Field';
import { LinkButton } from './LinkButton';

/**
 * Scrolling waits this long after focus on iOS, so that the keyboard has taken its room first.
 */
const KEYBOARD_RISES_MS = 300;

type OptionalNoteProps = {
  value: string;
  isEditable: boolean;
  onChangeText: (text: string) => void;
  scrollToBottom: () => void;
};

export const OptionalNoteToDriver = ({ scrollToBottom, ...field }: OptionalNoteProps) => {
  const [isOpen, setOpen] = useState(false);
  // Set during render, so React renders again before the link is shown; the check of isOpen is
  // what ends the loop.
  if (field.value && !isOpen) setOpen(true);
  if (!field.isEditable && !field.value) return null;

  const title = translate('optionalNoteToDriver');
  return isOpen ? (
    <Field
      {...field}
      multiline
      placeholder={title}
      onFocus={() => isIOS && setTimeout(scrollToBottom, KEYBOARD_RISES_MS)}
      style={styles.note}
      testID="edt_optional_note"
    />
  ) : (
    <LinkButton
      title={title}
      icon={(color) => <Icons.EditIcon color={color} />}
      onPress={() => setOpen(true)}
      testID="btn_optional_note"
    />
  );
};

const styles = StyleSheet.create({ note: { maxHeight: isIOS ? 104 : 120 } });
