/*
 * Renders the hook in a probe that turns isError into a text, and reads that text at two moments
 * of a fake clock. The waits add up: the second look comes at 4000 + 1000 = 5000 ms.
 */
import { openSandbox, renderScreen, settled } from '@sandbox/testing';
import { screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { useLoadDetail } from './useLoadDetail';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const Probe = () => <Text>{useLoadDetail().isError ? 'ended' : 'spinning'}</Text>;

test('with nobody signed in and no booking named, the spinner ends', async () => {
  openSandbox({ customer: null });
  await renderScreen(<Probe />);
  await settled(4000);
  expect(screen.getByText('spinning')).toBeTruthy();
  await settled(1000);
  expect(screen.getByText('ended')).toBeTruthy();
});
