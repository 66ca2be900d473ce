/*
 * Warns that cancelling now costs a fee, and lets the customer go back, cancel all the same or ask
 * for help. The cancel button goes through `cancelOnce`, which looks at the open layer before it
 * sends anything. The link to the policy closes the dialog, shows the web page and, when that is
 * left by its left icon, opens the warning again with the same fee.
 */
import { openInnerScreen } from '@common/navigation/navigation';
import { useIsBpUser } from '@common/state/business';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { openLiveChatThunk } from '@vehicle/booking/commands/chats';
import { ROOT_STACK } from '@vehicle/booking/routes';
import { laterForBooking } from '@vehicle/booking/state/timers';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import type { LayerProps } from '@vehicle/core/layers';
import { translate } from '@vehicle/translate';
import { useBookingCard, useBookingPrice } from '@vehicle/ui/dialogs/bookingCard';
import { DialogV1 } from '@vehicle/ui/dialogs/DialogV1';
import { Images } from '@vehicle/ui/images';
import { Pressable, StyleSheet, View } from 'react-native';
import { cancelBooking, feeWarning } from '../cancel';
import { FullBadge, GREEN_THIRD, GREY_FIRST, RED_SECOND, stayOpen } from './parts';

/** The dialog stays up while the server works: a second tap may act after it has been replaced. */
const cancelOnce =
  (penaltyFee: number): AppThunk =>
  (dispatch, getState) => {
    // Read at the moment of the tap, not at rendering. Once the server's answer has put another
    // layer in place the name no longer matches, and a late tap sends no second cancellation.
    const { name } = getState().vehicle.app.layerFullScreen;
    if (name === LAYER_NAME.LAST_MINUTE_CANCEL_FEE) dispatch(cancelBooking(penaltyFee));
  };

/**
 * Without `onPolicy` the word for the policy stays readable, but it is neither pressable,
 * underlined nor announced as a link.
 */
const Explanation = ({ fee, onPolicy }: { fee: number; onPolicy?: () => void }) => {
  const value = useBookingPrice(fee);
  return (
    <View style={styles.body}>
      <Text size={16} style={styles.centred}>
        {translate('yourLastMinuteCancelRequire')}
      </Text>
      <View style={styles.line}>
        <Text size={16} style={styles.centred}>
          {translate('ofValueAccordingToOur', { value })}
        </Text>
        <Pressable
          onPress={onPolicy}
          disabled={!onPolicy}
          hitSlop={20}
          accessibilityRole={onPolicy ? 'link' : 'text'}
        >
          <Text size={16}>
            <Text size={16} bold style={onPolicy && styles.link}>
              {translate('policy', { value })}
            </Text>
            .
          </Text>
        </Pressable>
      </View>
      <Text size={16} style={styles.centred}>
        {translate('seeBelowToGetHelpFromCs')}
      </Text>
    </View>
  );
};

/** The driver is on the way already, and cancelling costs. */
export const LastMinuteCancelFee = ({
  penaltyFee,
  onClose,
}: LayerProps<LAYER_NAME.LAST_MINUTE_CANCEL_FEE>) => {
  const dispatch = useAppDispatch();
  const vehicle = useBookingCard();
  const audience = useIsBpUser() ? 'bp' : 'non_bp';
  // Undefined while the config has no link for this kind of user; the explanation then gets no
  // handler and shows plain text.
  const uri = useAppSelector(({ setting }) => setting.serverConfig.tc_link?.[audience]);

  // Leaves the dialog for the policy page and prepares the way back.
  const showPolicy = () => {
    // The fee is carried along, because the dialog and its props are gone by the time the customer
    // returns.
    const comeBack = () => dispatch(openLayer(feeWarning(penaltyFee)));
    const page = {
      uri,
      title: translate('termsAndConditions'),
      // Replaces the page's left icon action. The warning follows with a delay, and `void` keeps
      // the result of `laterForBooking` from being returned to the caller.
      leftIconPress: () => void laterForBooking(comeBack, 200),
    };
    // The dialog is closed first and the page opens a moment later, so that the warning doesn't
    // lie over it.
    onClose();
    laterForBooking(() => openInnerScreen(ROOT_STACK.WEB_VIEW_SCREEN, page), 200);
  };
  const askForHelp = () => {
    // The chat opens with a message that names the booking; an unknown id leaves its place in the
    // text empty.
    const greeting = translate('hiIwouldLikeCustomer', { bookingID: vehicle.bookingId ?? '' });
    dispatch(openLiveChatThunk('lastMinute', true, greeting));
  };

  // The dialog's own `onClose` gets `stayOpen`, while the layer's real `onClose` is wired to the
  // back button. Swapping them would let the warning vanish without a choice.
  return (
    <DialogV1
      onClose={stayOpen}
      mainIcon={<FullBadge source={Images.circleXRedIcon} />}
      title={translate('lastMinuteCancelFee')}
      subTitle={<Explanation fee={penaltyFee} onPolicy={uri ? showPolicy : undefined} />}
      vehicle={vehicle}
      {...GREY_FIRST}
      firstTitleBtn={translate('back')}
      onPressFirstBtn={onClose}
      {...RED_SECOND}
      secondTitleBtn={translate('cancelThisBooking')}
      onPressSecondBtn={() => dispatch(cancelOnce(penaltyFee))}
      {...GREEN_THIRD}
      thirdTitleBtn={translate('csHelp')}
      onPressThirdBtn={askForHelp}
    />
  );
};

const styles = StyleSheet.create({
  body: { paddingTop: 15, paddingHorizontal: 20 },
  centred: { textAlign: 'center' },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 4 },
  link: { color: Colors.grassThree, textDecorationLine: 'underline' },
});
