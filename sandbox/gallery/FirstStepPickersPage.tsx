/*
 * Shows the pickers of the first booking step without the rest of the screen, on the app's real
 * store. Loading the module does the preparation: it provides a host, fills the store with the
 * market's services and, if asked, switches to editing. The page then draws the pickers below an
 * empty header, with a row of buttons that play the part of their neighbours.
 */
import '@app/texts';
import { rootStore } from '@app/store';
import { provideHost } from '@common/platform/hostModules';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '@common/ui/sizes';
import { NavigationContainer } from '@react-navigation/native';
import { backend, hostOptions, market, query } from '@sandbox/browser/address';
import { createHost } from '@sandbox/host/host';
import { MARKETS } from '@sandbox/world/markets';
import { SERVICES } from '@sandbox/world/vehicles';
import { setBookingMode } from '@vehicle/core/appSlice';
import { BOOKING_MODE } from '@vehicle/core/enums';
import type { ServiceType } from '@vehicle/core/firstStepTypes';
import { OUTCOMES } from '@vehicle/features/createBooking/state/firstStepOutcomes';
import { setServiceSelected } from '@vehicle/features/createBooking/state/firstStepSlice';
import { TextureComponent } from '@vehicle/features/firstStep/screens/pickers/TextureComponent';
import { LayerFullScreen } from '@vehicle/popups/LayerFullScreen';
import { Button } from '@vehicle/ui/Button';
import { HEADER_HEIGHT } from '@vehicle/ui/layout';
import { MapValueProvider, useMapValues } from '@vehicle/ui/MapValueProvider';
import { View } from 'react-native';
import { Provider } from 'react-redux';

// Runs as the module loads, so the host is there before the first drawing.
provideHost(createHost(hostOptions));

const area = MARKETS[market].areas[0]?.id;
const served = SERVICES.filter(({ area_id }) => area_id === area);
const data = JSON.parse(
  JSON.stringify(served).replaceAll('"/pictures/', `"${backend}/pictures/`),
) as ServiceType[];
/**
 * Dispatches the outcome of a request that was never sent. It is also one of the buttons below, so
 * the services can arrive a second time while the pickers stand.
 */
const load = () =>
  rootStore.dispatch(
    OUTCOMES.getServicesData.fulfilled({
      serviceList: data,
      serviceSetting: { maximum_pickup_time_days: 30 },
      servicesFor: '',
    }),
  );
load();
// Only the presence of `edit` counts, not its value. The second service is selected, if the area
// has one.
if (query.has('edit')) {
  if (data[1]) rootStore.dispatch(setServiceSelected(data[1]));
  rootStore.dispatch(setBookingMode(BOOKING_MODE.NORMAL_EDIT));
}

/** What Next and the map do to the pickers. */
const Others = () => {
  const values = useMapValues();
  // The names become the titles and the testIDs: `time` is pressed as `do_time`.
  const does = {
    service: values.startServiceErr,
    vehicle: values.startVehicleErr,
    // The ref is read at the press, not at the drawing, so whatever function it holds by then is
    // called; an empty one does nothing.
    time: () => values.timeTypePressRef.current?.(),
    again: () => values.chooseTimeRef.current?.('schedule'),
    aside: () => values.translateWithTiming(100),
    back: () => values.translateWithTiming(0),
    load,
  };
  return (
    <View style={{ position: 'absolute', bottom: 10, left: 10, flexDirection: 'row', gap: 4 }}>
      {Object.entries(does).map(([name, run]) => (
        <Button
          key={name}
          title={name}
          onPress={run}
          textStyle={{ fontSize: 12 }}
          containerStyle={{ backgroundColor: 'white', padding: 4 }}
          testID={`do_${name}`}
        />
      ))}
    </View>
  );
};

/**
 * One provider surrounds both the pickers and the buttons, so that they share the same map values;
 * outside it the buttons would not reach these pickers.
 */
export default function FirstStepPickersPage() {
  return (
    <Provider store={rootStore}>
      <NavigationContainer>
        <View style={{ margin: -16, width: SCREEN_WIDTH, height: SCREEN_HEIGHT }}>
          <View style={{ height: HEADER_HEIGHT }} />
          <View style={{ flex: 1, backgroundColor: '#dfe8d8', zIndex: 1 }}>
            <MapValueProvider>
              <TextureComponent />
              <Others />
            </MapValueProvider>
          </View>
          <LayerFullScreen />
        </View>
      </NavigationContainer>
    </Provider>
  );
}
