/*
 * Mounts the four spare fields together over one store, and checks both directions: what they show
 * from the form, and what pressing and typing write back to it.
 */
import { setGoodItems } from '@maritime/state/createBooking/createBookingSlice';
import { INITIAL_GOOD_ITEM } from '@maritime/state/createBooking/initialForm';
import { fetchAdditionalServices } from '@maritime/state/serverConfig/operations';
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { fireEvent, screen } from '@testing-library/react-native';
import { AdditionalServices, TotalWeightCalculator, TransportMode, UnitQuantity } from '..';

test('the fields that no card shows read and write the form', async () => {
  const { store } = openSandbox();
  // The sides give 60,000 cm³, the 0,06 cbm expected below.
  store.dispatch(setGoodItems([{ ...INITIAL_GOOD_ITEM, length: '50', width: '40', height: '30' }]));
  // The services have to be in the store before the screen is drawn and one of them is pressed.
  await store.dispatch(fetchAdditionalServices());
  await renderScreen(
    <>
      <UnitQuantity index={0} editable />
      <AdditionalServices index={0} editable />
      <TransportMode />
      <TotalWeightCalculator index={0} />
    </>,
  );
  await settled();
  for (const text of [
    'Total unit dimension: 0,06 cbm',
    'Additional Services',
    'Selection will be applied to all items',
  ]) {
    expect(screen.getByText(text)).toBeTruthy();
  }
  // The untouched count leaves no room to go down.
  expect(screen.getByLabelText('Decrease')).toBeDisabled();

  const { serverConfig } = store.getState().maritime;
  // The name to press and the key to expect come from the loaded data, so the test does not depend
  // on which services the sandbox offers.
  const [service] = serverConfig.additionalServices.data;
  // 12345 is cut to 9999, and the press on Decrease then makes the 9998 expected at the end.
  await fireEvent.changeText(screen.getByLabelText('Quantity'), '12345');
  await fireEvent.press(screen.getByLabelText('Decrease'));
  await fireEvent.press(screen.getByText(String(service?.name)));
  await fireEvent.press(screen.getByText('Select'));
  await fireEvent.press(screen.getByText('sea'));
  expect(store.getState().maritime.createBooking).toMatchObject({
    items: [{ unitQuantity: '9998', additionalServices: [service?.key] }],
    transportTypeId: { data: 'sea' },
  });
});
