import type { ReactNode } from 'react';
import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { spoken } from './spoken';

type InfoButtonProps = Pick<TouchableOpacityProps, 'hitSlop' | 'style' | 'testID'> & {
  /** What it explains, for screen readers. */
  about?: string;
  icon: ReactNode;
  onPress: () => void;
};

/** The small mark beside a label that opens an explanation. */
export const InfoButton = ({ about, icon, ...button }: InfoButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={[spoken('moreInformation'), about].filter(Boolean).join(': ')}
    {...button}
  >
    {icon}
  </TouchableOpacity>
);
