/*
 * Drives the tag screen over a form whose open booking already has a tag. The popup layer is
 * rendered beside the screen, because the sort menu and the error are not part of the screen
 * itself. The tests tell apart what goes to the server, what stays in the form and what is reset
 * on leaving.
 */
import { openForm } from '@sandbox/bookingForm';
import { renderScreen, settled } from '@sandbox/testing';
import { seededId } from '@sandbox/world/booking/stories';
import { employeeOf } from '@sandbox/world/people';
import { fireEvent, screen } from '@testing-library/react-native';
import { getBookingDetail } from '@vehicle/booking/state/getBookingDetail';
import { LayerFullScreen } from '@vehicle/popups/LayerFullScreen';
import { type SubAccountParams, SubAccountScreen } from './SubAccountScreen';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const open = async (params?: SubAccountParams) => {
  const form = await openForm({ company: 1 });
  await form.dispatch(getBookingDetail({ bookingId: seededId('tagged', employeeOf('ID')) }));
  await renderScreen(
    <>
      <SubAccountScreen />
      <LayerFullScreen />
    </>,
    params,
  );
  await settled();
  return form;
};
const press = async (text: string) => {
  await fireEvent.press(screen.getByText(text));
  await settled(600);
};

test('tags are sorted by the server and searched here, and the next visit starts afresh', async () => {
  const { sent, getState } = await open();
  await press('Default');
  await press('A-Z');
  expect(sent('GET', 'sub_accounts').at(-1)?.path).toContain('sort_by=name');

  await fireEvent.changeText(screen.getByPlaceholderText('Search'), 'BRANCH');
  // The button is disabled at once, while the list is filtered only after the search delay of 300
  // ms.
  expect(screen.getByTestId('btn_sort_tags')).toBeDisabled();
  await settled(300);
  // The tags are called 'Branch', so capitals in the search must not matter.
  expect(screen.getAllByRole('radio')).toHaveLength(2);

  // The screen goes before the delay is over. Waiting it out afterwards proves that the pending
  // search was dropped; otherwise 'Show' would turn up as the next visit's search key.
  await fireEvent.changeText(screen.getByPlaceholderText('Search'), 'Show');
  await screen.unmount();
  await settled(300);
  expect(getState().vehicle.subAccounts).toMatchObject({
    searchKey: '',
    selectedSortTag: { id: 'default-1' },
  });
});

test("a pick from step three is the form's alone", async () => {
  const { sent, booking } = await open({ navigationFrom: 'BookingStepThreeScreen' });
  // The open booking's tag is not marked here, since the new booking has no pick yet.
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();
  await press('Branch 2');
  expect([Boolean(booking().subAccountSelected), sent('PUT', 'sub_account_tag')]).toEqual([
    true,
    [],
  ]);
});

test("the open booking's own tag does nothing, and a refused one is said", async () => {
  const { sandbox, sent, getState } = await open();
  sandbox.trouble.replies.push({ path: 'sub_account_tag', status: 422, body: { message: 'No' } });
  // This press is on the tag that is already checked and must send nothing, so the single request
  // counted below is the one for 'Branch 2'.
  await fireEvent.press(screen.getByRole('radio', { checked: true }));
  await press('Branch 2');
  expect(sent('PUT', 'sub_account_tag')).toHaveLength(1);
  expect(getState().setting.fullScreenLayout).toMatchObject({
    viewModalName: 'ERROR',
    errorMsg: 'No',
  });
});
