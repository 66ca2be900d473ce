import { useNavigation } from '@react-navigation/native';

/** Back, for timers and late answers: once the customer has left, it would close another screen. */
export const useLeave = () => {
  const navigation = useNavigation();
  return () => {
    if (navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
  };
};
