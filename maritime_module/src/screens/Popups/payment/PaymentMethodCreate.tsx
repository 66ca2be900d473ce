/*
 * Opens the payment choice for a new booking with the pages its user may see. A business user gets
 * the methods and the banks as two layers that both stay mounted, and one boolean decides which of
 * them is visible, touchable and open to screen readers. Anybody else gets the bank page alone,
 * without a back arrow.
 */
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '@common/ui/sizes';
import type { LayerProps } from '@maritime/core/layers';
import { isBpUser } from '@maritime/core/utils';
import { useUser } from '@maritime/state/serverConfig/hooks';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { PaymentMethod } from './PaymentMethod';

type Props = LayerProps<'paymentMethodCreate'>;

const MethodsAndBanks = ({ onClose }: Props) => {
  // Each opening starts at the methods, even if a bank is already chosen.
  const [showsBanks, setShowsBanks] = useState(false);
  // Fading out takes 500 ms, longer than the 300 ms slide of the banks, so the methods are still
  // fading when the banks have arrived. On the way back they return in 200 ms.
  const fading = useAnimatedStyle(() => ({
    opacity: withTiming(showsBanks ? 0 : 1, { duration: showsBanks ? 500 : 200 }),
  }));
  // The banks wait one screen width to the right instead of being unmounted, so their list is
  // asked for before the user opens it.
  const sliding = useAnimatedStyle(() => ({
    transform: [{ translateX: withTiming(showsBanks ? 0 : SCREEN_WIDTH, { duration: 300 }) }],
  }));

  // The banks come second and thus lie on top. Both layers cover the same area, so the inactive
  // one must let touches through.
  return (
    <View style={styles.pages}>
      <Animated.View
        aria-hidden={showsBanks}
        style={[styles.page, showsBanks && styles.away, fading]}
      >
        <PaymentMethod
          type="MethodType"
          onClose={onClose}
          onOpenLayer={() => setShowsBanks(true)}
        />
      </Animated.View>
      <Animated.View
        aria-hidden={!showsBanks}
        style={[styles.page, !showsBanks && styles.away, sliding]}
      >
        <PaymentMethod
          type="Bank"
          allowBack
          onClose={onClose}
          onBack={() => setShowsBanks(false)}
        />
      </Animated.View>
    </View>
  );
};

/** Only a company may pay by invoice: everybody else gets the banks at once. */
export const PaymentMethodCreate = ({ onClose }: Props) => {
  const user = useUser();
  if (isBpUser(user)) return <MethodsAndBanks onClose={onClose} />;
  return <PaymentMethod type="Bank" onClose={onClose} />;
};

const styles = StyleSheet.create({
  // As high as the screen, since Android passes no touch to what sticks out of its parent.
  pages: { height: SCREEN_HEIGHT, flexShrink: 1, overflow: 'hidden' },
  page: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end' },
  away: { pointerEvents: 'none' },
});
