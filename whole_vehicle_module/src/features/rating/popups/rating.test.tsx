/*
 * Runs both driver popups through the real full-screen layer against a sandbox server. The tests
 * tap what a customer would tap, then check the PUT requests, the calls to the host app and
 * whether the layer is still open. show has to come first in a test, since press looks things up
 * on the rendered screen.
 */
import { Toast } from '@common/ui/Toast';
import { openBooking } from '@sandbox/openBooking';
import { renderScreen, settled } from '@sandbox/testing';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { LayerFullScreen } from '@vehicle/popups/LayerFullScreen';

// queueMicrotask stays real, so work queued with it runs without the fake clock being moved.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

const show = async (
  name: LAYER_NAME.RATE_EXPERICENCE | LAYER_NAME.BAN_OR_FAVORITE,
  ...booking: Parameters<typeof openBooking>
) => {
  const world = await openBooking(...booking);
  world.store.dispatch(openLayer({ name }));
  await renderScreen(<LayerFullScreen />);
  await settled(500);
  // Counting PUT requests alone leaves out those that merely load data. Both sent and layer read
  // afresh at each call.
  const sent = () => world.sandbox.requests.filter(({ method }) => method === 'PUT');
  return { ...world, sent, layer: () => world.store.getState().vehicle.app.layerFullScreen };
};

/** A number is a star. */
const press = async (...things: (string | number)[]) => {
  for (const thing of things) {
    await fireEvent.press(
      typeof thing === 'number' ? screen.getByTestId(`star_${thing}`) : screen.getByText(thing),
    );
    await settled();
  }
};

const [LATE, DIRTY] = ['Driver was late', 'Vehicle was dirty'];

// The first row taps its reasons and then moves from 2 to 3, which keeps them; the ids must come
// out in numeric order. In the next two, 4 stars clear the reason and a return to 2 does not
// revive it. The last taps one reason twice, which removes it.
test.each([
  [[2, DIRTY, LATE, 3], { rating: 3, rating_reason_ids: ['8', '11'] }],
  [[2, DIRTY, 4], { rating: 4 }],
  [[2, DIRTY, 4, 2], { rating: 2 }],
  [[1, DIRTY, DIRTY], { rating: 1 }],
])('%j sends %j', async (presses, body) => {
  const { sent, host } = await show(LAYER_NAME.RATE_EXPERICENCE, 'delivered');
  await press(...presses, 'Submit');
  expect(sent().map((request) => request.body)).toEqual([{ ...body, review: '' }]);
  expect(host.callsOf('openRatingAppRN')).toEqual([]);
});

test('five stars that fail say nothing, keep the review, and still ask for the store rating', async () => {
  const toast = jest.spyOn(Toast, 'show').mockImplementation();
  const { sandbox, host, layer } = await show(LAYER_NAME.RATE_EXPERICENCE, 'delivered');
  await press(5);
  await fireEvent.changeText(screen.getByTestId('input_review'), 'Quick');
  // Cut off only now, so that opening the popup succeeds and the submit is what fails.
  sandbox.trouble.offline = true;
  await press('Submit');
  expect(layer().modalProps.visible).toBe(true);
  expect(screen.getByDisplayValue('Quick')).toBeTruthy();
  expect(host.callsOf('openRatingAppRN')).toHaveLength(1);
  expect(toast).not.toHaveBeenCalled();
  toast.mockRestore();
});

test("a fleet's banned driver is made a favourite without a question, and once", async () => {
  const { sent, layer } = await show(LAYER_NAME.BAN_OR_FAVORITE, 'longHaul', {
    fields: { reference_type: 'banned' },
  });
  // The second tap falls while the popup lingers after the first success. Without the lock it
  // would send a second request.
  await press('Favorite Driver', 'Favorite Driver');
  expect(sent()).toMatchObject([{ body: { item_type: 'favorite' } }]);
  // Matches the 200 ms the popup waits before closing.
  await settled(200);
  expect(layer().modalProps.visible).toBe(false);
});

test("the answer to a fleet's mark closes no later popup", async () => {
  const { sent, layer, store } = await show(LAYER_NAME.BAN_OR_FAVORITE, 'longHaul');
  await press('Favorite Driver');
  expect(sent()).toEqual([]);
  await press('Favorite');
  // Another popup opens over the answered question; the second that follows would reveal a late
  // onClose, as it would hide this one.
  await act(async () => store.dispatch(openLayer({ name: LAYER_NAME.CHANGES_CONFIRMED })));
  await settled(1000);
  expect(sent()).toHaveLength(1);
  expect(layer().modalProps.visible).toBe(true);
});
