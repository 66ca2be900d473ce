import type { ReactNode } from 'react';

export type KeyboardDoneBarProps = { id: string; children: ReactNode };

/** Only iPhones show a bar of the application's own above the keyboard. */
export const KeyboardDoneBar = (_: KeyboardDoneBarProps) => null;
