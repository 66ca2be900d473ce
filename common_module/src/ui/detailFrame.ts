/*
 * Styles for a screen whose top block and bottom bar float over its lists. Both are positioned
 * absolutely and take no room in the column, so the lists have to leave space for them. The zIndex
 * keeps the block above the body.
 */
import { StyleSheet } from 'react-native';
import { Colors } from './colors';

/**
 * Also the fixed height of `tabBar`. A tab of 32 with the track's padding of 2 on both sides makes
 * 36, centred in 60.
 */
export const TAB_BAR_HEIGHT = 60;

/** A booking's detail, by road or by sea: a block and a tab bar over the lists, a bar below. */
export const detailFrame = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  body: { flex: 1, overflow: 'hidden' },
  top: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    backgroundColor: Colors.white,
  },
  tabBar: {
    height: TAB_BAR_HEIGHT,
    justifyContent: 'center',
    paddingHorizontal: 10,
    backgroundColor: Colors.white,
  },
  track: { flexDirection: 'row', padding: 2, borderRadius: 6, backgroundColor: Colors.whiteFour },
  tab: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    height: 32,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: 'transparent',
  },
  selectedTab: { borderColor: Colors.emeraldGreen, backgroundColor: Colors.grassTen },
  bottomBar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    backgroundColor: Colors.white,
    boxShadow: '0 -1px 4px rgba(0, 0, 0, 0.15)',
  },
});
