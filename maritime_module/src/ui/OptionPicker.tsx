/*
 * Opens a menu in a modal just below its three-dot button. A press measures the button's place on
 * the screen, because the modal does not lie within the button's parent and cannot be placed
 * relative to it. Choosing an entry closes the menu first and reports the key shortly after; a
 * press outside only closes it.
 */
import { NativeModal } from '@common/platform/NativeModal';
import { SCREEN_WIDTH } from '@common/ui/sizes';
import { type ComponentRef, useRef, useState } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { MaritimeColors } from './colors';
import { ThreeDotIcon } from './icons/controls';
import { type Option, OptionItem } from './OptionItem';
import { tID } from './testID';

/**
 * How long the choice waits after the menu has been told to close.
 */
const REPORT_MS = 100;
const BUTTON = 44;
const ARROW = 10;
const MARGIN = 8;

type OptionPickerProps<Key extends string> = {
  data: readonly Option<Key>[];
  onPressItem?: (key: Key) => void;
  touchableStyle?: StyleProp<ViewStyle>;
  arrowContainerStyle?: StyleProp<ViewStyle>;
};

/** A three-dot menu at the top right of its parent. */
export const OptionPicker = <Key extends string>({
  data,
  onPressItem,
  touchableStyle,
  arrowContainerStyle,
}: OptionPickerProps<Key>) => {
  const button = useRef<ComponentRef<typeof View>>(null);
  const [isOpen, setOpen] = useState(false);
  /** The middle of the button's lower edge, on the screen. */
  const [anchor, setAnchor] = useState<{ x: number; y: number }>();
  const close = () => setOpen(false);

  const toggle = () => {
    // Measured anew at each press, as the button may have moved with its screen. The result comes
    // in a callback, so the menu can open before it has a place; until the first measurement it is
    // kept invisible.
    button.current?.measureInWindow((x, y, width, height) =>
      setAnchor({ x: x + width / 2, y: y + height }),
    );
    setOpen(!isOpen);
  };
  const choose = (key: Key) => {
    close();
    setTimeout(() => onPressItem?.(key), REPORT_MS);
  };

  const id = tID('dropbtnOptionPicker');
  // Turns the button's middle into a distance from the menu's right edge. With a screen of 400 and
  // a middle at 370, this is 400 - 370 - 8 - 5 = 17, which puts the arrow's own middle under the
  // button, leaving the border aside.
  const arrowRight = SCREEN_WIDTH - (anchor?.x ?? 0) - MARGIN - ARROW / 2;
  return (
    <>
      <TouchableOpacity
        ref={button}
        accessibilityRole="button"
        accessibilityLabel={id}
        aria-expanded={isOpen}
        onPress={toggle}
        style={[styles.button, touchableStyle]}
        testID={id}
      >
        <ThreeDotIcon />
      </TouchableOpacity>
      <NativeModal visible={isOpen} transparent onRequestClose={close}>
        <Pressable
          accessible={false}
          onPress={close}
          style={StyleSheet.absoluteFill}
          testID="option_picker_outside"
        />
        <View
          accessibilityRole="menu"
          style={[styles.menu, anchor ? { top: anchor.y } : styles.unplaced]}
        >
          {data.map(({ key, ...option }) => (
            <OptionItem key={key} {...option} itemKey={key} onPressItem={choose} />
          ))}
          <View style={[styles.arrow, { right: arrowRight }, arrowContainerStyle]} />
        </View>
      </NativeModal>
    </>
  );
};

/**
 * The arrow is a square turned by 45 degrees, with half of it above the menu. Its top and left
 * borders form the tip, and its white fill covers the menu's border beneath it.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: BUTTON,
    height: BUTTON,
    alignItems: 'center',
    justifyContent: 'center',
  },
  menu: {
    position: 'absolute',
    right: MARGIN,
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: MaritimeColors.silver,
    backgroundColor: MaritimeColors.white,
  },
  unplaced: { opacity: 0 },
  arrow: {
    position: 'absolute',
    top: -ARROW / 2 - 1,
    width: ARROW,
    height: ARROW,
    borderTopWidth: 1,
    borderLeftWidth: 1,
    borderColor: MaritimeColors.silver,
    backgroundColor: MaritimeColors.white,
    transform: [{ rotate: '45deg' }],
  },
});
