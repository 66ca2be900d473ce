/*
 * Checks the general error handlers by what ends up in the store. Each failure goes through
 * `handleError` and `handleErrorFirstStep` in separate sandboxes, since the first step words most
 * failures differently. The last test covers the dialog that offers a retry.
 */
import { openSandbox } from '@sandbox/testing';
import { act } from '@testing-library/react-native';
import { handleError, handleErrorFirstStep, handleNetworkError, showError } from './errors';
import { LAYER_NAME } from './layerNames';

const open = () => {
  const all = openSandbox();
  return {
    ...all,
    // A popup's message comes back under the popup's name, a full-screen error as bare text, so
    // the tables can tell the two apart.
    shown: () => {
      const { vehicle, setting } = all.store.getState();
      const { name, childProps } = vehicle.app.layerFullScreen;
      return (
        (childProps?.message && { [name]: childProps.message }) || setting.fullScreenLayout.errorMsg
      );
    },
  };
};

const WRONG = 'Oops something went wrong';
const MAINTENANCE = { [LAYER_NAME.SERVER_MAINTENANCE]: 'We will be back online in a few minutes.' };

test.each<[number | undefined, string | undefined, unknown, unknown]>([
  // status, message, shown, shown on the first step
  [500, 'Stack trace', WRONG, WRONG],
  [503, 'Busy', MAINTENANCE, MAINTENANCE],
  [4004, 'network error', '', ''],
  [404, 'Network Error', '', WRONG],
  [422, 'Too heavy', 'Too heavy', WRONG],
  [422, '', '', WRONG],
  [undefined, undefined, '', WRONG],
  // Nowhere to go back to yet.
  [403, 'Forbidden', '', WRONG],
])('a failure with %s and "%s"', (status, message, expected, onFirstStep) => {
  const detail = open();
  handleError(status, message);
  expect(detail.shown()).toEqual(expected);
  // A new sandbox, so that what the first handler showed cannot count for the second.
  const firstStep = open();
  handleErrorFirstStep(status);
  expect(firstStep.shown()).toEqual(onFirstStep);
});

test('an error without a message shows the fallback', () => {
  const { shown } = open();
  showError({ message: '' }, 'Please try again');
  expect(shown()).toBe('Please try again');
});

test('a lost network offers to try again, unless it is back', async () => {
  const { sandbox, store } = open();
  const retry = jest.fn();
  const dialog = () => store.getState().vehicle.app.networkErrorModalProps;
  handleNetworkError(4004, retry);
  // Lets pending promises settle before the dialog is read.
  await act(async () => {});
  expect(dialog().isVisible).toBe(false);

  sandbox.trouble.offline = true;
  // Being offline is not enough: the dialog needs status 4004 as well.
  handleNetworkError(500, retry);
  await act(async () => {});
  expect(dialog().isVisible).toBe(false);
  handleNetworkError(4004, retry);
  await act(async () => {});
  expect(dialog().isVisible).toBe(true);
  // The dialog carries the retry as `fn`; nothing has called it before this.
  dialog().fn();
  expect(retry).toHaveBeenCalledTimes(1);
});
