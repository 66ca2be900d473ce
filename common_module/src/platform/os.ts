import { Platform } from 'react-native';

/** Fixed at load. Every host call chooses its iOS or Android form by it. */
export const isIOS = Platform.OS === 'ios';
