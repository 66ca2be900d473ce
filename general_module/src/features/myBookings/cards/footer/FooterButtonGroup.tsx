/*
 * Draws the buttons at the foot of a booking card: a left one, if `leftButtonOf` finds one for
 * these props, and a details button beside it. The left one either duplicates the booking or opens
 * its detail, as the chosen button's `text` tells, and the taps are reported to the analytics.
 * Opening is left to the `openBookingDetail` handed in by the card, so nothing here depends on the
 * screen behind it.
 */
import { OpenPanelUtils } from '@common/analytics/openPanel';
import { PinpointUtils } from '@common/analytics/pinpoint';
import { duplicateFTLBooking } from '@common/navigation/home';
import type { Id } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { Touchable } from '@common/ui/Touchable';
import { GeneralTracking } from '@general/core/analytics';
import { myBookingsTranslate as t } from '@general/translate';
import { StyleSheet, View } from 'react-native';
import type { OpenBookingDetail } from '../../opener';
import { CardText } from '../CardText';
import { onDuplicateLCL } from '../roads';
import { type LeftButton, leftButtonOf, productOf, type StatusId } from '../rules';

type Props = {
  bookingId?: Id | null;
  statusId: StatusId;
  veskNumber?: string | null;
  isLcl?: boolean;
  isInboundCard?: boolean;
  isPaymentExpired?: boolean;
  hideButtonGroup?: boolean;
  openBookingDetail: OpenBookingDetail;
};

const duplicate = ({ bookingId, isLcl, veskNumber }: Props) => {
  // A missing or empty id ends it before the reports too, so no event is sent for a copy that
  // never began.
  if (!bookingId) return;
  if (isLcl) onDuplicateLCL(bookingId);
  else duplicateFTLBooking(bookingId);

  // An LCL booking is reported by its vesk number, though it was duplicated by its `bookingId`
  // above; without a number the event carries an empty string. An FTL booking uses the one id for
  // both.
  const source = isLcl ? (veskNumber ?? '') : bookingId;
  const event = { from_booking_id: source, product: isLcl ? 'lcl' : 'ftl' } as const;
  GeneralTracking.trackingSelectDuplicateBtn(source, productOf(isLcl));
  PinpointUtils.trackingDuplicateOnMyBookings(event);
  OpenPanelUtils.trackingDuplicateOnMyBookings(event);
};

export const FooterButtonGroup = (props: Props) => {
  const { isLcl, openBookingDetail } = props;
  if (props.hideButtonGroup) return null;

  const left = leftButtonOf(props);
  // `text` is both the key of the label and the switch between the two actions. Anything but
  // 'duplicate' opens the detail with the button's own `live`, and then reports the button's
  // `reports`.
  const press = (button: LeftButton) => {
    if (button.text === 'duplicate') return duplicate(props);
    openBookingDetail(button.live);
    GeneralTracking.trackingSelectProgressBtn(button.reports);
  };
  // The details button passes a fixed `false` where the left one passes its `live`.
  const onDetails = () => {
    GeneralTracking.trackingSelectDetailsBtn(productOf(isLcl));
    openBookingDetail(false);
  };

  return (
    <View style={styles.row}>
      {left && (
        <Touchable
          onPress={() => press(left)}
          style={[styles.button, styles.left]}
          testID="leftBtn"
        >
          <CardText medium size={16} style={styles.text}>
            {t(left.text)}
          </CardText>
        </Touchable>
      )}
      <Touchable onPress={onDetails} style={[styles.button, styles.right]} testID="rightBtn">
        <CardText medium size={16} style={styles.text}>
          {t('details')}
        </CardText>
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 2 },
  button: { minHeight: 48, justifyContent: 'center', backgroundColor: Colors.socialApple02 },
  left: { width: '67%', flexShrink: 1 },
  // Its one word is never broken, however large the phone's texts.
  right: { flexGrow: 1, paddingHorizontal: 6 },
  text: { textAlign: 'center' },
});
