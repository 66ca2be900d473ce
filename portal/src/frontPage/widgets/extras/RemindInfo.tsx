/*
 * Draws a coloured strip with a text and an arrow to its right.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import { StyleSheet } from 'react-native';

export const RemindInfo = ({ content }: { content: string }) => (
  <Touchable style={styles.strip}>
    <Text medium size={14} style={styles.text}>
      {content}
    </Text>
    <Icons.ArrowRightIcon color={Colors.lightBlack} />
  </Touchable>
);

/**
 * The text takes all the free width through flex: 1, so a long content wraps and the arrow keeps
 * its place at the end.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderRadius: 8,
    backgroundColor: Colors.sunflowerYellow,
  },
  text: { flex: 1 },
});
