/*
 * Walks the payment screen through a sandbox that plays the booking service and the payment
 * gateway. Each test opens a shipment, enters the screen from the receipt beneath it and compares
 * what is drawn with what the sandbox says is due. Changes to the sandbox stay unknown to the app
 * until the booking is loaded again, and several tests turn on that gap. The requests sent are
 * counted too, since no second account may be opened for the same bill.
 */
import { env } from '@common/env';
import { navigationRef } from '@common/navigation/navigation';
import * as clipboard from '@common/platform/clipboard';
import * as sharing from '@common/platform/share';
import { getBookingDetail, updatePaymentMethod } from '@maritime/state/bookingDetail/operations';
import { maritimeI18n, translate } from '@maritime/translate';
import { formatAmount } from '@maritime/ui/amounts';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { openShipment } from '@sandbox/openShipment';
import { renderScreen, settled } from '@sandbox/testing';
import { bankOf } from '@sandbox/world/shipments/catalogue';
import { billOf } from '@sandbox/world/shipments/facts';
import {
  enter,
  reorder,
  type ShipmentStep,
  stepShipment,
} from '@sandbox/world/shipments/lifecycle';
import type { ShipmentName } from '@sandbox/world/shipments/stories';
import type { Shipment } from '@sandbox/world/shipments/types';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { PaymentScreen } from './PaymentScreen';

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
  // The tests find buttons and texts by their English words.
  maritimeI18n.changeLanguage('en');
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const { Navigator, Screen } = createNativeStackNavigator();
const Nothing = () => null;

/**
 * The receipt comes first and so is the initial route; Payment is pushed on top of it, and leaving
 * leads back there.
 */
const start = async (name: ShipmentName = 'awaitingPayment') => {
  const world = await openShipment(name);
  await renderScreen(
    <Navigator screenOptions={{ headerShown: false }}>
      <Screen name="Full_receipt" component={Nothing} />
      <Screen name="Payment" component={PaymentScreen} />
    </Navigator>,
  );
  // The sandbox's own record, not a copy: a test can change it directly, and `due` reads its state
  // at the moment of the call.
  const shipment = world.sandbox.world.shipments.get(world.id) as Shipment;
  return {
    ...world,
    shipment,
    pay: async () => {
      await act(async () => navigationRef.navigate('Payment' as never));
      await settled();
    },
    // Moves the shipment on in the sandbox alone; the app learns of it through `reload` or on
    // entering the screen.
    step: (name: ShipmentStep) => stepShipment(world.sandbox, world.id, name),
    reload: () => world.run(getBookingDetail()),
    /** What the screen must show: the booking's one valid account. */
    due: () => [
      bankOf(shipment.order.bankCode)?.bankName,
      `Rp ${formatAmount(billOf(shipment).due)}`,
      shipment.account?.number,
    ],
  };
};

const route = () => (navigationRef.getCurrentRoute() as { name: string }).name;
/**
 * Gives bank, amount and number in the order of `due`. Rows that aren't drawn are left out, so no
 * account at all is an empty list.
 */
const account = () =>
  ['tv_bank', 'tv_amount', 'tv_account_number'].flatMap(
    (id) => screen.queryByTestId(id)?.props.children ?? [],
  );
const press = async (name: string) => {
  await fireEvent.press(screen.getByRole('button', { name }));
  await settled();
};

test('one account is opened, however often the screen is left and entered', async () => {
  const { pay, give, sent, due, overlay } = await start();
  // The reply is held back so that the screen is left and entered again while the account is still
  // being made.
  give({ path: '/pay/shipments', delay: 500 });
  await pay();
  expect(account()).toEqual([]);
  await press('Back');
  await pay();
  await settled(500);
  expect(account()).toEqual(due());

  await press('Back');
  await settled(5000);
  // With the booking's reply on its way, the known account must already show.
  give({ path: '/detail', delay: 500 });
  await pay();
  expect(account()).toEqual(due());
  // One request in all, over three visits.
  expect([sent('/presign').length, overlay().viewModalName]).toEqual([1, '']);
});

test('the account is copied and shared, and its reference shown to testers only', async () => {
  const copy = jest.spyOn(clipboard, 'copyText').mockResolvedValue(true);
  const share = jest.spyOn(sharing, 'shareText').mockResolvedValue();
  const { pay, due, host, shipment } = await start();
  await pay();
  const [bank, amount, number] = due();
  await press('Copy Virtual Account Number');
  await press('Share');
  expect(share.mock.lastCall?.[0].split('\n')).toEqual([
    `- Bank: ${bank}`,
    `- Virtual Account Number: ${number}`,
    `- Amount: ${amount}`,
    `- Payment Info: ${shipment.account?.info}`,
    '- Customer Name: Sari Wijaya',
  ]);

  // The environment is read at each press, so it can change midway: the press under `prod` reveals
  // nothing, and the next one under `stg` does.
  const name = jest.replaceProperty(env, 'env', 'prod');
  await press('Show Payment Instructions');
  expect(screen.getAllByText(`Enter ${number}.`)).not.toHaveLength(0);
  expect(screen.queryByText('Referal Number')).toBeNull();
  name.replaceValue('stg');
  await press('Hide Payment Instructions');
  await press('Copy Referal Number');
  // The sandbox's reference is an R and the number without its first four characters: 88001234
  // would give R1234.
  expect(copy.mock.calls).toEqual([[number], [`R${number?.slice(4)}`]]);
  // Two copies but one copy event, as the reference's row reports nothing.
  expect(host.tracked().map(({ eventName }) => eventName)).toEqual([
    'Select Copy VA On Payment',
    'Share VA On Payment',
  ]);
});

