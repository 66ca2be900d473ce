/*
 * Draws the lower part of the tracking sheet: two buttons for details and sharing, then the
 * location, distance, price and the buttons for booking again. BottomSection receives the sheet's
 * shared position and uses it as the height limit of a clipping view, while Content inside keeps
 * its full height. Content reads the server's texts and the payment name from the store and turns
 * the booking into rows. Inbound bookings get fewer of them: no stop count, no buttons for a new
 * booking, and a price only if the caller allows it.
 */
import { OpenPanelUtils } from '@common/analytics/openPanel';
import { PinpointUtils } from '@common/analytics/pinpoint';
import { useAppNavigation } from '@common/navigation/navigation';
import { VEHICLE_SCREENS } from '@common/navigation/routes';
import { shareText } from '@common/platform/share';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { getDistanceAndFee, getLocationBlockData } from '@vehicle/booking/bookingInfo';
import type { TrackingScreens } from '@vehicle/booking/routes';
import { setTabIndex } from '@vehicle/booking/state/actions';
import { FIREBASE_EVT, MOENGAGE_EVT } from '@vehicle/core/analytics';
import { backToRootThunkAction } from '@vehicle/core/navigation';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { prepareDataToDuplicateThunk } from '@vehicle/features/createBooking/again/bookingAgain';
import { translate } from '@vehicle/translate';
import { Platform, StyleSheet, TouchableOpacity, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { selectPaymentServiceName, selectServerConfig } from '../selectors';
import { LARGEST_TEXT, LocationBlock } from './LocationBlock';
import { useIsOpen } from './useSheet';

type Booking = VehicleBookingRecord;

const track = VehicleNativeFunction.trackMoengageEvent;
/**
 * Must match the position of the locations tab on the detail screen, which is opened with it
 * preselected.
 */
const LOCATIONS_TAB = 1;
/**
 * Fills in for a missing distance or price only; a value of 0 is still shown as 0.
 */
const NONE = '-';

type FooterButtonGroupProps = {
  bgColor: string;
  onOpenDetail: () => void;
  onPressSmall: () => void;
};

export const FooterButtonGroup = ({
  bgColor,
  onOpenDetail,
  onPressSmall,
}: FooterButtonGroupProps) => {
  // The server may supply its own caption for the share button. An empty or missing one falls back
  // to the translated text.
  const shareTitle = useAppSelector(
    (state) => selectServerConfig(state).dynamic_texts?.share_locations?.text,
  );
  const title = { size: 16, medium: true, color: Colors.white, numberOfLines: 1 };
  return (
    <View style={[styles.group, { backgroundColor: bgColor }]}>
      <TouchableOpacity
        accessibilityRole="button"
        onPress={onOpenDetail}
        style={[styles.groupButton, styles.details]}
        testID="btnDetails"
      >
        <Text {...title}>{translate('details')}</Text>
      </TouchableOpacity>
      <TouchableOpacity
        accessibilityRole="button"
        onPress={onPressSmall}
        style={[styles.groupButton, styles.fill]}
        testID="btnTrack"
      >
        <Text {...title} ellipsizeMode="middle">
          {shareTitle || translate('track')}
        </Text>
      </TouchableOpacity>
    </View>
  );
};

type TallySectionProps = {
  left: string;
  middle: string;
  /**
   * Drawn in normal weight after the medium `middle`. It has to bring its own separator, because
   * the two texts are joined without a space.
   */
  right?: string;
  leftTestID: string;
  valueTestID: string;
};

/**
 * Both value texts are nested in one Text, so they share a single line and are cut off together.
 * The row is one accessible element, which lets a screen reader read label and value in one go.
 */
export const TallySection = ({
  left,
  middle,
  right,
  leftTestID,
  valueTestID,
}: TallySectionProps) => (
  <View accessible style={styles.tally}>
    <Text size={14} color={Colors.dimGray} maxFontSizeMultiplier={LARGEST_TEXT} testID={leftTestID}>
      {left}
    </Text>
    <Text
      size={14}
      numberOfLines={1}
      maxFontSizeMultiplier={LARGEST_TEXT}
      style={styles.value}
      testID={valueTestID}
    >
      <Text size={14} medium>
        {middle}
      </Text>
      {right}
    </Text>
  </View>
);

type EditButtonProps = { title: string; onPress: () => void; testID: string };

export const EditButton = ({ title, onPress, testID }: EditButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    onPress={onPress}
    style={styles.edit}
    testID={testID}
  >
    <Text size={16} medium color={Colors.forest} numberOfLines={1}>
      {title}
    </Text>
  </TouchableOpacity>
);

export const EditGroupButton = ({ booking: { id } }: { booking: Booking }) => {
  const dispatch = useAppDispatch();
  const duplicate = () => {
    // Without an id there is nothing to copy, so neither the events nor the copying may start.
    if (!id) return;
    const event = MOENGAGE_EVT.SELECT_DUPLICATE_ON_LIVE_TRACKING;
    track(event, { 'From Booking ID': id, Product: 'FTL' }, 'moengage');
    dispatch(prepareDataToDuplicateThunk(id));
    PinpointUtils.trackingDuplicateOnLiveTracking({ from_booking_id: id, product: 'ftl' });
    OpenPanelUtils.trackingDuplicateOnLiveTracking({ from_booking_id: id, product: 'ftl' });
  };
  // backToRootThunkAction is itself the thunk and is dispatched as it is, whereas the duplicate
  // thunk is first created with the booking's id.
  return (
    <View style={styles.edits}>
      <EditButton title={translate('duplicate')} onPress={duplicate} testID="btnDuplicate" />
      <EditButton
        title={translate('new')}
        onPress={() => dispatch(backToRootThunkAction)}
        testID="btnNewBooking"
      />
    </View>
  );
};

/** `serviceName`: the online payment's own name, which the server leaves a place for. */
const getPaymentText = ({ payment_type, use_credit }: Booking, serviceName?: string | null) => {
  // Without a service name the booking's own payment text is shown unchanged, or nothing if it has
  // none.
  if (!serviceName) return payment_type ?? '';
  // With credit, a text such as "Credit + <here>" and the name "Card" give "Credit + Card";
  // without credit the name stands alone. The replacement is a function because a plain string
  // would have sequences such as $& in the name read as patterns.
  return use_credit ? (payment_type ?? '').replace('<here>', () => serviceName) : serviceName;
};

/**
 * The recipient of an inbound booking shares the short link, the customer the tracking link. A
 * missing link leaves its place in the message empty.
 */
const getShareMessage = ({ isInbound, recipient_short_url, tracking_url }: Booking) =>
  isInbound
    ? translate('shareShortLinkContentWithValue', { value: recipient_short_url ?? '' })
    : translate('trackingYourDeliveryWithValue', { value: tracking_url ?? '' });

type ContentProps = { booking: Booking; bgColor: string; isHidePrice: boolean };

const Content = ({ booking, bgColor, isHidePrice }: ContentProps) => {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation<TrackingScreens>();
  const addressParts = useAppSelector(
    (state) => selectServerConfig(state).address_component_for_displaying_for_popup,
  );
  const serviceName = useAppSelector(selectPaymentServiceName);
  const { isInbound } = booking;
  // In `distance`, `first` holds the kilometres and `second` the number of stops; `price.first` is
  // the amount.
  const { distance, price } = getDistanceAndFee(booking);
  const stops = `${distance.second} ${translate(distance.second > 1 ? 'stops' : 'stop')}`;
  const payment = getPaymentText(booking, serviceName);

  // Inbound bookings send one event more than the others; the booking's id and status are reported
  // for both kinds before the screen changes.
  const openDetails = () => {
    if (isInbound)
      track(MOENGAGE_EVT.RECIPIENT_USES_SHARE_TRACKING_IN_LIVE_TRACKING, {}, 'moengage');
    track(
      FIREBASE_EVT.FIREBASE_SHARE_TRACKING_BUTTON_ON_LIVE_TRACKING_CLICKED,
      { booking_id: booking.id, booking_status: booking.status },
      'firebase',
    );
    navigation.navigate(VEHICLE_SCREENS.BOOKING_DETAIL_SCREEN);
  };
  // The tab goes into the store before navigating, so the detail screen finds it set when it
  // opens.
  const openLocations = () => {
    dispatch(setTabIndex(LOCATIONS_TAB));
    navigation.navigate(VEHICLE_SCREENS.BOOKING_DETAIL_SCREEN);
  };

  // The separating dot belongs to the optional part: a customer's row reads "12 km • 3 stops", an
  // inbound one just "12 km". In the price row the dot is added only when a payment text follows
  // it. Adding or removing a row here also changes the height the sheet must open to, which the
  // footer keeps as fixed numbers.
  return (
    <View style={styles.content}>
      <FooterButtonGroup
        bgColor={bgColor}
        onOpenDetail={openDetails}
        onPressSmall={() => shareText(getShareMessage(booking))}
      />
      <View style={styles.rows}>
        <LocationBlock
          location={getLocationBlockData(booking, addressParts)}
          onOpenDetail={openLocations}
        />
        <View style={styles.divider} />
        <TallySection
          left={translate('distance')}
          middle={`${distance.first ?? NONE} ${translate('km')}`}
          right={isInbound ? undefined : ` • ${stops}`}
          leftTestID="tvTotalDistance"
          valueTestID="tvTotalDestination"
        />
        {!isHidePrice && (
          <TallySection
            left={translate('totalPrice')}
            middle={`${price.first ?? NONE}${payment ? ' • ' : ''}`}
            right={payment}
            leftTestID="txtTotalFee"
            valueTestID="tvPaymentMethod"
          />
        )}
        {!isInbound && <EditGroupButton booking={booking} />}
      </View>
    </View>
  );
};

/** The part that pulling reveals, as far as `position` says. */
export const BottomSection = ({
  position,
  ...content
}: ContentProps & { position: SharedValue<number> }) => {
  // The position doubles as the height limit in points: at 0 nothing shows, at 200 the upper 200
  // points do. Reading it inside the animated style lets the view follow a drag without rendering
  // Content again. Since clipped rows stay mounted, aria-hidden takes them away from screen
  // readers while the sheet is closed.
  const clipped = useAnimatedStyle(() => ({ maxHeight: position.get() }));
  return (
    <Animated.View
      aria-hidden={!useIsOpen(position)}
      style={[styles.clip, clipped]}
      testID="footer_lower_part"
    >
      <Content {...content} />
    </Animated.View>
  );
};

/**
 * `content` must not shrink, or the rows would be pressed together instead of cut off as the limit
 * falls. The details button takes 67 percent of its row and the share button fills the remainder.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  // Both clip. Under "hidden" the phones would squeeze the rows into the part that is open.
  clip: { overflow: Platform.OS === 'web' ? 'hidden' : 'scroll', backgroundColor: Colors.white },
  content: { flexShrink: 0 },
  group: { flexDirection: 'row', gap: 2 },
  groupButton: {
    minHeight: 48,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.socialApple015,
  },
  details: { width: '67%' },
  rows: { paddingHorizontal: 16, paddingBottom: 12 },
  divider: { height: 1, marginBottom: 8, backgroundColor: Colors.grayTwo },
  tally: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 4 },
  value: { flex: 1, textAlign: 'right' },
  edits: { flexDirection: 'row', gap: 12, marginTop: 10 },
  edit: {
    flex: 1,
    height: 44,
    paddingHorizontal: 8,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: Colors.grayBorder,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
