import { Axios } from '@common/api/httpClient';
import { providePosition } from '@common/platform/position';
import { logoutAction, setUserInfo } from '@common/state/actions';
import { Toast } from '@common/ui/Toast';
import {
  chooseExtra,
  contactsOf,
  type Form,
  leaveFirstStep,
  readyForStepThree,
  readyForStepTwo,
} from '@sandbox/bookingForm';
import { settled } from '@sandbox/testing';
import { MARKETS } from '@sandbox/world/markets';
import { driversOf } from '@sandbox/world/offers/drivers';
import { employeeOf, tokenFor } from '@sandbox/world/people';
import { closeCreationNetWorkerErrorModal } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { matchTokenToUserThunk } from '../account/matchToken';
import { onSwitchAccountThunk } from '../account/onSwitchAccount';
import { checkingDiscount, fetchDistanceFeeV2 } from '../price/fetchPrice';
import * as actions from '../state/createBookingSlice';
import { updateTimeTypeSelected } from '../state/firstStepSlice';
import { onConfirmBookingThunk } from './confirmBooking';
import { updateLocationStepThreeThunk } from './contactsForm';
import { endLoading } from './endings';
import { fetchStepThreeTally, initStepThree, reCallPricing } from './stepThreeLoads';
import type { BookingCreatedInfo } from './types';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const ENTRY = 'booking-entry/bookings';
const PRICE = '/pricing/calculate';

const stepThree = async (options?: Parameters<typeof readyForStepThree>[0]) => {
  const form = await readyForStepThree(options);
  const booked: BookingCreatedInfo[] = [];
  const onBooked = (info: BookingCreatedInfo) => {
    booked.push(info);
    form.dispatch(endLoading);
  };
  const press = () => {
    form.dispatch(updateLocationStepThreeThunk(contactsOf(form)));
    form.dispatch(onConfirmBookingThunk(onBooked));
  };
  const app = () => form.getState().vehicle.app;
  return {
    ...form,
    booked,
    press,
    confirm: async () => {
      press();
      await settled(3000);
    },
    retry: async () => {
      const { isVisible, fn } = app().networkErrorModalProps;
      expect({ isVisible, shown: form.shown() }).toEqual({ isVisible: true, shown: '' });
      form.sandbox.trouble.offline = false;
      form.dispatch(closeCreationNetWorkerErrorModal());
      fn();
      await settled(3000);
    },
    layer: () => app().layerFullScreen,
    entries: () => form.sent('POST', ENTRY),
    record: () => form.sandbox.world.bookings.get(Number(booked[0]?.bookingId)),
  };
};

const aFile = (name: string) => ({
  document_uri: `file:///${name}`,
  document_file_name: name,
  document_content_type: 'image/png',
  document_file_size: `file:///${name}`.length,
});

const payBy = async ({ dispatch }: Form, id: string) => {
  dispatch(actions.selectePaymentMethod({ id }));
  await dispatch(fetchDistanceFeeV2());
};

