/*
 * Checks the booking reducer through a sandbox store, with outcomes dispatched by hand in place of
 * real requests. Every test begins with booking 'a' open and compares the whole state or a part of
 * it after each answer.
 */
import { logoutAction } from '@common/state/actions';
import { openSandbox } from '../../../../sandbox/testing';
import * as outcome from './actionTypes';
import * as change from './bookingDetailSlice';
import { initialBooking } from './initialBooking';

const open = () => {
  const { dispatch, getState } = openSandbox().store;
  dispatch(change.setBookingId('a'));
  return { dispatch, booking: () => getState().maritime.bookingDetail };
};

test.each([
  ['{"method":"Invoice"}', 'Invoice'],
  ['{broken', ''],
  [null, ''],
])('a load replaces the record and keeps what the device set: %s', (paymentMethod, method) => {
  const { dispatch, booking } = open();
  dispatch(change.setNotificationEventName('paid'));
  dispatch(outcome.detailLoaded({ id: 'a', statusValue: 'Booked', paymentMethod }));
  // `toEqual` passes over undefined fields. The load writes undefined for whatever the answer
  // lacks, so those fields needn't be listed.
  expect(booking()).toEqual({
    id: 'a',
    statusValue: 'Booked',
    paymentMethod: { method },
    notificationEventName: 'paid',
  });
});

test('an answer counts unless it says that another booking is open', () => {
  const { dispatch, booking } = open();
  const before = booking();
  dispatch(outcome.detailLoaded({ id: 'b' }, { isOpen: false }));
  dispatch(outcome.bookingSaved(true, { bookingId: 'b' }));
  // `toBe` asks for the very same object: an answer that is turned away must write nothing, not
  // even equal values.
  expect(booking()).toBe(before);
  dispatch(outcome.detailLoaded({ id: 'b' }));
  expect(booking().id).toBe('b');
  dispatch(logoutAction());
  expect(booking()).toEqual(initialBooking);
});

test('documents keep the addresses they had, and an unanswered one is marked', () => {
  const { dispatch, booking } = open();
  const electronicPodDocuments = [{ xPath: '1', uri: 'old' }, { xPath: '2' }, { xPath: '3' }];
  dispatch(outcome.detailLoaded({ id: 'a', providerRelation: { electronicPodDocuments } }));
  dispatch(outcome.podImagesLoaded([{ s3Key: '2', imageUrl: 'new' }]));
  const documents = booking().providerRelation?.electronicPodDocuments;
  // '1' has no image in the answer and keeps 'old', '2' gets 'new', and '3' has neither, so it is
  // marked with ''.
  expect(documents?.map((document) => document?.uri)).toEqual(['old', 'new', '']);
});
