/*
 * Lets the customer put a favourite or banned mark on the booking's driver, or take it back. A tap
 * on a card goes through choose, which either sends the mark at once or first swaps the sheet for
 * a question about the driver's fleet. The mark on show is read from the store, so a card lights
 * up when the store changes and not when it is tapped. A successful send from the cards closes the
 * popup after a short pause; a failed one leaves it open for another try.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import { updatePreferenceListDriver } from '@vehicle/booking/commands/marks';
import { useBookingField } from '@vehicle/booking/hooks/fields';
import { useDriver } from '@vehicle/booking/hooks/rules';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { getReferenceType } from '@vehicle/booking/state/getters';
import { translate } from '@vehicle/translate';
import { DialogV2, PopupArea } from '@vehicle/ui/dialogs/DialogV2';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DriverSheet } from './DriverSheet';

type Mark = 'favorite' | 'banned';
type Closable = { onClose: () => void };

/**
 * The keys must cover Mark, because MarkCard looks its card up by the mark. `as const` keeps the
 * titles and texts as literal types instead of plain strings.
 */
const CARDS = {
  favorite: {
    Icon: Icons.UserLove,
    title: 'favoriteDriver',
    text: 'givePriorityForAllBookings',
    color: Colors.grassThree,
  },
  banned: {
    Icon: Icons.UserBan,
    title: 'banDriver',
    text: 'fromAllFutureBookings',
    color: Colors.tomato,
  },
} as const;

type MarkCardProps = { mark: Mark; isSet: boolean; onPress: (mark: Mark) => void };

const MarkCard = ({ mark, isSet, onPress }: MarkCardProps) => {
  const { Icon, title, text, color } = CARDS[mark];
  // Undefined leaves the icon and the title to their own default colour.
  const tint = isSet ? color : undefined;
  return (
    <Touchable
      onPress={() => onPress(mark)}
      accessibilityState={{ selected: isSet }}
      style={styles.card}
      testID={`btn_${mark}`}
    >
      <View style={styles.heading}>
        <Icon fill={tint} />
        <Text size={18} color={tint} style={styles.title}>
          {translate(title)}
        </Text>
      </View>
      <Text size={13} color={Colors.warmGrey} style={styles.text}>
        {translate(text)}
      </Text>
    </Touchable>
  );
};

/**
 * Asks before a fleet's driver becomes a favourite. The result of the dispatch is not read here,
 * so a late answer cannot call onClose from this handler.
 */
const ConfirmWithFleet = ({ name, onClose }: Closable & { name: string }) => {
  const dispatch = useAppDispatch();
  return (
    <PopupArea onPress={onClose}>
      <DialogV2
        onClose={onClose}
        title={translate('favoriteFleetPartner')}
        subTitle={translate('thisDriverBelongsTo', { name })}
        horizontalBtn
        firstTitleBtn={translate('cancel')}
        firstBtnContainerStyle={styles.cancel}
        firstBtnTextStyle={styles.cancelText}
        secondTitleBtn={translate('favorite')}
        secondBtnContainerStyle={styles.confirm}
        secondBtnTextStyle={styles.confirmText}
        onPressSecondBtn={() => dispatch(updatePreferenceListDriver('favorite'))}
      />
    </PopupArea>
  );
};

/** Long enough to see the mark change. */
const LINGER_MS = 200;

/** Marks the booking's driver; the card of the mark that is set takes it back. */
export const BanOrFavorite = ({ onClose }: Closable) => {
  const dispatch = useAppDispatch();
  const { name, photoUrl } = useDriver();
  const fleet = useBookingField('fleet_partner');
  const current = useVehicleSelector(getReferenceType);
  const [isConfirming, setIsConfirming] = useState(false);
  const [isDone, setIsDone] = useState(false);
  // Stays set after a success: a second tap would take the new mark back.
  const isBusy = useRef(false);

  // The cleanup drops the timer if the popup goes away within the 200 ms, so onClose cannot then
  // hit whatever opened next. With isDone as the sole dependency, a new onClose from the parent
  // does not restart the wait.
  useEffect(() => {
    if (!isDone) return;
    const timer = setTimeout(onClose, LINGER_MS);
    return () => clearTimeout(timer);
  }, [isDone]);

  // The same command is sent whether the tapped mark is set or not.
  const choose = async (mark: Mark) => {
    // A ref changes at once, so a second tap is stopped even before the next render.
    if (isBusy.current) return;
    // A driver who already has a mark skips the question. A missing fleet gives NaN and an id of 0
    // fails the comparison too, so neither asks. The lock is not taken yet, as nothing has been
    // sent.
    if (mark === 'favorite' && !current && Number(fleet?.id) > 0) return setIsConfirming(true);
    isBusy.current = true;
    const outcome = await dispatch(updatePreferenceListDriver(mark));
    // The dispatched thunk resolves with an action even when the request fails, so the outcome has
    // to be matched rather than caught. Failure frees the lock.
    if (updatePreferenceListDriver.fulfilled.match(outcome)) setIsDone(true);
    else isBusy.current = false;
  };

  if (isConfirming) return <ConfirmWithFleet name={fleet?.name ?? ''} onClose={onClose} />;
  return (
    <DriverSheet name={name} photoUrl={photoUrl} question={translate('howWasYourDriver')}>
      <View style={styles.cards}>
        <MarkCard mark="favorite" isSet={current === 'favorite'} onPress={choose} />
        <MarkCard mark="banned" isSet={current === 'banned'} onPress={choose} />
      </View>
    </DriverSheet>
  );
};

const styles = StyleSheet.create({
  cards: { gap: 14, marginVertical: 20 },
  card: { padding: 14, borderWidth: 1, borderRadius: 6, borderColor: Colors.gray1 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  title: { flexShrink: 1 },
  text: { marginTop: 4, textAlign: 'center' },
  cancel: { flex: 1, marginRight: 5, backgroundColor: Colors.warmGrey },
  cancelText: { fontSize: 17, color: Colors.white },
  confirm: { flex: 1, marginLeft: 5, backgroundColor: Colors.white },
  confirmText: { color: Colors.grassThree },
});
