/*
 * Takes its children out of the tree while collapsed, which is the default, so they lose their own
 * state each time.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

type AccordionProps = {
  collapsed?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Shows its children unless it is collapsed. */
export const Accordion = ({ collapsed = true, style, children }: AccordionProps) =>
  collapsed ? null : <View style={style}>{children}</View>;
