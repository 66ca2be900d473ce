/*
 * Feeds the hook a run of app states and records which callback each one sets off.
 */
import { holdAppState } from '@sandbox/appState';
import { renderHook } from '@testing-library/react-native';
import { useAppChange } from './useAppChange';

test('tells when the customer leaves and comes back, until it is told to stop', async () => {
  const change = holdAppState();
  const seen: string[] = [];
  const { result } = await renderHook(() =>
    useAppChange({
      onActiveCallback: () => seen.push('back'),
      onBackgroundCallback: () => seen.push('gone'),
    }),
  );
  // 'inactive' already counts as leaving, so 'background' adds nothing, and the second 'active' is
  // no change either: four states make two calls.
  for (const state of ['inactive', 'background', 'active', 'active'] as const) await change(state);
  expect(seen).toEqual(['gone', 'back']);

  result.current.unsubscribe();
  result.current.unsubscribe();
  await change('background');
  expect(seen).toHaveLength(2);
});
