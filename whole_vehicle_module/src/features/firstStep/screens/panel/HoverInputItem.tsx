import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Images } from '@vehicle/ui/images';
import { CARD_PADDING, EXTRA_INPUT_HEIGHT } from '@vehicle/ui/layout';
import { Image, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { LeftArrowGrayIcon } from './LocationPanelIcons';
import { AddressText, addressBox, isInError, LocationIcon } from './LocationPickerInput';
import { SLOT } from './reorder';
import type { Drag } from './useReorder';

type HoverInputItemProps = Pick<Drag, 'activeIndex' | 'scrollYValue' | 'isDragging' | 'dragY'>;

/** The dragged row, drawn once more over the list: it stays under the finger while that scrolls. */
export const HoverInputItem = ({
  activeIndex,
  scrollYValue,
  isDragging,
  dragY,
}: HoverInputItemProps) => {
  const stop = useAppSelector(({ vehicle }) => vehicle.firstStep.hoverLocation);
  const place = useAnimatedStyle(() => ({
    opacity: isDragging.get(),
    transform: [
      { translateY: dragY.get() + activeIndex.get() * SLOT - scrollYValue.get() + SLOT + 5 },
      { scale: 1.05 },
    ],
  }));
  if (!stop) return null;
  const isWrong = isInError(stop);
  return (
    <Animated.View style={[styles.item, place]} pointerEvents="none">
      <LocationIcon type={stop.type} label={String(stop.index + 1)} />
      <View style={[addressBox.box, isWrong && addressBox.wrong, styles.area]}>
        <Image source={Images.dragIcon} tintColor={Colors.grassTwo} style={addressBox.handleIcon} />
        <AddressText type={stop.type} address={stop.address} />
        {isWrong && <Image source={Images.errorIcon} style={addressBox.errorIcon} />}
      </View>
      <LeftArrowGrayIcon />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  item: {
    position: 'absolute',
    top: 0,
    left: CARD_PADDING,
    right: 14,
    zIndex: 2,
    flexDirection: 'row',
    alignItems: 'center',
    height: EXTRA_INPUT_HEIGHT,
    backgroundColor: Colors.white,
  },
  area: { flex: 1, marginRight: 6 },
});
