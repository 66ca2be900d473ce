/*
 * Tells the customer that no driver was found, and offers to cancel, to ask customer service or to
 * try again. `popupType` picks a row of `WAYS`, which sets the kind of retry and, together with
 * the working hours, whether help is offered; a type without a row leaves the dialog with no
 * buttons. Both places where the retry button can sit call `retry`, which either hands over to
 * cancelling for an edit or sends the request and passes a failure on to `explainRefusal`.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { ApiError } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { Toast } from '@common/ui/Toast';
import { isCustomerServiceWorking } from '@common/utils/workingHours';
import { openLiveChatThunk } from '@vehicle/booking/commands/chats';
import { trackingMoEngage } from '@vehicle/booking/commands/trackingMoEngage';
import { describeFailure, isAlwaysTold, isDropped } from '@vehicle/booking/state/failures';
import { MOENGAGE_EVT } from '@vehicle/core/analytics';
import { POPUP_TYPE } from '@vehicle/core/enums';
import { showError } from '@vehicle/core/errors';
import { openRefusal } from '@vehicle/core/refusedBooking';
import { translate } from '@vehicle/translate';
import { useBookingCard } from '@vehicle/ui/dialogs/bookingCard';
import { DialogV1, type DialogV1Props } from '@vehicle/ui/dialogs/DialogV1';
import { styles as buttons } from '@vehicle/ui/dialogs/styles';
import { StyleSheet } from 'react-native';
import { cancelAndSave } from '../cancel';
import { cancelToEditThunk, retryBooking } from '../retry';

/** What can be tried, and whether customer service may be asked while it works. */
const WAYS: Record<string, { retry: 'later' | 'again' | 'edit'; mayAsk: boolean } | undefined> = {
  [POPUP_TYPE.booking_cancel_retry_later_time]: { retry: 'later', mayAsk: true },
  [POPUP_TYPE.booking_cancel_retry_later_time_without_CSHelp]: { retry: 'later', mayAsk: false },
  [POPUP_TYPE.booking_cancel_one_more_try]: { retry: 'again', mayAsk: true },
  [POPUP_TYPE.booking_cancel_one_more_try_without_CSHelp]: { retry: 'again', mayAsk: false },
  [POPUP_TYPE.booking_timeout]: { retry: 'edit', mayAsk: false },
};
const RETRY_TEXTS = { later: 'retryWithLaterTime', again: 'oneMoreTry', edit: 'retry' } as const;

/** By how much later the pickup would be. */
export const delayText = (seconds = 0) => {
  // With 5400 seconds this is 90 minutes, told as 1.5 hours; 2700 seconds stay below the hour and
  // are told as 45 minutes.
  const minutes = seconds / 60;
  if (minutes >= 60) {
    // Keeps a needless decimal away: 7200 seconds give "2" and not "2.0", while 3900 seconds are
    // 65 minutes and give "1.1".
    const isWhole = minutes % 60 === 0;
    if (minutes === 60) return translate('hour', { time: 1 });
    return translate('hours', { time: (minutes / 60).toFixed(isWhole ? 0 : 1) });
  }
  // A minute or less, and a missing value through the default of 0, falls through to the singular
  // text below.
  if (minutes > 1) return translate('minutes', { time: Math.round(minutes) });
  return translate('minuteWithOutS', { time: 1 });
};

/**
 * The caller's dialog props are spread first, so whatever is set below wins over them, even where
 * it is undefined.
 */
type CouldNotAssignProps = DialogV1Props & { popupType?: string };

