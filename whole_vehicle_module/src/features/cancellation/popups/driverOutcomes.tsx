// What has become of the booking's driver, and what the customer can do next.
import { AppFlyerUtils } from '@common/analytics/appsflyer';
import { FTL_STATUS, type FtlStatus } from '@common/booking/enums';
import { oneOf } from '@common/booking/statusGroups';
import { Icons } from '@common/icons/Icons';
import { openInnerScreen } from '@common/navigation/navigation';
import { useAppDispatch } from '@common/state/store';
import { useBookingField, useFromBooking } from '@vehicle/booking/hooks/fields';
import { useUser, useVehicleSelector } from '@vehicle/booking/hooks/store';
import { ROOT_STACK } from '@vehicle/booking/routes';
import type { VehicleState } from '@vehicle/booking/state/getters';
import type { LAYER_NAME } from '@vehicle/core/layerNames';
import type { LayerProps } from '@vehicle/core/layers';
import { prepareDataToEditThunk } from '@vehicle/features/createBooking/again/bookingAgain';
import { translate } from '@vehicle/translate';
import { useBookingCard, useBookingPrice } from '@vehicle/ui/dialogs/bookingCard';
import { DialogV1, type DialogV1Props } from '@vehicle/ui/dialogs/DialogV1';
import { Images } from '@vehicle/ui/images';
import { useEffect } from 'react';
import { shallowEqual } from 'react-redux';
import {
  askDriverAgain,
  duplicateAndReport,
  duplicateBooking,
  pickAnotherDriver,
  saveAndThen,
} from '../bookAgain';
import { cancelAndSave } from '../cancel';
import { checkPickupTimeToRetryBookingThunk } from '../retry';
import {
  type Closable,
  FullBadge,
  GREEN_SECOND,
  GREEN_THIRD,
  GREY_FIRST,
  RED_FIRST,
} from './parts';

/**
 * Falls back to an empty name, so the booking card can be given one before the assignment is
 * loaded.
 */
const getChosenDriverName = ({ booking }: VehicleState) =>
  booking.assignDriverBooking?.driver_name ?? '';

/** The driver has cancelled. */
export const BookingCanceled = ({ onClose }: Closable) => {
  const dispatch = useAppDispatch();
  const vehicle = useBookingCard();
  const driverName = useVehicleSelector(getChosenDriverName);
  const wasChosen = useBookingField('is_assign_driver_booking');
  // May be missing or zero. `Number` turns those into NaN or 0, both of which lead to the apology
  // that asks to book again and mentions no credit.
  const credit = useBookingField('customer_sorry_credit_amount');
  // Computed even when the text doesn't use it, as a hook can't be called inside a branch.
  const value = useBookingPrice(credit);

  // A driver whom the customer had picked leaves two choices, to cancel or to book anew, and the
  // card shows that driver's name. Any other driver leaves one, to book again for a later time.
  const variant: DialogV1Props = wasChosen
    ? {
        subTitle: translate('sorryButYourAssignedDriverCanceled'),
        vehicle: { ...vehicle, driverName },
        ...RED_FIRST,
        firstTitleBtn: translate('cancelAndSave'),
        onPressFirstBtn: () => dispatch(cancelAndSave()),
        ...GREEN_SECOND,
        secondTitleBtn: translate('newBooking'),
        // The new booking is passed as the step that follows saving, whereas the other variant
        // duplicates straight away.
        onPressSecondBtn: () => dispatch(saveAndThen(duplicateAndReport)),
      }
    : {
        subTitle: Number(credit)
          ? translate('bookingCanceledByDriverSorryWeHaveAdd', { value })
          : translate('bookingCanceledByDriverPleaseBookAgain'),
        vehicle,
        ...GREEN_THIRD,
        thirdTitleBtn: translate('bookingLaterTime'),
        onPressThirdBtn: () => dispatch(duplicateAndReport),
      };
  return (
    <DialogV1
      onClose={onClose}
      mainIcon={<FullBadge source={Images.circleXRedIcon} />}
      title={translate('bookingCanceled')}
      {...variant}
    />
  );
};

/**
 * The frame shared by the two pieces of good news. The caller's props come first, so the card and
 * both buttons stay the same whatever is passed in.
 */
const GoodNews = (props: DialogV1Props) => (
  <DialogV1
    {...props}
    vehicle={useBookingCard()}
    {...GREY_FIRST}
    firstTitleBtn={translate('back')}
    {...GREEN_SECOND}
    secondTitleBtn={translate('liveMap')}
    onPressSecondBtn={() => openInnerScreen(ROOT_STACK.LIVE_MAP_SCREEN)}
  />
);

const isWithFleet = oneOf<FtlStatus>('fleet_accept_booking', 'fleet_timeout');

/**
 * Builds the card from one record as a whole, so that a name never stands beside the photo from
 * another. The booking's detail is used once it names a driver or a fleet, and the separate
 * section until then.
 */
