/*
 * Draws a minus button, an amount and a plus button. It doesn't count by itself: a press calls the
 * parent's callback, and the number changes once the parent passes a new selectedAmount. The
 * limits only decide which button is locked; they never correct the amount that is shown.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

export type CounterProps = {
  selectedAmount?: number;
  /** Without it there is no end. */
  maximum?: number;
  minimun?: number;
  descreaseAmount?: () => void;
  /**
   * Gets no amount, so the size of a step is the parent's choice.
   */
  inscreaseAmount?: () => void;
  disabled?: boolean;
};

/**
 * The label is what a screen reader says, since the child is a mere icon.
 */
type StepProps = {
  label: string;
  disabled: boolean;
  onPress?: () => void;
  testID: string;
  children: ReactNode;
};

/**
 * The hitSlop widens the touch area from 30 by 24 to 50 by 44 points.
 */
const Step = ({ label, disabled, onPress, testID, children }: StepProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={label}
    disabled={disabled}
    hitSlop={10}
    onPress={onPress}
    style={[styles.step, disabled && styles.stepDisabled]}
    testID={testID}
  >
    {children}
  </TouchableOpacity>
);

/**
 * With limits 0 and 3, an amount of 3 locks plus, while 5 leaves both buttons open, so the parent
 * can be asked to increase even there. A missing maximum equals no amount and so never locks plus.
 */
export const Counter = ({
  selectedAmount = 0,
  maximum,
  minimun = 0,
  descreaseAmount,
  inscreaseAmount,
  disabled = false,
}: CounterProps) => (
  <View style={[styles.box, disabled && styles.boxDisabled]}>
    <Step
      label={spoken('decrease')}
      // An amount outside the limits can still be brought back, so only the limit itself stops.
      disabled={disabled || selectedAmount === minimun}
      onPress={descreaseAmount}
      testID="sub_icon"
    >
      <Icons.Minus2 />
    </Step>
    <Text
      size={14}
      color={disabled ? Colors.warmGrey : Colors.lightBlack}
      accessibilityLiveRegion="polite"
      style={styles.amount}
      testID="amount"
    >
      {selectedAmount}
    </Text>
    <Step
      label={spoken('increase')}
      disabled={disabled || selectedAmount === maximum}
      onPress={inscreaseAmount}
      testID="add_icon"
    >
      <Icons.Plus2 />
    </Step>
  </View>
);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 5,
    borderColor: Colors.greenSecondary,
    backgroundColor: Colors.white,
  },
  boxDisabled: { borderColor: Colors.warmGrey },
  // Rounded here and not clipped by the box, which would clip the touch area as well.
  step: {
    width: 30,
    height: 24,
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.grassFive,
  },
  stepDisabled: { backgroundColor: Colors.warmGrey },
  amount: { marginHorizontal: 11 },
});
