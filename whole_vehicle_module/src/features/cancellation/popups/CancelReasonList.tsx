/*
 * Loads the reasons that suit the booking's former status, shows them as a list and sends the one
 * that is tapped. When the server takes it, the popup closes and the saved bookings open. When the
 * list can't be had or the reason is refused, a close button appears that leads to the same place
 * without a reason. The popup can therefore always be finished, whatever the server answers.
 */
import { fullViewScreenAction } from '@common/state/actions';
import { useAppDispatch } from '@common/state/store';
import type { AppThunk, Id } from '@common/state/types';
import { createShared } from '@common/state/underWay';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '@common/ui/sizes';
import { spoken } from '@common/ui/spoken';
import { NormalText } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import type { ActionReason } from '@vehicle/booking/state/api';
import { closeLayer } from '@vehicle/core/appSlice';
import type { LAYER_NAME } from '@vehicle/core/layerNames';
import type { LayerProps } from '@vehicle/core/layers';
import { endLoading } from '@vehicle/features/createBooking/confirm/endings';
import { translate } from '@vehicle/translate';
import { Button } from '@vehicle/ui/Button';
import { ICON_POPUP_CENTER, PopupBadge } from '@vehicle/ui/dialogs/PopupBadge';
import { Images } from '@vehicle/ui/images';
import { useEffect, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { cancelReasonByArea, showSavedBookings, updateCancelationReasonBooking } from '../cancel';
import { isStillOpen } from '../shared';

/**
 * Shared by the accepted reason and the close button, so both end among the saved bookings.
 */
const finish: AppThunk = (dispatch) => {
  dispatch(closeLayer());
  dispatch(showSavedBookings);
};

/** Gives whether the server has taken it. */
const giveReason =
  (id: Id): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    dispatch(fullViewScreenAction.showAppLoading());
    // Dispatching gives back an action even on failure, so a refusal is found by matching it and
    // not by catching.
    const outcome = await dispatch(updateCancelationReasonBooking(id));
    const isTaken = updateCancelationReasonBooking.fulfilled.match(outcome);
    // Compared with the booking the command ran for: if another one has been opened meanwhile, it
    // isn't navigated away from.
    if (isTaken && isStillOpen(getState(), outcome.meta.bookingId)) dispatch(finish);
    // Runs on success and refusal alike, or the loading cover would stay over the close button.
    dispatch(endLoading);
    return isTaken;
  };

type ReasonsProps = { reasons: ActionReason[]; onPick: (id: Id) => void };
/**
 * Rows are keyed by the reason's id, while the test ids count positions from 0. The line between
 * rows is drawn above each but the first.
 */
const Reasons = ({ reasons, onPick }: ReasonsProps) => (
  <ScrollView alwaysBounceVertical={false} style={styles.list} testID="reasonList">
    {reasons.map(({ id, name }, index) => (
      <Touchable
        key={id}
        onPress={() => onPick(id)}
        style={[styles.row, index > 0 && styles.separated]}
        testID={`reason_${index}`}
      >
        <NormalText size={15} style={styles.text}>
          {name}
        </NormalText>
      </Touchable>
    ))}
  </ScrollView>
);

/** The booking is cancelled by now; the reason is only for the record. */
export const CancelReasonList = ({ bookingStatus }: LayerProps<LAYER_NAME.CANCEL_REASON>) => {
  const dispatch = useAppDispatch();
  // Undefined until a list with at least one entry has come; until then the spinner takes its
  // place.
  const [reasons, setReasons] = useState<ActionReason[]>();
  // Not every phone has a back key, and the server must not be able to keep anyone here.
  const [canLeave, setCanLeave] = useState(false);
  // The function is passed uncalled, so React runs it once on mount and the same shared slot lasts
  // through every render.
  const [sending] = useState(createShared<void>);

  // Asked once on mount, with the status from before the cancellation.
  useEffect(() => {
    dispatch(cancelReasonByArea({ bookingStatus })).then((outcome) => {
      const answer = cancelReasonByArea.fulfilled.match(outcome) ? outcome.payload : undefined;
      // An empty list is treated like a failed request: there is nothing to pick, so the way out
      // is offered at once.
      if (answer?.data?.length) setReasons(answer.data);
      else setCanLeave(true);
    });
  }, []);

  // A second tap while a reason is being sent joins the first, so its own reason isn't sent. A
  // refusal brings up the close button, and the list stays for another try.
  const pick = (id: Id) => sending.join(async () => setCanLeave(!(await dispatch(giveReason(id)))));

  return (
    <View style={styles.area} accessibilityViewIsModal testID="popup_view">
      {reasons && (
        <PopupBadge
          size={ICON_POPUP_CENTER}
          icon={<Image source={Images.iconBookAndGlasses} style={styles.icon} />}
        />
      )}
      <View style={styles.card}>
        {reasons ? (
          <>
            <NormalText size={15} accessibilityRole="header" style={[styles.text, styles.title]}>
              {translate('beforeYouCancel')}
            </NormalText>
            <Reasons reasons={reasons} onPick={pick} />
          </>
        ) : (
          <ActivityIndicator
            size="large"
            color={Colors.white}
            accessibilityLabel={spoken('loading')}
          />
        )}
        {canLeave && (
          <Button
            title={spoken('close')}
            onPress={() => dispatch(finish)}
            containerStyle={styles.close}
            textStyle={styles.text}
            testID="popup_first_btn"
          />
        )}
      </View>
    </View>
  );
};

/**
 * The list doesn't grow beyond its rows and scrolls from 380 on, which leaves room for the title
 * and the close button.
 */
const styles = StyleSheet.create({
  area: {
    width: SCREEN_WIDTH,
    flexBasis: SCREEN_HEIGHT,
    flexShrink: 1,
    justifyContent: 'center',
    paddingVertical: 48,
    backgroundColor: 'rgba(0,0,0,0.2)',
  },
  card: {
    flexShrink: 1,
    marginHorizontal: 20,
    padding: 20,
    borderRadius: 16,
    backgroundColor: Colors.grassFour,
  },
  icon: { width: 32, height: 32 },
  text: { textAlign: 'center', color: Colors.white },
  title: { marginTop: 22, marginBottom: 16 },
  list: { flexGrow: 0, maxHeight: 380, borderWidth: 1, borderRadius: 6, borderColor: Colors.white },
  row: { paddingVertical: 14, paddingHorizontal: 10 },
  separated: { borderTopWidth: 1, borderTopColor: Colors.white },
  close: { marginTop: 20, borderWidth: 1, borderColor: Colors.white },
});
