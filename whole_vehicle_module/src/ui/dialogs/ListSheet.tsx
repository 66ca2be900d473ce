/*
 * Frames a list of choices as a sheet with rounded top corners and a title band. The choices come
 * as children and handle their own presses.
 */
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** A sheet of choices under a grey band with its title. */
export const ListSheet = ({ title, children }: { title: string; children: ReactNode }) => {
  // Added as padding under the choices, so the last one stays clear of the system's bottom bar
  // while the white still reaches the edge.
  const { bottom } = useSafeAreaInsets();
  return (
    <View
      accessibilityViewIsModal
      style={[styles.sheet, { paddingBottom: bottom }]}
      testID="popup_view"
    >
      <NormalText
        medium
        size={14}
        color={Colors.blackTwo}
        accessibilityRole="header"
        style={styles.band}
      >
        {title}
      </NormalText>
      {children}
    </View>
  );
};

/**
 * Hidden overflow cuts the grey band to the sheet's corners of 12; without it the band's square
 * corners would stick out.
 */
const styles = StyleSheet.create({
  sheet: {
    flexShrink: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: Colors.white,
  },
  band: { paddingVertical: 14, paddingHorizontal: 15, backgroundColor: Colors.greyThree },
});
