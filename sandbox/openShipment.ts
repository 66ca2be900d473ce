// Opens a seeded shipment in a test, as a launch and the detail's first load would:
//
//   const { booking, run } = await openShipment('assigned');
import { clearData, setBookingId } from '@maritime/state/bookingDetail/bookingDetailSlice';
import { getBookingDetail } from '@maritime/state/bookingDetail/operations';
import { openSandbox, settled } from './testing';
import { type ShipmentName, seededShipment } from './world/shipments/stories';

export const openShipment = async (first: ShipmentName) => {
  const world = openSandbox({ market: 'ID' });
  const { store, sandbox } = world;

  /** Dispatches, and waits until all rests. The record that it gives fills when the outcome comes. */
  const run = async (action: unknown, milliseconds = 0) => {
    const outcome: { type?: string; payload?: unknown } = {};
    Promise.resolve(store.dispatch(action as never)).then((end) => Object.assign(outcome, end));
    await settled(milliseconds);
    return outcome;
  };
  const open = async (name: ShipmentName) => {
    await run(() => {
      store.dispatch(clearData());
      store.dispatch(setBookingId(seededShipment(name)));
      store.dispatch(getBookingDetail());
    });
  };
  await open(first);

  const state = () => store.getState().maritime;
  return {
    ...world,
    id: seededShipment(first),
    run,
    open,
    state,
    booking: () => state().bookingDetail,
    overlay: () => store.getState().setting.fullScreenLayout,
    give: (...replies: typeof sandbox.trouble.replies) => {
      sandbox.trouble.replies = replies;
    },
  };
};
