/*
 * Shows a pressable note about the administrative fee of a top-up, and opens a web page that
 * explains it. The fee, its type and the link all come from the top-up in the store. The total
 * itself is worked out by getFullAmount, not here.
 */
import { useAppNavigation } from '@common/navigation/navigation';
import { useAppSelector } from '@common/state/store';
import { Image } from '@common/ui/Image';
import { Images } from '@common/ui/images';
import { Text } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { COMMON_STACK } from '@general/core/navigation';
import { translate } from '@general/translate';
import { Keyboard, StyleSheet, TouchableOpacity } from 'react-native';
import { selectTopup } from '../state/selectors';
import type { WalletScreens } from '../types';
import { useMoney } from '../useMoney';
import { isFixedFee } from './amount';

export const AdministrativeFee = () => {
  const { navigate } = useAppNavigation<WalletScreens>();
  const topup = useAppSelector(selectTopup);
  const money = useMoney();
  const fee = topup.adminstativeFeeValue;
  // Written as a negated comparison so that NaN or undefined hides the note too; a test for fee <=
  // 0 would let both through.
  if (!topup.applyAdminstrativeFeeInPopup || !(fee > 0)) return null;

  const explain = () => {
    // The amount field takes the focus by itself, so the keyboard may still be up when the web
    // page opens.
    Keyboard.dismiss();
    const uri = topup.explainTopupAndAdminstrativeFeeLink;
    navigate(COMMON_STACK.WALLET_DETAIL_WEBVIEW_SCREEN, { uri, title: '' });
  };
  // The flag chooses the sentence, while the type of the fee chooses its value: a fixed fee is
  // formatted as money, and 2.5 of any other type reads 2.5%.
  const note = topup.chargeAdminstrativeFromEWallet ? 'keyAdminFeeDeducted' : 'keyAdminFeeAdded';
  return (
    <TouchableOpacity
      accessibilityRole="link"
      hitSlop={12}
      onPress={explain}
      style={styles.note}
      testID="btn_administrative_fee"
    >
      <Text size={13} color={Colors.greyishBrownThree} style={styles.text}>
        {translate(`walletDetail.${note}`, { value: isFixedFee(topup) ? money(fee) : `${fee}%` })}
      </Text>
      <Image source={Images.questionRoundIcon} style={styles.icon} />
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  note: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  text: { flexShrink: 1, textAlign: 'center' },
  icon: { width: 16, height: 16 },
});
