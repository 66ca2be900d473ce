/*
 * Mounts the two payment hooks on a screen of a real navigator and drives them through the
 * sandbox's database and store. It shows that a failure event is told once and moves nobody, while
 * an opened account leads to the payment screen.
 */
import { env } from '@common/env';
import { navigationRef } from '@common/navigation/navigation';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { openShipment } from '@sandbox/openShipment';
import { renderScreen, settled } from '@sandbox/testing';
import { useListenPaymentProvider, usePaymentNavigation } from './hooks';
import { generateVirtualAccountId } from './operations';

// queueMicrotask stays real, so what is queued with it runs without the fake clock being advanced.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

const { Navigator, Screen } = createNativeStackNavigator();
const route = () => (navigationRef.getCurrentRoute() as { name: string }).name;

const onFailure = jest.fn();
const Detail = () => {
  useListenPaymentProvider(onFailure);
  usePaymentNavigation();
  return null;
};

test('a screen can follow failed presigns, each once, and an account to its payment', async () => {
  const { sandbox, store, id, run } = await openShipment('awaitingPayment');
  await renderScreen(
    <Navigator>
      <Screen name="Full_receipt" component={Detail} />
      <Screen name="Payment">{() => null}</Screen>
    </Navigator>,
  );
  const events = `${env.FIREBASE_DATABASE_ROOT}/customers/${store.getState().user.id}/bookings/${id}/events`;
  const eventName = 'payment-presigned-failed-event';
  sandbox.database.set(`${events}/a`, { eventName, errorMessage: 'No' });
  await settled(100);
  // The record now holds both events. The single call expected below shows that a is not told
  // again and that b, having another name, is not told at all.
  sandbox.database.set(`${events}/b`, { eventName: 'other' });
  await settled(100);
  expect([onFailure.mock.calls, route()]).toEqual([[[{ message: 'No' }]], 'Full_receipt']);
  await run(generateVirtualAccountId({}));
  expect(route()).toBe('Payment');
});
