/*
 * Shows one place as a row that can be picked or, unless it has a contactId, added to the saved
 * locations with a plus button. Both presses first turn the entry into a full location through
 * getLocation and stop if none comes back. Picking then goes on to checkLocation, while adding
 * opens the form for saved locations.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { checkNetworkToShowPopup } from '@vehicle/core/network';
import { translate } from '@vehicle/translate';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { getLocation } from '../../getLocation';
import { setScreenLoading } from '../../locationProviderSlice';
import type { PickedLocation } from '../../types';
import { useCheckLocation } from '../../useCheckLocation';
import { openSavedLocationForm } from '../../useLocationProviderBack';

/** One place of the list: recently used, suggested or saved. */
export const AutocompleteItem = ({ entry }: { entry: PickedLocation }) => {
  const { checkLocation } = useCheckLocation();
  const dispatch = useAppDispatch();
  // A contactId marks a place that is saved already: it gets no plus button, and its text is
  // indented instead.
  const { contactId, locationName, address } = entry;

  // The handler passes itself along as the callback, to getLocation and to the network check, so a
  // repeated attempt starts over with the same entry.
  const onItemPress = async () => {
    const location = await dispatch(getLocation(entry, onItemPress));
    if (!location) return;
    const { isLostConnection } = await checkNetworkToShowPopup(onItemPress);
    // The loading state has to be switched off here, since checkLocation isn't reached on this
    // path.
    if (isLostConnection) {
      dispatch(setScreenLoading(false));
      return;
    }
    // The contact belonged to another booking.
    const { recipientPhone: _phone, recipientName: _name, ...place } = location;
    await checkLocation(place);
  };

  // Unlike a pick, this keeps the recipient's name and phone in the location that goes to the
  // form. Loading ends before the form opens.
  const addMyLocation = async () => {
    const location = await dispatch(getLocation(entry, addMyLocation));
    if (!location) return;
    dispatch(setScreenLoading(false));
    dispatch(openSavedLocationForm(location));
  };

  return (
    <View style={styles.row}>
      {!contactId && (
        <TouchableOpacity
          onPress={addMyLocation}
          accessibilityRole="button"
          accessibilityLabel={`${translate('textSavedLocations')}: ${address}`}
          style={styles.side}
          testID="btn_add_location"
        >
          <Icons.PlusIcon />
        </TouchableOpacity>
      )}
      <TouchableOpacity
        onPress={onItemPress}
        accessibilityRole="button"
        style={[styles.texts, Boolean(contactId) && styles.saved]}
        testID="location_item"
      >
        {!!locationName && (
          <NormalText size={14} color={Colors.blackTwo} numberOfLines={1}>
            {locationName}
          </NormalText>
        )}
        <NormalText
          size={14}
          color={locationName ? Colors.gray1 : Colors.blackTwo}
          numberOfLines={3}
          testID="tv_location_name"
        >
          {address}
        </NormalText>
      </TouchableOpacity>
    </View>
  );
};

/**
 * Width of the plus button and also the left padding of saved rows, so that the texts of both
 * kinds line up. Change them together.
 */
const SIDE = 44;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    minHeight: 48,
    borderBottomWidth: 1,
    borderBottomColor: Colors.whiteFive,
    backgroundColor: Colors.white,
  },
  saved: { paddingLeft: SIDE },
  side: { width: SIDE, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, justifyContent: 'center', paddingVertical: 10, paddingRight: 12 },
});
