/*
 * Draws one row of the stop list, whether pickup, drop-off or return leg, and turns touches on it
 * into store actions. The row's type, its index and the number of drop-offs decide the pin's
 * label, the drag handle and whether the stop can be removed. Which row has its buttons open is
 * shared state: the store keeps a single key, and a row compares its own with it. The error check,
 * the label, the pin, the address text and the box styles are exported, so that other views can
 * show a stop the same way.
 */
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { spoken } from '@common/ui/spoken';
import { NormalText } from '@common/ui/Text';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { LOCATION_TYPE, type LocationType } from '@vehicle/core/locationKeys';
import { setLocationSelected } from '@vehicle/features/createBooking/state/firstStepSlice';
import { isLocated } from '@vehicle/features/createBooking/stops/stops';
import { selectIsFullDay } from '@vehicle/features/createBooking/time/timeTypes';
import { translate } from '@vehicle/translate';
import { CircleFromIconOrTo } from '@vehicle/ui/CircleFromIconOrTo';
import { Images } from '@vehicle/ui/images';
import {
  CARD_PADDING,
  INPUT_ITEM_HEIGHT,
  INPUT_LOCATION_TEXT_SIZE,
  PIN_ICON_SIZE,
} from '@vehicle/ui/layout';
import { useMapValues } from '@vehicle/ui/MapValueProvider';
import { Image, StyleSheet, TouchableWithoutFeedback, View } from 'react-native';
import { GestureDetector, type PanGesture } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { GroupIconButton } from './GroupIconButton';
import { motion } from './motion';
import { chooseSavedLocation, chooseStop, removeStop, shiftStop } from './stopActions';

/** An address hides only that it was missing. Nobody can be sent to one without a position. */
export const isInError = (stop: FirstStepLocation) =>
  Boolean(
    stop.isOSAError ||
      stop.isDistanceErr ||
      stop.isOutSideCountryErr ||
      stop.lazyAddressErr ||
      stop.isFMZErr ||
      (stop.address ? !isLocated(stop) : stop.isEmptyErr),
  );

/**
 * Where a row stands in the visiting order. The drop-offs count from 0, and the return leg takes
 * the index after the last of them.
 */
type Position = {
  type: LocationType;
  /** -1 is the pickup. */
  index: number;
  totalLocation?: number;
  isHasRoundTripLocation?: boolean;
};

/** "TO" is enough while there is one destination. */
export const getPinLabel = ({
  type,
  index,
  totalLocation = 1,
  isHasRoundTripLocation,
}: Position) => {
  // Has to come first: the pickup's index of -1 would otherwise give "0" in a longer list.
  if (type === LOCATION_TYPE.PICKUP) return 'FR';
  // Two drop-offs read "1" and "2". A single one reads "TO", but "1" when there is a return leg,
  // whose own index of 1 then reads "2".
  return totalLocation !== 1 || isHasRoundTripLocation ? String(index + 1) : 'TO';
};

export const LocationIcon = ({ type, label }: { type: LocationType; label: string }) => {
  const isPickup = type === LOCATION_TYPE.PICKUP;
  return (
    <CircleFromIconOrTo
      iconLabel={label}
      iconBgColor={isPickup ? Colors.aquaBlue : Colors.yellowChat}
      labelColor={isPickup ? Colors.white : Colors.lightBlack}
      containerStyle={styles.pin}
      iconTestID="txt_pl_location"
    />
  );
};

type AddressTextProps = { address?: string; isOptional: boolean; testID?: string };

/**
 * An empty address counts as missing: the hint takes its place, in grey italics. `isOptional`
 * chooses the hint's words and nothing else.
 */
export const AddressText = ({ address, isOptional, testID }: AddressTextProps) => (
  <NormalText
    italic={!address}
    size={INPUT_LOCATION_TEXT_SIZE}
    color={address ? Colors.lightBlack : Colors.warmGrey}
    maxFontSizeMultiplier={1.8}
    numberOfLines={1}
    style={styles.address}
    testID={testID}
  >
    {address || translate(isOptional ? 'textFullDayDropOffHint' : 'selectAddress')}
  </NormalText>
);

/** A screen reader has no drag. */
const getMoves = () => [
  { name: 'up', label: spoken('moveUp') },
  { name: 'down', label: spoken('moveDown') },
];

type LocationPickerInputProps = Position & {
  data: FirstStepLocation;
  /**
   * Marks the row as wrong even when its stop carries no error. False leaves the decision to
   * `isInError`.
   */
  showError?: boolean;
  /** Drags the row by its address. */
  gesture?: PanGesture;
};

