/*
 * Draws a copy of the lifted drop-off that moves with the finger above the list. Its content comes
 * from hoverLocation in the store, its position from the shared drag values. The isCopied flag
 * links it to the real row, which hides only while this copy has something to show, so the two
 * take turns without a gap.
 */
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { LOCATION_TYPE } from '@vehicle/core/locationKeys';
import { selectIsFullDay } from '@vehicle/features/createBooking/time/timeTypes';
import { Images } from '@vehicle/ui/images';
import { CARD_PADDING, EXTRA_INPUT_HEIGHT } from '@vehicle/ui/layout';
import { useLayoutEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { LeftArrowGrayIcon } from './LocationPanelIcons';
import { AddressText, addressBox, isInError, LocationIcon } from './LocationPickerInput';
import { SLOT } from './reorder';
import type { Drag } from './useReorder';

type HoverInputItemProps = Pick<
  Drag,
  'activeIndex' | 'scrollYValue' | 'isDragging' | 'dragY' | 'isCopied'
>;

/**
 * The dragged row, drawn over the list: it stays under the finger while that scrolls. Between drags
 * it waits unseen, so that a lifted row has little left to draw.
 */
export const HoverInputItem = ({
  activeIndex,
  scrollYValue,
  isDragging,
  dragY,
  isCopied,
}: HoverInputItemProps) => {
  const stop = useAppSelector(({ vehicle }) => vehicle.firstStep.hoverLocation);
  const isOptional = useAppSelector(selectIsFullDay);
  // Between drags there is no stop, and the null check keeps isInError from being asked about one.
  const isWrong = stop !== null && isInError(stop);

  // Set only after the stop has been rendered. Were it set earlier, the row would hide while the
  // copy was still empty.
  useLayoutEffect(() => {
    isCopied.set(stop ? 1 : 0);
  }, [stop]);

  const place = useAnimatedStyle(() => {
    // The copy lies outside the ScrollView, so the scroll offset is taken off, and one slot is
    // added for the pickup row above the drop-offs. Slot 2 with the list scrolled by 30 gives
    // three slots less 25.
    const top = activeIndex.get() * SLOT - scrollYValue.get() + SLOT + 5;
    return {
      opacity: isDragging.get() && isCopied.get(),
      transform: [{ translateY: isDragging.get() ? dragY.get() + top : 0 }, { scale: 1.05 }],
    };
  });
  // Touches pass through the copy, so it never gets between the finger and the list below.
  return (
    <Animated.View style={[styles.item, place]} pointerEvents="none">
      <LocationIcon type={LOCATION_TYPE.DROP_OFF} label={stop ? String(stop.index + 1) : ''} />
      <View style={[addressBox.box, isWrong && addressBox.wrong, styles.area]}>
        <Image source={Images.dragIcon} tintColor={Colors.grassTwo} style={addressBox.handleIcon} />
        {stop && <AddressText address={stop.address} isOptional={isOptional} />}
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
