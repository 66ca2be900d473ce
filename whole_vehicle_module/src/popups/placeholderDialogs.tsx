/*
 * Draws simple popups from a table instead of from a component each. The table maps a popup's name
 * to a function that turns the opener's inputs into a title and, where there is one, a text and an
 * icon. PlaceholderDialog looks the name up, calls that function while rendering and puts the
 * result in a DialogV1 with a Back button. Amounts are formatted with the country of the booking
 * in the store.
 */
import { getStore } from '@common/state/store';
import type { ImageSource } from '@common/ui/Image';
import { formatPriceByCountryV2 } from '@vehicle/booking/formats';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import type { LayerProps } from '@vehicle/core/layers';
import { translate } from '@vehicle/translate';
import { DialogV1 } from '@vehicle/ui/dialogs/DialogV1';
import { styles as buttons } from '@vehicle/ui/dialogs/styles';
import { Images } from '@vehicle/ui/images';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * The icon may be an element or an image source; the dialog gets either through the same prop.
 */
type Plain = { title: string; text?: string; icon?: ReactNode | ImageSource };
/**
 * Ties each function's inputs to the props of its own popup, so reading a field that the popup
 * doesn't have fails the type check. The names are optional because the table covers a part of
 * them.
 */
type PlainDialogs = { [Name in LAYER_NAME]?: (inputs: LayerProps<Name>) => Plain };

/** Booking detail opens these, for the booking that it shows. */
const price = (amount: number | undefined) => {
  // Read directly instead of with a hook, as the table's functions are no components. A later
  // change in the store doesn't redraw the dialog by itself. Without a loaded booking the country
  // is undefined.
  const { detail } = getStore().getState().vehicle.booking;
  return formatPriceByCountryV2(amount, detail?.country_code?.toLowerCase(), false);
};

/**
 * The popups that have no view of their own yet: they say what they are about, and can be closed.
 * One that gets a view leaves this list, and then the type check asks for its place among the views.
 */
