import { ToastAndroid } from 'react-native';

const SHORT_MS = 2000;

/** Stands above modal windows, too, which a view of ours would not. */
export const systemToast = (text: string, durationMs: number) => {
  ToastAndroid.show(text, durationMs > SHORT_MS ? ToastAndroid.LONG : ToastAndroid.SHORT);
  return true;
};
