import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { checkNetworkToShowPopup } from '@vehicle/core/network';
import { translate } from '@vehicle/translate';
import { NormalText } from '@vehicle/ui/NormalText';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { setScreenLoading } from '../../locationProviderSlice';
import { getLocationDetail, getPlaceDetail } from '../../search';
import type { PickedLocation } from '../../types';
import { useCheckLocation } from '../../useCheckLocation';
import { openSavedLocationForm } from '../../useLocationProviderBack';

/** One place of the list: recently used, suggested or saved. */
export const AutocompleteItem = ({ entry }: { entry: PickedLocation }) => {
  const { checkLocation } = useCheckLocation();
  const dispatch = useAppDispatch();
  const { recentId, placeId, contactId, source, locationName, address } = entry;

  const getDetail = (id: string) =>
    dispatch(getPlaceDetail({ placeId: id, source }))
      .unwrap()
      .catch(() => null);

  /** A suggestion has no more than a name. */
  const getLocation = async () => {
    if (recentId) return entry;
    if (placeId) return getDetail(placeId);
    if (!contactId) return entry;
    const answer = dispatch(getLocationDetail(contactId)).unwrap();
    dispatch(setScreenLoading(true));
    const saved = await answer;
    if (!saved) dispatch(setScreenLoading(false));
    return saved;
  };

  const onItemPress = async () => {
    const location = await getLocation();
    const { isLostConnection } = await checkNetworkToShowPopup(onItemPress);
    if (isLostConnection) {
      dispatch(setScreenLoading(false));
      return;
    }
    if (!location) return;
    // The contact belonged to another booking.
    const { recipientPhone: _phone, recipientName: _name, ...place } = location;
    await checkLocation(place);
  };

  const addMyLocation = async () => {
    const location = placeId && !recentId ? await getDetail(placeId) : entry;
    dispatch(setScreenLoading(false));
    if (location) dispatch(openSavedLocationForm(location));
  };

  return (
    <View style={styles.row}>
      {contactId ? (
        <View style={styles.side} />
      ) : (
        <TouchableOpacity
          onPress={addMyLocation}
          accessibilityRole="button"
          accessibilityLabel={`${translate('textSavedLocations')}: ${address}`}
          style={styles.side}
          testID="btn_add_location"
        >
          <Icons.PlusIcon width={20} height={20} strokeColor={Colors.lightBlack} />
        </TouchableOpacity>
      )}
      <TouchableOpacity
        onPress={onItemPress}
        accessibilityRole="button"
        style={styles.texts}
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

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    minHeight: 48,
    borderBottomWidth: 1,
    borderBottomColor: Colors.whiteFive,
    backgroundColor: Colors.white,
  },
  side: { width: 44, alignItems: 'center', justifyContent: 'center' },
  texts: { flex: 1, justifyContent: 'center', paddingVertical: 10, paddingRight: 12 },
});
