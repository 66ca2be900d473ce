/*
 * Shows the driver's claims for each stop with the bill, and lets the customer confirm them while
 * that is still possible. The screen fetches the claims first, then shows either the review or a
 * failure with a retry. Review and its sections read the claims from the store, so the fetch
 * passes no data down. Confirming is handed to finishReview, together with the function that
 * leaves the screen.
 */
import { useAppDispatch } from '@common/state/store';
import type { ApiError } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { Header } from '@common/ui/Header';
import { PhotoList, type PhotoListHandle } from '@common/ui/PhotoList';
import { ScreenWrapper } from '@common/ui/ScreenWrapper';
import { NormalText } from '@common/ui/Text';
import {
  useBookingField,
  useBookingId,
  useLocationReimbursements,
} from '@vehicle/booking/hooks/fields';
import { useBackDetail } from '@vehicle/booking/hooks/useBackDetail';
import { isDropped } from '@vehicle/booking/state/failures';
import { openContactPopup } from '@vehicle/core/appSlice';
import { translate } from '@vehicle/translate';
import { Button } from '@vehicle/ui/Button';
import { LoadFailure } from '@vehicle/ui/LoadFailure';
import { MissingBooking } from '@vehicle/ui/MissingBooking';
import { Placeholder } from '@vehicle/ui/Placeholder';
import { SupportIcon } from '@vehicle/ui/SupportIcon';
import { useLeave } from '@vehicle/ui/useLeave';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Alert } from './components/Alert';
import { Bill } from './components/Bill';
import { LocationSection } from './components/LocationSection';
import { finishReview } from './finishReview';
import { fetchReimbursementInfo } from './operations';

const TitleBar = () => {
  const dispatch = useAppDispatch();
  const id = useBookingId();
  const { onBack } = useBackDetail();
  // `accessible` joins the two lines of the title into one element for screen readers. Until an id
  // is known, the second line ends after the colon.
  return (
    <Header
      onBackPress={onBack}
      renderTitle={
        <View accessible accessibilityRole="header" testID="tv_title_bar">
          <NormalText size={14} color={Colors.gray1} style={styles.centred}>
            {translate('reviewReimbursement')}
          </NormalText>
          <NormalText size={18} style={styles.centred}>
            {`${translate('ID')}: ${id ?? ''}`}
          </NormalText>
        </View>
      }
      RightIcon={<SupportIcon hasUnread={false} />}
      onRightIconPress={() => dispatch(openContactPopup({ showFleetAndDriver: false }))}
    />
  );
};

const GreenButton = (props: { title: string; onPress: () => void; testID: string }) => (
  <Button {...props} containerStyle={styles.button} textStyle={styles.white} />
);

const ReimbursementConfirmButton = () => {
  const dispatch = useAppDispatch();
  const leave = useLeave();
  return (
    <GreenButton
      title={translate('confirm')}
      onPress={() => dispatch(finishReview(leave))}
      testID="btn_confirm_reimbursement"
    />
  );
};

/**
 * Two separate things limit the review. hideReimbursement from the booking removes both the notice
 * and Confirm, while isClosed removes Confirm alone and lets the notice say that time is up.
 */
const Review = () => {
  const stops = useLocationReimbursements() ?? [];
  const isReadOnly = useBookingField('hideReimbursement');
  // Set by Alert through hideButton and not reset here, so Confirm stays away for as long as
  // Review is mounted.
  const [isClosed, setClosed] = useState(false);
  const viewer = useRef<PhotoListHandle>(null);
  // The viewer sits beside the ScrollView and is opened through its ref; a section passes plain
  // addresses, which are wrapped as the viewer expects. Before the ref is set, the call does
  // nothing.
  const openPhotos = (urls: string[]) => viewer.current?.openImage(urls.map((url) => ({ url })));
  return (
    <>
      <ScrollView style={styles.body} contentContainerStyle={styles.content}>
        {!isReadOnly && <Alert isClosed={isClosed} hideButton={() => setClosed(true)} />}
        {stops.map(({ id }, position) => (
          <LocationSection
            key={id ?? position}
            position={position}
            stopCount={stops.length}
            onOpenPhotos={openPhotos}
          />
        ))}
        <Bill />
        {!isReadOnly && !isClosed && <ReimbursementConfirmButton />}
      </ScrollView>
      <PhotoList ref={viewer} />
    </>
  );
};

/** The driver's claims, stop by stop: the customer disputes the wrong ones and confirms the rest. */
export const ReviewReimbursementScreen = () => {
  const dispatch = useAppDispatch();
  const hasBooking = Boolean(useBookingId());
  // Starts true, so the first render shows the placeholder and the effect below fetches. Setting
  // it to true again is all a retry has to do.
  const [loading, setLoading] = useState(true);
  const [failure, setFailure] = useState<ApiError>();

  useEffect(() => {
    // Without a booking the fetch waits; the effect runs again as soon as the id arrives. It also
    // runs when loading turns false, and this check stops it from fetching in a loop.
    if (!loading || !hasBooking) return;
    // unwrap turns a failed thunk into a rejection, so the second handler receives the error. A
    // dropped request is not treated as a failure and leads on to Review. In both cases finally
    // ends the loading, after the failure has been set.
    dispatch(fetchReimbursementInfo())
      .unwrap()
      .then(
        () => setFailure(undefined),
        (error) => setFailure(isDropped(error) ? undefined : error),
      )
      .finally(() => setLoading(false));
  }, [dispatch, loading, hasBooking]);

  // Has to come before the loading check: loading is still true while there is no booking, and the
  // plain placeholder would hide this view, which offers a retry when the booking fails to load.
  if (!hasBooking) return <MissingBooking loading />;
  if (loading) return <Placeholder loading />;
  return (
    <ScreenWrapper>
      <TitleBar />
      {failure ? (
        <LoadFailure
          failure={failure}
          onRetry={() => setLoading(true)}
          retryTestID="btn_retry_reimbursements"
        />
      ) : (
        <Review />
      )}
    </ScreenWrapper>
  );
};

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  body: { backgroundColor: Colors.greyThree },
  content: { paddingBottom: 20 },
  button: { marginTop: 15, marginHorizontal: 15, backgroundColor: Colors.grassThree },
  white: { color: Colors.white },
});
