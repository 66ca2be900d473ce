import type { MapPoint } from './map/types';

let read = async (): Promise<MapPoint | undefined> => {
  // To read without a permission would open the browser's own question.
  const { state } = await navigator.permissions.query({ name: 'geolocation' });
  if (state !== 'granted') return;
  return new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(({ coords }) => resolve(coords), reject);
  });
};

export const providePosition = (other: typeof read) => {
  read = other;
};

export const readPosition = () => read();
