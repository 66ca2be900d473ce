import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';

export const TEXT_SIZE = { LCL: 13, FTL: 16 };

type Props = {
  /** Sea freight's is a thin one at the card's top; a vehicle's stands in its buttons' place. */
  whichBooking: keyof typeof TEXT_SIZE;
  /** Without it the strip still takes the tap, which would else open the card. */
  onPress?: () => void;
  testID: string;
  children: ReactNode;
};

/** One yellow line that asks for money. */
export const Strip = ({ whichBooking, onPress, testID, children }: Props) => {
  const isThin = whichBooking === 'LCL';
  return (
    <TouchableOpacity
      accessibilityRole={onPress ? 'button' : 'text'}
      activeOpacity={onPress ? 0.7 : 1}
      onPress={() => onPress?.()}
      style={[styles.strip, !isThin && styles.foot]}
      testID={testID}
    >
      <Text
        medium
        size={TEXT_SIZE[whichBooking]}
        color={Colors.lightBlack}
        style={[styles.text, !isThin && styles.centred]}
      >
        {children}
      </Text>
      {isThin && <Icons.ArrowRightIcon color={Colors.lightBlack} />}
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 38,
    paddingHorizontal: 10,
    paddingVertical: 6,
    backgroundColor: Colors.sunflowerYellowTwo,
  },
  foot: { minHeight: 48 },
  text: { flex: 1 },
  centred: { textAlign: 'center' },
});
