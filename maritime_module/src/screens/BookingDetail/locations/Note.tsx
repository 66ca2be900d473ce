/*
 * Shows the note to the driver, either as folded text or as a box that opens an editing modal. The
 * editable form keeps the typed text in its own state and reports a changed one through
 * onSaveNote. While the driver is at the pickup, the pickup note is locked and its text can go to
 * the driver's chat instead.
 */
import { Colors } from '@common/ui/colors';
import { FoldedText } from '@common/ui/FoldedText';
import { NormalText } from '@common/ui/Text';
import { HEADER_STATUS } from '@maritime/core/constants';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import { useHeaderStatusId } from '@maritime/state/bookingDetail/hooks';
import { useDriverInfoForChat } from '@maritime/state/driver/hooks';
import { translate } from '@maritime/translate';
import { EdittingNoteModal } from '@maritime/ui/notes/EdittingNoteModal';
import { useState } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { CardRow } from './parts';

type NoteProps = {
  type: 'Pickup' | 'Des';
  note?: string | null;
  /**
   * Left out, the note is read-only, and without text it takes no row at all.
   */
  editable?: boolean;
  address?: string | null;
  onSaveNote?: (note: string) => void;
};

const ReadOnlyNote = ({ note }: NoteProps) =>
  note ? (
    <CardRow>
      <FoldedText text={note} more={translate('more')} moreColor={Colors.mediumGreen} />
    </CardRow>
  ) : null;

const EditableNote = ({ type, note, address, onSaveNote }: NoteProps) => {
  const status = useHeaderStatusId();
  const chat = useDriverInfoForChat();
  // Its own copy: neither a reload nor a failed save takes back what was typed.
  const [text, setText] = useState(note ?? '');
  // The modal is mounted only while this is true, so each opening starts from the current text.
  const [isOpen, setOpen] = useState(false);
  // The box still opens when locked, since the modal is also the way to the chat. The delivery
  // note stays editable at this status.
  const isLocked = type === 'Pickup' && status === HEADER_STATUS.AT_PICKUP;

  const save = (typed: string) => {
    // Compared with the saved note, not with `text`. If saving "Blue gate" over an empty note
    // fails, `note` is still empty, and saving the same words again sends them; a comparison with
    // `text` would drop that second try.
    if (typed !== (note ?? '')) onSaveNote?.(typed);
    // Set without waiting for the save, so the box shows the new words at once.
    setText(typed);
  };

  return (
    <CardRow>
      <TouchableOpacity
        accessibilityRole="button"
        onPress={() => setOpen(true)}
        style={styles.box}
        testID={`note_${type}`}
      >
        <NormalText
          size={14}
          italic={!text}
          color={text ? undefined : Colors.warmGrey}
          numberOfLines={1}
        >
          {text || translate('optionalNoteToDriver')}
        </NormalText>
      </TouchableOpacity>
      {isOpen && (
        <EdittingNoteModal
          type={type}
          address={address}
          note={text}
          placeholder={translate('locationDetail')}
          editable={!isLocked}
          onSave={save}
          onSendInChat={(prefillText) =>
            MaritimeHostBridge.openDriverChat({ ...chat, prefillText })
          }
          onClose={() => setOpen(false)}
        />
      )}
    </CardRow>
  );
};

/** The customer's note to the driver. */
export const Note = (props: NoteProps) =>
  props.editable ? <EditableNote {...props} /> : <ReadOnlyNote {...props} />;

const styles = StyleSheet.create({
  box: { padding: 10, borderWidth: 1, borderRadius: 4, borderColor: Colors.whiteTwo },
});
