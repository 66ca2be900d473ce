import { Switch as PlatformSwitch, type SwitchProps } from 'react-native';
import { Colors } from './colors';

// Browsers have a colour of their own for the thumb of a switch that is on.
const look = {
  trackColor: { false: Colors.whiteTwo, true: Colors.grassFive },
  thumbColor: Colors.white,
  activeThumbColor: Colors.white,
};

export const Switch = (props: SwitchProps) => <PlatformSwitch {...look} {...props} />;
