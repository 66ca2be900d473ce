/*
 * Shows a summary of the booking's items as a pressable title and falls back to the total when the
 * summary wraps. The text goes through a short delay before it is shown, and the shown text is
 * what gets measured.
 */
import { Icons } from '@common/icons/Icons';
import { whenWrapped } from '@common/platform/textWrap';
import { Text } from '@common/ui/Text';
import { useItems } from '@maritime/state/bookingDetail/hooks';
import { calculateItemSummary } from '@maritime/state/createBooking/rules/summary';
import { useHandlingUnits } from '@maritime/state/serverConfig/hooks';
import { MaritimeColors } from '@maritime/ui/colors';
import { useEffect, useState } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';

/**
 * In milliseconds. A change within this time cancels the one before, so only the last of a quick
 * series is shown.
 */
const CHANGE_DELAY = 300;
/**
 * Serves both the text's style and the check for wrapping, which have to agree.
 */
const LINE_HEIGHT = 26;

/** "3 Box, 2 Pallet", or "5 packages" where that takes more than a line. */
export const PackageTitle = ({ onPress }: { onPress: () => void }) => {
  const items = useItems();
  const units = useHandlingUnits();
  const { sumText, totalPackages } = calculateItemSummary(items.filter(Boolean), units);
  // An empty summary gives the total straight away.
  const text = sumText || totalPackages;
  const [title, setTitle] = useState(text);
  // Holds the text that wrapped and not a flag. If "3 Box, 2 Pallet" wraps, the total replaces it;
  // a later "1 Box" differs from the stored text and is tried in full.
  const [tooLong, setTooLong] = useState<string>();

  useEffect(() => {
    const timer = setTimeout(() => setTitle(text), CHANGE_DELAY);
    return () => clearTimeout(timer);
  }, [text]);

  return (
    <TouchableOpacity
      accessibilityRole="button"
      hitSlop={8}
      onPress={onPress}
      style={styles.line}
      testID="btn_shipment_packages"
    >
      <Text
        medium
        size={18}
        style={styles.title}
        {...whenWrapped(() => setTooLong(title), LINE_HEIGHT)}
      >
        {title === tooLong ? totalPackages : title}
      </Text>
      <Icons.ChevronRight color={MaritimeColors.grass} />
    </TouchableOpacity>
  );
};

/**
 * The title gives way in a narrow row, so the arrow keeps its place.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { flexShrink: 1, lineHeight: LINE_HEIGHT },
});
