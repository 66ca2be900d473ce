import { Icons } from '@common/icons/Icons';
import { spoken } from '@common/ui/spoken';
import { Pressable, StyleSheet } from 'react-native';

type InfoButtonProps = { about: string; onPress: () => void };

export const InfoButton = ({ about, onPress }: InfoButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={`${spoken('moreInformation')}: ${about}`}
    hitSlop={10}
    style={styles.button}
    onPress={onPress}
  >
    <Icons.InfoOutlineIcon width={14} height={14} />
  </Pressable>
);

const styles = StyleSheet.create({ button: { paddingHorizontal: 6 } });
