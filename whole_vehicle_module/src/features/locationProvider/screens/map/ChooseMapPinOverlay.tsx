/*
 * Lays a fixed pin, and a hint above it while asked to, over the middle of the map. The overlay
 * holds no position of its own: the map slides beneath it, and the container reads the map's
 * centre as the chosen point. Which pin is drawn follows from the screen's params and the number
 * of drop-offs in the store.
 */
import { Icons } from '@common/icons/Icons';
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { NormalText } from '@common/ui/Text';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { StyleSheet, View } from 'react-native';
import { useLocationProviderScreenParams } from '../../LocationContext';
import { isForDocumentReturn } from '../../useLocationProviderBack';

/**
 * The order of the cases matters: what the screen was opened for is asked before the index, so
 * those two purposes keep their own pins whatever the index is.
 */
const ChooseMapPinMarker = () => {
  // The default differs from -1, so a missing index isn't taken for the pickup.
  const { from, locationIndex = -2 } = useLocationProviderScreenParams();
  const hasSeveral = useAppSelector(
    ({ vehicle }) => vehicle.firstStep.locationPickerList.length > 1,
  );
  if (isForDocumentReturn(from)) return <Image source={Images.podCodPinIcon} style={styles.pin} />;
  if (from === 'MY_LOCATION_SCREEN') {
    return <Image source={Images.myLocationPinIcon} style={styles.pin} />;
  }
  if (locationIndex === -1) return <Icons.LocationPinPicker label={translate('FR')} />;
  // Drop-offs count from 0 and their pins from 1, so index 2 shows a 3. With a single drop-off the
  // label below is enough.
  if (hasSeveral) return <Icons.PinToNumber number={locationIndex + 1} />;
  return <Icons.LocationPinDestination label={translate('TO')} />;
};

/** The pin in the middle of the map. The map is moved through it. */
export const ChooseMapPinOverlay = ({ isHintShown }: { isHintShown: boolean }) => (
  <View style={styles.overlay}>
    <View style={styles.box}>
      {isHintShown && (
        <View style={styles.hint} testID="drag_map_hint">
          <View style={styles.bubble}>
            <NormalText medium size={14} color={Colors.lightBlack} style={styles.text}>
              {translate('textDragMapToMove')}
            </NormalText>
          </View>
          <View style={styles.pointer}>
            <Icons.TriangleIcon />
          </View>
        </View>
      )}
      <ChooseMapPinMarker />
    </View>
  </View>
);

/**
 * `pointerEvents: 'none'` lets drags reach the map underneath. The box is centred, so its bottom
 * padding of 42 raises the pin by half of that, 21. The hint is positioned absolutely and adds no
 * height, so the pin doesn't jump when the hint goes.
 */
const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  /** Lifts the pin, so that its foot stands on the map's centre. */
  box: { alignItems: 'center', paddingBottom: 42 },
  pin: { width: 35, height: 52 },
  hint: { position: 'absolute', bottom: 100, alignItems: 'center' },
  bubble: {
    width: 134,
    padding: 8,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: Colors.grayBorder,
    backgroundColor: Colors.white,
  },
  text: { textAlign: 'center' },
  pointer: { marginTop: -1, transform: [{ rotate: '180deg' }] },
});
