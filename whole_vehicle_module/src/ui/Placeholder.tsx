import { Colors } from '@common/ui/colors';
import { Header } from '@common/ui/Header';
import { SafeAreaView } from '@common/ui/SafeAreaView';
import { useBackDetail } from '@vehicle/booking/hooks/useBackDetail';
import { isPaymentScreen } from '@vehicle/booking/routes';
import type { ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type PlaceholderProps = {
  loading?: boolean;
  style?: StyleProp<ViewStyle>;
  /** The screen that it stands for. */
  screen?: string;
  /** In the spinner's place. */
  children?: ReactNode;
};

/** What the tracking screens show while they have no booking. A payment is not to be left yet. */
export const Placeholder = ({ loading, style, screen, children }: PlaceholderProps) => {
  const { onBack } = useBackDetail();
  return (
    <SafeAreaView style={[styles.screen, style]} testID="booking_placeholder">
      <Header hasBackButton={!isPaymentScreen(screen)} onBackPress={onBack} />
      {children ?? (
        <View style={styles.centre}>
          {loading && <ActivityIndicator size="large" color={Colors.forest} />}
        </View>
      )}
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
