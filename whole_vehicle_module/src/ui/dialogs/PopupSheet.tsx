/*
 * Stacks an optional badge on a white sheet whose content scrolls. The outer view caps the height
 * at the screen less the top inset, and the sheet and the scroll view can both shrink to stay
 * within that cap. The bottom inset becomes padding under the scrolling part.
 */
import { SheetScrollView } from '@common/ui/SheetScrollView';
import { SCREEN_HEIGHT } from '@common/ui/sizes';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PopupBadge } from './PopupBadge';

type PopupSheetProps = { icon?: ReactNode; iconSize?: number; children: ReactNode };

/** The white sheet of the module's popups. What does not fit on the screen can be scrolled to. */
export const PopupSheet = ({ icon, iconSize, children }: PopupSheetProps) => {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View
      style={[styles.shrink, { maxHeight: SCREEN_HEIGHT - top }]}
      accessibilityViewIsModal
      testID="popup_view"
    >
      {icon ? <PopupBadge icon={icon} size={iconSize} /> : null}
      <View style={[styles.sheet, { paddingBottom: bottom }]}>
        <SheetScrollView style={styles.content}>{children}</SheetScrollView>
      </View>
    </View>
  );
};

/**
 * Content must not grow, or a short one could stretch the sheet; it may shrink, so that a long one
 * scrolls.
 */
const styles = StyleSheet.create({
  shrink: { flexShrink: 1 },
  sheet: {
    flexShrink: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: 'white',
  },
  content: { flexGrow: 0, flexShrink: 1 },
});
