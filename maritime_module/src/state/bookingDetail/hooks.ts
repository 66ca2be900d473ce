import { now } from '@common/utils/now';
import { useSecondsLeft } from '@common/utils/useSecondsLeft';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import dayjs from 'dayjs';
import { useEffect, useState, useSyncExternalStore } from 'react';
import { useStore } from 'react-redux';
import { selectDriverChatInfo, selectDriverDetail } from '../driver/selectors';
import { useSelector } from '../hooks';
import { timeLeftLabel } from './rules/labels';
import * as read from './selectors';
import type { LclBookingDetail } from './types';

export { CARGO_AT_DEPOT_ENUM, PAYMENT_STATUS } from './rules/progress';

export const useBooking = () => useSelector(read.selectBooking);
export const useBookingDetail = useBooking;
/** What a rule says of the open booking. The rule must not build a new record each time. */
export const useFromBooking = <Value>(rule: (booking: LclBookingDetail) => Value) =>
  useSelector((state) => rule(read.selectBooking(state)));
export const useBookingId = () => useSelector(read.selectBookingId);
/** The carrier's booking number, which is the one that the customer sees. */
export const useBookingCode = () => useSelector(read.selectBookingCode);
export const useBookingLoaded = () => useSelector(read.selectIsLoaded);
export const useTitleScreen = () => useSelector(read.selectTitle);
export const useServiceType = () => useSelector(read.selectServiceType);
export const useItems = () => useSelector(read.selectItems);

export const useDepartureDepot = () => useSelector(read.selectDepartureDepot);
export const useSchedules = () => useSelector(read.selectSchedules);
export const useActualSchedule = () => useSelector(read.selectActualSchedule);
export const useActualVesselId = () => useSelector(read.selectVesselId);
export const useVeskStatus = () => useSelector(read.selectVeskStatus);

export const useStatusId = () => useSelector(read.selectStatusId);
export const useHeaderStatusId = () => useSelector(read.getHeaderStatusId);
export const useBookingStatus = () => useSelector(read.selectStatusLabel);
export const useStages = () => useSelector(read.selectStages);
export const useActiveStage = () => useSelector(read.getActivateStage);
export const useIsLiveTrackingV2 = () => useSelector(read.selectIsNewTimeline);
export const useProgressInfo = () => useSelector(read.selectProgress);
export const useCargoReceivedDepot = () => useSelector(read.selectCargoAtDepot);

export const usePaymentMethod = () => useSelector(read.selectPayMethod);
export const usePaymentMethodObj = () => useSelector(read.selectBank);
export const usePaymentStatus = () => useSelector(read.selectPaymentStatus);
export const useIsPaynow = () => useSelector(read.selectIsPayNow);
export const usePriceBreakdown = () => useSelector(read.selectPriceBreakdown);

export const useFTLId = () => useSelector(read.selectFtlId);
export const useFTLRelation = () => useSelector(read.selectFtlRelation);
export const useEnabledChatFTLSetting = () => useSelector(read.selectIsChatEnabled);
export const useDriverDetail = () => useSelector(selectDriverDetail);

const secondsUntil = (deadline?: string | null) =>
  deadline ? dayjs(deadline).diff(dayjs(now()), 'second') : 0;

/** The time that is left to dispute the driver's claims. */
export const useReviewTimeOut = () => {
  const deadline = useSelector(read.selectReviewDeadline);
  const seconds = useSecondsLeft(() => secondsUntil(deadline));
  return { reviewTimeout: timeLeftLabel(seconds) };
};

/** The host sends no news of the chat, so it is asked at every draw and every change of state. */
export const useCountUnreadMsg = () => {
  const store = useStore();
  useSyncExternalStore(store.subscribe, store.getState);
  const { lcl_booking_id, ftl_relation_id, driver, fleet_partner } =
    useSelector(selectDriverChatInfo);
  const request = {
    ltl_id: lcl_booking_id,
    ftl_relation_id: String(ftl_relation_id),
    driver_id: driver?.id ?? '',
    fleet_id: fleet_partner?.id ?? '',
  };
  const chat = JSON.stringify(request);
  const [counts, setCounts] = useState<Partial<Record<string, number>>>({});

  useEffect(() => {
    if (!ftl_relation_id) return;
    MaritimeHostBridge.unreadLCLMessageCount(request, (answer) => {
      const count = Number(answer) || 0;
      setCounts((held) => ((held[chat] ?? 0) === count ? held : { ...held, [chat]: count }));
    });
  });

  return counts[chat] ?? 0;
};