const plainDialogs = {
  [LAYER_NAME.CANCELED_BOOKING]: () => ({
    title: translate('bookingCanceled'),
    text: translate('bookingCanceledByDriverPleaseBookAgain'),
    icon: Images.circleXRedIcon,
  }),
  // The opener supplies the title, already in the user's language.
  [LAYER_NAME.DRIVER_ASSIGNED]: ({ title }) => ({ title, icon: Images.assignedIcon }),
  // The title stays the same; isBlockingTime decides whether the edited time or the driver's
  // missing answer is given as the reason.
  [LAYER_NAME.DRIVER_NOT_AVAIBLE]: ({ isBlockingTime }) => ({
    title: translate('driverNotAvailable'),
    text: translate(
      isBlockingTime ? 'yourDriverIsNotAvaibleAtYourEdited' : 'yourAssignedDriverDidNotAccept',
    ),
    icon: Images.iconDriverPreferencesGray,
  }),
  [LAYER_NAME.CHANGES_CONFIRMED]: () => ({
    title: translate('changesConfirmed'),
    text: translate('changeToYourBookingIsSuccessfully'),
  }),
  [LAYER_NAME.PAYMENT_TIME_EXPIRED]: () => ({
    title: translate('paymentTimeExpired'),
    text: translate('yourBookingHasExpiredDueToNonPayment'),
    icon: Images.circleXRedIcon,
  }),
  // Shares its title with the popup above; the text tells that a tip expired, not the booking.
  [LAYER_NAME.PAYMENT_TIPPING_TIME_EXPIRED]: () => ({
    title: translate('paymentTimeExpired'),
    text: translate('yourTipTransationHasExpired'),
    icon: Images.circleXRedIcon,
  }),
  [LAYER_NAME.ACTION_NEEDED]: () => ({
    title: translate('actionNeeded'),
    text: translate('someUpdatesHaveBeenMadePleaseAddYourTipAgain'),
  }),
  [LAYER_NAME.PENDING_EDIT_PAYMENT]: () => ({
    title: translate('pendingEditsPayment'),
    text: translate('pleaseCompleteYourPaymentWithinTheExpiryTime'),
  }),
  [LAYER_NAME.EDIT_BOOKING]: () => ({ title: translate('editBooking') }),
  [LAYER_NAME.CANCEL_2C2P_PAYMENT]: () => ({ title: translate('cancelPayment') }),
  [LAYER_NAME.REIMBURSEMENT_DRIVER]: () => ({
    title: translate('reimburseDriver'),
    icon: Images.customerReimbursementIcon,
  }),
  [LAYER_NAME.BAN_OR_FAVORITE]: () => ({ title: translate('howWasYourDriver') }),
  [LAYER_NAME.CONTACT_WITH_CS_TO_CANCEL]: () => ({
    title: translate('cancelBooking'),
    text: translate('pleaseContactCsToCancelTheBooking'),
    icon: Images.circleXRedIcon,
  }),
  // The amount is put behind the sentence, so each translation has to end in a way that allows it.
  [LAYER_NAME.LAST_MINUTE_CANCEL_FEE]: ({ penaltyFee }) => ({
    title: translate('lastMinuteCancelFee'),
    text: `${translate('yourLastMinuteCancelRequire')} ${price(penaltyFee)}`,
    icon: Images.circleXRedIcon,
  }),
  // Here the amount fills a slot named value, and each translation can place it where its grammar
  // wants it.
  [LAYER_NAME.PAY_CANCEL_FEE]: ({ penaltyFee }) => ({
    title: translate('payCancelFee'),
    text: translate('yourBookingIsNowCanceledPleasePayYourDriver', { value: price(penaltyFee) }),
    icon: Images.circleXRedIcon,
  }),
  [LAYER_NAME.CANCEL_REASON]: () => ({
    title: translate('beforeYouCancel'),
    icon: Images.iconBookAndGlasses,
  }),
  [LAYER_NAME.LET_US_HELP]: () => ({
    title: translate('letUsHelp'),
    text: translate('mostBookingsGetFulfiledWithinAFew'),
    icon: Images.letUsHelp,
  }),
  [LAYER_NAME.RATE_EXPERICENCE]: () => ({ title: translate('howWasYourExperience') }),
  [LAYER_NAME.VENDOR_TIPPING]: () => ({ title: translate('addVendorTip') }),
  [LAYER_NAME.BOOKING_CANCELLATION]: () => ({ title: translate('bookingCancellation') }),
} satisfies PlainDialogs;

/**
 * Works because of satisfies: the table keeps its exact keys, so this is the union of the listed
 * names. A type annotation on the table would widen it to the whole of LAYER_NAME.
 */
export type PlaceholderName = keyof typeof plainDialogs;

type PlaceholderDialogProps = {
  name: LAYER_NAME;
  inputs: { onClose: () => void; closeToolTip?: () => void } & Record<string, unknown>;
};

/** Nothing for a name that is in no list: the sheet then shows its backdrop alone. */
export const PlaceholderDialog = ({ name, inputs }: PlaceholderDialogProps) => {
  // The cast allows a lookup by any name, with undefined for one that isn't listed. It also gives
  // up the link between name and inputs, so the caller must pass the inputs that belong to the
  // name.
  const describe = (plainDialogs as Partial<Record<LAYER_NAME, (given: unknown) => Plain>>)[name];
  if (!describe) return <View />;
  // A plain call, not an element: the functions in the table must not use hooks, because the
  // number of hooks would then change with the name.
  const { title, text, icon } = describe(inputs);
  return (
    // Some of these popups ask for the whole height.
    <View style={styles.bottom}>
      <DialogV1
        mainIcon={icon as ReactNode}
        title={title}
        subTitle={text}
        onClose={() => {
          // Closes the popup first, then the tooltip that some openers have left open beneath it.
          inputs.onClose();
          inputs.closeToolTip?.();
        }}
        thirdTitleBtn={translate('back')}
        thirdBtnContainerStyle={buttons.thirdGrassBtn}
        thirdBtnTextStyle={buttons.textWhiteColor}
      />
    </View>
  );
};

/**
 * Fills the height that the sheet offers and keeps the dialog at its lower edge; it may also
 * shrink where there is less room than the content wants.
 */
const styles = StyleSheet.create({
  bottom: { flexGrow: 1, flexShrink: 1, justifyContent: 'flex-end' },
});
