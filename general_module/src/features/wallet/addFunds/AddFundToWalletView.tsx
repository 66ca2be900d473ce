/*
 * A bar with an icon, a short description and a button that starts adding funds. The country code
 * picks the wording of the description and is handed to startAddingFunds when the button is
 * pressed.
 */
import { useAppDispatch } from '@common/state/store';
import { Button } from '@common/ui/Button';
import { Image } from '@common/ui/Image';
import { Images } from '@common/ui/images';
import { lineLimit } from '@common/ui/largeText';
import { Text } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { translate } from '@general/translate';
import { StyleSheet, View } from 'react-native';
import { startAddingFunds } from '../state/payment';

export const AddFundToWalletView = ({ countryCode }: { countryCode: string }) => {
  const dispatch = useAppDispatch();
  // Only the texts for ID, PH and TH are asked for: 'ID' gives textAddFundsDesID, while 'VN', or
  // 'id' in lower case, falls to the TH text. The fallback touches the text alone; the button
  // still dispatches countryCode as it came.
  const market = countryCode === 'ID' || countryCode === 'PH' ? countryCode : 'TH';
  return (
    <View style={styles.bar}>
      <Image source={Images.addFundsIcon} style={styles.icon} />
      <Text size={13} numberOfLines={lineLimit(2)} style={styles.description}>
        {translate(`walletDetail.textAddFundsDes${market}`)}
      </Text>
      <Button
        btnType="primary"
        title={translate('walletDetail.addFunds')}
        onPress={() => void dispatch(startAddingFunds(countryCode))}
        buttonStyle={styles.button}
        testID="btn_add_funds"
      />
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 12,
    borderTopWidth: 1,
    borderTopColor: Colors.whiteNine,
  },
  icon: { width: 36, height: 36 },
  description: { flex: 1 },
  button: { minHeight: 44, minWidth: 96 },
});