test.each(['ID', 'TH', 'PH', 'VN'] as const)(
  'a cash booking in %s is made with what was entered, at the price on screen',
  async (market) => {
    const form = await stepThree({
      market,
      dropOffs: 2,
      choose: async (form) => {
        chooseExtra(form, 'Helper', 2);
        form.dispatch(actions.setNoteToDriver('Mind the step'));
        form.dispatch(actions.setJobNumber({ data: 'JOB-7' }));
        form.dispatch(actions.setItemAttachment({ itemIndex: 1, data: aFile('list.png') }));
        await form.dispatch(checkingDiscount({ code: 'Save10' }));
      },
    });
    const price = form.booking().pricing?.object;
    const { visitorId } = form.getState().vehicle.app;
    await form.confirm();

    const [entry, ...others] = form.entries();
    expect(others).toEqual([]);
    expect(entry).toMatchObject({ status: 200, headers: { 'x-visitor-id': visitorId } });
    expect(entry?.body).toMatchObject({
      time_type: 'schedule',
      pickup_time: form.firstStep().timeTypeSelected?.pickupTime,
      note: 'Mind the step',
      job_order_number: 'JOB-7',
      discount_code: 'Save10',
      related_attachment_ids: [expect.any(Number)],
      locations_attributes: [
        { recipient_phone: form.host.state.customer?.phone, is_payer: true, is_phone_mask: true },
        { recipient_name: 'Recipient 1', recipient_phone: `${MARKETS[market].dialCode}8123456701` },
        { recipient_name: 'Recipient 2', name: form.firstStep().locationPickerList[1]?.address },
      ],
    });
    expect(form.booked).toMatchObject([
      { paymentType: 'cash', payment: undefined, isNormalEdit: false },
    ]);
    expect(price?.discount_amount).toBeGreaterThan(0);
    expect(form.record()).toMatchObject({
      total_fees: price?.total_fees,
      booking_extra_requirements: expect.arrayContaining([
        expect.objectContaining({ name: 'Helper', selected_amount: 2 }),
      ]),
    });
    expect(form.getState().vehicle.app.visitorId).toBeUndefined();
    expect(JSON.stringify(form.host.calls)).toMatch(/Booking3_ConfirmPress.*create_new_booking/);
  },
);

test.each([
  { timeType: 'now', roundTrip: true, dropOffs: 2 },
  { timeType: 'full_day', dropOffs: 0 },
  { timeType: 'long_haul' },
  { company: 2 },
] as const)('%j can be booked', async (options) => {
  const form = await stepThree(options);
  await form.confirm();
  expect(form.entries()).toMatchObject([{ status: 200 }]);
  expect(form.record()?.total_fees).toBe(form.booking().pricing?.object?.total_fees);
});

describe('how a booking is paid', () => {
  const AREA = 'settings_by_area';
  const GATEWAY = 'payment-gateway/setting/customer';
  const CARD = 'pay_by_online_payment_2c2p';

  /** Step three has opened on an answer like this, and the first Confirm may load what it lacks. */
  const confirmAfter = async (
    path: string,
    reply: object,
    options: Parameters<typeof stepThree>[0] = {},
  ) => {
    const form = await stepThree({
      load: false,
      choose: ({ dispatch }) => dispatch(actions.selectePaymentMethod({ id: 'card-id' })),
      ...options,
    });
    form.sandbox.trouble.replies = [{ path, ...reply }];
    await form.dispatch(initStepThree);
    await form.confirm();
    if (!form.record()) await form.confirm();
    return { form, paid: form.record()?.payment_method_for_non_bp };
  };

  test.each([
    [AREA, { status: 500 }, CARD],
    [AREA, { status: 200, body: { special_settings: {} } }, CARD],
    [AREA, { status: 200, body: { special_settings: { enable_online_payment: false } } }, 'cash'],
    [GATEWAY, { status: 500, times: 1 }, CARD],
  ])('after %s has answered %j, a card is booked as %s', async (path, reply, paid) => {
    expect(await confirmAfter(path, reply)).toMatchObject({ paid });
  });

  test('has to be known where a way was chosen', async () => {
    const { form } = await confirmAfter(GATEWAY, { status: 500 });
    expect([form.shown(), form.entries()]).toEqual(['ERROR', []]);
  });

  test('is cash where nothing was chosen, and nothing can be offered', async () => {
    const { form, paid } = await confirmAfter(GATEWAY, { status: 500 }, { choose: undefined });
    expect([paid, form.sent('POST', PRICE).length]).toEqual(['cash', 1]);
  });

  test('is chosen anew when the gateway has dropped the card and the price has failed', async () => {
    const form = await stepThree();
    await payBy(form, 'card-id');
    form.sandbox.trouble.replies = [{ path: PRICE, status: 500, times: 1 }];
    await form.dispatch(fetchDistanceFeeV2());
    const { offers } = form.sandbox.world;
    offers.paymentMethods = offers.paymentMethods.filter(({ id }) => id !== 'card-id');
    await form.confirm();
    expect(form.entries()).toEqual([]);
    expect(form.booking().paymentMethodSelected).toBe('cash-id');
    await form.confirm();
    expect(form.record()?.payment_method_for_non_bp).toBe('cash');
  });

  test.each(['cash-id', 'card-id'])(
    'stays %s when the ways to pay are lost with the next look at step three',
    async (id) => {
      const form = await stepThree();
      await payBy(form, id);
      const { payment_method_for_non_bp } = form.booking().pricing?.object ?? {};
      form.sandbox.trouble.replies = [{ path: GATEWAY, status: 500 }];
      await form.dispatch(initStepThree);
      await form.confirm();
      expect(form.record()).toMatchObject({ payment_method_for_non_bp });
    },
  );

  test.each([
    ['for a company', { company: 2, choose: undefined }, 'invoice'],
    [
      'where nothing is paid online',
      { switches: { onlinePayment: false }, choose: undefined },
      'cash',
    ],
    [
      'where credit covers it',
      {
        choose: async (form: Form) => {
          const { id } = form.getState().user;
          form.sandbox.world.offers.credit[Number(id)] = 100_000_000;
          await form.dispatch(fetchDistanceFeeV2({ useCredit: true }));
        },
      },
      'paid_by_credit',
    ],
  ] as const)('does not matter %s', async (_, options, paid) => {
    expect(await confirmAfter(GATEWAY, { status: 500 }, options)).toMatchObject({ paid });
  });
});

