/*
 * Draws the top bar of the booking detail: a title worked out from the booking, a way back and a
 * support button. On mount it hands the booking to the native side and puts the unread total that
 * comes back into the store. The title text also steers two choices further down: whether
 * TallyTime stands under it, and which contact view a press on the support button opens. Rewording
 * a status or giving it another key therefore touches more than the display.
 */
import { toggleFullScreenView } from '@common/state/actions';
import { isBpBooking } from '@common/state/business';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Header } from '@common/ui/Header';
import { NormalText } from '@common/ui/Text';
import { useClockText } from '@common/utils/useClockText';
import { useFromBooking } from '@vehicle/booking/hooks/fields';
import { usePaymentStatus } from '@vehicle/booking/hooks/payment';
import { useBackDetail } from '@vehicle/booking/hooks/useBackDetail';
import { checkIsOnGoing } from '@vehicle/booking/price/statusGroups';
import { setTotalUnread } from '@vehicle/booking/state/actions';
import { getInboundStatus, getStatusHeader } from '@vehicle/booking/status';
import { getTallyStatus, isShowTallyView } from '@vehicle/booking/tallyStatus';
import { openContactPopup } from '@vehicle/core/appSlice';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { translate } from '@vehicle/translate';
import { HEADER_HEIGHT } from '@vehicle/ui/layout';
import { SupportIcon } from '@vehicle/ui/SupportIcon';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { selectHasUnread } from '../selectors';
import { TallyTime, TITLE_LINE } from './TallyTime';

/**
 * With a tally, the title shrinks to a small grey line and leaves size 18 to TallyTime below it.
 * The wrapping view is accessible as a whole, so a screen reader takes both lines as one header.
 */
const Title = ({ title, hasTally }: { title: string; hasTally: boolean }) =>
  hasTally ? (
    <View accessible accessibilityRole="header" style={styles.lines} testID="header_test">
      <NormalText size={14} color={Colors.gray1} {...TITLE_LINE} testID="top_bar_title_small">
        {title}
      </NormalText>
      <TallyTime />
    </View>
  ) : (
    <NormalText
      size={18}
      color={Colors.lightBlack}
      accessibilityRole="header"
      {...TITLE_LINE}
      testID="topBarTitleLarge"
    >
      {title}
    </NormalText>
  );

/** Where the booking stands, with the way back and to those who can help. */
export const HeaderScreen = () => {
  const dispatch = useAppDispatch();
  const { onBack } = useBackDetail();
  const booking = useFromBooking((record) => record);
  const paymentStatus = usePaymentStatus() ?? '';
  const hasUnread = useAppSelector(selectHasUnread);
  const { isInbound } = booking;

  // Runs once per mount, with the booking of the first render. The total arrives by callback,
  // possibly after the screen has gone, and isShown then keeps it out of the store.
  useEffect(() => {
    let isShown = true;
    VehicleNativeFunction.setupUnreadChat(booking, isInbound);
    VehicleNativeFunction.getTotalUnreadMessageOfBooking(booking, (total) => {
      if (isShown) dispatch(setTotalUnread(total));
    });
    return () => {
      isShown = false;
    };
  }, []);

  const title = useClockText(() =>
    isInbound ? getInboundStatus(booking) : getStatusHeader(booking, true, paymentStatus),
  );
  // The title is compared as translated text, so this works as long as getStatusHeader takes its
  // text from the same key. An inbound booking stops at the first test and gets no tally.
  const hasTally =
    !isInbound &&
    title !== translate('bookingStatus.submittingEdits') &&
    isShowTallyView(booking) &&
    getTallyStatus(booking) !== '';

  const contact = () => {
    // Cash is owed when a non-BP booking awaits reimbursement and its payment method includes
    // cash. Without a recorded method the optional chain gives undefined, and the status alone
    // decides.
    const owesCash =
      !isBpBooking(booking) &&
      title === translate('bookingStatus.awaitingReimbursement') &&
      booking.payment_method_for_non_bp?.includes('cash');
    if (owesCash || checkIsOnGoing(booking.status)) {
      dispatch(openContactPopup({ showFleetAndDriver: false }));
    } else {
      // Reached when no cash is owed and the booking isn't under way.
      dispatch(toggleFullScreenView({ name: 'SUPPORT_CONTACT' }));
    }
  };

  return (
    <Header
      containerStyle={styles.bar}
      titleContainerStyle={styles.title}
      renderTitle={<Title title={title} hasTally={hasTally} />}
      onBackPress={onBack}
      RightIcon={<SupportIcon hasUnread={hasUnread} />}
      rightIconTestID="top_bar_contact_layout"
      onRightIconPress={contact}
    />
  );
};

const styles = StyleSheet.create({
  bar: { minHeight: HEADER_HEIGHT, zIndex: 2 },
  title: { paddingVertical: 2 },
  lines: { alignSelf: 'stretch' },
});
