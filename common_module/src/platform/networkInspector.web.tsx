/*
 * Records the page's XMLHttpRequests and lists them, newest first. Recording wraps `open` and
 * `send` on the prototype, so only requests opened after it starts are kept. Each one is published
 * when sent and again when it ends, and the list on screen follows through a subscription to the
 * shared entries.
 */
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { useSyncExternalStore } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

type Entry = { id: number; method: string; url: string; status?: number; duration?: number };

const KEPT = 500;
let entries: Entry[] = [];
const listeners = new Set<() => void>();

const publish = (next: Entry[]) => {
  // New entries stand first, so the cut drops the oldest: request 501 pushes out request 1.
  entries = next.slice(0, KEPT);
  for (const listener of listeners) listener();
};

/** Keeps the page's HTTP requests for `NetworkInspector`: no headers and no bodies. */
export const startRecording = () => {
  const { open, send } = XMLHttpRequest.prototype;
  // Held weakly, so that the record doesn't keep finished requests in memory.
  const opened = new WeakMap<XMLHttpRequest, Entry>();
  let count = 0;

  XMLHttpRequest.prototype.open = function (this: XMLHttpRequest, ...args: unknown[]) {
    count += 1;
    // Only noted here: a request that is opened but never sent doesn't appear in the list.
    opened.set(this, { id: count, method: String(args[0]).toUpperCase(), url: String(args[1]) });
    return Reflect.apply(open, this, args);
  };
  XMLHttpRequest.prototype.send = function (this: XMLHttpRequest, body) {
    const entry = opened.get(this);
    if (entry) {
      const start = Date.now();
      publish([entry, ...entries]);
      // `loadend` follows success, error, abort and timeout alike, the last three with status 0.
      this.addEventListener('loadend', () => {
        const done = { ...entry, status: this.status, duration: Date.now() - start };
        // `map` makes a new array, by which React sees the change. An entry already pushed out
        // isn't brought back.
        publish(entries.map((one) => (one.id === entry.id ? done : one)));
      });
    }
    return send.call(this, body);
  };
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

/**
 * No status yet shows "…", status 0 shows "lost"; both are red, as is 400 and above.
 */
const Row = ({ method, url, status, duration }: Entry) => (
  <View style={styles.row}>
    <Text medium style={[styles.status, (!status || status >= 400) && styles.failed]}>
      {status === undefined ? '…' : status || 'lost'}
    </Text>
    <View style={styles.request}>
      <Text style={styles.url}>
        {method} {url}
      </Text>
      {duration !== undefined && <Text style={styles.duration}>{duration} ms</Text>}
    </View>
  </View>
);

export const NetworkInspector = () => {
  const recorded = useSyncExternalStore(subscribe, () => entries);
  return (
    <FlatList
      data={recorded}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <Row {...item} />}
      ListEmptyComponent={<Text style={styles.none}>No requests yet</Text>}
    />
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: 12,
    padding: 12,
    borderBottomWidth: 1,
    borderBottomColor: Colors.grayBorder,
  },
  status: { width: 40, color: Colors.forest },
  failed: { color: Colors.red },
  request: { flex: 1, gap: 4 },
  url: { fontSize: 14 },
  duration: { fontSize: 12, color: Colors.brownishGrey },
  none: { padding: 24, textAlign: 'center' },
});