test('three presses on a slow line make one booking', async () => {
  const form = await stepThree();
  form.sandbox.trouble.delay = 8000;
  for (const _ of [1, 2, 3]) {
    form.press();
    await settled(2500);
    expect(form.shown()).toBe('LOADING');
  }
  await settled(20_000);
  expect(form.entries()).toHaveLength(1);
  expect(form.booked).toHaveLength(1);
});

describe('a lost network', () => {
  test('before the check of the payment repeats the whole chain, and loses nothing', async () => {
    const form = await stepThree();
    form.dispatch(actions.setNoteToDriver('Ring twice'));
    form.dispatch(actions.setItemAttachment({ itemIndex: 0, data: aFile('list.png') }));
    form.sandbox.trouble.offline = true;
    await form.confirm();
    await form.retry();
    expect(form.record()).toMatchObject({
      note: 'Ring twice',
      booking_attachments: [{ document_file_name: 'list.png' }],
      locations: [{}, { recipient_name: 'Recipient 1' }],
    });
  });

  test('after it repeats the create request alone', async () => {
    const form = await stepThree();
    await payBy(form, 'card-id');
    form.sandbox.trouble.replies = [{ path: ENTRY, delay: 500, times: 1 }];
    form.press();
    await settled(100);
    form.sandbox.trouble.offline = true;
    await settled(5000);
    await form.retry();
    expect(form.sent('POST', '/available')).toHaveLength(1);
    expect(form.booked).toMatchObject([{ payment: { amount: form.record()?.total_fees } }]);
  });

  const loseAnswer = async (options?: Parameters<typeof stepThree>[0]) => {
    const form = await stepThree(options);
    await payBy(form, 'va-smd');
    form.sandbox.trouble.replies = [{ path: ENTRY, answerDelay: 500, times: 1 }];
    form.press();
    await settled(100);
    form.sandbox.trouble.offline = true;
    await settled(5000);
    return form;
  };

  test('that takes the answer along leads to the booking, which is paid as any other', async () => {
    const form = await loseAnswer();
    await form.retry();
    expect(form.entries()).toHaveLength(1);
    const { amount, bank_code } = form.booked[0]?.payment ?? {};
    expect([amount, bank_code]).toEqual([form.record()?.total_fees, 'SMD']);
  });

  test('that takes the answer along is told before another booking is made', async () => {
    const form = await loseAnswer();
    form.sandbox.trouble.offline = false;
    form.dispatch(actions.setNoteToDriver('Another one'));
    await form.confirm();
    expect(form.getState().setting.fullScreenLayout.errorMsg).toMatch('has been done after all');
    expect([form.entries().length, form.booked]).toEqual([1, []]);
    // Now she knows, and may mean it.
    await form.confirm();
    expect(form.record()?.note).toBe('Another one');
  });

  test('that takes the answer along is told also when she books for her company next', async () => {
    const form = await loseAnswer({ customer: employeeOf('ID') });
    form.sandbox.trouble.offline = false;
    const [, company] = employeeOf('ID').companies;
    form.dispatch(setUserInfo({ ...form.getState().user, company }));
    await form.dispatch(onSwitchAccountThunk);
    await leaveFirstStep(form);
    await form.dispatch(initStepThree);
    await form.confirm();
    expect(form.getState().setting.fullScreenLayout.errorMsg).toMatch('has been done after all');
    expect(form.entries()).toHaveLength(1);
  });

  test('that kept the request on the phone warns of nothing', async () => {
    const form = await stepThree();
    providePosition(() => new Promise(() => {}));
    form.press();
    await settled(100);
    form.sandbox.trouble.offline = true;
    await settled(2000);
    form.sandbox.trouble.offline = false;
    await form.dispatch(fetchDistanceFeeV2());
    await form.retry();
    expect(form.booked).toHaveLength(1);
  });

  test.each([
    ['is lost', { status: 504, isLost: true }],
    // As a phone gets it that has sent the request twice by itself.
    ['says that the quote is gone', { status: 404, isLost: true }],
  ])('whose answer %s leads to the booking', async (_, reply) => {
    const form = await stepThree();
    form.sandbox.trouble.replies = [{ path: ENTRY, times: 1, ...reply }];
    await form.confirm();
    expect([form.entries().length, form.booked.length]).toEqual([1, 1]);
  });

  test.each([
    ['behind a gateway', 'made', { status: 504 }],
    ['of an answer that can’t be read', 'made', { status: 200, body: { booking_id: { a: 1 } } }],
    ['of the answer to an edit', 'changed', { status: 200, body: { booking_id: { a: 1 } } }],
  ])('%s ends in a warning that it may be %s', async (_, done, reply) => {
    const form = await stepThree();
    if (done === 'changed') {
      form.dispatch(actions.setBookingId([...form.sandbox.world.bookings.keys()][0]));
      await form.dispatch(fetchDistanceFeeV2());
    }
    // A colleague has booked meanwhile.
    const data = [{ id: 7, customer_id: 1, created_at: 4_000_000_000 }];
    const latest = { path: 'scope=upcoming', body: { data } };
    form.sandbox.trouble.replies = [{ path: ENTRY, times: 1, ...reply }, latest];
    form.press();
    await settled(5000);
    expect(form.getState().setting.fullScreenLayout.errorMsg).toMatch(`booking was ${done}`);
  });

  test('while step three opens loads it again', async () => {
    const form = await stepThree({ load: false });
    form.sandbox.trouble.offline = true;
    await form.dispatch(initStepThree);
    await settled();
    await form.retry();
    expect(form.booking()).toMatchObject({
      pricingLoading: false,
      paymentMethodSelected: 'cash-id',
    });
    expect(form.booking().footNotes).not.toHaveLength(0);
  });
});

