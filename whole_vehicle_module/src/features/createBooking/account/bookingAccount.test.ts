/*
 * Checks that an edit waits for the booking's account. Each test starts the edit without awaiting
 * it, lets it settle while the switch is pending, then plays the host by dispatching to the store,
 * and only then awaits the edit. Awaiting it earlier would leave nobody to answer.
 */
import { fullViewScreenAction, setUserInfo } from '@common/state/actions';
import { openSandbox, settled } from '@sandbox/testing';
import { type StoryName, seededId } from '@sandbox/world/booking/stories';
import { employeeOf } from '@sandbox/world/people';
import { getBookingDetail } from '@vehicle/booking/state/getBookingDetail';
import { cancelToEditThunk } from '@vehicle/features/cancellation/retry';
import { prepareDataToEditThunk } from '../again/bookingAgain';

const customer = employeeOf('ID');
const [company] = customer.companies;

/** A company's booking, open while the employee acts for herself. */
const openOther = async (story: StoryName) => {
  const { store, host, sandbox } = openSandbox({ customer });
  const bookingId = seededId(story, customer);
  await store.dispatch(getBookingDetail({ bookingId }));
  const { setting, user, vehicle } = store.getState();
  // Makes sure that the accounts differ, with 0 for no company. If they matched,
  // enterBookingAccount would skip the switch and the tests would prove nothing.
  expect([vehicle.booking.detail?.company_id, user.company?.id || 0]).toEqual([company?.id, 0]);
  return { store, host, sandbox, setting };
};

test('a booking is edited once the host has switched to its own account', async () => {
  const { store, host } = await openOther('accepted');
  const edit = store.dispatch(prepareDataToEditThunk());
  await settled();
  expect(host.callsOf('switchAccount')).toEqual([[company?.id, 'FTL step 3']]);
  expect(store.getState().vehicle.app.bookingMode).toBe('create');

  // The company is set before the loading is hidden, since enterBookingAccount compares the
  // accounts again once the switch is over.
  store.dispatch(setUserInfo({ ...store.getState().user, company }));
  store.dispatch(fullViewScreenAction.hideAppLoading());
  await edit;
  expect(store.getState().vehicle.app.bookingMode).toBe('normal_edit');
});

test.each([
  ['edited', 'accepted', prepareDataToEditThunk()],
  ['withdrawn', 'searching', cancelToEditThunk],
] as const)(
  'a booking whose account stays closed is not %s, and says why',
  async (_, story, edit) => {
    const { store, sandbox } = await openOther(story);
    const done = store.dispatch(edit);
    await settled();
    // The user stays without the company, so the second comparison fails. The popup opened next is
    // the one enterBookingAccount must close before it explains.
    store.dispatch(fullViewScreenAction.hideAppLoading());
    store.dispatch(fullViewScreenAction.openNetWorkingPopup(() => {}));
    await done;
    const { setting, vehicle } = store.getState();
    expect(setting.fullScreenLayout.errorMsg).toMatch(/billed to another of your accounts/);
    expect(vehicle.app.networkErrorModalProps.isVisible).toBe(false);
    expect(vehicle.app.bookingMode).toBe('create');
    expect(sandbox.requests.filter(({ method }) => method === 'PUT')).toEqual([]);
  },
);

test('a booking that was opened while the account changed is not withdrawn for the edit', async () => {
  const { store, sandbox } = await openOther('searching');
  const edit = store.dispatch(cancelToEditThunk);
  await settled();
  store.dispatch(setUserInfo({ ...store.getState().user, company }));
  // The account now fits, but the open booking has another id. enterBookingAccount checks that
  // first and gives false, so cancelToEdit is not dispatched.
  await store.dispatch(getBookingDetail({ bookingId: seededId('timedOut', customer) }));
  store.dispatch(fullViewScreenAction.hideAppLoading());
  await edit;
  expect(sandbox.requests.filter(({ path }) => path.includes('cancel_to_edit'))).toEqual([]);
});
