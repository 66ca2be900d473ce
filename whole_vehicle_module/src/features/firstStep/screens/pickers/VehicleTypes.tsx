/*
 * Shows the vehicles of the chosen service as a row of chips, where there is more than one.
 * VehicleTypes decides whether the row exists and animates its shared height, which the time types
 * below it read as well. VehicleList pops in a changed list, scrolls to the chosen vehicle and
 * sends presses to chooseVehicle, which calls back to centre the chip. The selection lives in the
 * store, so a chip changes its look only when the store has taken the choice.
 */
import { getStore, useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { FONTS } from '@common/ui/fonts';
import { Image } from '@common/ui/Image';
import { NormalText } from '@common/ui/Text';
import { MOENGAGE_EVT, VehicleMoengage } from '@vehicle/core/analytics';
import { openLayer, selectIsEditing } from '@vehicle/core/appSlice';
import type { VehicleType } from '@vehicle/core/firstStepTypes';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { MAP_Z_INDEX, SERVICE_LAYOUT, VEHICLE_LAYOUT } from '@vehicle/ui/layout';
import { useMapValues } from '@vehicle/ui/MapValueProvider';
import { SAVER_POPUP } from '@vehicle/ui/popupCodes';
import { useEffect } from 'react';
import { type LayoutChangeEvent, Pressable, ScrollView, StyleSheet } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { chooseVehicle } from './choices';
import { useCentring } from './useCentring';

type VehicleItemProps = {
  data: VehicleType;
  index: number;
  isSelected: boolean;
  /**
   * The index goes back with the vehicle, so the list can centre the chip without searching for
   * it.
   */
  onItemPress: (vehicle: VehicleType, index: number) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
};

export const VehicleItem = ({
  data,
  index,
  isSelected,
  onItemPress,
  onLayout,
}: VehicleItemProps) => {
  const isEditing = useAppSelector(selectIsEditing);
  // While a booking is edited no chip is filled: the selected one has a green label in a grey
  // outline, the others are all grey. Otherwise the selected chip is green with a white label, and
  // the others are white with a green outline and label.
  const isFilled = isSelected && !isEditing;
  const outline = isEditing ? Colors.gray1 : Colors.grassFive;
  const label = isSelected ? Colors.grassFive : outline;
  return (
    <Pressable
      onPress={() => onItemPress(data, index)}
      onLayout={onLayout}
      hitSlop={{ top: 10, bottom: 10, left: 5, right: 5 }}
      accessibilityRole="button"
      accessibilityState={{ selected: isSelected }}
      style={[
        styles.chip,
        { borderColor: outline, backgroundColor: isFilled ? Colors.grassFive : Colors.white },
      ]}
    >
      <NormalText
        size={12}
        color={isFilled ? Colors.white : label}
        maxFontSizeMultiplier={1.2}
        style={[styles.label, { fontFamily: isSelected ? FONTS.MEDIUM : FONTS.REGULAR }]}
        testID="tv_vehicle_type"
      >
        {data.name}
      </NormalText>
    </Pressable>
  );
};

/** The end of a pill that seems to come out from under the list's edge. */
const SaverInfo = () => {
  // Opens the same layer as the explanation of a service; isSaver in its props tells the two
  // apart.
  const dispatch = useAppDispatch();
  const explain = () => {
    VehicleMoengage.trackingEventWithoutData(MOENGAGE_EVT.SELECT_SERVICE_EXPLANATION_POPUP_EVENT);
    dispatch(
      openLayer({
        name: LAYER_NAME.FIRST_STEP_EYE_POPUP,
        childProps: { isSaver: true, turnOnAnimated: false },
        modalProps: { allowCollapse: false },
      }),
    );
  };
  return (
    <Pressable
      onPress={explain}
      hitSlop={10}
      accessibilityRole="button"
      accessibilityLabel={translate('details')}
      style={styles.saver}
      testID="btn_saver_info"
    >
      <Image source={Images.blankInfoIcon} style={styles.saverIcon} />
    </Pressable>
  );
};

/** A new list first pops in. */
const SETTLES = 700;
const EASING = Easing.inOut(Easing.quad);

const VehicleList = ({ vehicles }: { vehicles: VehicleType[] }) => {
  const dispatch = useAppDispatch();
  const { vehicleListHeightValue, vehicleErrStyle } = useMapValues();
  // Only one of two conditions for the pill: the service has the popup that explains savers. The
  // list must also hold a saver.
  const isExplained = useAppSelector(({ vehicle }) =>
    Boolean(
      vehicle.firstStep.serviceSelected?.popups?.some(
        ({ popup_type }) => popup_type === SAVER_POPUP.ST_SBE_POPUP,
      ),
    ),
  );
  // Selects just the id, so other changes to the chosen vehicle don't render the list again.
  const selectedId = useAppSelector(({ vehicle }) => vehicle.firstStep.vehicleSelected?.id);
  const isEditing = useAppSelector(selectIsEditing);
  // The layouts of the list and of its chips are reported to this hook, and centre takes the index
  // of a chip.
  const { list, onListLayout, onItemLayout, centre } = useCentring(vehicles.length);

  // The services are loaded again and again, mostly with the same answer.
  const content = JSON.stringify(vehicles);
  const scale = useSharedValue(0);
  // Goes back to the start while the old scale shrinks away in 100 ms, then grows for 500. On the
  // first mount the scale is 0 already, so the first part is just a short wait.
  useEffect(() => {
    list.current?.scrollTo({ x: 0, animated: false });
    scale.set(
      withSequence(
        withTiming(0, { duration: 100, easing: EASING }),
        withTiming(1, { duration: 500, easing: EASING }),
      ),
    );
  }, [content]);

  // Waits 700 ms, longer than the 600 of the entrance. Each new array starts the wait again, and
  // the cleanup stops a timer that belongs to an older list.
  useEffect(() => {
    const timer = setTimeout(() => {
      // Read when the timer fires, not at render, so a vehicle chosen in between is the one that
      // gets centred.
      const { vehicleSelected } = getStore().getState().vehicle.firstStep;
      const index = vehicles.findIndex(({ id }) => id === vehicleSelected?.id);
      // -1 means that the chosen vehicle isn't in this list; 0 is the first chip, which stands at
      // the start anyway.
      if (index > 0) centre(index);
    }, SETTLES);
    return () => clearTimeout(timer);
  }, [vehicles]);

  // Centres only when the choice is taken: not for the vehicle already chosen, nor in a booking
  // that is edited.
  const choose = (vehicle: VehicleType, index: number) =>
    dispatch(chooseVehicle(vehicle, () => centre(index)));

  // The row clips its content, so the chips are uncovered as the height grows.
  const height = useAnimatedStyle(() => ({ height: vehicleListHeightValue.get() }));
  const popIn = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));

  return (
    <Animated.View style={[styles.row, isEditing && styles.locked, height]}>
      <Animated.View style={[styles.list, popIn]}>
        <Animated.View style={vehicleErrStyle}>
          <ScrollView
            ref={list}
            horizontal
            bounces={false}
            overScrollMode="never"
            showsHorizontalScrollIndicator={false}
            onLayout={onListLayout}
            contentContainerStyle={styles.chips}
            testID="rcv_vehicle_type"
          >
            {isExplained && vehicles.some(({ is_saver }) => is_saver) && <SaverInfo />}
            {vehicles.map((vehicle, index) => (
              <VehicleItem
                key={vehicle.id}
                data={vehicle}
                index={index}
                isSelected={vehicle.id === selectedId}
                onItemPress={choose}
                onLayout={(event) => onItemLayout(index, event)}
              />
            ))}
          </ScrollView>
        </Animated.View>
      </Animated.View>
    </Animated.View>
  );
};