test('a refused attachment is heard of, and the next Confirm sends only that one', async () => {
  const form = await stepThree();
  form.dispatch(actions.setItemAttachments([aFile('one.png'), aFile('two.png'), {}]));
  form.sandbox.trouble.replies = [{ path: '/uploads/3', status: 403, times: 1 }];
  await form.confirm();
  expect(form.shown()).toBe('ERROR');
  expect(form.entries()).toEqual([]);

  await form.confirm();
  expect(form.sent('POST', 'booking_attachment').map(({ body }) => body)).toMatchObject(
    ['one.png', 'two.png', 'two.png'].map((name) => ({ attachment: { document_file_name: name } })),
  );
  expect(form.record()?.booking_attachments).toHaveLength(2);
});

describe('the loading view comes down', () => {
  const { PAYMENT_GAYWAY_ISSUSE, FORCE_REFRESH_DIALOG, SERVER_MAINTENANCE } = LAYER_NAME;
  test.each([
    [{ gateway: 'down' }, '', PAYMENT_GAYWAY_ISSUSE],
    [{ gateway: 'newFees' }, '', FORCE_REFRESH_DIALOG],
    [{ gateway: 'confused' }, 'ERROR', ''],
    [{ demandShare: 1 }, '', FORCE_REFRESH_DIALOG],
    [{ refusal: 'maintenance' }, '', SERVER_MAINTENANCE],
    [{ refusal: 'suspended' }, '', LAYER_NAME.FIRST_STEP_EYE_POPUP],
    [{ refusal: 'driverGone' }, '', LAYER_NAME.INVALID_ASSIGN_DRIVER],
    [{ refusal: 'notSaved' }, 'ERROR', ''],
    [{ path: '/available', status: 503 }, '', SERVER_MAINTENANCE],
    [{ path: '/available', status: 418 }, 'ERROR', ''],
    [{ path: ENTRY, body: {} }, 'ERROR', ''],
  ])('at %j', async (trouble, shown, layer) => {
    const form = await stepThree();
    await payBy(form, 'card-id');
    if ('path' in trouble) form.sandbox.trouble.replies = [trouble];
    else Object.assign(form.sandbox.world.offers.switches, trouble);
    await form.confirm();
    expect([form.shown(), form.layer().name, form.booked]).toEqual([shown, layer, []]);
  });

  test('at a total below 0, with nothing sent', async () => {
    const toast = jest.spyOn(Toast, 'show').mockImplementation(() => {});
    const form = await stepThree();
    form.sandbox.trouble.replies = [{ path: 'pricing/', body: { object: { total_fees: -1 } } }];
    await form.dispatch(fetchDistanceFeeV2());
    await form.confirm();
    expect([form.shown(), form.entries(), toast.mock.calls.length]).toEqual(['', [], 1]);
  });

  test.each([
    [200, ''],
    [500, 'ERROR'],
    [503, ''],
  ])('after pricing again with the answer %i', async (status, shown) => {
    const form = await stepThree();
    if (status !== 200) form.sandbox.trouble.replies = [{ path: 'pricing/', status }];
    form.dispatch(reCallPricing);
    expect(form.shown()).toBe('LOADING');
    await settled(1000);
    expect(form.shown()).toBe(shown);
  });
});

