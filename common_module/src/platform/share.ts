import { Share } from 'react-native';

/** Hands a text to the system's share sheet. Nothing is reported back. */
export const shareText = async (message: string) => {
  try {
    await Share.share({ message });
  } catch (error) {
    console.warn('The share sheet did not open', error);
  }
};
