/*
 * Shows the chosen goods insurance in a box that opens a layer for choosing another, with the fee
 * below. The choice comes in as a prop and is passed on to the layer; no callback goes with it, so
 * a new choice shows up here only when the parent passes a new prop.
 */
import { useAppDispatch } from '@common/state/store';
import { Text } from '@common/ui/Text';
import { LAYER_NAME } from '@maritime/core/layers';
import { openLayer } from '@maritime/state/app/appSlice';
import { useEditFields } from '@maritime/state/bookingDetail/editHooks';
import type { GoodInsurance } from '@maritime/state/serverConfig/types';
import { translate } from '@maritime/translate';
import { formatInsuranceFee } from '@maritime/ui/amounts';
import { MaritimeColors } from '@maritime/ui/colors';
import { Keyboard, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Chevron, fields } from '../components/fields';

/**
 * Null or absent means that nothing is chosen yet: the box is then empty but can still be pressed
 * if editing is allowed.
 */
type GoodsInsuranceProps = { selectedInsurance?: GoodInsurance | null };

export const GoodsInsurance = ({ selectedInsurance }: GoodsInsuranceProps) => {
  const dispatch = useAppDispatch();
  const isEnabled = useEditFields().insurance;

  const choose = () => {
    // Puts the keyboard away first, so that it doesn't stay up over the layer.
    Keyboard.dismiss();
    dispatch(
      openLayer({
        name: LAYER_NAME.SELECT_GOOD_INSURANCE,
        childProps: { selectedInsurance },
        modalProps: { backDropColor: 'rgba(0, 0, 0, 0.9)', animatedTime: 400 },
      }),
    );
  };

  // The fee is compared with null strictly, so a fee of 0 is still shown, while null, the choice
  // without cover, has no fee line.
  return (
    <View style={styles.block}>
      <Text medium size={15}>
        {translate('goodsInsurance')}
      </Text>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={`${translate('goodsInsurance')} ${selectedInsurance?.coverage ?? ''}`}
        disabled={!isEnabled}
        onPress={choose}
        style={[fields.box, fields.padded, styles.chooser, !isEnabled && fields.locked]}
        testID="btn_goods_insurance"
      >
        <Text
          size={15}
          color={isEnabled ? undefined : MaritimeColors.warmGreyTwo}
          style={fields.fill}
        >
          {selectedInsurance?.coverage}
        </Text>
        <Chevron isEnabled={isEnabled} />
      </TouchableOpacity>
      {selectedInsurance && selectedInsurance.fee !== null && (
        <Text medium size={13} color={MaritimeColors.grassTwo} testID="tv_insurance_fee">
          {formatInsuranceFee(selectedInsurance.fee)}
        </Text>
      )}
    </View>
  );
};

/**
 * The minimum height keeps the box from collapsing while it has no text.
 */
const styles = StyleSheet.create({ block: { gap: 6 }, chooser: { minHeight: 48 } });