test.each([
  ['failed', { path: 'get_wallets', status: 500, times: 1 }],
  ['is still to come', { path: PRICE, delay: 5000, times: 1 }],
])(
  'where the price %s, Confirm loads and shows it, and books with the next press',
  async (_, reply) => {
    const form = await stepThree();
    const helper = chooseExtra(form, 'Helper');
    const { subtotal } = form.booking().pricing?.object ?? {};
    form.sandbox.trouble.replies = [reply];
    form.dispatch(initStepThree);
    await settled(1000);
    await form.confirm();
    expect([form.entries(), form.booking().pricingLoading]).toEqual([[], false]);
    // It may have been scrolled away.
    expect(form.getState().vehicle.app.scrollToTopStep3).toBe(true);
    await form.confirm();
    expect(form.record()).toMatchObject({
      subtotal: subtotal! + helper.unit_price!,
      total_fees: form.booking().pricing?.object?.total_fees,
    });
    expect(form.booked).toHaveLength(1);
  },
);

test('whose session expires at Confirm signs in again, and books at the price that she has seen', async () => {
  const form = await stepThree();
  await form.dispatch(fetchDistanceFeeV2({ useCredit: true }));
  const { Authorization } = Axios.getHeader();
  const seen = form.booking().pricing;
  expect(Number(seen?.object?.credit_amount)).toBeGreaterThan(0);
  const body = { error: '401 Unauthorized' };
  form.sandbox.trouble.replies = [{ path: ENTRY, status: 401, body, times: 1 }];
  await form.confirm();
  expect([form.booking().pricing, form.booked]).toEqual([seen, []]);

  Axios.setAuthorizationHeader(Authorization as string);
  await form.confirm();
  expect(form.record()?.credit_amount).toBe(seen?.object?.credit_amount);
});

