/*
 * Builds the popups that rise from the foot of the screen: a white ground with round upper
 * corners, an optional badge on its top edge, text that scrolls and buttons below it. `Notice`
 * puts these together on a `Sheet`, with the footer outside the scroll view, so long text scrolls
 * while the buttons stay put. The button components build on one another: `BackAnd` uses
 * `OutlinedButton`, which uses `SheetButton`, which styles the common `Button`.
 */
import { Button, type ButtonProps } from '@common/ui/Button';
import { SheetScrollView } from '@common/ui/SheetScrollView';
import { shadowStyle } from '@common/ui/sizes';
import { Text } from '@common/ui/Text';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { translate } from '../translate';
import { MaritimeColors } from './colors';

/**
 * The badge's side. The sheet's top margin, the padding under the badge and the badge's own offset
 * are worked out from it, so they move together when it changes.
 */
const BADGE = 64;

/** A popup's buttons can still be pressed while it slides out. */
export const CLOSING_MS = 500;

/** The white ground of a popup. It leaves the status bar free, however long it gets. */
export const Sheet = ({
  children,
  style,
}: {
  children: ReactNode;
  /**
   * Comes last in the style list, so it wins over the sheet's own margin and padding. `Notice`
   * sets its top padding this way.
   */
  style?: StyleProp<ViewStyle>;
}) => {
  // With a top inset of 47 the margin is 47 + 32 = 79: the badge's upper half fills the 32 and
  // ends right below the status bar. The bottom inset becomes padding, so the white reaches the
  // screen's edge while the content stays above it.
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.sheet, { marginTop: top + BADGE / 2, paddingBottom: bottom }, style]}>
      {children}
    </View>
  );
};

/** A round picture that straddles the top edge of what holds it. */
export const Badge = ({ children, flat = false }: { children: ReactNode; flat?: boolean }) => (
  <View style={[styles.badge, flat ? styles.flatBadge : shadowStyle.ELEVATION_4]}>{children}</View>
);

/**
 * Without a `badge` the sheet takes the smaller top padding, and without a `footer` its padded box
 * is left out too.
 */
type NoticeProps = { badge?: ReactNode; title: string; children?: ReactNode; footer?: ReactNode };

/** A title, something to read, and buttons that stay in reach on a small screen. */
export const Notice = ({ badge, title, children, footer }: NoticeProps) => (
  <Sheet style={badge ? styles.underBadge : styles.plain}>
    {badge}
    <SheetScrollView style={styles.body} contentContainerStyle={styles.content}>
      <Text h4 medium accessibilityRole="header" style={styles.centred}>
        {title}
      </Text>
      {children}
    </SheetScrollView>
    {footer && <View style={styles.footer}>{footer}</View>}
  </Sheet>
);

export const Message = ({ children, color }: { children: ReactNode; color?: string }) => (
  <Text h5 color={color} style={styles.centred}>
    {children}
  </Text>
);

/** The light grey strip that names a list. */
export const TitleBand = ({ title, children }: { title: string; children?: ReactNode }) => (
  <View style={styles.band}>
    {children}
    <Text h5 medium accessibilityRole="header" style={styles.shrink}>
      {title}
    </Text>
  </View>
);

/**
 * `btnType` stands before the spread, so a caller may change it. `containerStyle` stands after it
 * and is fixed, while `buttonStyle` and `titleStyle` are added after the defaults and win over
 * them.
 */
export const SheetButton = ({ buttonStyle, titleStyle, ...button }: ButtonProps) => (
  <Button
    btnType="primary"
    {...button}
    containerStyle={styles.grow}
    buttonStyle={[styles.button, styles.grow, buttonStyle]}
    titleStyle={[styles.buttonTitle, titleStyle]}
  />
);

/**
 * `btnType` and `buttonStyle` stand after the spread, so the outline is kept whatever the caller
 * passes. A caller's `titleStyle` comes after `color` and can override it.
 */
export const OutlinedButton = ({
  border = MaritimeColors.warmGrey,
  color = MaritimeColors.black,
  titleStyle,
  ...button
}: ButtonProps & { border?: string; color?: string }) => (
  <SheetButton
    {...button}
    btnType="secondary"
    buttonStyle={{ borderColor: border }}
    titleStyle={[{ color }, titleStyle]}
  />
);

/** "Back", and beside it a button of the same width. */
export const BackAnd = ({ onBack, children }: { onBack: () => void; children: ReactNode }) => (
  <View style={styles.pair}>
    <View style={styles.half}>
      <OutlinedButton testID="btn_popup_back" title={translate('back')} onPress={onBack} />
    </View>
    <View style={styles.half}>{children}</View>
  </View>
);

/**
 * `underBadge` pads 64 / 2 + 12 = 44: the badge's lower half takes 32 and leaves 12 above the
 * title. `flatBadge` is laid over `badge`, so its -30 and 60 replace the -32 and 64. `flexShrink`
 * on the sheet lets a long one give way, and `flexGrow: 0` on the body keeps a short text from
 * stretching it.
 */
const styles = StyleSheet.create({
  sheet: {
    flexShrink: 1,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: MaritimeColors.white,
  },
  underBadge: { paddingTop: BADGE / 2 + 12 },
  plain: { paddingTop: 24 },
  badge: {
    position: 'absolute',
    top: -BADGE / 2,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: BADGE,
    height: BADGE,
    borderRadius: BADGE / 2,
    backgroundColor: MaritimeColors.white,
  },
  flatBadge: {
    top: -30,
    width: 60,
    height: 60,
    borderWidth: 1,
    borderColor: MaritimeColors.whiteTwo,
  },
  body: { flexGrow: 0 },
  content: { gap: 12, paddingHorizontal: 20, paddingBottom: 20 },
  centred: { textAlign: 'center' },
  footer: { gap: 12, paddingHorizontal: 20, paddingBottom: 16 },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 20,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: MaritimeColors.whiteSix,
  },
  shrink: { flexShrink: 1 },
  button: { minHeight: 48, borderRadius: 6 },
  // Beside a button whose title wraps, it is just as high.
  grow: { flexGrow: 1 },
  buttonTitle: { fontSize: 16, textAlign: 'center' },
  pair: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
