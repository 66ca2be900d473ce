/*
 * Draws a pressable title with an icon before it, both in one colour that follows the disabled
 * state. The other props go straight to the touchable, so `disabled` blocks the press as well as
 * dimming the link.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';

const DIMMED = 'rgba(68,68,68,0.28)';

const plus = (color: string) => (
  <Icons.CirclePlusIcon viewBox="0 0 28 28" width={20} height={20} fill={color} />
);

type LinkButtonProps = {
  title: string;
  /**
   * Gets the link's current colour, so a custom icon has to use it to dim together with the title.
   */
  icon?: (color: string) => ReactNode;
  disabled?: boolean;
  onPress: () => void;
  testID: string;
};

export const LinkButton = ({ title, icon = plus, ...button }: LinkButtonProps) => {
  const color = button.disabled ? DIMMED : Colors.blackTwo;
  return (
    <TouchableOpacity {...button} accessibilityRole="button" hitSlop={6} style={styles.link}>
      {icon(color)}
      <NormalText medium size={14} color={color} style={styles.title}>
        {title}
      </NormalText>
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 6, minHeight: 32 },
  title: { flexShrink: 1 },
});
