/*
 * Lists the companies as radio rows in a dialog and reports what is pressed. It holds no state: a
 * press calls `onChoose`, and the mark moves once the parent passes the new `chosenId` back.
 * Confirming hands over no id, so the parent must already hold the choice. Each row is one
 * control, with its radio button hidden from screen readers and closed to touches.
 */
import type { Company, Id } from '@common/state/types';
import { Avatar } from '@common/ui/Avatar';
import { DialogV1 } from '@common/ui/DialogV1';
import { lineLimit } from '@common/ui/largeText';
import { RadioButton } from '@common/ui/RadioButton';
import { Text } from '@common/ui/Text';
import { isSameId } from '@common/utils/isSameId';
import { Colors } from '@general/core/colors';
import { translate } from '@general/translate';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

/**
 * The parent owns both the visibility and the choice, so ignoring a callback leaves the dialog as
 * it is.
 */
type CopyPopupProps = {
  isVisible: boolean;
  companies: Company[];
  /**
   * Compared through `isSameId`, for the spoken state as well as the drawn mark, so the two agree.
   */
  chosenId?: Id | null;
  onChoose: (id?: Id | null) => void;
  /**
   * Called by the left button and by the system's request to close, such as Android's back button.
   */
  onClose: () => void;
  onConfirm: () => void;
};

/** Asks which business account gets the copies. */
export const CopyPopup = (props: CopyPopupProps) => (
  <DialogV1
    isVisible={props.isVisible}
    removeHeader
    rightButtonTitle="Confirm"
    onLeftBtnPress={props.onClose}
    onRightBtnPress={props.onConfirm}
    onRequestClose={props.onClose}
    body={
      <>
        <Text medium size={17} color={Colors.white} accessibilityRole="header" style={styles.title}>
          {translate('copyWhichAccount')}
        </Text>
        <ScrollView alwaysBounceVertical={false} accessibilityRole="radiogroup">
          {props.companies.map(({ id, name, photo_url }) => (
            <Pressable
              key={id}
              accessibilityRole="radio"
              accessibilityLabel={name ?? undefined}
              aria-checked={isSameId(id, props.chosenId)}
              onPress={() => props.onChoose(id)}
              style={styles.row}
              testID={`account_${id}`}
            >
              <Avatar rounded size={36} uri={photo_url} title={name?.charAt(0)} />
              <Text size={16} color={Colors.white} numberOfLines={lineLimit(1)} style={styles.name}>
                {name}
              </Text>
              <View aria-hidden pointerEvents="none">
                <RadioButton checked={isSameId(id, props.chosenId)} />
              </View>
            </Pressable>
          ))}
        </ScrollView>
      </>
    }
  />
);

const styles = StyleSheet.create({
  title: { textAlign: 'center', marginBottom: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52 },
  name: { flex: 1 },
});
