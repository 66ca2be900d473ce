/*
 * Shows a contact's shortened name and, unless hidden, the phone number as a button that starts
 * the call. The row wraps when the two do not fit side by side.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { openCall } from '@maritime/core/phoneLinks';
import { LINE } from '@maritime/ui/booking/AddressField';
import { StyleSheet, TouchableOpacity } from 'react-native';
import { CardRow } from './parts';

/** "Siti Nur Aminah" is "Siti Nur A". */
const shortName = (name: string) => {
  // Trimmed first, so that a leading blank does not count as a word.
  const words = name.trim().split(' ');
  // `pop` also shortens `words`: "Aminah" leaves Siti and Nur, and destructuring the string takes
  // its first character, A.
  const [initial] = words.pop() ?? '';
  // A single word leaves the list empty and is returned whole, as is an empty name.
  return words.length ? [...words, initial].join(' ') : name;
};

type UserInfoProps = { name?: string | null; phone?: string | null; hidePhone?: boolean };

/**
 * The phone must contain a digit, since the callers may pass a plus sign with nothing behind it.
 */
export const UserInfo = ({ name, phone, hidePhone }: UserInfoProps) => (
  <CardRow icon={<Icons.UserIcon />} style={styles.contact}>
    <NormalText size={14} style={styles.name}>
      {shortName(name ?? '')}
    </NormalText>
    {!hidePhone && /\d/.test(phone ?? '') && (
      <TouchableOpacity
        accessibilityRole="button"
        hitSlop={10}
        onPress={() => openCall(phone)}
        style={styles.phone}
      >
        <Icons.WhatsApp />
        <NormalText size={14} color={Colors.mediumGreen}>
          {phone}
        </NormalText>
      </TouchableOpacity>
    )}
  </CardRow>
);

const styles = StyleSheet.create({
  contact: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 10,
    minHeight: LINE,
  },
  name: { flexShrink: 1, lineHeight: LINE },
  phone: { flexDirection: 'row', alignItems: 'center', gap: 5 },
});
