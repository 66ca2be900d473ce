/*
 * Draws the contact line of a stop: an icon, the recipient's shortened name and, unless hidePhone
 * is set, a number that can be pressed to call. Name, phone and payer flag belong to the stop,
 * while the country and the payment facts belong to the booking. A missing name or phone becomes
 * an empty string, so the text helpers need no null checks.
 */
import { COUNTRY_CODE } from '@common/booking/enums';
import { onCall } from '@common/host/calls';
import { Icons } from '@common/icons/Icons';
import { HostImage } from '@common/platform/HostImage';
import { Colors } from '@common/ui/colors';
import { commonStyles } from '@common/ui/commonStyles';
import { NormalText } from '@common/ui/Text';
import { useCountryCode, useFromBooking, useIsBpBooking } from '@vehicle/booking/hooks/fields';
import { isUsedCash } from '@vehicle/booking/stops';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useStopField } from './useStopField';

/** "Siti Nur Aminah" is "Siti A". */
const shortName = (name: string) => {
  // Without trim, a leading space would make the first part empty. "Siti Nur Aminah" gives first
  // "Siti" and others ["Nur", "Aminah"].
  const [first, ...others] = name.trim().split(/\s+/);
  // Destructuring a string takes its first character, here "A" of "Aminah". A single word leaves
  // others empty, and the '' then leaves initial undefined.
  const [initial] = others.at(-1) ?? '';
  return initial ? `${first} ${initial}` : name;
};

/**
 * Sets off the first three characters, so "+6281234" becomes "+62 81234"; a number without a plus
 * stays as it is. This is for display alone, since onCall gets the phone unspaced.
 */
const spacedPhone = (phone: string) =>
  phone.startsWith('+') ? `${phone.slice(0, 3)} ${phone.slice(3)}` : phone;

export const UserInfo = ({ position, hidePhone }: { position: number; hidePhone?: boolean }) => {
  const name = useStopField(position, 'recipient_name') ?? '';
  const phone = useStopField(position, 'recipient_phone') ?? '';
  const isPayer = useStopField(position, 'is_payer');
  const isBusiness = useIsBpBooking();
  // The payer icon needs this to be true as well as a stop marked as payer and a booking that
  // isn't a business one.
  const hasFees = useFromBooking(isUsedCash);
  const country = useCountryCode();
  return (
    <View style={[commonStyles.itemContainer, styles.line]} testID="user_info">
      <View style={[commonStyles.itemLeftIcon, styles.icon]}>
        {isPayer && !isBusiness && hasFees ? (
          <HostImage name="icon_pic_payer" style={styles.payer} />
        ) : (
          <Icons.UserIcon />
        )}
      </View>
      <View style={[commonStyles.itemRightContent, styles.contact]}>
        <NormalText size={14} numberOfLines={1} style={styles.name} testID="txt_recipient_name">
          {shortName(name)}
        </NormalText>
        {!hidePhone && (
          <TouchableOpacity
            accessibilityRole="button"
            hitSlop={10}
            onPress={() => onCall(phone, country)}
            style={styles.phone}
          >
            {country === COUNTRY_CODE.ID ? (
              <Icons.WhatsApp width={13} height={13} />
            ) : (
              <Icons.CallIcon width={13} height={13} color={Colors.mediumGreen} />
            )}
            <NormalText size={14} color={Colors.mediumGreen} testID="txt_phone_number">
              {spacedPhone(phone)}
            </NormalText>
          </TouchableOpacity>
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  line: { marginTop: 10 },
  icon: { top: 0, height: 20, justifyContent: 'center' },
  payer: { width: 16, height: 16 },
  contact: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 10,
    minHeight: 20,
  },
  name: { flexShrink: 1, lineHeight: 20 },
  phone: { flexDirection: 'row', alignItems: 'center', gap: 5 },
});