test('"within an hour" counts from when Confirm has had to load the price', async () => {
  const form = await stepThree({ isQuick: true });
  form.sandbox.trouble.replies = [{ path: PRICE, status: 500, times: 1 }];
  await form.dispatch(initStepThree);
  jest.setSystemTime(Date.now() + 20 * 60_000);
  await form.confirm();
  await form.confirm();
  expect(Number(form.record()?.pickup_time) - Date.now() / 1000).toBeCloseTo(3600, -2);
});

test('a pickup that has become too early is asked again, priced again and booked', async () => {
  const form = await stepThree({ isQuick: true });
  jest.setSystemTime(Date.now() + 40 * 60_000);
  await form.confirm();
  expect([form.shown(), form.layer().name]).toEqual(['', LAYER_NAME.DATE_TIME_PICKER]);

  const later = new Date(Date.now() + 86_400_000);
  const before = form.sandbox.requests.length;
  (form.layer().childProps as { onOk: (time: Date) => void }).onOk(later);
  await settled(3000);
  expect(form.sandbox.requests.slice(before).map(({ path }) => path)).toEqual(
    ['bookings/calculate', 'get_wallets', 'pricing/', ENTRY].map(expect.stringContaining),
  );
  expect(form.entries()).toMatchObject([{ status: 200, body: { pickup_time: later.toJSON() } }]);
});

test('a new pickup time that costs more is booked only once its price was seen', async () => {
  const toast = jest.spyOn(Toast, 'show').mockImplementation(() => {});
  const form = await stepThree();
  const pickupTime = new Date(Date.now() + 60_000).toISOString();
  form.dispatch(updateTimeTypeSelected({ pickupTime }));
  await form.dispatch(fetchDistanceFeeV2());
  await form.confirm();
  form.sandbox.world.offers.switches.demandShare = 1;
  const later = new Date(Date.now() + 86_400_000);
  (form.layer().childProps as { onOk: (time: Date) => void }).onOk(later);
  await settled(3000);
  expect([form.shown(), form.entries(), toast.mock.calls.length]).toEqual(['', [], 1]);
  await form.confirm();
  expect(form.record()?.total_fees).toBe(form.booking().pricing?.object?.total_fees);
});

test('an assigned stranger becomes a favourite, and is booked also when that fails', async () => {
  const { id } = driversOf('ID').stranger;
  const form = await stepThree({ choose: (it) => it.dispatch(actions.setAsisgnDriver({ id })) });
  form.sandbox.trouble.replies = [{ path: 'v3/preference_drivers', status: 500 }];
  await form.confirm();
  expect(form.sent('PUT', 'preference_drivers')).toHaveLength(1);
  expect(form.record()?.assign_driver_booking).toMatchObject({ driver_id: id });
  expect(form.shown()).toBe('');
});

