/*
 * Shows the price bar of the booking form with the store filled in beforehand. The address decides
 * the case: market picks the country, VN if absent, and empty leaves out the price. All of this is
 * dispatched while the module loads, so the bar's first render already sees it.
 */
import '@app/texts';
import { rootStore } from '@app/store';
import { setStore } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { query } from '@sandbox/browser/address';
import { MARKETS } from '@sandbox/world/markets';
import { TallyBar } from '@vehicle/features/createBooking/price/TallyBar';
import { setTallyData } from '@vehicle/features/createBooking/state/createBookingSlice';
import { setServiceList } from '@vehicle/features/createBooking/state/firstStepSlice';
import { View } from 'react-native';
import { Provider } from 'react-redux';

setStore(rootStore);

const { currency } = MARKETS.VN;
const country_code = query.get('market') ?? 'VN';
rootStore.dispatch(setServiceList({ country_code }));
// Only the presence of the parameter counts, whatever its value. Without it, the bar gets a
// subtotal in the millions and a fractional distance.
if (!query.has('empty')) {
  const tally = { subtotal: 12_345_000, currency, total_distance: 1234.56, transit_time: 123_000 };
  rootStore.dispatch(setTallyData(tally));
}

export default function TallyPage() {
  return (
    <Provider store={rootStore}>
      <View style={{ padding: 10, margin: -8, backgroundColor: Colors.whiteTwo }}>
        <TallyBar screen="FirstStepScreen" />
      </View>
    </Provider>
  );
}
