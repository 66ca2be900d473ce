/*
 * Checks which root routes stay open, and in what order, after the module's ways back to the start
 * and to the first step. Each test builds a stack through `open`, runs an action in `run` and
 * reads the routes back. The front-page switch is shared between tests, so it is set for each
 * stack and cleared after each test.
 */
import {
  navigationRef,
  openRoutes,
  type RootRoute,
  resetRoutes,
} from '@common/navigation/navigation';
import { globalVariableService } from '@common/state/globalVariables';
import { openSandbox, renderScreen } from '@sandbox/testing';
import { act } from '@testing-library/react-native';
import { View } from 'react-native';
import { handleError } from './errors';
import { backToRootThunkAction, resetToFirstStep } from './navigation';

const PORTAL = 'portal_module';
const CREATION = 'creation_stack';
const DETAIL = 'whole_vehicle_module';

/**
 * Async `act` lets the navigator's updates settle before the routes are read; a promise from
 * `step` isn't itself awaited.
 */
const run = async (step: () => unknown) => {
  await act(async () => {
    step();
  });
};

const open = async (hasFrontPage: boolean, ...routes: RootRoute[]) => {
  const { store } = openSandbox();
  globalVariableService.setIsTurnOnFP(hasFrontPage);
  await renderScreen(<View />);
  await run(() => resetRoutes(...routes.map((name) => ({ name }) as { name: typeof PORTAL })));
  return store;
};
afterEach(() => globalVariableService.setIsTurnOnFP(false));

test.each([
  [true, PORTAL],
  [false, CREATION],
])('the way back to the start (front page: %s) leaves nothing else open', async (on, home) => {
  const store = await open(on, PORTAL, DETAIL);
  await run(() => store.dispatch(backToRootThunkAction));
  expect(openRoutes()).toEqual([home]);

  // The first half left only `home`, so the stack is rebuilt to show that a 403 leads there too.
  await run(() => resetRoutes({ name: PORTAL }, { name: DETAIL }));
  await run(() => handleError(403, 'Forbidden'));
  expect(openRoutes()).toEqual([home]);
});

test('a new first step lies over the shown screen, which stays as it was', async () => {
  const store = await open(true, PORTAL, CREATION, DETAIL);
  const shown = navigationRef.getCurrentRoute()?.key;
  await run(() => store.dispatch(resetToFirstStep()));
  expect(openRoutes()).toEqual([DETAIL, CREATION]);
  // The same key means that the route was carried over, not opened anew under its old name.
  expect(navigationRef.getRootState()?.routes[0]?.key).toBe(shown);

  await run(() => store.dispatch(resetToFirstStep(true)));
  expect(openRoutes()).toEqual([PORTAL, CREATION]);
});

test('the first step opens where there was none', async () => {
  const store = await open(true, PORTAL, DETAIL);
  await run(() => store.dispatch(resetToFirstStep()));
  expect(openRoutes()).toEqual([PORTAL, DETAIL, CREATION]);
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ stack: 'FirstStepScreen' });
});