/** The search for a driver has ended without one. */
export const CouldNotAssignYourBooking = ({ popupType = '', ...props }: CouldNotAssignProps) => {
  const dispatch = useAppDispatch();
  const { detail: booking, brisel, popupsArea } = useAppSelector(({ vehicle }) => vehicle.booking);
  const isWorking = useAppSelector(({ setting }) => isCustomerServiceWorking(setting.serverConfig));
  const vehicle = useBookingCard();
  const way = WAYS[popupType];
  // Both conditions must hold: a type that allows help gets none outside working hours, and a type
  // without a row gets none at all.
  const isHelpOffered = Boolean(way?.mayAsk && isWorking);

  const explainRefusal = (error: ApiError) => {
    const { status, message, data } = error;
    // Failures with these statuses get no second message from here.
    if (isAlwaysTold(status)) return;
    // Without data there is no popup type to look up, so the failure is put into general words.
    if (!data) return void showError(describeFailure(error));
    const { popupType: refusal } = data as { popupType?: string };
    if (!refusal) return;
    // May be undefined, when the popups aren't loaded or none has this type. The server's message
    // is handed over either way, so the refusal still has its words.
    const known = popupsArea?.data?.find(({ popup_type }) => popup_type === refusal);
    dispatch(openRefusal(message, known));
  };

  // Tracks the choice before acting on it. The later pickup has an event of its own; the other
  // kinds, the edit included, share the one for another try.
  const retry = async () => {
    dispatch(
      trackingMoEngage(
        way?.retry === 'later'
          ? MOENGAGE_EVT.CUSTOMER_CHOOSES_RETRY_WITH_LATER_TIME
          : MOENGAGE_EVT.CUSTOMER_CHOOSES_ONE_MORE_TRY,
      ),
    );
    // This way sends no retry request, so there is no outcome to look at afterwards.
    if (way?.retry === 'edit') return void dispatch(cancelToEditThunk);
    const outcome = await dispatch(retryBooking(booking?.id ?? ''));
    // A dispatched async thunk resolves even when it fails, so a failure shows in the returned
    // action and a try/catch would never see it. The payload is missing when the thunk threw
    // instead of rejecting with a value.
    if (retryBooking.rejected.match(outcome)) {
      if (outcome.payload && !isDropped(outcome.payload)) explainRefusal(outcome.payload);
    } else if (outcome.payload?.remove_tipping) {
      // The retry went through, but the answer says that the tip was taken off, which the customer
      // would not notice otherwise.
      Toast.show(translate('tipRemoveDueToLackOfCredits'));
    }
  };
  const askForHelp = () => {
    dispatch(trackingMoEngage(MOENGAGE_EVT.CUSTOMER_CHOOSE_CS_HELP));
    dispatch(openLiveChatThunk('couldNotAssignDriver', true));
  };

  // The retry takes the third place beside help and moves up to the second without it.
  // `booking_cancel_one_more_try` thus has three buttons at 10:00 and two at 18:00, when the
  // working hours end at 17:00.
  const retryText = way && translate(RETRY_TEXTS[way.retry]);
  return (
    <DialogV1
      {...props}
      title={translate('couldNotAssignYourBooking')}
      subTitle={translate('sorryThisRarryHappensVolumeIsExtremelyHigh')}
      mainIcon={<Icons.RetryBooking />}
      vehicle={vehicle}
      horizontalBtn
      firstTitleBtn={way && translate('cancelAndSave')}
      firstBtnContainerStyle={styles.cancel}
      firstBtnTextStyle={buttons.textRedColor}
      onPressFirstBtn={() => dispatch(cancelAndSave())}
      secondTitleBtn={isHelpOffered ? translate('csHelp') : retryText}
      secondBtnContainerStyle={[styles.second, isHelpOffered ? styles.help : styles.retry]}
      secondBtnTextStyle={isHelpOffered ? undefined : buttons.textWhiteColor}
      onPressSecondBtn={isHelpOffered ? askForHelp : retry}
      thirdTitleBtn={isHelpOffered ? retryText : undefined}
      thirdBtnContainerStyle={buttons.thirdGrassBtn}
      thirdBtnTextStyle={buttons.textWhiteColor}
      onPressThirdBtn={retry}
      bottomLabel={
        way?.retry === 'later'
          ? translate('weWillRetryYourBookingWith', {
              time: delayText(brisel?.popup?.extent_pickup_time ?? 0),
            })
          : undefined
      }
    />
  );
};

/**
 * `second` holds the layout of the middle button in both of its roles; `help` or `retry` adds the
 * look that fits the role.
 */
const styles = StyleSheet.create({
  cancel: { flex: 1, paddingHorizontal: 6, borderWidth: 1, borderColor: Colors.redSecondary },
  second: { flex: 1, paddingHorizontal: 6, marginLeft: 20 },
  help: { borderWidth: 1, borderColor: Colors.gray1 },
  retry: { backgroundColor: Colors.grassThree },
});
