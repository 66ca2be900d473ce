import { type Listed, listedBookings, type Reader } from './booking/cards';
import type { Scene } from './booking/types';

/** Every card that a customer can find in her lists. */
export const listedFor = (scene: Scene, reader: Reader): Listed[] => listedBookings(scene, reader);
