/*
 * Shows why a load failed, with a retry button under the message. describeFailure turns the
 * ApiError into the text, and the alert role marks it for screen readers. The component keeps no
 * state: a press only calls onRetry, so the parent must start the new load and take this view
 * away.
 */
import type { ApiError } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { describeFailure } from '@vehicle/booking/state/failures';
import { translate } from '@vehicle/translate';
import { StyleSheet, View } from 'react-native';
import { Button } from './Button';

/**
 * retryTestID comes from the caller, so that each place can tell its own retry button apart in
 * tests.
 */
type LoadFailureProps = { failure: ApiError; onRetry: () => void; retryTestID: string };

/** Stands in the place of what could not be loaded. */
export const LoadFailure = ({ failure, onRetry, retryTestID }: LoadFailureProps) => (
  <View style={styles.failure}>
    <NormalText size={16} accessibilityRole="alert" style={styles.centred}>
      {describeFailure(failure)}
    </NormalText>
    <Button
      title={translate('retry')}
      onPress={onRetry}
      containerStyle={styles.button}
      textStyle={styles.white}
      testID={retryTestID}
    />
  </View>
);

const styles = StyleSheet.create({
  failure: { flex: 1, justifyContent: 'center', padding: 15 },
  centred: { textAlign: 'center' },
  button: { marginTop: 15, marginHorizontal: 15, backgroundColor: Colors.grassThree },
  white: { color: Colors.white },
});
