/*
 * Gives the realtime client a socket-like object whose messages pass to and from a database line
 * within the process, each a microtask later, so that the client can set its handlers before
 * anything reaches them.
 */
import { connect } from './connection';
import type { Database } from './database';

/** What the realtime client takes for a WebSocket, joined to a database without a port. */
export const openSocket = (url: string, database: Database) => {
  const later = (step: () => void) => void Promise.resolve().then(step);
  let line: ReturnType<typeof connect> | undefined;
  const socket = {
    onopen: null as (() => void) | null,
    onmessage: null as ((event: { data: string }) => void) | null,
    onclose: null as (() => void) | null,
    onerror: null,
    send: (text: string) => later(() => line?.receive(text)),
    close: () => {
      line?.close();
      // Sends still queued find no line and are dropped.
      line = undefined;
      later(() => socket.onclose?.());
    },
  };
  later(() => {
    socket.onopen?.();
    line = connect(database, new URL(url).host, (data) =>
      later(() => socket.onmessage?.({ data })),
    );
  });
  return socket;
};
