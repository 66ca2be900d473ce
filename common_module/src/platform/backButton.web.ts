type Listener = () => boolean;

let listeners: Listener[] = [];

// A browser has no such button: the Escape key plays it. Modal windows hear the key on the
// document and keep it to themselves, as they keep the button on a phone.
const onKey = (event: KeyboardEvent) => {
  if (event.key === 'Escape') [...listeners].reverse().some((listener) => listener());
};

export const onBackButton = (listener: Listener) => {
  if (listeners.length === 0) window.addEventListener('keyup', onKey);
  const own = () => listener();
  listeners = [...listeners, own];
  return () => {
    listeners = listeners.filter((other) => other !== own);
    if (listeners.length === 0) window.removeEventListener('keyup', onKey);
  };
};

/** A browser's view has nothing to close it. */
export const closeView = () => {};
