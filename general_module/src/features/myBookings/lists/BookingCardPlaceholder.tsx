/*
 * Draws one booking as a bordered box showing its id, or its lcl_booking_id when id is null or
 * undefined, and exports an inbound list that renders nothing.
 */
import { Text } from '@common/ui/Text';
import { memo } from 'react';
import { View } from 'react-native';
import type { KeyView } from '../constants';
import type { BookingCardRecord } from '../types';

const BookingCardPlaceholder = ({ item }: { item: BookingCardRecord; keyView: KeyView }) => (
  <View style={{ height: 180, marginBottom: 10, padding: 10, borderWidth: 1 }}>
    <Text testID="bookingId">{item.id ?? item.lcl_booking_id}</Text>
  </View>
);
export const GeneralBookingCard = memo(BookingCardPlaceholder);
export const InboundBookingList = (_: { scope: string }) => null;
