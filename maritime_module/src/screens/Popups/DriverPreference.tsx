/*
 * Asks how the driver was and lets the customer mark them as a favourite or ban them. The choice
 * now in force comes from the driver state and decides both the highlight and whether a tap adds
 * or undoes. A tap goes through the first-press guard, dispatches the change and closes the sheet
 * without waiting for the result.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { Avatar } from '@common/ui/Avatar';
import { Text } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import { useFirstPress } from '@common/utils/useFirstPress';
import type { LayerProps } from '@maritime/core/layers';
import { useDriver } from '@maritime/state/driver/hooks';
import { changeDriverPreference } from '@maritime/state/driver/operations';
import type { PreferenceType } from '@maritime/state/driver/types';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { Badge, CLOSING_MS, Message, Notice } from '@maritime/ui/Sheet';
import { StyleSheet, View } from 'react-native';

/**
 * `as const` keeps the literal types, so that `icon` can index `Icons`, `type` fits
 * `PreferenceType` and the texts remain known translation keys. A new choice needs a value valid
 * for each of these.
 */
const CHOICES = [
  {
    type: 'favorite',
    icon: 'UserLove',
    title: 'favoriteDriver',
    note: 'getPriorityDriver',
    chosenColor: MaritimeColors.grassThree,
  },
  {
    type: 'banned',
    icon: 'UserBan',
    title: 'banDriver',
    note: 'fromAllBooking',
    chosenColor: MaritimeColors.tomato,
  },
] as const;

export const DriverPreference = ({ onClose }: LayerProps<'driverPreference'>) => {
  const dispatch = useAppDispatch();
  const driver = useDriver();
  // A quick answer would turn the second tap of a double tap into the undoing of the first.
  const press = useFirstPress(CLOSING_MS);
  const choose = (preferenceType: PreferenceType) =>
    press(() => {
      // Tapping the choice in force withdraws it. With 'favorite' stored, a tap on 'favorite'
      // sends 'undo', whereas a tap on 'banned' sends 'add' for 'banned', with no separate 'undo'
      // for the favourite.
      const actionType = driver.preferenceType === preferenceType ? 'undo' : 'add';
      dispatch(changeDriverPreference({ preferenceType, actionType }));
      onClose();
    });
  // Without a driver id there is nobody to rate, so nothing is drawn. The check follows the hooks,
  // which must run on each render.
  if (!driver.id) return null;

  return (
    <Notice
      badge={
        <Badge>
          <Avatar rounded uri={driver.imageUrl} size={64} />
        </Badge>
      }
      title={driver.name ?? ''}
    >
      <Message>{translate('howWasYourDriver')}</Message>
      {CHOICES.map(({ type, icon, title, note, chosenColor }) => {
        const Icon = Icons[icon];
        // Compared with the stored preference, not with local state, so the highlight follows the
        // driver state. It also reaches screen readers as the selected state.
        const isChosen = driver.preferenceType === type;
        // `undefined` leaves an unchosen row to the default colours of the icon and the text.
        const color = isChosen ? chosenColor : undefined;
        return (
          <Touchable
            key={type}
            accessibilityState={{ selected: isChosen }}
            style={styles.choice}
            onPress={() => choose(type)}
          >
            <Icon fill={color} />
            <View style={styles.texts}>
              <Text h5 medium color={color}>
                {translate(title)}
              </Text>
              <Text h6>{translate(note)}</Text>
            </View>
          </Touchable>
        );
      })}
    </Notice>
  );
};

const styles = StyleSheet.create({
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 80,
    paddingHorizontal: 20,
    paddingVertical: 10,
    borderWidth: 1,
    borderColor: MaritimeColors.whiteTwo,
    borderRadius: 8,
    backgroundColor: MaritimeColors.whiteFour,
  },
  texts: { flex: 1, gap: 2 },
});
