import { InputAccessoryView } from 'react-native';
import type { KeyboardDoneBarProps } from './KeyboardDoneBar';

/** Stands above the keyboard while the field that names this `id` is being typed in. */
export const KeyboardDoneBar = ({ id, children }: KeyboardDoneBarProps) => (
  <InputAccessoryView nativeID={id}>{children}</InputAccessoryView>
);
