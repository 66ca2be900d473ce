/*
 * Heads a booking card with an optional icon, the status and the booking id, which is copied by a
 * tap, and adds a tally label and a link to the replacement booking where they apply. `CardHeader`
 * keeps no state: it turns missing values into empty strings and hands the status to
 * `StatusMarquee`, the estimate to `TallyLabel` and the related id to `ReplacementLink`. The link
 * alone depends on the screen around the card, as it goes forward differently from a replacement
 * screen.
 */
import { Icons } from '@common/icons/Icons';
import { HostImage } from '@common/platform/HostImage';
import type { Id } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { copyAndTell } from '@common/ui/copyAndTell';
import { spoken } from '@common/ui/spoken';
import { useFirstPress } from '@common/utils/useFirstPress';
import { GeneralTracking } from '@general/core/analytics';
import { MY_BOOKING_STACK, useGeneralNavigation } from '@general/core/navigation';
import { myBookingsTranslate as t } from '@general/translate';
import { useRoute } from '@react-navigation/native';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { TallyBadge } from '../../rules/cardData';
import { CardText } from '../CardText';
import { productOf } from '../rules';
import { StatusMarquee } from './StatusMarquee';
import { TallyLabel } from './TallyLabel';

const { REPLACEMENT_SCREEN } = MY_BOOKING_STACK;

const ReplacementLink = ({ bookingId }: { bookingId: Id }) => {
  const navigation = useGeneralNavigation();
  // A replacement can have a replacement itself, so this link may stand on the very screen it
  // leads to. There `navigate` would by default reuse the open screen with a new id, and the way
  // back to the previous booking would be lost; `push` stacks another one. From any other screen
  // `navigate` is enough, and a second tap needs no guard.
  const route = useRoute();
  // A double tap would push the screen twice.
  const press = useFirstPress(500);
  const navigateToReplacement = () =>
    route.name === REPLACEMENT_SCREEN
      ? press(() => navigation.push(REPLACEMENT_SCREEN, { bookingId }))
      : navigation.navigate(REPLACEMENT_SCREEN, { bookingId });
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={navigateToReplacement}
      style={styles.link}
      testID="replacementLink"
    >
      <CardText medium size={16} style={styles.linkTitle}>
        {t('replacementBooking')}
      </CardText>
      <CardText medium size={16}>
        {bookingId}
      </CardText>
      <Icons.ArrowRightIcon color={Colors.white} />
    </TouchableOpacity>
  );
};

/**
 * The tally fields are optional because a card without an estimate passes none of them.
 */
type Props = Partial<TallyBadge> & {
  bookingId?: Id | null;
  status?: string | null;
  iconUri?: string;
  relatedBookingId?: Id | null;
  isInboundBooking?: boolean;
  isLCL?: boolean;
};

export const CardHeader = (props: Props) => {
  const { status, iconUri, tallyStatus, eta, tallyStyle, relatedBookingId, isLCL } = props;
  // A null or missing id becomes an empty string and not the word 'null', and a numeric one
  // becomes text. The same string is shown, copied and read aloud.
  const id = String(props.bookingId ?? '');
  // The report names only the product and leaves out the id.
  const copy = () => {
    copyAndTell(id, t('copied'));
    GeneralTracking.trackingCopyBookingID(productOf(isLCL));
  };
  // An inbound card mounts the tally label even without a tally status, so its height doesn't
  // depend on whether there is an estimate. Other cards leave it out. The label's key joins status
  // and estimate: a change of either mounts it anew and sets its count of minutes back to 0.
  return (
    <>
      <View style={styles.row}>
        {iconUri ? <HostImage name={iconUri} style={styles.image} /> : null}
        <StatusMarquee status={(status ?? '').toLocaleUpperCase()} />
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={`${spoken('copy')} ${id}`}
          onPress={copy}
          style={styles.copy}
        >
          <CardText size={16} testID="bookingId">
            {id}
          </CardText>
          <Icons.CopyIcon fill={Colors.sunflowerYellowTwo} testID="copyIcon" />
        </TouchableOpacity>
      </View>
      {(tallyStatus || props.isInboundBooking) && (
        <TallyLabel
          // A new estimate is counted from its own start.
          key={`${tallyStatus}/${eta}`}
          tallyStatus={tallyStatus}
          eta={eta}
          tallyStyle={tallyStyle}
        />
      )}
      {relatedBookingId ? <ReplacementLink bookingId={relatedBookingId} /> : null}
    </>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: 10 },
  image: { width: 20, height: 20, marginRight: 12 },
  // The space around the first row is this control's, for the finger.
  copy: { flexDirection: 'row', alignItems: 'center', gap: 6, padding: 10, paddingLeft: 8 },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 44,
    marginHorizontal: 10,
    marginBottom: 10,
    paddingHorizontal: 10,
    borderRadius: 6,
    backgroundColor: Colors.socialApple02,
  },
  linkTitle: { flex: 1 },
});
