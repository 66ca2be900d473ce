/*
 * Lays out front page widgets in one scrolling column, fed with constants instead of store or
 * server data. The page has no state, so what it hands to the widgets is the same on every render.
 */
import {
  CompanyStats,
  CustomerSupport,
  LastDriver,
  ReferFriends,
  SavedLocation,
} from '@portal/frontPage/widgets/extras/cards';
import { RemindInfo } from '@portal/frontPage/widgets/extras/RemindInfo';
import { Slider } from '@portal/frontPage/widgets/extras/Slider';
import { ScrollView } from 'react-native';

/**
 * Shared by every callback prop here; a press reaches the widget but changes nothing on this page.
 */
const nothing = () => {};
/**
 * Amounts are plain numbers, and the underscores only group digits: 8_450_000 is 8450000. Any
 * formatting is left to CompanyStats.
 */
const STATS = {
  totalBooking: 42,
  totalSpent: 8_450_000,
  totalSaved: 620_000,
  totalDistance: 913,
  favoriteVehicle: 'Van',
};

/** The widgets that the front page doesn't place. */
export default function FrontPageWidgetsPage() {
  return (
    <ScrollView contentContainerStyle={{ gap: 12 }}>
      <Slider items={[1, 2, 3, 4, 5]} />
      <RemindInfo content="Two bookings wait for your rating" />
      <CompanyStats data={STATS} />
      <LastDriver
        driverName="Agus Pratama"
        driverImage=""
        carInformations="Van - B 1011 KX"
        booking="Booking 800004"
        onDriverReview={nothing}
      />
      <ReferFriends bookingId="SARI1001" onCopyPress={nothing} />
      <SavedLocation onPress={nothing} />
      <CustomerSupport onChatPress={nothing} onCallPress={nothing} />
    </ScrollView>
  );
}