/** The vehicles of the chosen service, where there is a choice. */
export const VehicleTypes = () => {
  const { vehicleListHeightValue } = useMapValues();
  const vehicles = useAppSelector(
    ({ vehicle }) => vehicle.firstStep.serviceSelected?.vehicle_types,
  );
  const isShown = Boolean(vehicles && vehicles.length > 1);

  // The list unmounts at once when there is no choice, while the height still runs down to 0, so
  // the time types glide up and don't jump.
  useEffect(() => {
    vehicleListHeightValue.set(withTiming(isShown ? VEHICLE_LAYOUT.VEHICLE_LIST_HEIGHT : 0));
  }, [isShown]);

  return vehicles && isShown ? <VehicleList vehicles={vehicles} /> : null;
};

const RADIUS = SERVICE_LAYOUT.CONTAINER_BORDER_RADIUS;

/**
 * The saver pill is 80 wide. With the list's padding of 10 and its own margin of -50 it starts at
 * -40, so 40 of it can be seen, and the alignment to the right puts the icon in that part.
 */
const styles = StyleSheet.create({
  row: {
    zIndex: MAP_Z_INDEX.VEHICLE_TYPE,
    overflow: 'hidden',
    backgroundColor: Colors.calendarActiveBackground,
    borderBottomLeftRadius: RADIUS,
    borderBottomRightRadius: RADIUS,
  },
  locked: { backgroundColor: Colors.greyThree },
  list: { zIndex: MAP_Z_INDEX.PICKER },
  chips: { padding: 10, gap: 10 },
  chip: {
    height: 26,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 12,
  },
  label: { lineHeight: 14 },
  saver: {
    width: 80,
    height: 24,
    marginLeft: -50,
    alignSelf: 'center',
    alignItems: 'flex-end',
    justifyContent: 'center',
    paddingRight: 8,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: Colors.grassFive,
    backgroundColor: Colors.white,
  },
  saverIcon: { width: 10, height: 10 },
});