const getDriverCard = ({ booking: { detail, driverAndFleet } }: VehicleState) => {
  // The section of their own follows a new driver's record, or fails to.
  const isKnown = detail?.driver?.name || detail?.fleet_partner?.name;
  const { driver, fleet_partner: fleet } = (isKnown ? detail : driverAndFleet) ?? {};
  // The first vehicle of the list goes before the single one, and `find(Boolean)` passes over a
  // plate that is missing or empty.
  const plate = [detail?.vehicles?.[0], detail?.vehicle]
    .map((vehicle) => vehicle?.vehicle_attributes?.plate_number)
    .find(Boolean);
  // While a fleet has the booking, the text that plates vary replaces even a known plate. A
  // driver's name and photo go before the fleet's.
  return {
    plateNumber: isWithFleet(detail?.status) ? translate('plateNumberVaries') : plate || '',
    name: driver?.name || fleet?.name || '',
    avatar: driver?.driver_image_url || fleet?.photo_url || Images.noAvatar,
  };
};

export const DriverAssigned = ({ title, onClose }: LayerProps<LAYER_NAME.DRIVER_ASSIGNED>) => {
  const user = useUser();
  const timeType = useBookingField('time_type');
  const address = useFromBooking(({ locations }) => locations?.[0]?.name ?? '');
  // The selector returns a new object on each call, so without `shallowEqual` any change in the
  // store would render this again. That works as long as the card stays flat.
  const driver = useVehicleSelector(getDriverCard, shallowEqual);

  // The empty dependency list reports the found driver once per opening. Adding the values used
  // here would report again when one of them changes.
  useEffect(() => {
    AppFlyerUtils.trackDriverFound({
      customer_id: String(user.id ?? ''),
      company_id: String(user.company?.id ?? ''),
      booking_type: timeType ?? '',
    });
  }, []);

  return (
    <GoodNews
      onClose={onClose}
      mainIcon={<Icons.Note />}
      title={title}
      address={address}
      driver={driver}
    />
  );
};

/**
 * Uses the same frame as a found driver, with a line of text in place of the address and driver,
 * and tracks nothing.
 */
export const ChangesConfirmed = ({ onClose }: Closable) => (
  <GoodNews
    onClose={onClose}
    mainIcon={<Icons.EdittingBookingIcon width={65} height={65} />}
    title={translate('changesConfirmed')}
    subTitle={translate('changeToYourBookingIsSuccessfully')}
  />
);

/**
 * With 2 timeouts the customer may still ask the driver again or pick another; the third takes
 * both away.
 */
const MOST_TIMEOUTS = 3;

/** The driver whom the customer chose has declined, hasn't answered, or is busy at the new time. */
export const DriverNotAvailble = ({
  forceCancelToEdit,
  isBlockingTime,
  onClose,
}: LayerProps<LAYER_NAME.DRIVER_NOT_AVAIBLE>) => {
  const dispatch = useAppDispatch();
  const vehicle = useBookingCard();
  const driverName = useVehicleSelector(getChosenDriverName);
  // A driver who declined and one who let the requests run out are treated alike.
  const hasRefused = useFromBooking(
    ({ status, number_driver_timeout }) =>
      status === FTL_STATUS.driver_declined_booking || number_driver_timeout === MOST_TIMEOUTS,
  );
  // `forceCancelToEdit` lets the opener of the dialog end the attempts, whatever the booking's
  // status and count say.
  const isFinal = forceCancelToEdit || hasRefused;

  // The first match wins. A driver busy at the edited time is dealt with before the question of
  // whether the attempts are used up, because changing the time is still a way on there.
  const getVariant = (): DialogV1Props => {
    if (isBlockingTime) {
      return {
        subTitle: translate('yourDriverIsNotAvaibleAtYourEdited'),
        firstTitleBtn: translate('editTime'),
        onPressFirstBtn: () => dispatch(prepareDataToEditThunk(true)),
        secondTitleBtn: translate('reassigning'),
        onPressSecondBtn: () => dispatch(checkPickupTimeToRetryBookingThunk),
      };
    }
    // No further request to this driver is offered: the booking is cancelled and saved, or saved
    // and copied into a new one.
    if (isFinal) {
      return {
        subTitle: translate('sorryButYourAssignedDriver'),
        firstTitleBtn: translate('cancelAndSave'),
        onPressFirstBtn: () => dispatch(cancelAndSave()),
        secondTitleBtn: translate('newBooking'),
        onPressSecondBtn: () => dispatch(saveAndThen(duplicateBooking)),
      };
    }
    // Attempts remain, so the booking is kept, and the customer picks another driver or asks the
    // same one again.
    return {
      subTitle: translate('yourAssignedDriverDidNotAccept'),
      firstTitleBtn: translate('newDriver'),
      onPressFirstBtn: () => dispatch(pickAnotherDriver),
      secondTitleBtn: translate('tryAgain'),
      onPressSecondBtn: () => dispatch(askDriverAgain),
    };
  };
  // The booking card gets the chosen driver's name added here, as in the dialog for a driver who
  // cancelled. The first button is styled red when the attempts are over and grey while they
  // aren't.
  return (
    <DialogV1
      onClose={onClose}
      mainIcon={Images.iconDriverPreferencesGray}
      title={translate('driverNotAvailable')}
      vehicle={{ ...vehicle, driverName }}
      {...(isFinal ? RED_FIRST : GREY_FIRST)}
      {...GREEN_SECOND}
      {...getVariant()}
    />
  );
};
