/*
 * Offers the two actions over the map's lower edge: going to the device's position and confirming
 * the place under the pin. The container supplies the place and both waiting states. Confirming
 * hands the place to `checkLocation`, while the position button just calls back to the container,
 * which does the locating and pins the result.
 */
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { IconButton } from '@vehicle/ui/PlainButtons';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useLocationProviderScreenParams } from '../../LocationContext';
import type { LocationProviderParams, PickedLocation } from '../../types';
import { useCheckLocation } from '../../useCheckLocation';
import { useGPSCheck } from '../../useGPSCheck';
import { isForDocumentReturn } from '../../useLocationProviderBack';
import { WaitingImage } from '../Waiting';

/**
 * The purpose of the screen is asked before the index. An index of -1 names the pickup, and
 * anything else, a missing index included, the destination.
 */
const labelOf = ({ from, locationIndex }: LocationProviderParams) => {
  if (isForDocumentReturn(from)) return translate('btnSetLocation');
  if (from === 'MY_LOCATION_SCREEN') return translate('btnSetAddress');
  return translate(locationIndex === -1 ? 'btnSetPickup' : 'btnSetDestination');
};

type SetButtonProps = {
  location: PickedLocation | null;
  /** The address under the pin isn't known yet. */
  isWaiting: boolean;
  /** Where the device is isn't known yet. */
  isLocating: boolean;
  onCurrentLocation: () => void;
};

export const SetButton = ({
  location,
  isWaiting,
  isLocating,
  onCurrentLocation,
}: SetButtonProps) => {
  const params = useLocationProviderScreenParams();
  const { checkLocation } = useCheckLocation();
  // Without GPS the position button is left out altogether, and the confirm button stays.
  const { isGPSEnabled } = useGPSCheck();
  // A place without an address can't be confirmed, nor can the previous one while the map is
  // moving or a new point is looked up.
  const isDisabled = isWaiting || !location?.address;
  const set = () => {
    // Pressing the button makes a place that was merely proposed a chosen one, so the `isUnasked`
    // mark is dropped. The rest of the place is passed on in a new object, and the one in the
    // context isn't changed.
    const { isUnasked: _, ...chosen } = location ?? {};
    checkLocation(chosen);
  };
  return (
    <View style={styles.place}>
      {isGPSEnabled && (
        <IconButton
          icon={
            <WaitingImage
              isWaiting={isLocating}
              source={Images.currentLocationBorderless}
              style={styles.icon}
              waitingStyle={styles.waiting}
            />
          }
          onPress={onCurrentLocation}
          activeOpacity={0.7}
          accessibilityLabel={translate('textCurrentLocation')}
          style={styles.current}
          testID="btn_current_location"
        />
      )}
      <TouchableOpacity
        disabled={isDisabled}
        onPress={set}
        accessibilityRole="button"
        style={[styles.button, isDisabled && styles.disabled]}
        testID="btn_set_location"
      >
        <NormalText medium size={18} color={Colors.white} style={styles.label}>
          {labelOf(params)}
        </NormalText>
      </TouchableOpacity>
    </View>
  );
};

/**
 * The position button is lifted out of the row by its negative top, so it floats above the confirm
 * button. The radius of 23 is about half the icon's 45, which makes the spinner's ground a circle.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', left: 10, right: 10, bottom: 10 },
  current: { position: 'absolute', top: -48, left: -5 },
  icon: { width: 45, height: 45 },
  waiting: { borderRadius: 23, backgroundColor: Colors.white },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 50,
    paddingHorizontal: 10,
    borderRadius: 6,
    backgroundColor: Colors.grassFive,
  },
  disabled: { backgroundColor: '#AED4A6' },
  label: { textAlign: 'center' },
});