/** One stop: what it is called, where it lies, and what can be done with it. */
export const LocationPickerInput = ({
  data,
  showError = false,
  gesture,
  ...position
}: LocationPickerInputProps) => {
  // Read from `position` without being taken out of it, because `getPinLabel` needs the whole of
  // it.
  const { type, totalLocation = 1 } = position;
  const { key, address } = data;
  const dispatch = useAppDispatch();
  const { pickerErrStyle } = useMapValues();
  // The store holds one key, so opening a row closes the one that was open. Pressing the arrow of
  // the open row clears the key.
  const isSelected = useAppSelector(({ vehicle }) => vehicle.firstStep.expandingLocation === key);
  const isFullDay = useAppSelector(selectIsFullDay);

  const isPickup = type === LOCATION_TYPE.PICKUP;
  const isReturn = type === LOCATION_TYPE.RETURN_DISCOUNT;
  // A single drop-off has nowhere to be dragged to. This also controls the long press and the
  // screen reader's moves, so all three ways of reordering come and go together.
  const hasHandle = type === LOCATION_TYPE.DROP_OFF && totalLocation > 1;
  // One drop-off can't be removed in an ordinary booking, but it can in a full-day one. With two
  // or more, any drop-off can go. The return leg can be removed regardless, the pickup never.
  const isCanRemove = hasHandle || isReturn || (!isPickup && isFullDay);
  const isWrong = showError || isInError(data);
  // Keeps the text from sliding under the pin with its box. An open row without a handle gets
  // exactly the `OVERLAP` that its box moves to the left. With a handle the width stays at 24, and
  // the handle just fades out.
  const indent = hasHandle ? HANDLE_WIDTH : isSelected ? OVERLAP : 0;

  // Built apart from the row because it is used in two ways: inside a gesture detector when the
  // list passes a gesture, and bare otherwise. The empty long-press handler has a purpose: a touch
  // held for 200 ms then counts as a long press, and letting go doesn't open the address picker.
  // The return leg has no press at all, as its address isn't chosen here.
  const box = (
    <TouchableWithoutFeedback
      onPress={isReturn ? undefined : () => dispatch(chooseStop(data))}
      // Whoever holds the row wants to drag it.
      onLongPress={hasHandle ? () => {} : undefined}
      delayLongPress={200}
      disabled={isReturn}
      accessibilityRole="button"
      accessibilityActions={hasHandle ? getMoves() : undefined}
      onAccessibilityAction={({ nativeEvent }) =>
        dispatch(shiftStop(data, nativeEvent.actionName === 'up' ? -1 : 1))
      }
    >
      <View style={[addressBox.box, isReturn && styles.locked, isWrong && addressBox.wrong]}>
        <Animated.View style={[motion.change, { width: indent, opacity: isSelected ? 0 : 1 }]}>
          {hasHandle && <Image source={Images.dragIcon} style={addressBox.handleIcon} />}
        </Animated.View>
        <AddressText address={address} isOptional={isFullDay && !isPickup} testID="txt_location" />
        {isWrong && <Image source={Images.errorIcon} style={addressBox.errorIcon} />}
      </View>
    </TouchableWithoutFeedback>
  );

  // A missing address gets the shared `pickerErrStyle` as well, even while the stop isn't marked
  // as wrong. The red box and the error icon are kept for `isWrong`.
  return (
    <Animated.View style={[styles.row, (isWrong || !address) && pickerErrStyle]}>
      <LocationIcon type={type} label={getPinLabel(position)} />
      <Animated.View
        style={[styles.area, motion.change, { marginLeft: isSelected ? -OVERLAP : 0 }]}
      >
        {gesture ? <GestureDetector gesture={gesture}>{box}</GestureDetector> : box}
      </Animated.View>
      <View style={styles.gap} />
      <GroupIconButton
        isSelected={isSelected}
        onPress={(isOpen) => dispatch(setLocationSelected(isOpen ? '' : key))}
        isCanPickLocation={!isReturn}
        onMyLocationPress={() => dispatch(chooseSavedLocation(data))}
        isCanRemove={isCanRemove}
        onRemove={() => dispatch(removeStop(data))}
      />
    </Animated.View>
  );
};

/** How far the address slides under its pin while the buttons are open. */
const OVERLAP = CARD_PADDING + PIN_ICON_SIZE / 2;
/**
 * Holds the 16-point icon and a margin of 8. `addressBox` reads it while the module loads, so it
 * has to be declared above that.
 */
const HANDLE_WIDTH = 24;

/** Shared with the copy that floats over the list. */
export const addressBox = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: INPUT_ITEM_HEIGHT,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: Colors.grayBorder,
    borderRadius: 4,
    backgroundColor: Colors.white,
  },
  wrong: {
    borderWidth: 1.5,
    borderColor: Colors.red_f44336,
    backgroundColor: Colors.red_f04433_opacity,
  },
  handleIcon: { width: 16, height: 16, marginRight: HANDLE_WIDTH - 16 },
  errorIcon: { width: 15, height: 15, marginLeft: 6 },
});

/**
 * The pin's `zIndex` keeps it above the address box, which moves under it when the row opens.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: INPUT_ITEM_HEIGHT },
  pin: { zIndex: 2, marginRight: CARD_PADDING },
  area: { flex: 1 },
  gap: { width: 8 },
  locked: { backgroundColor: Colors.grayBorder },
  address: { flex: 1 },
});
