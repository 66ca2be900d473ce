import { Alert } from 'react-native';

/** The system's own message, with its one button. */
export const systemAlert = (title: string, message: string) => Alert.alert(title, message);
