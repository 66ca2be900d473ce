/*
 * Builds a dialog from a dimmed backdrop, a round icon, a card and a row of buttons, each of the
 * last three removable. The card shows the caller's element or else a title and description that
 * scroll when they are too long. The same tree is either returned as it is or put into a
 * transparent native window. No state is kept: presses go straight to the caller's callbacks, and
 * the caller changes `isVisible`.
 */
import { NativeModal } from '@common/platform/NativeModal';
import { isValidElement, type ReactNode } from 'react';
import {
  type ModalProps,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Button } from './Button';
import { Colors } from './colors';
import { KarvellonIcon } from './drawings';
import { IconBadge } from './IconBadge';
import { shadowStyle } from './sizes';
import { spoken } from './spoken';
import { Text } from './Text';

/** Every other property goes to the modal window and wins over the template's own. */
export type DialogV1Props = Omit<ModalProps, 'visible' | 'children' | 'style'> & {
  /**
   * Decides only about the window. A missing value counts as closed.
   */
  isVisible?: boolean;
  /** Draws the dialog in the caller's own layout, without a window and whatever `isVisible` says. */
  useNormalView?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  backdropOpacity?: number;
  /**
   * Also called for a screen reader's escape gesture. Without it the backdrop takes no action and
   * is not exposed to a screen reader. The system's back button is separate and comes through
   * `onRequestClose` among the window's properties.
   */
  onBackdropPress?: () => void;
  /**
   * Without the icon, the card's top padding falls from 44 to the usual 20, as no room is needed
   * under the badge.
   */
  removeHeader?: boolean;
  icon?: ReactNode;
  /**
   * Takes away the whole card, whether it would hold an element or the texts.
   */
  removeBody?: boolean;
  /** Takes the place of the texts, if it is an element. */
  body?: ReactNode;
  bodyStyle?: StyleProp<ViewStyle>;
  /**
   * Applies to the wrapper around a given element or, with the texts, to the content of the scroll
   * view.
   */
  bodyContentStyle?: StyleProp<ViewStyle>;
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  description?: string;
  descriptionStyle?: StyleProp<TextStyle>;
  /**
   * Removes the row even if `footer` is given.
   */
  removeFooter?: boolean;
  /** Takes the place of the buttons, if it is an element. */
  footer?: ReactNode;
  footerStyle?: StyleProp<ViewStyle>;
  /** Leaves the button out. */
  leftBtnDisabled?: boolean;
  leftButtonTitle?: string;
  onLeftBtnPress?: () => void;
  /**
   * Leaves the button out, as on the left; it doesn't grey it out. The remaining button then takes
   * the full width.
   */
  rightBtnDisabled?: boolean;
  rightButtonTitle?: string;
  /** The button shows a spinner, and takes no press. */
  isRightBtnLoading?: boolean;
  onRightBtnPress?: () => void;
};

/** A card under a round icon, with a row of two buttons. Its caller opens and closes it. */
export const DialogV1 = ({
  isVisible = false,
  useNormalView = false,
  containerStyle,
  backdropOpacity,
  onBackdropPress,
  removeHeader = false,
  icon,
  removeBody = false,
  body,
  bodyStyle,
  bodyContentStyle,
  title,
  titleStyle,
  description,
  descriptionStyle,
  removeFooter = false,
  footer,
  footerStyle,
  leftBtnDisabled = false,
  leftButtonTitle = 'Back',
  onLeftBtnPress,
  rightBtnDisabled = false,
  rightButtonTitle = 'Done',
  isRightBtnLoading = false,
  onRightBtnPress,
  ...windowProps
}: DialogV1Props) => {
  // The backdrop comes first so that the icon, card and buttons are painted over it and get their
  // own presses. Only an element replaces the default content: a plain string as `body` is not
  // one, so title and description are shown instead. An empty title or description adds no line
  // and no gap.
  const dialog = (
    <View
      style={[styles.container, containerStyle]}
      accessibilityViewIsModal
      onAccessibilityEscape={onBackdropPress}
    >
      <Pressable
        testID="dialog_backdrop"
        accessible={Boolean(onBackdropPress)}
        accessibilityRole="button"
        accessibilityLabel={spoken('close')}
        onPress={onBackdropPress}
        style={[StyleSheet.absoluteFill, styles.backdrop, { opacity: backdropOpacity || 0.5 }]}
      />
      {!removeHeader && (
        <IconBadge style={shadowStyle.ELEVATION_5}>{icon ?? <KarvellonIcon />}</IconBadge>
      )}
      {!removeBody && (
        <View style={[styles.card, !removeHeader && styles.underIcon, bodyStyle]}>
          {isValidElement(body) ? (
            <View style={[styles.shrink, bodyContentStyle]}>{body}</View>
          ) : (
            <ScrollView
              alwaysBounceVertical={false}
              style={styles.shrink}
              contentContainerStyle={[styles.texts, bodyContentStyle]}
            >
              {title ? (
                <Text size={14} color={Colors.sunflowerYellow} style={[styles.text, titleStyle]}>
                  {title}
                </Text>
              ) : null}
              {description ? (
                <Text size={16} color={Colors.white} style={[styles.text, descriptionStyle]}>
                  {description}
                </Text>
              ) : null}
            </ScrollView>
          )}
        </View>
      )}
      {!removeFooter && (
        <View style={[styles.footer, footerStyle]} testID="dialog_footer">
          {isValidElement(footer) ? (
            footer
          ) : (
            <>
              {!leftBtnDisabled && (
                <Button
                  btnType="primary"
                  size="md"
                  title={leftButtonTitle}
                  onPress={onLeftBtnPress}
                  containerStyle={styles.button}
                  buttonStyle={[styles.panel, { backgroundColor: Colors.warmGrey }]}
                  testID="dialog_left"
                />
              )}
              {!rightBtnDisabled && (
                <Button
                  btnType={isRightBtnLoading ? 'secondary' : 'primary'}
                  size="md"
                  title={rightButtonTitle}
                  onPress={onRightBtnPress}
                  containerStyle={styles.button}
                  buttonStyle={[styles.panel, { backgroundColor: Colors.white }]}
                  titleStyle={{ color: Colors.grass }}
                  loading={isRightBtnLoading}
                  testID="dialog_right"
                />
              )}
            </>
          )}
        </View>
      )}
    </View>
  );
  // The window's properties, such as `onRequestClose`, go unused on this path.
  if (useNormalView) return dialog;
  // The order of the properties matters: those before the spread are defaults that a caller may
  // override, for example with `animationType="slide"`, while `visible` after it always follows
  // `isVisible`.
  return (
    <NativeModal transparent animationType="fade" {...windowProps} visible={isVisible}>
      {dialog}
    </NativeModal>
  );
};

/**
 * `container` keeps 48 free above and below. `card` and `shrink` may both shrink, so that a long
 * description scrolls inside the card and doesn't push the buttons off the screen. `flexGrow: 0`
 * keeps a short text from stretching the card.
 */
const styles = StyleSheet.create({
  container: { flex: 1, justifyContent: 'center', paddingHorizontal: 20, paddingVertical: 48 },
  backdrop: { backgroundColor: 'black' },
  card: { flexShrink: 1, borderRadius: 10, backgroundColor: Colors.grassFive, padding: 20 },
  underIcon: { paddingTop: 44 },
  shrink: { flexShrink: 1, flexGrow: 0 },
  texts: { gap: 8 },
  text: { textAlign: 'center' },
  footer: { flexDirection: 'row', marginTop: 10, gap: 10 },
  button: { flex: 1 },
  panel: { flexGrow: 1 },
});
