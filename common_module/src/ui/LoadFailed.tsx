/*
 * Shows a general error text with a button that calls `onRetry`. It keeps no state and shows no
 * progress, so the owner has to replace it once the new attempt starts.
 */
import { commonTranslate, somethingWentWrong } from '@common/i18n/translate';
import { Modules } from '@common/navigation/routes';
import { StyleSheet, View } from 'react-native';
import { Button } from './Button';
import { Colors } from './colors';
import { Text } from './Text';

/** Stands in the place of what didn't load, which must not look as if there were nothing. */
export const LoadFailed = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.middle} testID="load_failed">
    <Text size={16} color={Colors.warmGreyTwo} style={styles.text}>
      {somethingWentWrong()}
    </Text>
    <Button
      btnType="secondary"
      title={commonTranslate(Modules.WHOLE_VEHICLE_MODULE, 'tryAgain')}
      onPress={() => void onRetry()}
      buttonStyle={styles.button}
      testID="btn_try_again"
    />
  </View>
);

/**
 * `flex: 1` centres the message in the room the parent leaves, so the parent needs a height of its
 * own.
 */
const styles = StyleSheet.create({
  middle: { flex: 1, gap: 16, padding: 24, alignItems: 'center', justifyContent: 'center' },
  text: { textAlign: 'center' },
  button: { minHeight: 44, paddingHorizontal: 32 },
});
