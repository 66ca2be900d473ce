/*
 * Provides a popup card with scrolling texts and buttons below, and a full-screen area that
 * centres a popup. The two are independent: PopupArea handles taps beside its children, and
 * DialogV2 those on the dialog itself. Both call what their caller passes and hold no open or
 * closed state.
 */
import { Colors } from '@common/ui/colors';
import type { ImageSource } from '@common/ui/Image';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '@common/ui/sizes';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { type DialogButtonInputs, DialogButtons } from './DialogButtons';
import { PopupBadge } from './PopupBadge';
import { useCloseFirst } from './useCloseFirst';

type DialogV2Props = DialogButtonInputs & {
  /**
   * Needed in both forms: the buttons run it through closeFirst, and without buttons the dialog
   * calls it directly.
   */
  onClose: () => void;
  title?: string;
  subTitle?: string;
  /**
   * An element or an image source; PopupBadge receives either one.
   */
  mainIcon?: ReactNode | ImageSource;
};

/** A green card with its buttons below it. They close the popup first, and act afterwards. */
export const DialogV2 = ({ onClose, title, subTitle, mainIcon, ...buttons }: DialogV2Props) => {
  // Created even when no button is shown, since a hook must run on every render.
  const closeFirst = useCloseFirst(onClose);
  // Decides who takes the tap, by the same titles that DialogButtons checks. With a button the
  // outer Pressable is not accessible, because an accessible parent would be read as one element
  // and hide the buttons inside it. Without one, the whole dialog is announced as a single button
  // that closes it.
  const hasButtons = Boolean(buttons.firstTitleBtn || buttons.secondTitleBtn);
  return (
    // Without a button, a tap on the dialog itself closes it.
    <Pressable
      accessible={!hasButtons}
      accessibilityRole={hasButtons ? undefined : 'button'}
      accessibilityViewIsModal
      onPress={hasButtons ? undefined : onClose}
      style={styles.dialog}
      testID="popup_view"
    >
      {mainIcon ? <PopupBadge icon={mainIcon} /> : null}
      <View style={styles.card}>
        <ScrollView alwaysBounceVertical={false} style={styles.texts}>
          <View style={{ height: mainIcon ? 40 : 16 }} />
          {title ? (
            <Text size={20} medium accessibilityRole="header" style={styles.title}>
              {title}
            </Text>
          ) : (
            <View style={styles.noTitle} />
          )}
          {subTitle ? (
            <Text size={16} style={styles.subTitle}>
              {subTitle}
            </Text>
          ) : null}
        </ScrollView>
      </View>
      <DialogButtons {...buttons} closeFirst={closeFirst} style={styles.buttons} />
    </Pressable>
  );
};

/**
 * Without onPress the area beside the content does nothing and is not offered to screen readers.
 * It lies before the children, so they are drawn over it and receive their own taps.
 */
type PopupAreaProps = {
  children: ReactNode;
  /** What a tap beside the content does. */
  onPress?: () => void;
};

/** The whole screen, with a popup in its middle. */
export const PopupArea = ({ children, onPress }: PopupAreaProps) => (
  <View style={styles.area}>
    <Pressable
      accessible={Boolean(onPress)}
      accessibilityRole="button"
      accessibilityLabel={spoken('close')}
      onPress={onPress}
      style={StyleSheet.absoluteFill}
      testID="popup_outside"
    />
    {children}
  </View>
);

/**
 * The shrinking chain from dialog through card to texts keeps long content on the screen: the
 * texts scroll while the buttons stay visible. If one link could not shrink, the dialog would grow
 * past the area. The area itself starts from SCREEN_HEIGHT and may shrink or grow with its parent.
 */
const styles = StyleSheet.create({
  area: {
    width: SCREEN_WIDTH,
    flexBasis: SCREEN_HEIGHT,
    flexGrow: 1,
    flexShrink: 1,
    justifyContent: 'center',
    paddingVertical: 48,
  },
  dialog: { flexShrink: 1 },
  card: {
    flexShrink: 1,
    marginHorizontal: 20,
    paddingBottom: 20,
    borderRadius: 10,
    backgroundColor: Colors.grassFive,
  },
  texts: { flexGrow: 0, flexShrink: 1 },
  title: {
    marginBottom: 10,
    paddingHorizontal: 20,
    textAlign: 'center',
    color: Colors.sunflowerYellowTwo,
  },
  noTitle: { height: 10 },
  subTitle: { paddingHorizontal: 20, textAlign: 'center', color: Colors.white },
  buttons: { marginTop: 10, marginHorizontal: 20 },
});
