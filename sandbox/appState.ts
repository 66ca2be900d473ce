import { act } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

/** Puts it into the test's hands whether the app is in front; it is, to begin with. */
export const holdAppState = () => {
  const listeners = new Set<(state: AppStateStatus) => void>();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) } as never;
  });
  AppState.currentState = 'active';
  return (state: AppStateStatus) =>
    act(async () => {
      for (const tell of listeners) tell(state);
    });
};
