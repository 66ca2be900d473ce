// Cards that the front page doesn't place yet, and that are therefore in English only.
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { responsiveWidth } from '@common/ui/sizes';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import { Portrait } from '@portal/core/Portrait';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pill } from '../Pill';
import { Card } from './Card';

/**
 * The header role lets a screen reader announce the text as a heading, so users can move from card
 * to card.
 */
const Title = ({ text }: { text: string }) => (
  <Text bold size={16} accessibilityRole="header">
    {text}
  </Text>
);

const Note = ({ text }: { text: string }) => (
  <Text size={13} color={Colors.dimGray}>
    {text}
  </Text>
);

/**
 * Puts `children` on the left and `end` on the right of one row. The left part has `flex: 1`, so
 * it takes the width that `end` leaves over and long texts wrap there instead of pushing `end` off
 * the card.
 */
const Beside = ({ children, end }: { children: ReactNode; end: ReactNode }) => (
  <View style={styles.row}>
    <View style={styles.texts}>{children}</View>
    {end}
  </View>
);

type CompanyStatsProps = {
  /**
   * The four figures have to be present as numbers: the card calls `toLocaleString` directly on
   * two of them, which throws on null or undefined.
   */
  data: Record<'totalBooking' | 'totalSpent' | 'totalSaved' | 'totalDistance', number> & {
    favoriteVehicle: string;
  };
};

/**
 * Builds its lines from an object literal whose keys serve both as labels and as React keys, so
 * two lines can't share a label. They appear in the order written here. The formats differ: with
 * an English locale, 1234567 spent reads "1,234,567", while a distance of 1234 reads "1234km",
 * without grouping.
 */
export const CompanyStats = ({ data }: CompanyStatsProps) => (
  <Card style={styles.spaced}>
    <Beside
      end={
        <Touchable style={styles.row}>
          <Note text="This week" />
          <Icons.ChevronDown />
        </Touchable>
      }
    >
      <Title text="Company Stats" />
    </Beside>
    <View style={styles.lines}>
      {Object.entries({
        'Total Booking': String(data.totalBooking),
        'Total Spent': data.totalSpent.toLocaleString(),
        'Total Saved': data.totalSaved.toLocaleString(),
        'Total Distance': `${data.totalDistance}km`,
        'Favorite Vehicle': data.favoriteVehicle,
      }).map(([name, value]) => (
        <Beside
          key={name}
          end={
            <Text medium size={14}>
              {value}
            </Text>
          }
        >
          <Note text={name} />
        </Beside>
      ))}
    </View>
  </Card>
);

type CustomerSupportProps = { onChatPress: () => void; onCallPress: () => void };

/**
 * Both pills get `flex: 1` through `styles.share`, so they're meant to split the row evenly
 * whatever the length of their labels. What a chat or a call involves is up to the two callbacks.
 */
export const CustomerSupport = ({ onChatPress, onCallPress }: CustomerSupportProps) => (
  <Card hasSeparator={false}>
    <Beside end={<Icons.CSIcon style={styles.mirrored} />}>
      <Title text="Customer support" />
      <Note text="Karvellon's customer service and ordering support team operates 24/7 including Saturdays, Sundays and all holidays." />
    </Beside>
    <View style={styles.row}>
      <Pill label="Chat" onPress={onChatPress} style={styles.share} />
      <Pill label="Call" onPress={onCallPress} style={styles.share} />
    </View>
  </Card>
);

/**
 * All four values are shown or passed on as they come. The caller has to bring the texts about the
 * car and the booking into a readable form first.
 */
type LastDriverProps = Record<
  'booking' | 'carInformations' | 'driverImage' | 'driverName',
  string
> & { onDriverReview: () => void };

export const LastDriver = ({
  booking,
  carInformations,
  driverImage,
  driverName,
  onDriverReview,
}: LastDriverProps) => (
  <Card style={styles.spaced}>
    <Title text="How was your last driver?" />
    <View style={styles.row}>
      <Portrait address={driverImage} size={responsiveWidth(64)} />
      <View style={styles.texts}>
        <Text medium size={15}>
          {driverName}
        </Text>
        <Note text={carInformations} />
        <Note text={booking} />
      </View>
      <Pill label="Review" onPress={onDriverReview} />
    </View>
  </Card>
);

/**
 * Shows `bookingId` as the code that friends are to use. The card doesn't touch the clipboard
 * itself: `onCopyPress` has to do the copying and any confirmation. The `hitSlop` of 12 widens the
 * touch area around the small copy icon, and the spoken label names the button, which holds no
 * text.
 */
export const ReferFriends = ({
  bookingId,
  onCopyPress,
}: {
  bookingId: string;
  onCopyPress: () => void;
}) => (
  <Card style={styles.spaced}>
    <Beside end={<Pill label="Invite" />}>
      <Title text="Refer Friends & Earn" />
    </Beside>
    <View style={styles.lines}>
      <View style={styles.row}>
        <Text bold size={20} color={Colors.greenSecondary}>
          {bookingId}
        </Text>
        <Touchable onPress={onCopyPress} accessibilityLabel={spoken('copy')} hitSlop={12}>
          <Icons.CopyIcon />
        </Touchable>
      </View>
      <Note text="Invite your friends with your unique code. When they join using your code, you both will earn discounts." />
    </View>
  </Card>
);

/**
 * Holds no locations itself; it explains the feature and hands the press on the pill to `onPress`.
 */
export const SavedLocation = ({ onPress }: { onPress: () => void }) => (
  <Card hasSeparator={false} style={styles.spaced}>
    <Beside end={<Icons.SavedLocations />}>
      <Title text="Saved Locations" />
      <Note text="Save your frequently used locations and use them in your booking with one click. You can save multiple location with multiple PIC contact for more flexibility." />
    </Beside>
    <Pill label="Manage your saved locations" onPress={onPress} />
  </Card>
);

/**
 * `mirrored` flips an icon left to right with a horizontal scale of -1, which leaves its size and
 * its place in the row unchanged.
 */
const styles = StyleSheet.create({
  spaced: { marginBottom: 24 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  texts: { flex: 1, gap: 4 },
  lines: { gap: 8 },
  share: { flex: 1 },
  mirrored: { transform: [{ scaleX: -1 }] },
});
