import { Accuracy, getCurrentPositionAsync } from 'expo-location';

export type Position = { latitude: number; longitude: number };

let read = async (): Promise<Position | undefined> =>
  (await getCurrentPositionAsync({ accuracy: Accuracy.Balanced })).coords;

/** Puts another device in this one's place. */
export const providePosition = (other: typeof read) => {
  read = other;
};

/** Where the device is. Never asks for the permission: without one it fails. */
export const readPosition = () => read();
