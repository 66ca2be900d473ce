/*
 * Offers to copy or remove a package from a menu in the corner of its card. A choice first closes
 * the menu by changing its trigger, then waits for the fade, and only then changes the form.
 * Acting at once would redraw the cards under a menu still in view. A ref blocks further choices
 * during the wait.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { Dropdown } from '@common/ui/Dropdown';
import { SCREEN_WIDTH } from '@common/ui/sizes';
import {
  duplicateGoodItem,
  removeGoodItem,
} from '@maritime/state/createBooking/createBookingSlice';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { ThreeDotIcon } from '@maritime/ui/icons/controls';
import { type Option, OptionItem } from '@maritime/ui/OptionItem';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTimers } from './useTimers';

const FADE_MS = 100;
/**
 * Longer than the fade of 100 ms, so the menu is gone before the cards change.
 */
const ACT_AFTER_MS = 240;
const BUTTON = 44;
const MARGIN = 10;
/**
 * A screen 375 wide gives 152, and with the margin of 10 the list starts at 213.
 */
const MENU_WIDTH = (SCREEN_WIDTH * 2) / 5 + 2;

type Entry = 'duplicate' | 'remove';

/**
 * The last remaining card can't be removed: its entry stays visible, but grey and disabled.
 */
export const getItemOptions = (canDelete: boolean): Option<Entry>[] => [
  {
    key: 'duplicate',
    icon: 'duplicate',
    label: translate('duplicate'),
    color: MaritimeColors.grassFour,
  },
  {
    key: 'remove',
    icon: 'trash-bin',
    label: translate('remove'),
    color: canDelete ? MaritimeColors.tomato : MaritimeColors.warmGrey,
    disabled: !canDelete,
  },
];

type CardMenuProps = { index: number; canDelete: boolean; scrollToEnd: () => void };

export const CardMenu = ({ index, canDelete, scrollToEnd }: CardMenuProps) => {
  const dispatch = useAppDispatch();
  const later = useTimers();
  // Counts up, so each accepted choice hands the drop-down a new value; a flag would have to be
  // set back in between.
  const [closings, setClosings] = useState(0);
  const isActing = useRef(false);

  const choose = (entry: Entry) => {
    // A second tap on the fading menu would remove the card that moves up.
    if (isActing.current) return;
    // A ref changes at once, while state would let a second tap through before the next draw.
    isActing.current = true;
    setClosings((count) => count + 1);
    later(() => {
      isActing.current = false;
      if (entry === 'remove') return dispatch(removeGoodItem(index));
      dispatch(duplicateGoodItem(index));
      // Must follow the dispatch, as it reads the item count right away: with two cards copied to
      // three, it aims at index 2.
      scrollToEnd();
    }, ACT_AFTER_MS);
  };

  return (
    <View style={styles.corner}>
      <Dropdown
        animationInTiming={FADE_MS}
        animationOutTiming={FADE_MS}
        toggleTrigger={closings}
        dropdownListContainerStyles={styles.list}
        testID={`btnPackageMenu_${index}`}
        headerComponent={
          <View style={styles.button}>
            <ThreeDotIcon />
          </View>
        }
      >
        <View accessibilityRole="menu" style={styles.menu}>
          {getItemOptions(canDelete).map(({ key, ...option }) => (
            <OptionItem key={key} {...option} itemKey={key} onPressItem={choose} />
          ))}
        </View>
        <View style={styles.pointer}>
          <Icons.CaretUpSolidIcon stroke={MaritimeColors.whiteTwo} />
        </View>
      </Dropdown>
    </View>
  );
};

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 0, right: MARGIN },
  button: { width: BUTTON, height: BUTTON, alignItems: 'center', justifyContent: 'center' },
  list: { left: SCREEN_WIDTH - MENU_WIDTH - MARGIN, width: MENU_WIDTH, borderRadius: 4 },
  menu: { paddingVertical: 4, borderWidth: 1, borderRadius: 4, borderColor: MaritimeColors.silver },
  pointer: { position: 'absolute', top: -12, right: BUTTON / 2 - 12 },
});
