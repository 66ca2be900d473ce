import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';
import { Vibration } from 'react-native';
import { isIOS } from './os';

/** The lightest touch that a finger can feel, as it passes from one choice to the next. */
export const hapticTick = () => {
  if (isIOS) impactAsync(ImpactFeedbackStyle.Soft).catch(() => {});
  else Vibration.vibrate(2);
};
