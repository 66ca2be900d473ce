import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { spoken } from '@common/ui/spoken';
import type { ComponentRef, ReactNode, Ref } from 'react';
import { Pressable, StyleSheet, type View } from 'react-native';

export type InfoIconProps = {
  /** What it explains, for screen readers. */
  label: string;
  onPress: () => void;
  /** In place of the grey question mark. */
  children?: ReactNode;
  disabled?: boolean;
  testID?: string;
  ref?: Ref<ComponentRef<typeof View>>;
};

export const QuestionMark = ({ color = Colors.gray1 }: { color?: string }) => (
  <Icons.QuestionIcon fillBorder={color} />
);

/** The small button after a label of the price. */
export const InfoIcon = ({ label, children, testID = 'ic_question', ...button }: InfoIconProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={`${label}: ${spoken('moreInformation')}`}
    hitSlop={12}
    style={styles.area}
    testID={testID}
    {...button}
  >
    {children ?? <QuestionMark />}
  </Pressable>
);

const styles = StyleSheet.create({
  area: { width: 22, height: 16, alignItems: 'center', justifyContent: 'center' },
});
