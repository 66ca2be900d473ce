import { BackHandler } from 'react-native';

/**
 * Hears the system's back button until the returned function is called. The newest listener is
 * asked first; the first one that returns true keeps the press from the others.
 */
export const onBackButton = (listener: () => boolean) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
};

/** What the system does with a press that nobody takes: it closes the view. */
export const closeView = () => BackHandler.exitApp();
