/*
 * Cancels each kind of question and checks, around the 600 ms mark, whether the pickup prompt
 * opens.
 */
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { fireEvent, screen } from '@testing-library/react-native';
import { ConfirmationDialog } from './ConfirmationDialog';

test.each([
  ['GPS', true],
  ['TIME_ZONE', false],
] as const)('who cancels the question for %s is asked for a pickup: %s', async (type, isAsked) => {
  // Microtasks stay real, so promises can settle while the timers stand still.
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
  const { store } = openSandbox();
  await renderScreen(<ConfirmationDialog type={type} onClose={() => {}} />);
  await fireEvent.press(screen.getByText('Cancel'));
  // One millisecond early the prompt must still be closed for both kinds.
  await settled(599);
  expect(store.getState().vehicle.firstStep.isShowPickupOSA).toBe(false);
  await settled(1);
  expect(store.getState().vehicle.firstStep.isShowPickupOSA).toBe(isAsked);
  jest.useRealTimers();
});
