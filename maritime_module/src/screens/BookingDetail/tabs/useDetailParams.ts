/*
 * Gives the params of the current route, or an empty object without them.
 */
import type { BookingDetailParams, BookingScreens } from '@maritime/core/navigation';
import { type RouteProp, useRoute } from '@react-navigation/native';

export const useDetailParams = (): BookingDetailParams =>
  useRoute<RouteProp<BookingScreens, 'Full_receipt'>>().params ?? {};
