/*
 * Collects a star rating, reasons for a poor one and a written review, and sends them together.
 * Stored values from the booking win over what is entered here, and a stored rating turns the
 * popup into a read-only view. Stars, reasons and text live in local state until submit builds the
 * request from them. The reasons on offer are fetched once when the popup mounts.
 */
import { useAppDispatch } from '@common/state/store';
import type { Id } from '@common/state/types';
import { createShared } from '@common/state/underWay';
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { useTheme } from '@common/ui/theme';
import { getRatingReasons, submitRating } from '@vehicle/booking/commands/marks';
import { useBookingField } from '@vehicle/booking/hooks/fields';
import type { ActionReason } from '@vehicle/booking/state/api';
import { isDropped } from '@vehicle/booking/state/failures';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { translate } from '@vehicle/translate';
import { Button } from '@vehicle/ui/Button';
import { styles as buttons } from '@vehicle/ui/dialogs/styles';
import { useEffect, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DriverSheet } from './DriverSheet';
import { Reasons, Stars } from './ratingControls';

/** Up to this many stars, something went wrong. */
const POOR = 3;
const BEST = 5;

/**
 * Starts empty and stays so if the request fails or brings no data. The popup then leaves the
 * reasons box out, and a poor rating can still be sent.
 */
const useRatingReasons = () => {
  const dispatch = useAppDispatch();
  const [reasons, setReasons] = useState<ActionReason[]>([]);
  useEffect(() => {
    dispatch(getRatingReasons()).then((outcome) => {
      if (getRatingReasons.fulfilled.match(outcome)) setReasons(outcome.payload?.data ?? []);
    });
  }, []);
  return reasons;
};

/** Stars, reasons and a review for the driver. A rating that was given can only be read. */
export const RateExperience = ({ onClose }: { onClose: () => void }) => {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const { weight, color } = useTheme().textStyle;
  const driver = useBookingField('driver');
  // An absent or unreadable rating becomes 0, which stands for "not rated" throughout this
  // component.
  const storedRating = Number(useBookingField('rating')) || 0;
  const storedReview = useBookingField('review') ?? '';
  const reasons = useRatingReasons();
  const [chosen, setChosen] = useState(0);
  const [selected, setSelected] = useState<Id[]>([]);
  const [typed, setTyped] = useState('');
  // The initializer is passed uncalled, so the same shared object lasts from render to render and
  // every tap on Submit goes through it.
  const [sending] = useState(createShared<void>);

  const isRated = storedRating > 0;
  const rating = storedRating || chosen;
  // A stored review also locks the text field below, even when there is no stored rating yet.
  const review = storedReview || typed;
  const fontFamily = review ? weight.regular : weight.italic;

  // Reasons belong to poor ratings, so going above 3 clears them. From 2 with a reason to 4 and
  // back to 2, the reason is gone; from 2 to 3 it stays.
  const rate = (stars: number) => {
    if (stars > POOR) setSelected([]);
    setChosen(stars);
  };
  // Works from the latest ids rather than those of the last render, so quick taps on different
  // reasons do not undo one another. New ids go at the end, in order of tapping.
  const toggle = (id: Id) =>
    setSelected((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]));

  const submit = async () => {
    // The copy keeps sort from changing the state array in place. Comparing as numbers puts 8
    // before 11, where a text sort would give 11 first; the ids become strings only afterwards.
    const ids = [...selected].sort((one, other) => Number(one) - Number(other)).map(String);
    // With no reason chosen the value is undefined instead of an empty list.
    const rating_reason_ids = ids.length ? ids : undefined;
    const outcome = await dispatch(submitRating({ rating, rating_reason_ids, review }));
    // Success closes the popup, a dropped request ends here, and any other failure leaves the
    // popup open with its text. Both success and such a failure reach the next line.
    if (submitRating.fulfilled.match(outcome)) onClose();
    else if (isDropped(outcome.payload)) return;
    // Five stars lead to the store rating even if the send failed; four or fewer do not.
    if (rating === BEST) VehicleNativeFunction.openRatingAppRN();
  };

  // The parts follow the rating: at 0 just the stars show, from 1 to 3 the reasons join the review
  // field and Submit, and from 4 the reasons go. Once rated, the review is plain text. Where the
  // device has no bottom inset, a 30-high spacer ends the sheet.
  return (
    <DriverSheet
      name={driver?.name}
      photoUrl={driver?.driver_image_url}
      question={isRated ? undefined : translate('howWasYourExperience')}
    >
      <Stars rating={rating} disabled={isRated} onRate={rate} />
      {!isRated && rating > 0 && rating <= POOR && reasons.length > 0 && (
        <Reasons reasons={reasons} selected={selected} onToggle={toggle} />
      )}
      {isRated && (
        // As text it grows with the review on every platform.
        <Text style={[styles.review, { fontFamily, color: Colors.warmGrey }]} testID="txt_review">
          {storedReview || translate('additionalFeedback')}
        </Text>
      )}
      {!isRated && rating > 0 && (
        <>
          <TextInput
            multiline
            value={review}
            onChangeText={setTyped}
            editable={!storedReview}
            placeholder={translate('additionalFeedback')}
            placeholderTextColor={Colors.warmGrey}
            accessibilityLabel={translate('additionalFeedback')}
            style={[
              styles.review,
              styles.field,
              { fontFamily, color: storedReview ? Colors.warmGrey : color.defaultColor },
            ]}
            testID="input_review"
          />
          <Button
            title={translate('Submit')}
            onPress={() => sending.join(submit)}
            containerStyle={styles.submit}
            textStyle={buttons.textWhiteColor}
            testID="btn_submit_rating"
          />
        </>
      )}
      {!bottom && <View style={styles.end} />}
    </DriverSheet>
  );
};

const styles = StyleSheet.create({
  review: {
    marginTop: 16,
    padding: 12,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: Colors.gray1,
    fontSize: 15,
  },
  field: { height: 72, textAlignVertical: 'top' },
  submit: { marginTop: 16, backgroundColor: Colors.grassThree },
  end: { height: 30 },
});
