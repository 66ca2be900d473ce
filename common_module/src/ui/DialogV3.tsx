/*
 * Shows a card at the lower edge of a dimmed window, with an icon on a coloured band above it. The
 * card holds the caller's element, or else scrolling texts with one button below them. Band and
 * card are separate views given the same fill, so they look like one surface. No state is kept:
 * the button and the back button only report to the caller, which changes `isVisible`.
 */
import { NativeModal } from '@common/platform/NativeModal';
import { isValidElement, type ReactNode, useContext } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Button } from './Button';
import { Colors } from './colors';
import type { DialogV1Props } from './DialogV1';
import { KarvellonIcon } from './drawings';
import { IconBadge } from './IconBadge';
import { shadowStyle } from './sizes';
import { Text } from './Text';
import { useTheme } from './theme';

/**
 * `onBackdropPress` and `body` are declared anew below instead of being picked, because they
 * behave differently here.
 */
export type DialogV3Props = Pick<
  DialogV1Props,
  | 'isVisible'
  | 'animationType'
  | 'icon'
  | 'removeBody'
  | 'bodyStyle'
  | 'title'
  | 'titleStyle'
  | 'description'
  | 'descriptionStyle'
> & {
  /** Called for the system's back button only; tapping the dimmed area does nothing. */
  onBackdropPress?: () => void;
  /**
   * Colours the band and the card together; without it both take the theme's `grass`.
   */
  backgroundColor?: string;
  /** Takes the place of the texts and the button, if it is an element. */
  body?: ReactNode;
  /**
   * An empty string counts as missing, so the button then reads "Back".
   */
  buttonTitle?: string;
  onButtonPress?: () => void;
  /**
   * Applies to the built-in button only, which fades to half opacity while its title stays white.
   * An element given as `body` replaces that button too.
   */
  buttonDisabled?: boolean;
};

/** A card at the bottom of the screen under a round icon. Its caller opens and closes it. */
export const DialogV3 = ({
  isVisible = false,
  animationType = 'fade',
  onBackdropPress,
  backgroundColor,
  icon,
  removeBody = false,
  body,
  bodyStyle,
  title,
  titleStyle,
  description,
  descriptionStyle,
  buttonTitle,
  onButtonPress,
  buttonDisabled = false,
}: DialogV3Props) => {
  const { color, textStyle } = useTheme();
  // Reads the context directly because it may be null: outside a provider the bottom inset becomes
  // 0, where `useSafeAreaInsets` would throw.
  const insets = useContext(SafeAreaInsetsContext);
  // A `bodyStyle` with its own background comes after this in the card's styles and would recolour
  // the card but not the band.
  const filled = { backgroundColor: backgroundColor ?? color.grass };
  // `onRequestClose` and the screen reader's escape gesture share one callback. The dimmed area is
  // a plain view without a press handler. With `removeBody` the band and its icon remain.
  return (
    <NativeModal
      visible={isVisible}
      transparent
      animationType={animationType}
      onRequestClose={onBackdropPress}
    >
      <View
        style={[styles.window, { paddingBottom: insets?.bottom ?? 0 }]}
        accessibilityViewIsModal
        onAccessibilityEscape={onBackdropPress}
      >
        <View style={[styles.band, filled]}>
          <IconBadge style={[styles.icon, shadowStyle.ELEVATION_3]}>
            {icon ?? <KarvellonIcon />}
          </IconBadge>
        </View>
        {!removeBody && (
          <View style={[styles.card, filled, bodyStyle]}>
            {isValidElement(body) ? (
              body
            ) : (
              <>
                <ScrollView
                  alwaysBounceVertical={false}
                  style={styles.shrink}
                  contentContainerStyle={styles.texts}
                >
                  {title ? (
                    <Text
                      h4
                      medium
                      color={Colors.sunflowerYellow}
                      style={[styles.centred, titleStyle]}
                    >
                      {title}
                    </Text>
                  ) : null}
                  {description ? (
                    <Text h5 color={Colors.white} style={[styles.centred, descriptionStyle]}>
                      {description}
                    </Text>
                  ) : null}
                </ScrollView>
                <Button
                  type="clear"
                  size="md"
                  title={buttonTitle || 'Back'}
                  onPress={onButtonPress}
                  disabled={buttonDisabled}
                  containerStyle={styles.buttonPlace}
                  buttonStyle={styles.button}
                  titleStyle={{ color: Colors.white, fontFamily: textStyle.weight.medium }}
                  disabledStyle={styles.disabled}
                  disabledTitleStyle={{ color: Colors.white }}
                />
              </>
            )}
          </View>
        )}
      </View>
    </NativeModal>
  );
};

/**
 * The icon's negative margin lifts it by 24 over the band's upper edge, into the 64 kept free
 * above. That margin also stops a tall card from reaching the top of the window. `card` and
 * `shrink` give way when space runs out, so the texts scroll and the button below them stays in
 * view. The band rounds the upper corners and the card the lower ones, which completes the single
 * shape.
 */
const styles = StyleSheet.create({
  window: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(1,1,1, 0.5)' },
  band: {
    height: 40,
    marginTop: 64,
    justifyContent: 'center',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
  icon: { marginTop: -24, marginBottom: 0 },
  card: { flexShrink: 1, borderBottomLeftRadius: 16, borderBottomRightRadius: 16 },
  shrink: { flexShrink: 1, flexGrow: 0 },
  texts: { padding: 16, gap: 8 },
  centred: { textAlign: 'center' },
  buttonPlace: { marginHorizontal: 16, marginBottom: 16 },
  button: { borderWidth: 1, borderRadius: 8, borderColor: Colors.warmGrey },
  disabled: { opacity: 0.5 },
});
