import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { SafeAreaView as SafeArea } from 'react-native-safe-area-context';

type SafeAreaViewProps = { children?: ReactNode; style?: StyleProp<ViewStyle>; testID?: string };

/** Keeps its children clear of notches, rounded corners and the home indicator. */
export const SafeAreaView = ({ children, style, testID }: SafeAreaViewProps) => (
  <SafeArea style={style} testID={testID}>
    {children}
  </SafeArea>
);
