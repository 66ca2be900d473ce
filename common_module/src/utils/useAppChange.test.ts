import { renderHook } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { useAppChange } from './useAppChange';

test('tells when the customer leaves and comes back, until it is told to stop', async () => {
  let change = (_state: AppStateStatus) => {};
  const remove = jest.fn();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    change = listener;
    return { remove } as never;
  });
  AppState.currentState = 'active';
  const seen: string[] = [];
  const { result } = await renderHook(() =>
    useAppChange({
      onActiveCallback: () => seen.push('back'),
      onBackgroundCallback: () => seen.push('gone'),
    }),
  );
  for (const state of ['inactive', 'background', 'active', 'active'] as const) change(state);
  expect(seen).toEqual(['gone', 'back']);

  result.current.unsubscribe();
  result.current.unsubscribe();
  expect(remove).toHaveBeenCalledTimes(1);
});
