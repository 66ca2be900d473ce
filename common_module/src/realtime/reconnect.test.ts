/*
 * Checks that a listener recovers at once from a long outage when the network or the app comes
 * back, instead of waiting for the next retry. The test swaps the global `openSocket`, first to
 * collect the real sockets and then to make new ones fail. Time is faked, so ten minutes offline
 * cost nothing.
 */
import { provideNetworkStatus } from '@common/platform/network';
import { holdAppState } from '@sandbox/appState';
import { openSandbox, settled } from '@sandbox/testing';
import { listen } from './listen';

type Socket = { onclose: (() => void) | null; close: () => void };
const wires = globalThis as unknown as { openSocket: (url: string) => Socket };

const go = holdAppState();

beforeAll(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterAll(() => jest.useRealTimers());

test.each(['the phone has a network', 'the customer is back'])(
  'after a lost signal the news come as soon as %s',
  async (reason) => {
    const { sandbox } = openSandbox();
    const { openSocket } = wires;
    const lines: Socket[] = [];
    wires.openSocket = (url) => {
      const line = openSocket(url);
      lines.push(line);
      return line;
    };
    const heard = jest.fn();
    const end = listen(['vans', reason], heard);
    await settled(1000);
    expect(heard).toHaveBeenLastCalledWith(null);

    const isAway = reason === 'the customer is back';
    if (isAway) await go('background');
    else provideNetworkStatus(async () => false);
    wires.openSocket = () => {
      const line: Socket = { onclose: null, close: () => {} };
      // The close is put off to a later timer, because `onclose` is still null until the caller
      // has received the socket.
      setTimeout(() => line.onclose?.());
      return line;
    };
    for (const line of lines) line.close();
    await settled(600_000);

    // Working sockets and the new value have to be in place before the signal, since only 100 ms
    // are allowed after it.
    wires.openSocket = openSocket;
    sandbox.database.set(`staging/vans/${reason}`, 'on its way');
    if (isAway) await go('active');
    else provideNetworkStatus(async () => true);
    await settled(100);
    expect(heard).toHaveBeenLastCalledWith('on its way');
    end();
  },
);
