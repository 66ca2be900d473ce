/*
 * Draws one labelled value of the payment, with an optional button that copies it.
 */
import { Icons } from '@common/icons/Icons';
import { copyAndTell } from '@common/ui/copyAndTell';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { ActivityIndicator, StyleSheet, TouchableOpacity, View } from 'react-native';

type PaymentInfoItemProps = {
  label: string;
  data?: string | null;
  /**
   * Independent of `loading`: the button also stands beside the spinner.
   */
  copyEnable?: boolean;
  loading?: boolean;
  /**
   * For the caller's own follow-up, such as reporting the copy.
   */
  onCopy?: () => void;
  testID?: string;
};

export const PaymentInfoItem = ({
  label,
  data,
  copyEnable = false,
  loading = false,
  onCopy,
  testID,
}: PaymentInfoItemProps) => {
  // Null and undefined become an empty text instead of the words; the same string is both shown
  // and copied.
  const text = String(data ?? '');
  const copy = () => {
    copyAndTell(text, translate('copied'));
    // Called right after the copy has been started, without waiting for its outcome.
    onCopy?.();
  };
  return (
    <View style={styles.item}>
      <Text size={14} color={MaritimeColors.warmGreyTwo}>
        {label}
      </Text>
      <View style={styles.line}>
        {loading ? (
          <ActivityIndicator color={MaritimeColors.grass} />
        ) : (
          <Text medium size={18} style={styles.value} testID={testID}>
            {text}
          </Text>
        )}
        {copyEnable && (
          <TouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={`${spoken('copy')} ${label}`}
            hitSlop={14}
            onPress={copy}
          >
            <Icons.CopyIcon />
          </TouchableOpacity>
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  item: { gap: 3 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  value: { flexShrink: 1 },
});
