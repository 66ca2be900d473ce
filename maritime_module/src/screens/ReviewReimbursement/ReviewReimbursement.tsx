/*
 * Lets the customer go through the driver's claims, stop by stop, dispute some and confirm the
 * rest. It waits twice: a placeholder stands until the booking is loaded, then a spinner until
 * useClaims has stops. After that everything drawn comes from those stops: a tick calls toggle,
 * which makes new stops, and the rows, the bill and the total follow in the next render. One
 * onBack serves the header, a failed fetch and a successful confirmation.
 */
import { PhotoList, type PhotoListHandle } from '@common/ui/PhotoList';
import { NormalText } from '@common/ui/Text';
import {
  useBookingCode,
  useBookingLoaded,
  useReviewTimeOut,
} from '@maritime/state/bookingDetail/hooks';
import { useBackDetail } from '@maritime/state/bookingDetail/useBackDetail';
import { useLoadDetail } from '@maritime/state/bookingDetail/useLoadDetail';
import { translate } from '@maritime/translate';
import { AddressField } from '@maritime/ui/booking/AddressField';
import { LoadingBookingPlaceholder } from '@maritime/ui/booking/LoadingBookingPlaceholder';
import { SupportHeader } from '@maritime/ui/booking/SupportHeader';
import { MaritimeColors } from '@maritime/ui/colors';
import { NextStepButton } from '@maritime/ui/NextStepButton';
import { Fragment, useRef } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Bill } from './Bill';
import { claimsOf, totalOf } from './claims';
import { RefundItem } from './RefundItem';
import { useClaims } from './useClaims';

/**
 * Takes onBack from the screen, so that the header leaves by the same way as useClaims does.
 * Before there is a booking code, the line reads "ID: " with nothing after it.
 */
const CustomHeader = ({ onBack }: { onBack: () => void }) => {
  const number = useBookingCode();
  return (
    <SupportHeader
      onBackPress={onBack}
      titleContainerStyle={styles.title}
      renderTitle={
        <View accessible accessibilityRole="header">
          <NormalText size={13} color={MaritimeColors.warmGreyTwo} style={styles.centred}>
            {translate('reviewReimbursement')}
          </NormalText>
          <NormalText size={17} medium style={styles.centred}>
            {`ID: ${number ?? ''}`}
          </NormalText>
        </View>
      }
    />
  );
};

/**
 * Tells how long disputes are possible. It only informs: nothing on this screen ties the confirm
 * button to the time left, and a confirmation after the period is still sent.
 */
const Tooltip = () => {
  const { reviewTimeout } = useReviewTimeOut();
  return (
    <View style={styles.tooltip}>
      <NormalText size={14} style={styles.centred} testID="tv_time_to_dispute">
        {translate('timeToDispute', { time: reviewTimeout ?? '' })}
      </NormalText>
    </View>
  );
};

/** What the driver claims for the way to the port. All of it is accepted unless it is disputed. */
export const ReviewReimbursement = () => {
  // Must come before useClaims, which needs this function to leave the screen.
  const { onBack } = useBackDetail();
  // A failure to load is shown by the placeholder, and only while no booking is loaded.
  const { isError } = useLoadDetail();
  const isLoaded = useBookingLoaded();
  // The ticks live in this hook's state and not in the store, so they are gone once the screen is
  // unmounted.
  const { stops, toggle, confirm } = useClaims(onBack);
  // Added below the scrolled content, so that the confirm button can be scrolled clear of the
  // system's bar.
  const { bottom } = useSafeAreaInsets();
  // One gallery serves all the rows. It is mounted outside the list, and each thumbnail opens it
  // with its own photos from index 0.
  const gallery = useRef<PhotoListHandle>(null);

  // This return has to stay below the hooks, since React needs them called in the same order in
  // each render.
  if (!isLoaded) return <LoadingBookingPlaceholder isError={isError} />;
  // Taken afresh in each render and given to both the bill and totalOf, so rows and total can't
  // drift apart. A stop without claims draws no address but keeps its position: if the first of
  // three has none, the second is still a destination and not the pickup.
  const claims = claimsOf(stops);
  return (
    <View style={styles.screen}>
      <CustomHeader onBack={onBack} />
      <Tooltip />
      {stops.length === 0 ? (
        <ActivityIndicator
          size="large"
          color={MaritimeColors.grass}
          style={styles.screen}
          testID="claims_loading"
        />
      ) : (
        <ScrollView contentContainerStyle={{ paddingBottom: bottom }}>
          {stops.map(({ id, name, custom }, position) => (
            <Fragment key={id ?? position}>
              {custom.length > 0 && (
                <View style={styles.stop}>
                  <AddressField
                    primaryAddress={name}
                    addressType={position === 0 ? 'Pickup' : 'Destination'}
                  />
                </View>
              )}
              {custom.map((claim, index) => (
                <RefundItem
                  key={claim.id ?? index}
                  name={claim.reimbursement_name}
                  amount={claim.fees}
                  imageUrls={claim.photo_urls}
                  isChecked={claim.isChecked}
                  onCheck={() => toggle(claim)}
                  showSeparator={index < custom.length - 1}
                  onPressPhoto={(photos) => gallery.current?.openImage(photos, 0)}
                />
              ))}
            </Fragment>
          ))}
          {claims.length > 0 && (
            <View style={styles.block}>
              <Bill data={claims} totalAmount={totalOf(claims)} />
            </View>
          )}
          <View style={styles.block}>
            <NextStepButton
              title={translate('confirm')}
              onPressNextStep={confirm}
              testID="btn_confirm_reimbursement"
            />
          </View>
        </ScrollView>
      )}
      <PhotoList ref={gallery} />
    </View>
  );
};

/**
 * `screen` is shared with the spinner, which thereby fills the space under the tooltip.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MaritimeColors.white },
  title: { paddingVertical: 4 },
  centred: { textAlign: 'center' },
  tooltip: {
    paddingHorizontal: 15,
    paddingVertical: 8,
    backgroundColor: MaritimeColors.sunflowerYellow,
  },
  stop: { padding: 15, backgroundColor: MaritimeColors.whiteSix },
  block: { padding: 15, borderTopWidth: 1, borderTopColor: MaritimeColors.whiteThree },
});
