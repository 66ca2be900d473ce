// The phones' second engine. It runs what moves on the screen, beside the one that runs the app.
import vm from 'node:vm';

/**
 * Milliseconds from one frame to the next, about 60 frames a second.
 */
const FRAME = 16;
const OPEN = Symbol('what it is in the other engine');

/**
 * What has no `OPEN` passes through as it is, null and undefined included, so callers needn't know
 * whether a value was handed over.
 */
const open = (handed) => (handed?.[OPEN] ? handed[OPEN]() : handed);
const always = (value) => ({ __serializableRef: true, [OPEN]: () => value });
/**
 * Nothing is made before the first opening, so the other engine's unpackers are looked up only
 * then. Later openings give the same object, which keeps its identity however often it is handed
 * over.
 */
const once = (make) => {
  let made;
  return { __serializableRef: true, [OPEN]: () => (made ??= make()) };
};

/** The native functions through which one engine hands something to the `other`. */
const handOver = (other, ownFunctions) => {
  // The object comes from the other engine's own `Object`, so that its prototype is the one which
  // code over there compares with.
  const object = (fields) => {
    const made = new other.Object();
    for (const [key, field] of Object.entries(fields)) made[key] = open(field);
    return made;
  };
  const functions = {
    Null: () => always(null),
    Array: (items) => once(() => other.Array.from(items, (item) => open(item))),
    Object: (fields) => once(() => object(fields)),
    LEGACY: (fields) => once(() => object(fields)),
    Worklet: (fields) => once(() => other.__valueUnpacker(object(fields))),
    NonWorkletFunction: (own, name) =>
      once(() => {
        const standIn = other.__remoteFunctionUnpacker(name);
        ownFunctions.set(standIn, own);
        return standIn;
      }),
    RegExp: (pattern, flags) => once(() => new other.RegExp(pattern, flags)),
    Error: (_name, message) => once(() => new other.Error(message)),
    Set: (items) => once(() => new other.Set(items.map(open))),
    Map: (keys, values) =>
      once(() => new other.Map(keys.map((key, at) => [open(key), open(values[at])]))),
  };
  const asItIs = ['String', 'Number', 'Boolean', 'BigInt', 'Undefined', 'HostObject'];
  for (const kind of [...asItIs, 'Synchronizable']) functions[kind] = always;
  return Object.fromEntries(
    Object.entries(functions).map(([kind, hand]) => [`createSerializable${kind}`, hand]),
  );
};

/** Values that both engines read and write. */
const BOTH = {
  // It opens to itself, so both engines hold one object and each sees at once what the other
  // writes.
  createSynchronizable: (value) => {
    const shared = { value, [OPEN]: () => shared };
    return shared;
  },
  synchronizableGetDirty: (shared) => shared.value,
  synchronizableSetDirty: (shared, value) => {
    shared.value = value;
  },
  synchronizableGetBlocking: (shared) => open(shared.value),
  synchronizableSetBlocking: (shared, value) => {
    shared.value = value;
  },
  // Both engines run on one thread here, so neither can break in on the other and there is nothing
  // to lock.
  synchronizableLock() {},
  synchronizableUnlock() {},
};

/** What the animations' library calls in the app's engine. `move` takes the changes of a frame. */
export const createAnimations = ({ engine, clock, move, onFault }) => {
  const ownFunctions = new WeakMap();
  const now = () => performance.now();
  // The inner `open` gives the second engine's function, and the outer one opens what that
  // returns, which may be a handed reference too.
  const run = (worklet) => clock.aside(() => open(open(worklet)()));

  const second = vm.createContext(vm.constants.DONT_CONTEXTIFY);
  const toApp = handOver(engine, ownFunctions);
  Object.assign(second, {
    ...Object.fromEntries(Object.entries(toApp).map(([name, hand]) => [`_${name}`, hand])),
    global: second,
    HermesInternal: { enqueueJob: queueMicrotask },
    performance: { now },
    __DEV__: false,
    __RUNTIME_KIND: 2,
    __workletsModuleProxy: {
      ...toApp,
      ...BOTH,
      // `given` may be missing, and then the call gets no arguments.
      scheduleOnRN: (call, given) =>
        clock.soon(() => ownFunctions.get(call)(...(open(given) ?? []))),
      reportFatalErrorOnJS: (message, stack) => onFault(`${message}\n${stack}`),
    },
    __nativeRequestAnimationFrame: (draw) =>
      clock.later(() => clock.aside(() => draw(now())), FRAME),
    __drainMicrotasks() {},
    _getAnimationTimestamp: now,
    _maybeFlushUIUpdatesQueue() {},
    _updateProps: move,
    _measure: () => null,
  });

  return {
    ...handOver(second, ownFunctions),
    ...BOTH,
    /** Each comes with its place in the sources, and with their map. */
    loadUnpackersWithCode: (...given) => {
      // The code stands at every third place, 0, 3, 6 and so on. Each evaluates to a function,
      // which is called at once.
      for (let at = 0; at < given.length; at += 3) vm.runInContext(given[at], second)();
    },
    createShareable: (_engine, initial, _isSync, decorate) =>
      once(() => second.__shareableHostUnpacker(open(initial), open(decorate))),
    runOnUISync: run,
    runOnRuntimeSyncWithId: (_engine, worklet) => run(worklet),
    scheduleOnRuntimeWithId: (_engine, worklet) => clock.soon(() => run(worklet)),
    scheduleOnUI: (worklets, given) => {
      // Worklets and arguments are paired by place: the worklet at 1 gets the list at `given[1]`.
      // The batch runs in order, within one turn.
      const all = () => {
        for (const [at, worklet] of open(worklets).entries()) worklet(...open(given)[at]);
      };
      clock.soon(() => clock.aside(all));
    },
  };
};
