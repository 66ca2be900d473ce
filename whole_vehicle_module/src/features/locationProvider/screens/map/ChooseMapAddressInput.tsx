/*
 * Shows the address of the selected location in a bar, with the error box beneath it. While the
 * lookup runs, a placeholder text and a spinner take the address's place. The bar and the box both
 * ask `getMapError` about the same location from the context and both obey `isErrorHidden`, so
 * colour and message come and go together. The bar's press closes the map, while the plus button
 * inside it opens the form for saving the location.
 */
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { NormalText } from '@common/ui/Text';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { ActivityIndicator, Pressable, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useLocationProviderScreenParams, useLocationProviderValues } from '../../LocationContext';
import { openSavedLocationForm } from '../../useLocationProviderBack';
import { getMapError } from '../locationErrors';
import { ErrorBox } from './ErrorBox';

type ChooseMapAddressInputProps = {
  /**
   * The container sets this when a drag starts or the device's position is taken over, and clears
   * it once a lookup has brought a place.
   */
  isErrorHidden: boolean;
  /** The address is looked up. */
  isWaiting: boolean;
};

/** The address under the pin. A press leads back to the search. */
export const ChooseMapAddressInput = ({ isErrorHidden, isWaiting }: ChooseMapAddressInputProps) => {
  const params = useLocationProviderScreenParams();
  const { selectedLocation, toggleShowMap } = useLocationProviderValues();
  const dispatch = useAppDispatch();
  // Any map error colours the bar, including one about a missing part of the address, which is
  // told above the map and not in the box below.
  const isWrong = !isErrorHidden && Boolean(getMapError(selectedLocation, params));

  // The inner button takes its own presses, so saving a location doesn't also close the map.
  // Without a selected location its press does nothing.
  return (
    <View>
      <Pressable
        accessible={false}
        onPress={() => toggleShowMap(false)}
        style={[styles.bar, isWrong && styles.wrong]}
        testID="map_address_bar"
      >
        <TouchableOpacity
          onPress={() => selectedLocation && dispatch(openSavedLocationForm(selectedLocation))}
          hitSlop={{ top: 10, bottom: 10 }}
          accessibilityRole="button"
          accessibilityLabel={translate('textSavedLocations')}
          style={styles.add}
          testID="btn_add_location"
        >
          <Image
            source={Images.plusIcon}
            tintColor={Colors.gray1}
            resizeMode="contain"
            style={styles.icon}
          />
        </TouchableOpacity>
        <NormalText
          size={16}
          italic={isWaiting}
          color={isWaiting ? Colors.graySix : Colors.lightBlack}
          numberOfLines={3}
          accessibilityLiveRegion="polite"
          style={styles.text}
          testID="txt_location"
        >
          {isWaiting ? translate('textLocating') : selectedLocation?.address}
        </NormalText>
        {isWaiting && <ActivityIndicator size={30} color={Colors.grassFive} />}
      </Pressable>
      <ErrorBox isHidden={isErrorHidden} />
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 50,
    paddingVertical: 8,
    paddingRight: 12,
    borderBottomWidth: 1,
    borderBottomColor: Colors.grayBorder,
    backgroundColor: Colors.white,
  },
  wrong: { borderBottomWidth: 0, backgroundColor: Colors.red_f04433_opacity },
  add: { paddingHorizontal: 8 },
  icon: { width: 30, height: 18 },
  text: { flex: 1 },
});
