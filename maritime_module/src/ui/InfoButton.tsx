/*
 * Gives the app's info button a wider touch area and a fixed test ID.
 */
import { InfoButton as Button } from '@common/ui/InfoButton';
import type { ReactNode } from 'react';

type InfoButtonProps = { about: string; icon: ReactNode; onPress: () => void };

export const InfoButton = (props: InfoButtonProps) => (
  <Button {...props} hitSlop={14} testID="btn_info" />
);
