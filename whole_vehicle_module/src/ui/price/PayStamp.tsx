import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { NormalText } from '@common/ui/Text';
import { PixelRatio, StyleSheet, View } from 'react-native';
import { Images } from '../images';
import { PRICE_GAP } from './PriceRows';

/** How the total is paid, stamped under it. */
export const PayStamp = ({ text }: { text: string }) => (
  <View style={styles.row}>
    <View style={styles.line} />
    <View style={styles.stamp}>
      <Image source={Images.borderPayCash} resizeMode="stretch" style={styles.frame} />
      <NormalText
        medium
        size={16}
        color={Colors.grassTwo}
        style={styles.text}
        testID="tv_price_dialog_pay_cash_or_not_label"
      >
        {text}
      </NormalText>
    </View>
    <View style={styles.line} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: PRICE_GAP },
  line: { flex: 1, height: 1, backgroundColor: Colors.grassTwo },
  stamp: { flexShrink: 1, justifyContent: 'center', minHeight: 32 },
  // Without a size, it would keep that of its file.
  frame: { position: 'absolute', width: '100%', height: '100%' },
  text: {
    // The frame's lines thicken as it stretches around a larger text.
    paddingVertical: PixelRatio.getFontScale() > 1 ? 10 : 5,
    paddingHorizontal: 21,
    textAlign: 'center',
  },
});
