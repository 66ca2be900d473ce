import type { Database, Value } from './database';

type Request = { r: number; a: string; b: { p?: string; d?: Value; t?: number } };

const KEEP_ALIVE = '0';

/** One client's line to the database: what it sends goes to `receive`, what it hears to `send`. */
export const connect = (
  database: Database,
  host: string,
  send: (text: string) => void,
  now = Date.now(),
) => {
  const listening = new Map<string, () => void>();
  const onDisconnect = new Map<string, Value>();
  let missing = 0;
  let text = '';

  const tell = (d: unknown) => send(JSON.stringify({ t: 'd', d }));

  const answers: Record<string, (path: string, value: Value, request: Request) => unknown> = {
    q: (path, _, { b }) => {
      const key = `${path} ${b.t ?? ''}`;
      listening.get(key)?.();
      // The client keeps the tag of a query that asks for a part of the list only.
      const stop = database.listen(path, (p, d) => tell({ a: 'd', b: { p, d, t: b.t } }));
      listening.set(key, stop);
    },
    n: (path, _, { b }) => {
      const key = `${path} ${b.t ?? ''}`;
      listening.get(key)?.();
      listening.delete(key);
    },
    p: (path, value) => database.set(path, value),
    m: (path, value) => database.update(path, (value ?? {}) as Record<string, Value>),
    g: (path) => database.get(path),
    o: (path, value) => void onDisconnect.set(path, value),
    oc: (path) => void onDisconnect.delete(path),
  };

  const answer = (request: Request) => {
    const path = (request.b.p ?? '').replace(/^\//, '');
    const d = answers[request.a]?.(path, request.b.d, request) ?? {};
    tell({ r: request.r, b: { s: 'ok', d } });
  };

  send(JSON.stringify({ t: 'c', d: { t: 'h', d: { ts: now, v: '5', h: host, s: 'sandbox' } } }));

  return {
    receive: (frame: string) => {
      if (!missing && frame === KEEP_ALIVE) return;
      // A long request comes in several frames, after one that holds their number.
      if (!missing && /^\d+$/.test(frame)) {
        missing = Number(frame);
        text = '';
        return;
      }
      text = missing ? text + frame : frame;
      missing = Math.max(0, missing - 1);
      if (missing) return;
      const { t, d } = JSON.parse(text) as { t: string; d: Request };
      if (t === 'd') answer(d);
    },
    close: () => {
      for (const stop of listening.values()) stop();
      listening.clear();
      for (const [path, value] of onDisconnect) database.set(path, value);
      onDisconnect.clear();
    },
  };
};
