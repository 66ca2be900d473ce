/*
 * A view whose `flex`, 1 by default, comes after `style` and so overrides a `flex` given there.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

type FlexBoxProps = { flex?: number; style?: StyleProp<ViewStyle>; children?: ReactNode };

export const FlexBox = ({ flex = 1, style, children }: FlexBoxProps) => (
  <View style={[style, { flex }]}>{children}</View>
);
