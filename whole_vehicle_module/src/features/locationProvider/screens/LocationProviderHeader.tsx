/*
 * Draws the picker's title bar and decides what going back means. Depending on the map, a running
 * load, an open explanation and the form that asked, a press is ignored, closes one layer, leaves
 * without a result, or hands the selected place to onBack. A place that is handed back is also
 * remembered as a recent one.
 */
import { useAppNavigation } from '@common/navigation/navigation';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Header } from '@common/ui/Header';
import { Image } from '@common/ui/Image';
import { setOSAModalShow } from '@vehicle/core/appSlice';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import isEqual from 'lodash/isEqual';
import { StyleSheet, View } from 'react-native';
import {
  HEADER_HEIGHT,
  useLocationProviderScreenParams,
  useLocationProviderValues,
} from '../LocationContext';
import { storeRecentLocation } from '../recentPlaces';
import type { LocationProviderParams } from '../types';
import { isForDocumentReturn, useLocationProviderBack } from '../useLocationProviderBack';

/**
 * The order counts: an edited sea-freight pickup is named before the general cases, such as
 * "(Port)" when isShowPort is set. Otherwise no index gives the address title, -1 the pickup and 0
 * or more the destination.
 */
const titleOf = ({ from, locationIndex, lcl }: LocationProviderParams) => {
  if (lcl?.isPickup && lcl.flow === 'edit') {
    return `${translate('textPickupTitle')} (${lcl.isShowPort ? 'Port' : 'Door'})`;
  }
  if (isForDocumentReturn(from)) return translate('textDocumentReturnTitle');
  if (locationIndex === undefined) return translate('textAddressTitle');
  return translate(locationIndex === -1 ? 'textPickupTitle' : 'textDestinationTitle');
};

export const LocationProviderHeader = () => {
  const params = useLocationProviderScreenParams();
  const { selectedLocation, showMap, toggleShowMap, recentlyList } = useLocationProviderValues();
  const isLoading = useAppSelector(({ vehicle }) => vehicle.locationProvider.screenLoading);
  const isExplaining = useAppSelector(({ vehicle }) => vehicle.app.osaModal.isVisible);
  const dispatch = useAppDispatch();
  const { goBack } = useAppNavigation();
  const { onBack } = useLocationProviderBack();

  /** A place that was changed goes back with whatever is wrong with it. */
  const backToFirstStep = () => {
    if (!selectedLocation || selectedLocation.isUnasked) return goBack();
    // Compared by content, so an equal copy of the place that came in counts as unchanged and
    // isn't stored or returned.
    if (isEqual(selectedLocation, params.location)) return goBack();
    // Not awaited: leaving the picker doesn't wait for the device or the server.
    dispatch(storeRecentLocation({ location: selectedLocation, recentlyList }));
    onBack(selectedLocation);
  };

  const onBackPress = () => {
    if (isLoading) return;
    // Only the phone's own button can be pressed beside the sheet.
    if (isExplaining) return dispatch(setOSAModalShow({ isVisible: false }));
    // Opened from the saved locations, back never returns a place. It closes the map first and
    // leaves on the next press.
    if (params.from === 'MY_LOCATION_SCREEN') return showMap ? toggleShowMap(false) : goBack();
    // While the map is open, a place whose address look-up failed is dropped.
    if (showMap && selectedLocation?.lazyAddressErr) return goBack();
    backToFirstStep();
  };

  // The dependencies are the values that onBackPress and backToFirstStep read. One that they come
  // to read later belongs in the list too.
  return (
    <Header
      title={titleOf(params)}
      containerStyle={styles.bar}
      onBackPress={onBackPress}
      hardwareBackPressDependencies={[
        params,
        selectedLocation,
        showMap,
        isLoading,
        isExplaining,
        recentlyList,
      ]}
      RightIcon={
        showMap ? (
          <View accessibilityLabel={translate('searchAddress')}>
            <Image source={Images.chooseFromMapIcon} tintColor="green" style={styles.icon} />
          </View>
        ) : undefined
      }
      onRightIconPress={() => toggleShowMap(false)}
    />
  );
};

const styles = StyleSheet.create({
  bar: { height: HEADER_HEIGHT },
  icon: { width: 24, height: 24 },
});