test('after a change of bank no number shows until the new price has its account', async () => {
  const { pay, give, run, due } = await start();
  await pay();
  await press('Back');
  await settled(5000);
  await run(getBookingDetail());
  // Kept before the change, because `due` afterwards speaks of the new bank.
  const [, oldAmount, oldNumber] = due();
  const method = { method: 'Virtual Account', bankInfo: bankOf('NSA') };
  await run(updatePaymentMethod(JSON.stringify(method)));
  give({ path: '/detail', delay: 500 });
  await pay();
  expect(account()).toEqual([]);
  await settled(500);
  expect(account()).toEqual(due());
  // Neither the old amount nor the old number may remain among the rows shown.
  expect([oldAmount, oldNumber].filter((old) => account().includes(old))).toEqual([]);
});

test('an account from another device replaces this one, and its instructions', async () => {
  const { pay, shipment, reload, due, sent } = await start();
  await pay();
  reorder(shipment, { ...shipment.order, bankCode: 'KTL' });
  // Written straight into the sandbox, as if another device had done it, so the app's own count of
  // requests stays at one.
  shipment.account = { number: '777', amount: billOf(shipment).due, info: 'x', bankCode: 'KTL' };
  await reload();
  expect(account()).toEqual(due());
  expect(sent('/presign')).toHaveLength(1);
  await press('Show Payment Instructions');
  expect(screen.getAllByText('Enter 777.')).not.toHaveLength(0);
});

test.each([
  ['known', true],
  ['not yet known', false],
])('a booking whose payment is %s gets no account, and is left after 10 s', async (_, isKnown) => {
  const { pay, step, reload, sent } = await start();
  step('pay');
  // Without this reload the app still believes the booking is unpaid, and has to find out on
  // entering.
  if (isKnown) await reload();
  await pay();
  expect(screen.getByTestId('paid_stamp')).toBeTruthy();
  await settled(9000);
  expect(screen.getByText('Taking you back to booking details in 1 sec')).toBeTruthy();
  // 9 seconds leave one on the countdown; the tenth leads back to the receipt.
  await settled(1000);
  expect([route(), sent('/presign')]).toEqual(['Full_receipt', []]);
});

test('a charge after the payment ends the countdown, and gets an account of its own', async () => {
  const { pay, step, reload, due } = await start();
  step('pay');
  await pay();
  step('addCharge');
  await reload();
  // The full ten seconds pass once more: a countdown still running would have left the screen by
  // now.
  await settled(10_000);
  expect([route(), account()]).toEqual(['Payment', due()]);
  expect(screen.getByText(/^Add-VK/)).toBeTruthy();
});

test.each([
  ['while its account is shown', true],
  ['before anybody knew', false],
])('a booking that was cancelled %s is not to be paid', async (_, isOpen) => {
  const { pay, shipment, reload, sent } = await start();
  if (isOpen) await pay();
  enter(shipment, 'canceled', 0);
  // An open screen hears of it through a reload, a closed one when it is entered; both must end on
  // the receipt.
  if (isOpen) await reload();
  else await pay();
  expect([route(), account()]).toEqual(['Full_receipt', []]);
  // The one request in the first case was sent before the cancelling.
  expect(sent('/presign')).toHaveLength(isOpen ? 1 : 0);
});

test("the gateway's rejection page is drawn, and can do nothing", async () => {
  const { pay, sandbox, overlay, sent, reload } = await start();
  sandbox.world.sea.switches.gateway = 'html';
  await pay();
  // A reload must neither remove the page nor ask for another account.
  await reload();
  const page = screen.getByTestId('gateway_page').props;
  expect(page).toMatchObject({
    source: { html: expect.stringContaining('Please ask your bank') },
    javaScriptEnabled: false,
    allowFileAccess: false,
  });
  // Even with scripts off the page could ask to load something else, so a local file has to be
  // refused.
  expect(page.onShouldStartLoadWithRequest({ url: 'file:///data/token' })).toBe(false);
  expect([route(), overlay().viewModalName, sent('/presign').length]).toEqual(['Payment', '', 1]);
});

// The replies break the process at different requests; the third is a success in form, but its
// list is empty.
test.each([
  { path: '/presign', status: 500 },
  { path: '/pay/shipments', status: 503 },
  { path: '/pay/shipments', body: { data: [] } },
  { path: '/create-va', status: 500 },
])('%j shows the error and leaves; the next try works', async (reply) => {
  const { pay, give, overlay, due } = await start();
  // Fails a single time, so the second try meets the sandbox's normal answer.
  give({ ...reply, times: 1 });
  await pay();
  expect(route()).toBe('Full_receipt');
  // The overlay's state is searched as one text, wherever in it the message is kept.
  expect(JSON.stringify(overlay())).toContain(translate('paymentServiceUnavailable'));
  await pay();
  expect(account()).toEqual(due());
});

test('no account is opened for a booking that cannot be read', async () => {
  const { pay, give, overlay, sent } = await start();
  give({ path: '/detail', status: 500 });
  await pay();
  // The booking is read before an account is asked for, so its failure must leave no request
  // behind.
  expect([route(), overlay().viewModalName, sent('/presign')]).toEqual([
    'Full_receipt',
    'ERROR',
    [],
  ]);
});

test('what fails after the screen has been left is not told', async () => {
  const { pay, give, overlay } = await start();
  give({ path: '/pay/shipments', status: 503, delay: 500 });
  await pay();
  await press('Back');
  // The failure arrives now, with the receipt already on screen, and may not open a dialog there.
  await settled(500);
  expect([route(), overlay().viewModalName]).toEqual(['Full_receipt', '']);
});
