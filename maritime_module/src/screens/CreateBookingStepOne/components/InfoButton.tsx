/*
 * Sets the shared info button's icon, touch margin and padding in one place, leaving callers its
 * subject and press handler.
 */
import { Icons } from '@common/icons/Icons';
import { InfoButton as Button } from '@common/ui/InfoButton';
import { StyleSheet } from 'react-native';

type InfoButtonProps = { about: string; onPress: () => void };

export const InfoButton = (props: InfoButtonProps) => (
  <Button {...props} icon={<Icons.InfoOutlineIcon />} hitSlop={10} style={styles.button} />
);

const styles = StyleSheet.create({ button: { paddingHorizontal: 6 } });
