/*
 * Lays out a popup with a badge over its top edge, a scrolling text part and a fixed pair of
 * buttons below it. The caller brings the icon, the texts and both callbacks; only the label of
 * the back button is set here. The sheet keeps no state and doesn't close itself, so leaving is up
 * to `onBack` and `onAction`.
 */
import { Button } from '@common/ui/Button';
import { Colors } from '@common/ui/colors';
import { SheetScrollView } from '@common/ui/SheetScrollView';
import { Text } from '@common/ui/Text';
import { translate } from '@general/translate';
import { RoundBadge } from '@general/ui/RoundBadge';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * Half of it, 30 points, is kept free above the white sheet, and the sheet pads its content by 30
 * + 4 = 34 points. A badge at the popup's top thus straddles the edge and leaves 4 points before
 * the title. It is rendered after the sheet so that it is drawn over it.
 */
const BADGE = 60;

type BadgeSheetProps = {
  icon: ReactNode;
  title: string;
  message: string;
  /**
   * Shown under the message inside the scrolling part, so long content scrolls while the buttons
   * stay in place.
   */
  children?: ReactNode;
  actionTitle: string;
  /**
   * Called without arguments: the button wraps it, so the press event doesn't reach the caller.
   * The same goes for `onBack`.
   */
  onAction: () => void;
  onBack: () => void;
  testID: string;
};

/** A popup under a round badge, with "Back" and one way on. */
export const BadgeSheet = (props: BadgeSheetProps) => {
  const { icon, title, message, children, actionTitle, onAction, onBack, testID } = props;
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.popup} testID={testID}>
      <View style={[styles.sheet, { paddingBottom: bottom }]}>
        <SheetScrollView>
          <Text medium size={22} accessibilityRole="header" style={styles.text}>
            {title}
          </Text>
          <Text size={16} style={styles.text}>
            {message}
          </Text>
          {children}
        </SheetScrollView>
        <View style={styles.buttons}>
          <Button
            btnType="secondary"
            title={translate('back')}
            onPress={() => onBack()}
            containerStyle={styles.place}
            buttonStyle={[styles.button, styles.outlined]}
            titleStyle={styles.dark}
            testID="btn_sheet_back"
          />
          <Button
            btnType="primary"
            title={actionTitle}
            onPress={() => onAction()}
            containerStyle={styles.place}
            buttonStyle={[styles.button, styles.filled]}
            testID="btn_sheet_action"
          />
        </View>
      </View>
      <RoundBadge size={BADGE}>{icon}</RoundBadge>
    </View>
  );
};

/**
 * `flexShrink` on both the popup and the sheet lets them give way when the text is taller than the
 * room there is; React Native's default is not to shrink, which would push the buttons out. The
 * buttons have a minimum height and no fixed one, so a wrapped label can make them grow.
 */
const styles = StyleSheet.create({
  popup: { flexShrink: 1, paddingTop: BADGE / 2 },
  sheet: { flexShrink: 1, paddingTop: BADGE / 2 + 4, backgroundColor: Colors.white },
  text: { marginBottom: 12, paddingHorizontal: 20, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 10, padding: 16 },
  place: { flex: 1 },
  button: { flexGrow: 1, minHeight: 48, paddingVertical: 4, paddingHorizontal: 6 },
  outlined: { borderColor: Colors.grayBorder },
  filled: { backgroundColor: Colors.grassTwo },
  dark: { color: Colors.lightBlack },
});
