/*
 * Builds the title bar of the live map from one booking. Two texts go through useClockText, a
 * status and an estimate; when the estimate applies it takes the large line and the status moves
 * to the small one above, otherwise the status stands alone in large type. On mount the unread
 * total is requested from the native side and put in the store, from which the selector reads the
 * flag for the support icon. The left button closes the layer or goes back, depending on where the
 * header sits.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Header } from '@common/ui/Header';
import { lineLimit } from '@common/ui/largeText';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import { useClockText } from '@common/utils/useClockText';
import { useBackDetail } from '@vehicle/booking/hooks/useBackDetail';
import { setTotalUnread } from '@vehicle/booking/state/actions';
import { getInboundStatus, getStatusHeader } from '@vehicle/booking/status';
import { getTallyStatus, isShowTallyView } from '@vehicle/booking/tallyStatus';
import { closeLayer, openContactPopup } from '@vehicle/core/appSlice';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { SupportIcon } from '@vehicle/ui/SupportIcon';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

type LiveMapHeaderProps = {
  booking: VehicleBookingRecord;
  /** Over the timeline popup it closes that popup. */
  isOnTimeline?: boolean;
};

/** Where the booking stands, with the way back and to customer service. */
export const LiveMapHeader = ({ booking, isOnTimeline = false }: LiveMapHeaderProps) => {
  const dispatch = useAppDispatch();
  const { onBack } = useBackDetail();
  // A total that is missing or not a number gives false, so the unread mark appears only for a
  // count above zero.
  const hasUnread = useAppSelector(
    ({ vehicle }) => Number(vehicle.booking.unreadMessage.total ?? 0) > 0,
  );

  // The empty dependency list makes this one request per mount, with the booking of the first
  // render.
  useEffect(() => {
    VehicleNativeFunction.getTotalUnreadMessageOfBooking(booking, (total) =>
      dispatch(setTotalUnread(total)),
    );
  }, []);

  const { isInbound } = booking;
  const status = useClockText(() =>
    isInbound ? getInboundStatus(booking) : getStatusHeader(booking),
  );
  const estimate = useClockText(() => getTallyStatus(booking));
  // An empty estimate must not count, or the large line would be blank. Inbound bookings show
  // their status only.
  const hasEstimate = !isInbound && estimate !== '' && isShowTallyView(booking);

  // Two lines get 8 points of padding and a single one 18, which keeps the bar's height about
  // even.
  return (
    <Header
      titleContainerStyle={{ paddingVertical: hasEstimate ? 8 : 18 }}
      renderTitle={
        <View accessible accessibilityRole="header" style={styles.lines}>
          {hasEstimate && (
            <Text
              size={14}
              color={Colors.gray1}
              numberOfLines={lineLimit(1)}
              style={styles.centred}
              testID="topBarTitleSmall"
            >
              {status}
            </Text>
          )}
          <Text
            size={18}
            color={Colors.lightBlack}
            numberOfLines={lineLimit(2)}
            style={styles.centred}
            testID="topBarTitleLarge"
          >
            {hasEstimate ? estimate : status}
          </Text>
        </View>
      }
      leftIcon={
        isOnTimeline ? (
          <View accessibilityLabel={spoken('close')}>
            <Icons.XIcon />
          </View>
        ) : undefined
      }
      onBackPress={isOnTimeline ? () => dispatch(closeLayer()) : onBack}
      rightIconTestID="topBarContactLayout"
      RightIcon={<SupportIcon hasUnread={hasUnread} />}
      onRightIconPress={() => dispatch(openContactPopup({ showFleetAndDriver: false }))}
    />
  );
};

const styles = StyleSheet.create({
  lines: { alignSelf: 'stretch' },
  centred: { textAlign: 'center' },
});
