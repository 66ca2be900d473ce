import { Accuracy, getCurrentPositionAsync } from 'expo-location';
import type { MapPoint } from './map/types';

let read = async (): Promise<MapPoint | undefined> =>
  (await getCurrentPositionAsync({ accuracy: Accuracy.Balanced, mayShowUserSettingsDialog: false }))
    .coords;

/** Puts another device in this one's place. */
export const providePosition = (other: typeof read) => {
  read = other;
};

/** Where the device is. Never asks for the permission, nor to turn the service on: it fails. */
export const readPosition = () => read();
