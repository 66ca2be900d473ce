/*
 * Replays actions through the slice's reducer, without a store, and compares the state they leave.
 * Some actions are written out by type, which pins the strings and layer numbers that senders
 * outside the slice's own action creators rely on.
 */
import { openNetWorkingPopup, setNotificationForFeesReceived } from '@common/state/actions';
import type { UnknownAction } from '@reduxjs/toolkit';
import {
  appSlice,
  clearAppData,
  closeCreationNetWorkerErrorModal,
  closeLayer,
  forceOpenReimbursementAction,
  openContactPopup,
  openLayer,
  resetLayer,
  setDeeplinkEvent,
  setOSAModalShow,
} from './appSlice';
import { LAYER_NAME } from './layerNames';

/**
 * The explicit undefined makes the reducer begin with its initial state; without it, reduce would
 * take the first action for the state. At least one action is needed, or the result is undefined.
 */
const after = (...actions: UnknownAction[]) => actions.reduce(appSlice.reducer, undefined) as State;
type State = ReturnType<typeof appSlice.reducer>;

test('a popup keeps its name and inputs while it slides out', () => {
  const childProps = { message: 'Back soon' };
  const open = openLayer({
    name: LAYER_NAME.SERVER_MAINTENANCE,
    childProps,
    modalProps: { visible: false, turnOnAnimated: false },
  });
  // Opening overrules the visible: false that was passed in, but keeps the other modal props.
  expect(after(open).layerFullScreen.modalProps).toEqual({ visible: true, turnOnAnimated: false });
  expect(after(open, closeLayer()).layerFullScreen).toEqual({
    name: 49,
    childProps,
    modalProps: { visible: false, turnOnAnimated: false },
  });
  // No reducer handles 'start', so it yields the untouched initial state.
  expect(after(open, closeLayer(), resetLayer())).toEqual(after({ type: 'start' }));

  // The second popup replaces the first entirely: neither childProps nor turnOnAnimated carries
  // over.
  const byNumber = { type: 'vehicle/app/openLayer', payload: { name: 47 } };
  expect(after(open, byNumber).layerFullScreen).toEqual({
    name: LAYER_NAME.UPDATE_PRICE,
    modalProps: { visible: true },
  });
});

test('the location-error sheet keeps its content while it closes', () => {
  const request = { isVisible: true, isOSA: true, locationKey: 'location-picker-1' };
  // The second request holds only isVisible. Storing it whole would lose isOSA and locationKey
  // while the sheet is still sliding out.
  const { osaModal } = after(setOSAModalShow(request), setOSAModalShow({ isVisible: false }));
  expect(osaModal).toEqual({ ...request, isVisible: false });
});

test('the contact popup offers the driver alone unless told otherwise', () => {
  expect(after(openContactPopup({})).contactPopup).toEqual({
    visible: true,
    showFleetAndDriver: false,
  });
});

test('a reason to open the booking replaces the one before, and is forgotten at the end', () => {
  const pushed = setNotificationForFeesReceived({ event: 'x', booking_id: 1, title: 'Fees' });
  const type = 'BOOKING/REIMBURSEMENT_DRIVER_FEE_RECEIVED';
  // The title of the first notification must not survive, so the event is replaced, not merged.
  expect(after(pushed, { type, payload: { booking_id: 42 } }).navigationEvent).toEqual({
    booking_id: 42,
    event: 'fees_received',
  });

  const review = forceOpenReimbursementAction({ value: true });
  // Fills three separate fields first, so that clearAppData has something to forget in each.
  const left = after(pushed, setDeeplinkEvent('open_exp_rating'), review, clearAppData());
  expect(left).toMatchObject({
    navigationEvent: undefined,
    deeplinkEvent: { event: '' },
    forceOpenReimbursement: false,
  });
});

test('any module can ask to try again without a network', () => {
  const todo = jest.fn();
  const { networkErrorModalProps } = after(openNetWorkingPopup({ todo }));
  expect(networkErrorModalProps).toEqual({ isVisible: true, fn: todo });
  const closed = after(openNetWorkingPopup({ todo }), closeCreationNetWorkerErrorModal());
  expect(closed.networkErrorModalProps.isVisible).toBe(false);
  // Closing puts a function that does nothing in place of the retry, so a late press has no
  // effect.
  closed.networkErrorModalProps.fn();
  expect(todo).not.toHaveBeenCalled();
});
