export type Value = unknown;
type Listener = { path: string[]; tell: (path: string, value: Value) => void };

const partsOf = (path: string) => path.split('/').filter(Boolean);
const isRecord = (value: Value): value is Record<string, Value> =>
  typeof value === 'object' && value !== null;

const read = (value: Value, path: string[]): Value =>
  path.reduce<Value>((held, key) => (isRecord(held) ? (held[key] ?? null) : null), value);

/** An absent value removes the key, and a record without keys removes itself. */
const write = (held: Value, [key, ...rest]: string[], value: Value): Value => {
  if (key === undefined) return isRecord(value) && !Object.keys(value).length ? null : value;
  const copy = isRecord(held) ? { ...held } : {};
  const inner = write(copy[key] ?? null, rest, value);
  if (inner === null || inner === undefined) delete copy[key];
  else copy[key] = inner;
  return Object.keys(copy).length ? copy : null;
};

const startsWith = (path: string[], start: string[]) =>
  start.every((key, index) => path[index] === key);

/** The realtime database's values, and those who want to be told of changes. */
export const createDatabase = () => {
  let root: Value = null;
  const listeners = new Set<Listener>();

  const set = (path: string, value: Value) => {
    const parts = partsOf(path);
    root = write(root, parts, value);
    for (const { path: own, tell } of listeners) {
      if (startsWith(parts, own)) tell(parts.join('/'), read(root, parts));
      else if (startsWith(own, parts)) tell(own.join('/'), read(root, own));
    }
  };

  return {
    get: (path: string) => read(root, partsOf(path)),
    set,
    update: (path: string, values: Record<string, Value>) => {
      for (const [key, value] of Object.entries(values)) set(`${path}/${key}`, value);
    },
    /** The paths that somebody listens to. */
    listened: () => [...listeners].map(({ path }) => path.join('/')),
    /** Tells the value at once, then each change at, above or below the path. */
    listen: (path: string, tell: Listener['tell']) => {
      const listener = { path: partsOf(path), tell };
      listeners.add(listener);
      tell(listener.path.join('/'), read(root, listener.path));
      return () => {
        listeners.delete(listener);
      };
    },
  };
};

export type Database = ReturnType<typeof createDatabase>;
