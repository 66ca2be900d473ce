/*
 * Shows the location note of one side as a pressable box and opens an editor for it. The text
 * lives in the form; only whether the editor is open is kept here. Saving writes to the form,
 * while closing is a separate callback, and the placeholder, type and address are passed on to the
 * editor untouched.
 */
import { Text } from '@common/ui/Text';
import { MaritimeColors } from '@maritime/ui/colors';
import { EdittingNoteModal } from '@maritime/ui/notes/EdittingNoteModal';
import { useState } from 'react';
import { TouchableOpacity } from 'react-native';
import { fields } from '../components/fields';
import type { FieldProps } from './contactForm';

type LocationDetailProps = FieldProps & {
  placeholder: string;
  type: 'Pickup' | 'Des';
  address: string;
  editable?: boolean;
  testID?: string;
};

export const LocationDetail = ({
  control,
  name,
  editable = true,
  testID,
  ...editor
}: LocationDetailProps) => {
  const [isEditing, setEditing] = useState(false);
  // An unset note comes back as an empty string, which brings up the placeholder in grey italics.
  const note = control.getValue(name);
  return (
    <>
      <TouchableOpacity
        accessibilityRole="button"
        disabled={!editable}
        onPress={() => setEditing(true)}
        style={[fields.box, fields.padded, fields.fill, !editable && fields.locked]}
        testID={testID}
      >
        <Text
          size={15}
          italic={!note}
          color={note ? undefined : MaritimeColors.warmGrey}
          numberOfLines={3}
          style={fields.fill}
        >
          {note || editor.placeholder}
        </Text>
      </TouchableOpacity>
      {isEditing && (
        <EdittingNoteModal
          {...editor}
          note={note}
          onSave={(text) => control.setValue(name, text)}
          onClose={() => setEditing(false)}
        />
      )}
    </>
  );
};
