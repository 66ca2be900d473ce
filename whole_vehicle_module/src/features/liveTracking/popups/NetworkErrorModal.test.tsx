/*
 * Presses Retry under fake timers and records in one list the order in which the dialog's two
 * callbacks run.
 */
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { fireEvent, screen } from '@testing-library/react-native';
import { NetworkErrorModal } from './NetworkErrorModal';

test('Retry closes first, then retries, once until a second has been quiet', async () => {
  jest.useFakeTimers();
  openSandbox();
  const done: string[] = [];
  await renderScreen(
    <NetworkErrorModal
      isVisible
      onClose={() => done.push('close')}
      callback={() => done.push('retry')}
    />,
  );
  // The first press runs both callbacks; the second comes after 999 ms and is dropped. After 1000
  // ms more, the third press counts again.
  for (const pause of [999, 1000]) {
    await fireEvent.press(screen.getByText('Retry'));
    await settled(pause);
  }
  expect(done).toEqual(['close', 'retry']);
  await fireEvent.press(screen.getByText('Retry'));
  expect(done).toHaveLength(4);
  jest.useRealTimers();
});
