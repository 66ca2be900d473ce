import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { CheckBox } from '@common/ui/CheckBox';
import { Text } from '@common/ui/Text';
import { Pressable, StyleSheet, View } from 'react-native';
import type { LayerProps } from '../../../core/layers';
import { setShowMapStepOne } from '../../../state/app/appSlice';
import { useShowMapStepOne } from '../../../state/app/hooks';
import { translate } from '../../../translate';
import { MaritimeColors } from '../../../ui/colors';
import { Sheet, TitleBand } from '../../../ui/Sheet';

export const MapOptions = ({ onClose }: LayerProps<'mapOptions'>) => {
  const dispatch = useAppDispatch();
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
