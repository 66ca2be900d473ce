import { PAYMENT_STATUS_ENUM } from '@common/booking/enums';
import { isPaymentFailed } from '@common/booking/statusGroups';
import { VEHICLE_SCREENS } from '@common/navigation/routes';
import { listen, nodeOf } from '@common/realtime/listen';
import type { Id } from '@common/state/types';
import {
  type PaymentEventRecord,
  paymentNews,
  paymentPath,
  postOnce,
  postPresigned,
} from './presigned';
import { paymentSlot } from './slots';

const { PAYMENT_DETAIL_SCREEN, PAYMENT_2C2P_SCREEN } = VEHICLE_SCREENS;

export type PaymentScreen = typeof PAYMENT_DETAIL_SCREEN | typeof PAYMENT_2C2P_SCREEN;

/** The realtime client waits for its line for ever, and says nothing meanwhile. */
const PATIENCE = 60_000;

/** A promise, or what dispatching an operation gives. */
type Loading = Promise<unknown> & { unwrap?: () => Promise<unknown> };

let waiting: { end: () => void } | undefined;

/** Ends what `listenPaymentFirebase` began, if it still waits. */
export const endFreshPayment = () => waiting?.end();

/**
 * Waits until a payment that has just been presigned is ready to be paid, has the booking loaded,
 * and leads to the screen that pays it. Where that can't come about, `onFailure` leads on.
 */
export const listenPaymentFirebase = (
  paymentId: Id | null | undefined,
  customerId: Id | null | undefined,
  load: () => Loading,
  navigate: (screen: PaymentScreen) => void,
  isVirtualAccount: boolean,
  onFailure: () => void,
) => {
  const giveUp = () => {
    endFreshPayment();
    onFailure();
  };
  const path = paymentPath(customerId, paymentId);
  if (!nodeOf(path)) return giveUp();

  endFreshPayment();
  // Another unpaid booking may be open under the form.
  const giveBack = paymentSlot.borrow();
  const own = {
    end: () => {
      waiting = undefined;
      clearTimeout(timer);
      stop();
      giveBack();
    },
  };
  waiting = own;

  const open = async (screen: PaymentScreen) => {
    if (waiting !== own) return;
    try {
      const loading = load();
      await (loading.unwrap?.() ?? loading);
    } catch {
      return waiting === own ? giveUp() : undefined;
    }
    if (waiting !== own) return;
    own.end();
    navigate(screen);
  };

  const onEvent = (event: PaymentEventRecord | null) => {
    const status = event?.status;
    if (isPaymentFailed(status) || status === PAYMENT_STATUS_ENUM.paid) return giveUp();
    if (!isVirtualAccount) {
      if (status === PAYMENT_STATUS_ENUM.presigned) open(PAYMENT_2C2P_SCREEN);
    } else if (status === PAYMENT_STATUS_ENUM.virtual_account_created) {
      open(PAYMENT_DETAIL_SCREEN);
    } else if (event) {
      postOnce(event, postPresigned).catch(() => open(PAYMENT_DETAIL_SCREEN));
    }
  };
  const timer = setTimeout(giveUp, PATIENCE);
  const stop = listen(path, paymentNews(onEvent), giveUp);
};
