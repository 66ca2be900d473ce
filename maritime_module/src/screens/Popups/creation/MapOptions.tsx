/*
 * Turns the map of step one on or off with a checkbox in a small sheet. The checkbox keeps no
 * state of its own: a press dispatches the opposite of the stored value, and the hook brings the
 * new value back to redraw the mark. The change counts at once, so closing the sheet neither
 * confirms nor undoes it.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { CheckBox } from '@common/ui/CheckBox';
import { Text } from '@common/ui/Text';
import type { LayerProps } from '@maritime/core/layers';
import { setShowMapStepOne } from '@maritime/state/app/appSlice';
import { useShowMapStepOne } from '@maritime/state/app/hooks';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { Sheet, TitleBand } from '@maritime/ui/Sheet';
import { Pressable, StyleSheet, View } from 'react-native';

export const MapOptions = ({ onClose }: LayerProps<'mapOptions'>) => {
  const dispatch = useAppDispatch();
  // The press negates the value of this render: with true on screen it sends false.
  const isShown = useShowMapStepOne();
  return (
    <Sheet>
      <TitleBand title={translate('options')} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={translate('back')}
        testID="btn_close_options"
        style={styles.close}
        onPress={onClose}
      >
        <Icons.IndentDownIcon width={16} height={8} />
      </Pressable>
      <View style={styles.row}>
        <CheckBox
          size={20}
          title={translate('showMap')}
          titleStyle={isShown && styles.shown}
          checked={isShown}
          onPress={() => dispatch(setShowMapStepOne(!isShown))}
        />
        <Text italic size={14} style={styles.note}>
          {translate('visualizeMap')}
        </Text>
      </View>
    </Sheet>
  );
};

/**
 * Being absolute, the close button lies over the top of the sheet without taking room in the
 * layout, and its 64 by 44 box gives the 16 by 8 icon a larger area to touch.
 */
const styles = StyleSheet.create({
  close: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    alignItems: 'center',
    width: 64,
    height: 44,
    paddingTop: 8,
  },
  row: { gap: 4, padding: 20 },
  shown: { color: MaritimeColors.grass },
  note: { marginLeft: 30 },
});
