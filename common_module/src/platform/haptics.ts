import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';
import { Vibration } from 'react-native';
import { isIOS } from './os';

/** The lightest touch that a finger can feel, as it passes from one choice to the next. */
export const hapticTick = () => {
  if (isIOS) impactAsync(ImpactFeedbackStyle.Soft).catch(() => {});
  else Vibration.vibrate(2);
};

/** A light knock as a choice falls into place; a short buzz on a phone that cannot knock. */
export const hapticImpact = () => {
  impactAsync(ImpactFeedbackStyle.Light).catch(() => Vibration.vibrate(10));
};
