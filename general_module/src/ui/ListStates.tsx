import { Button } from '@common/ui/Button';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Colors } from '../core/colors';
import { translate } from '../translate';

/** Stands in a list's place while it loads. */
export const ListLoading = () => (
  <ActivityIndicator
    size="large"
    color={Colors.forest}
    accessibilityLabel={spoken('loading')}
    style={styles.middle}
    testID="list_loading"
  />
);

/** Stands in the place of a list that didn't load, which must not look like an empty one. */
export const LoadFailed = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.middle} testID="load_failed">
    <Text size={16} color={Colors.warmGreyTwo} style={styles.text}>
      {translate('somethingWentWrong')}
    </Text>
    <Button
      btnType="secondary"
      title={translate('tryAgain')}
      onPress={() => onRetry()}
      buttonStyle={styles.button}
      testID="btn_try_again"
    />
  </View>
);

const styles = StyleSheet.create({
  middle: { flex: 1, gap: 16, padding: 24, alignItems: 'center', justifyContent: 'center' },
  text: { textAlign: 'center' },
  button: { minHeight: 44, paddingHorizontal: 32 },
});
