/*
 * Shows the link that opens the map options, with a badge for whether the map is on. The row keeps
 * no state of its own: the badge follows the app state, and a press opens the layer and then
 * reports the event.
 */
import { useAppDispatch } from '@common/state/store';
import { Text } from '@common/ui/Text';
import { MOENGAGE_EVT } from '@maritime/core/analytics';
import { LAYER_NAME } from '@maritime/core/layers';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import { openLayer } from '@maritime/state/app/appSlice';
import { useShowMapStepOne } from '@maritime/state/app/hooks';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

/** Its badge counts the options that are on: there is one, the map. */
export const OptionsRow = () => {
  const dispatch = useAppDispatch();
  const isMapShown = useShowMapStepOne();

  const open = () => {
    dispatch(openLayer({ name: LAYER_NAME.MAP_OPTIONS, modalProps: {} }));
    MaritimeHostBridge.trackMoengageEvent(MOENGAGE_EVT.SELECT_OPTIONS_ON_STEP_ONE);
  };

  // The label replaces the content for screen readers, which would otherwise read out the 1 even
  // with the map off. Font scaling is off for the digit because its circle has a fixed size.
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={translate('options')}
      testID="btn_shipment_options"
      style={styles.row}
      onPress={open}
    >
      <Text medium size={14} color={MaritimeColors.grass}>
        {translate('options')}
      </Text>
      <View style={[styles.badge, isMapShown && styles.on]}>
        <Text size={11} color={MaritimeColors.white} allowFontScaling={false}>
          1
        </Text>
      </View>
    </TouchableOpacity>
  );
};

/**
 * When the map is off, the white digit on the white badge can't be seen, yet the badge keeps its
 * place and the row doesn't shift.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: 6,
    minHeight: 32,
    paddingLeft: 24,
  },
  badge: {
    width: 16,
    height: 16,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: MaritimeColors.white,
  },
  on: { backgroundColor: MaritimeColors.forest },
});
