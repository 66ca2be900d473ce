/*
 * Announces a newly assigned driver, a confirmed edit or a rejection while the booking is on
 * screen. Each change of the three watched values is compared with the set remembered from the run
 * before, so the transition decides, not the state alone. The three checks are independent, and
 * one change can set off more than one.
 */
import { useAppDispatch } from '@common/state/store';
import { STATUS_ID } from '@maritime/core/constants';
import { showError } from '@maritime/core/fullScreen';
import { LAYER_NAME } from '@maritime/core/layers';
import { BOOKING_STACK, useBookingNavigation } from '@maritime/core/navigation';
import { openLayer } from '@maritime/state/app/appSlice';
import { useStatusId } from '@maritime/state/bookingDetail/hooks';
import { selectStatusValue, selectTruckingStatus } from '@maritime/state/bookingDetail/selectors';
import { useSelector } from '@maritime/state/hooks';
import { translate } from '@maritime/translate';
import { useEffect, useEffectEvent, useRef } from 'react';

const DRIVER_ACCEPTED = 'driver_accept_booking';
const FLEET_ACCEPTED = 'fleet_accept_booking';
const REJECTED = 'Rejected';
const modalProps = { backDropColor: 'rgba(0,0,0,0.9)' };

/** Tells of what happens to the booking while it is shown, never of how it was found. */
export const useOpenDetailPopupByStatus = () => {
  const dispatch = useAppDispatch();
  const { navigate } = useBookingNavigation();
  const trucking = useSelector(selectTruckingStatus);
  const statusId = useStatusId();
  const statusValue = useSelector(selectStatusValue);
  // Starts with the values of the first render, so the first comparison finds no difference and
  // announces nothing.
  const remembered = useRef({ trucking, statusId, statusValue });

  const compare = useEffectEvent(() => {
    const before = remembered.current;
    // Replaced at each run, whether or not anything is announced. The next change is thus measured
    // against this one, not against the state at opening.
    remembered.current = { trucking, statusId, statusValue };

    const isAccepted = trucking === DRIVER_ACCEPTED || trucking === FLEET_ACCEPTED;
    if (isAccepted && trucking !== before.trucking) {
      // Going from fleet_accept_booking to driver_accept_booking greets a new driver, as does any
      // acceptance after a relocation. A first acceptance from elsewhere reads as assigned.
      const isAnother =
        before.statusId === STATUS_ID.RELOCATING_DRIVER || before.trucking === FLEET_ACCEPTED;
      const title = translate(isAnother ? 'meetYourNewDriver' : 'bookingAssigned');
      dispatch(openLayer({ name: LAYER_NAME.BOOKING_ASSIGNED, modalProps, childProps: { title } }));
    }

    const wasEdited = before.statusId === STATUS_ID.AWAITING_DRIVER_ACCEPT_CHANGE;
    // Needs the two statuses in direct succession; with another one seen in between, the edit is
    // not announced.
    if (wasEdited && statusId === STATUS_ID.BOOKED) {
      const childProps = {
        enableVesselInfo: true,
        title: translate('changedConfirmed'),
        subTitle: translate('changedBookingSuccessfully'),
        rightBtnLabel: translate('liveProgress'),
        onPressRightBtn: () => navigate(BOOKING_STACK.LIVE_TRACKING),
      };
      dispatch(openLayer({ name: LAYER_NAME.EDIT, modalProps, childProps }));
    }

    // The earlier value is checked too, or a change of trucking on a rejected booking would show
    // the error again.
    if (statusValue === REJECTED && before.statusValue !== REJECTED) {
      dispatch(showError(translate('interalSystemError')));
    }
  });

  useEffect(() => compare(), [trucking, statusId, statusValue]);
};
