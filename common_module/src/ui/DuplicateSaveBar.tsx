/*
 * Two halves of equal width share one fixed-height row, with a thin line between them. The owner
 * supplies the title and the press action of each half, while icons, colours and test IDs are set
 * here. Only the save half changes colour, and its icon and title change together.
 */
import { Icons } from '@common/icons/Icons';
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Colors } from './colors';
import { NormalText } from './Text';

export const BOTTOM_BAR_HEIGHT = 48;
const DARK = '#424242';

type Action = { title: string; onPress: () => void };
type HalfProps = Action & { icon: ReactNode; color: string; testID: string };

/**
 * Text scaling stops at 1.4, so a title of size 15 grows to 21 at most and still fits the 48 high
 * row; a long one is cut to a single line.
 */
const Half = ({ icon, title, color, onPress, testID }: HalfProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    onPress={onPress}
    style={styles.half}
    testID={testID}
  >
    {icon}
    <NormalText size={15} color={color} maxFontSizeMultiplier={1.4} numberOfLines={1}>
      {title}
    </NormalText>
  </TouchableOpacity>
);

/** `saveColor` marks a booking that is saved. */
type Props = { duplicate: Action; save: Action; saveColor?: string };

/** The two actions under every booking's detail. */
export const DuplicateSaveBar = ({ duplicate, save, saveColor = DARK }: Props) => (
  <View style={styles.row}>
    <Half {...duplicate} icon={<Icons.Duplicate />} color={DARK} testID="btn_duplicate" />
    <View style={styles.divider} />
    <Half {...save} icon={<Icons.Save color={saveColor} />} color={saveColor} testID="btn_save" />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: BOTTOM_BAR_HEIGHT },
  half: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  divider: { alignSelf: 'center', width: 1, height: '80%', backgroundColor: Colors.grayBorder },
});
