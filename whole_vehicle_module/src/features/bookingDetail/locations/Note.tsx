/*
 * Shows a stop's note either as plain text or as a box that opens NoteModal for editing. Note
 * picks the variant from the state of the booking and the stop, and it owns the open flag, so the
 * modal's state takes part in that choice. Saving goes through updateLocations, and the result
 * returns to the modal by the reply callback. Sending in chat dispatches openDriverChat instead
 * and leaves the stored note alone.
 */
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { commonStyles } from '@common/ui/commonStyles';
import { NormalText } from '@common/ui/Text';
import { useIsFocused } from '@react-navigation/native';
import { openDriverChat } from '@vehicle/booking/commands/chats';
import { updateLocations } from '@vehicle/booking/commands/stopCommands';
import { useBookingCancelledOrCompleted } from '@vehicle/booking/hooks/rules';
import { isDropped } from '@vehicle/booking/state/failures';
import { NoteModal } from '@vehicle/popups/NoteModal';
import { translate } from '@vehicle/translate';
import { TextWithMore } from '@vehicle/ui/TextWithMore';
import { type ReactNode, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useIsStopFailed, useStopField } from './useStopField';

type NoteProps = { position: number; iconLabel: string; isExpanded: boolean };

const NoteLine = ({ children }: { children: ReactNode }) => (
  <View style={[commonStyles.itemContainer, styles.line]}>
    <View style={commonStyles.itemRightContent}>{children}</View>
  </View>
);

const ReadOnlyNote = ({ position, isExpanded }: NoteProps) => {
  const description = useStopField(position, 'description');
  const status = useStopField(position, 'status');
  const isOver = useBookingCancelledOrCompleted();
  // A folded card drops the note once the stop has any status or the booking is over; an expanded
  // one shows it whenever there is text.
  if (!description || (!isExpanded && (isOver || status))) return null;
  return (
    <NoteLine>
      <TextWithMore description={description} testID="tv_note" />
    </NoteLine>
  );
};

type EditableNoteProps = NoteProps & { isOpen: boolean; setOpen: (isOpen: boolean) => void };

const EditableNote = ({ position, iconLabel, isOpen, setOpen }: EditableNoteProps) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const description = useStopField(position, 'description') ?? '';
  // useState takes the description on the first render alone; after that, the text shown changes
  // through save.
  const [text, setText] = useState(description);
  const placeholder = translate('optionalNoteToDriver');

  const save = async (note: string, reply: (hasFailed: boolean) => void) => {
    // Compared with the stored description, not with the text on screen. An empty note passes even
    // when the description is empty too, so clearing is sent each time.
    if (note && note === description) return;
    const outcome = await dispatch(updateLocations({ note, position }));
    // A rejected thunk still resolves the dispatch, so failure is read from the returned action
    // instead of being caught.
    const hasFailed = updateLocations.rejected.match(outcome);
    // The first press is still at it.
    if (hasFailed && isDropped(outcome.payload)) return;
    // After a failure the box keeps its old text, and the modal learns of it through reply.
    if (!hasFailed) setText(note);
    reply(hasFailed);
  };

  return (
    <NoteLine>
      <TouchableOpacity
        accessibilityRole="button"
        onPress={() => setOpen(true)}
        style={styles.box}
        testID="note_wrap"
      >
        <NormalText
          size={14}
          italic={!text}
          color={text ? undefined : Colors.gray1}
          numberOfLines={1}
          testID="tv_note"
        >
          {text || placeholder}
        </NormalText>
      </TouchableOpacity>
      {isOpen && (
        <NoteModal
          fromDetail
          position={position}
          iconLabel={iconLabel}
          note={text}
          placeholder={placeholder}
          isCovered={!isFocused}
          onSave={save}
          onSendInChat={(note) => dispatch(openDriverChat(note))}
          onClose={() => setOpen(false)}
        />
      )}
    </NoteLine>
  );
};

/** The customer's note to the driver, which can be changed until the driver is there. */
export const Note = (props: NoteProps) => {
  const isOver = useBookingCancelledOrCompleted();
  const hasArrived = useStopField(props.position, 'arrived_at');
  const isFailed = useIsStopFailed(props.position);
  // Held here because the choice of variant depends on it: closing the modal after an arrival is
  // what switches the box to ReadOnlyNote.
  const [isOpen, setOpen] = useState(false);
  // An arrival doesn't take away what is being typed: it can still go to the chat.
  if ((isOver || hasArrived || isFailed) && !isOpen) return <ReadOnlyNote {...props} />;
  return <EditableNote {...props} isOpen={isOpen} setOpen={setOpen} />;
};

const styles = StyleSheet.create({
  line: { marginTop: 10 },
  box: {
    padding: 10,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.grayBorder,
    backgroundColor: Colors.white,
  },
});
