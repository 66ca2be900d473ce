/*
 * Lays out a popup card with an overlapping badge, a scrolling body and buttons beneath, and
 * supplies the divider and the button that go with it. The caller passes the badge, body and
 * buttons as nodes, so their behaviour stays with the caller. A long body scrolls inside the card
 * while the buttons stay in view.
 */
import { Button } from '@common/ui/Button';
import { Text } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { RoundBadge } from '@general/ui/RoundBadge';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

/**
 * The card starts half a badge down, at 32, and pads its top by 32 + 6 = 38, so the title clears
 * the badge's lower half.
 */
const BADGE = 64;

type BadgeCardProps = {
  badge: ReactNode;
  title: string;
  buttons: ReactNode;
  children: ReactNode;
  testID: string;
};

/** A green card with a round badge on its top edge, and a row of buttons below it. */
export const BadgeCard = ({ badge, title, buttons, children, testID }: BadgeCardProps) => (
  <View style={styles.popup} testID={testID}>
    <View style={styles.card}>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        <Text bold size={18} color={Colors.white} accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <CardDivider />
        {children}
      </ScrollView>
    </View>
    <RoundBadge size={BADGE}>{badge}</RoundBadge>
    <View style={styles.buttons}>{buttons}</View>
  </View>
);

export const CardDivider = () => <View style={styles.divider} />;

type CardButtonProps = { title: string; onPress: () => void; isGrey?: boolean; testID: string };

/**
 * isGrey is taken out so that it does not reach Button. Each button has flex 1, so those in a row
 * share its width equally.
 */
export const CardButton = ({ isGrey, ...button }: CardButtonProps) => (
  <Button
    {...button}
    btnType="primary"
    containerStyle={styles.place}
    buttonStyle={[styles.button, isGrey && styles.grey]}
  />
);

/**
 * The card clips its content to the round corners. The badge must therefore be a sibling of the
 * card, since inside it the upper half would be cut off.
 */
const styles = StyleSheet.create({
  popup: { flexShrink: 1, alignSelf: 'center', width: '90%', maxWidth: 420 },
  card: {
    flexShrink: 1,
    marginTop: BADGE / 2,
    paddingTop: BADGE / 2 + 6,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: Colors.forest,
  },
  content: { gap: 12, paddingHorizontal: 16, paddingBottom: 18 },
  title: { textAlign: 'center' },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: Colors.white },
  buttons: { flexDirection: 'row', gap: 10, marginTop: 12 },
  place: { flex: 1 },
  button: { flexGrow: 1, minHeight: 48 },
  grey: { backgroundColor: Colors.warmGreyTwo },
});
