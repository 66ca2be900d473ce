// biome-ignore-all lint/suspicious/noArrayIndexKey: sections and lines have no ids, and never move
import { Text } from '@common/ui/Text';
import { MaritimeColors } from '@maritime/ui/colors';
import { StyleSheet, View } from 'react-native';

/** Each text is a section: its title, then a step on each line. */
export const PaymentInstruction = ({ instruction }: { instruction: string[] }) =>
  instruction.map((text, position) => {
    const [title, ...steps] = text.split('\n');
    if (!title) return null;
    return (
      <View key={position} style={[styles.section, position > 0 && styles.separated]}>
        <Text medium size={16} accessibilityRole="header">
          {title}
        </Text>
        {steps.map((step, line) => (
          <Text key={line} size={14}>
            {step}
          </Text>
        ))}
      </View>
    );
  });

const styles = StyleSheet.create({
  section: { gap: 6, marginTop: 16 },
  separated: { paddingTop: 16, borderTopWidth: 1, borderTopColor: MaritimeColors.whiteTwo },
});
