/*
 * Draws the head of the footer: the kind of pickup, the booking's ID with a button that copies it,
 * and below them the driver or fleet if one is known. It holds no state of its own. The booking's
 * status and flags are turned here into the switches that tell `DriverInfo` which ways of contact
 * to disable.
 */
import { FTL_STATUS } from '@common/booking/enums';
import { Icons } from '@common/icons/Icons';
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { copyAndTell } from '@common/ui/copyAndTell';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import { getDriverAndFleetInfo } from '@vehicle/booking/bookingInfo';
import { getInboundPickupStatus, getPickupType } from '@vehicle/booking/status';
import { isExternalInboundBooking } from '@vehicle/booking/stops';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { translate } from '@vehicle/translate';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { DriverInfo } from './DriverInfo';
import { LARGEST_TEXT } from './LocationBlock';

/**
 * `bgColor` fills the section and is also passed on as the badge's border colour, so the two
 * match.
 */
type TopSectionProps = { booking: VehicleBookingRecord; bgColor: string };

/** What is seen of the footer also while it is closed. */
export const TopSection = ({ booking, bgColor }: TopSectionProps) => {
  // Needed only to judge whether an inbound booking is external to this user, which disables the
  // chat.
  const phone = useAppSelector(({ user }) => user.phone ?? undefined);
  // Either a driver or a fleet is enough to show `DriverInfo`. Its key joins both IDs, so a change
  // of either mounts it afresh and drops the state it held.
  const info = getDriverAndFleetInfo(booking);
  // A missing ID becomes an empty text, so neither the heading nor the clipboard gets the word
  // "undefined".
  const id = String(booking.id ?? '');

  const copyId = () => void copyAndTell(id, translate('copied'));

  return (
    <View style={[styles.section, { backgroundColor: bgColor }]}>
      <View style={styles.heading}>
        <Text
          size={16}
          maxFontSizeMultiplier={LARGEST_TEXT}
          medium
          color={Colors.white}
          style={styles.kind}
          testID="tvPickupType"
        >
          {booking.isInbound
            ? getInboundPickupStatus(booking)
            : getPickupType(booking.time_type?.toLowerCase())}
        </Text>
        <Text
          size={14}
          maxFontSizeMultiplier={LARGEST_TEXT}
          color={Colors.white}
          testID="txtBookingId"
        >
          {`ID: ${id}`}
        </Text>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={`${spoken('copy')} ID`}
          hitSlop={14}
          onPress={copyId}
          testID="ivCopyClipboard"
        >
          <Icons.CopyIcon fill={Colors.sunflowerYellow} />
        </TouchableOpacity>
      </View>
      {info.driverId || info.fleetId ? (
        <DriverInfo
          // Another driver has unread messages of their own.
          key={`${info.driverId}/${info.fleetId}`}
          info={info}
          bookingId={id}
          isInbound={Boolean(booking.isInbound)}
          disableCallandChat={booking.status === FTL_STATUS.delivery_completed}
          disableCall={booking.status === FTL_STATUS.fleet_timeout}
          disableChat={!booking.chat_enable || isExternalInboundBooking(booking, phone)}
          mediaChatEnable={Boolean(booking.media_chat_enable)}
          borderBadgeColor={bgColor}
        />
      ) : null}
    </View>
  );
};

/**
 * `kind` takes the free width, which pushes the ID and the copy button to the right edge.
 */
const styles = StyleSheet.create({
  section: { paddingHorizontal: 16, borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 13 },
  kind: { flex: 1 },
});