test('a form that is left while its files are sent books nothing, and asks nothing', async () => {
  const form = await stepThree();
  form.dispatch(actions.setItemAttachment({ itemIndex: 0, data: aFile('list.png') }));
  form.sandbox.trouble.delay = 1000;
  form.press();
  await settled(500);
  form.dispatch(actions.clearStepTwoData());
  await settled(4000);
  await settled(4000);
  expect([form.shown(), form.layer().name, form.entries()]).toEqual(['', '', []]);
});

test('who signs out while the booking is sent is not led to it', async () => {
  const form = await stepThree();
  form.sandbox.trouble.replies = [{ path: ENTRY, delay: 1000, times: 1 }];
  form.press();
  await settled(500);
  form.dispatch(logoutAction());
  await settled(4000);
  expect([form.entries().length, form.booked, form.shown()]).toEqual([1, [], '']);
});

test('whom the host names while her booking is sent is led to it', async () => {
  const form = await stepThree();
  const { user } = form.getState();
  form.dispatch(setUserInfo({ ...user, id: undefined }));
  await form.dispatch(fetchDistanceFeeV2());
  form.sandbox.trouble.replies = [{ path: ENTRY, delay: 1000, times: 1 }];
  form.press();
  await settled(500);
  form.dispatch(setUserInfo(user));
  await settled(4000);
  expect([form.entries().length, form.booked.length]).toEqual([1, 1]);
});

test('an estimate for three full days leaves step two the fare of one', async () => {
  const form = await stepThree({ timeType: 'full_day' });
  const { subtotal, transit_time } = form.booking().tallyResponse ?? {};
  const oneMore = actions.onChangeDayPricing({ actionType: 'inscrease', totalExtraPrice: 0 });
  form.dispatch(oneMore);
  form.dispatch(oneMore);
  await form.dispatch(fetchStepThreeTally());
  expect(form.booking().tallyResponse).toMatchObject({
    subtotal,
    transit_time: transit_time! + 48 * 3600,
  });
});

test.each([
  [{ phone: '' }, 'showVerifyPhoneNumberPopup', 0],
  [{ account_type: 'partial' }, 'upgradeToNormalAccount', 1],
])('the host completes an account with %j first', async (changes, operation, bookings) => {
  const form = await stepThree();
  form.dispatch({ type: 'COMMON/SET_USER_INFO', payload: { ...form.getState().user, ...changes } });
  await form.confirm();
  expect(JSON.stringify(form.host.calls)).toContain(operation);
  expect(form.booked).toHaveLength(bookings);
});

test('a phone that can’t be read stays as typed, and without cash the pickup pays', async () => {
  const form = await stepThree();
  await payBy(form, 'card-id');
  const { data } = contactsOf(form);
  Object.assign(data[1] ?? {}, { recipientPhone: '-' });
  form.dispatch(updateLocationStepThreeThunk({ data, payer_position: 1 }));
  expect(form.firstStep()).toMatchObject({
    pickupLocation: { isPayer: true },
    locationPickerList: [{ recipientPhone: '-', isPayer: false }],
  });
});

test('the token has to be that of the account on screen', async () => {
  const { id, companies } = employeeOf('ID');
  const [own, other] = companies.map((company) => company.id);
  const matches = (form: Form, token: string) => {
    Axios.setAuthorizationHeader(`Bearer ${token}`);
    return form.dispatch(matchTokenToUserThunk);
  };
  const business = await readyForStepTwo({ company: 1 });
  expect(await matches(business, tokenFor(id, own))).toEqual({ isMatch: true });
  expect(await matches(business, 'unreadable')).toEqual({ isMatch: true });
  expect(await matches(business, tokenFor(id, other))).toEqual({ isMatch: false, userId: own });
  expect(await matches(business, tokenFor(id))).toEqual({ isMatch: false, userId: own });
  const alone = await readyForStepTwo({ customer: employeeOf('ID') });
  expect(await matches(alone, tokenFor(id))).toEqual({ isMatch: true });
  expect(await matches(alone, tokenFor(id, own))).toEqual({ isMatch: false, userId: id });
});
