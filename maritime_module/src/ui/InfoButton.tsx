import { spoken } from '@common/ui/spoken';
import type { ReactNode } from 'react';
import { TouchableOpacity } from 'react-native';

type InfoButtonProps = { about: string; icon: ReactNode; onPress: () => void };

export const InfoButton = ({ about, icon, onPress }: InfoButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={`${spoken('moreInformation')}: ${about}`}
    hitSlop={14}
    onPress={onPress}
    testID="btn_info"
  >
    {icon}
  </TouchableOpacity>
);
