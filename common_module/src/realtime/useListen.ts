import { useEffect, useEffectEvent } from 'react';
import { listen, nodeOf, type RealtimePath } from './listen';

/**
 * Listens while the view stands, and anew when the path changes; without a path, to nothing.
 * The callbacks are always those of the latest drawing.
 */
export const useListen = <Value>(
  path: RealtimePath | false | null | undefined,
  onValue: (value: Value | null) => void,
  onError?: (error: unknown) => void,
) => {
  const tellValue = useEffectEvent(onValue);
  const tellError = useEffectEvent((error: unknown) => onError?.(error));
  const attach = useEffectEvent(() =>
    listen<Value>(path || [], tellValue, onError ? tellError : undefined),
  );
  const node = nodeOf(path || []);
  useEffect(() => attach(), [node]);
};
