// A shipment's whole way, by taps alone: what one module hands to the next.
import assert from 'node:assert/strict';
import type { ShipmentStep } from '@sandbox/world/shipments/lifecycle';
import { journey } from './journey';
import { card, myBookingsByMenu, search, tab } from './myBookings';
import {
  chooseShipmentRoute,
  confirmShipment,
  describeCargo,
  fillSummary,
  returnedAfterPayment,
  shipmentNext,
  shownAccount,
} from './shipment';
import { amountOn, control, goBack, onScreen, says, shown, tap } from './steps';
import { eventually } from './waiting';
import { listened, shipmentFollowed, stepShipment } from './world';

journey(
  'A shipment goes from the front page to its delivery',
  { os: 'ios' },
  async ({ page }) => {
    await shown(page, 'Ship LCL').click();
    await chooseShipmentRoute(page);
    await tap(page, 'sailing_day_1');
    await shipmentNext(page);
    await describeCargo(page);
    await fillSummary(page);
    // The id finds the shipment in steps, cards and listened paths, while the booking number is
    // what the customer sees and searches for.
    const { id, detail, providerRelation } = await confirmShipment(page);
    const number = String(providerRelation.bookingNumber);
    // Each step is awaited before the next, because a shipment has to pass its stages in the order
    // given.
    const take = async (...steps: ShipmentStep[]) => {
      for (const name of steps) await stepShipment(page, id, name);
    };

    await shipmentFollowed(page, id);
    await take('accept');
    await shown(page, 'Booking Assigned').waitFor();
    await tap(page, 'btn_popup_back');
    await tap(page, 'btn_live_progress');
    await control(page, 'pin_from').waitFor();
    await take('setOut');
    await control(page, 'truck_marker').waitFor();
    // Five stages pass without a look at the screen; the title then proves that the last of them
    // has arrived.
    await take('arriveAtPickup', 'pickUp', 'arriveAtDepot', 'unload', 'acceptGoods');
    await says(page, 'tv_title_bar', 'Goods Submission');
    await goBack(page);

    await tap(page, 'btn_pay_shipment');
    await shownAccount(page, id);
    // The payment must ask for exactly the total stored with the shipment at its confirmation.
    assert.equal(await amountOn(control(page, 'tv_amount')), detail.totalPrice);
    // Nothing is tapped after the payment: the app has to find its own way back from the account.
    await take('pay');
    await returnedAfterPayment(page);
    await take('depart');
    await control(page, 'shipment_detail').getByTestId('block_vessel').waitFor();

    await goBack(page);
    await search(page, 'Booking ID', number);
    await card(page, id)
      .getByTestId('bookingStatus')
      .getByText(/on ship/i)
      .waitFor();
    await card(page, id).getByTestId('leftBtn').click();
    await control(page, 'goods_on_vessel').waitFor();
    // The map was opened from the card this time and not from the detail, so it has to listen for
    // the shipment by itself.
    await shipmentFollowed(page, id);
    await take('berth', 'strip', 'driveInland');
    await control(page, 'inland_marker').waitFor();
    await take('deliver');
    await says(page, 'tv_title_bar', 'Completed');
    await goBack(page);
    await onScreen(page, 'MyBookingsScreen');
    await goBack(page);

    // The list has been left by the second `goBack`, so it is entered afresh through the menu.
    await myBookingsByMenu(page);
    await tab(page, 'Past').click();
    // The search is limited to the list of past bookings, so a card with the same id under another
    // tab cannot satisfy it.
    const past = control(page, 'list_past').getByTestId(`booking_card_${id}`);
    await past
      .getByTestId('bookingStatus')
      .getByText(/completed/i)
      .waitFor();
    await past.getByTestId('rightBtn').click();
    await says(page, 'tv_shipment_id', number);
    await control(page, 'shipment_price').getByTestId('paid_stamp').waitFor();
    await goBack(page);
    // With the detail closed, no listened path may still contain the shipment's id. Giving up a
    // path can take a moment, hence the repeated look.
    await eventually(async () => (await listened(page)).some((path) => path.includes(id)), false);
  },
  { minutes: 4 },
);
