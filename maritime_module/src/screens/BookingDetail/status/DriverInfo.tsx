/*
 * Shows the driver's picture, name and preference tag, with contact buttons while the booking's
 * stage allows them and the live map button below. The driver comes from the store, and this
 * component also starts the loading of the avatar and of the customer's preference. The tag only
 * opens a layer; the mark it shows is read from the driver again. Without a name nothing is drawn,
 * though the loading has still been started.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { Avatar } from '@common/ui/Avatar';
import { Colors } from '@common/ui/colors';
import { Touchable } from '@common/ui/Touchable';
import { LAYER_NAME } from '@maritime/core/layers';
import { openLayer } from '@maritime/state/app/appSlice';
import { useFromBooking } from '@maritime/state/bookingDetail/hooks';
import { useDriver, useLoadDriverAvatar } from '@maritime/state/driver/hooks';
import { getDriverPreference } from '@maritime/state/driver/operations';
import type { PreferenceType } from '@maritime/state/driver/types';
import { translate } from '@maritime/translate';
import { DriverContact } from '@maritime/ui/band/DriverContact';
import { BandText, commonStyle } from '@maritime/ui/band/parts';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { LiveMapButton } from './LiveMapButton';
import { canContactDriver } from './rules';

/**
 * Maps a stored preference to its translation key.
 */
const MARKS = { favorite: 'favorited', banned: 'banned' } as const;

/**
 * A null mark means that no choice has been made: the tag then invites one, and a press opens the
 * same layer as with a mark.
 */
const PreferenceTag = ({ mark }: { mark: PreferenceType | null }) => {
  const dispatch = useAppDispatch();
  return (
    <Touchable
      hitSlop={10}
      onPress={() => dispatch(openLayer({ name: LAYER_NAME.DRIVER_PREFERENCE, modalProps: {} }))}
      style={styles.tag}
      testID="btn_driver_preference"
    >
      <BandText size={12} useRF={false} style={styles.mark}>
        {translate(mark ? MARKS[mark] : 'favoriteOrBan')}
      </BandText>
      <Icons.ArrowDownIcon width={8} height={8} color={Colors.white} />
    </Touchable>
  );
};

export const DriverInfo = () => {
  const dispatch = useAppDispatch();
  const { id, name, phone, imageUrl, isDriver, preferenceType } = useDriver();
  // Governs the contact buttons alone; the name and the tag stay when contact is no longer
  // possible.
  const canContact = useFromBooking(canContactDriver);
  useLoadDriverAvatar();
  // A fleet may have the id of the driver whom it then names.
  useEffect(() => {
    // `isDriver` is a dependency because the id may stay the same when a fleet becomes a named
    // driver. With id 7 in both cases, the id alone would not ask again.
    if (id) dispatch(getDriverPreference());
  }, [dispatch, id, isDriver]);
  // This return has to stay below the hooks, since React needs them in the same order at each
  // render. It also leaves out the live map button.
  if (!name) return null;

  return (
    <View style={commonStyle.container}>
      <View style={[commonStyle.block, commonStyle.row]} testID="block_driver">
        <Avatar rounded uri={imageUrl} size={42} containerStyle={commonStyle.passive} />
        <View style={commonStyle.lines}>
          <BandText h5 medium numberOfLines={2}>
            {name}
          </BandText>
          {isDriver ? <PreferenceTag mark={preferenceType} /> : null}
        </View>
        {canContact && <DriverContact phone={phone} />}
      </View>
      <LiveMapButton />
    </View>
  );
};

/**
 * The tag may be no wider than its line, and the text is what shrinks, so a long translation
 * doesn't push the arrow out.
 */
const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: '100%',
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 4,
    backgroundColor: Colors.socialApple015,
  },
  mark: { flexShrink: 1 },
});
