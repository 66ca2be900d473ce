/*
 * Lets the customer choose when the vehicle comes, in three views of one local state: the button
 * alone, the list of types and the quick choices. A pressed option goes to chooseTimeType, which
 * answers through the callbacks given to it, while the chosen time comes back through the store.
 * The state also moves from outside: refs in the map's values open the options or ask for another
 * time, and a service without buttons closes them. The button and the options follow the animated
 * heights of what stands above them.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { VehicleType } from '@vehicle/core/firstStepTypes';
import { useDatePicker } from '@vehicle/features/createBooking/time/datePicker';
import { offersLongHaul } from '@vehicle/features/createBooking/time/timeTypeOffers';
import { translate } from '@vehicle/translate';
import { MAP_Z_INDEX, SERVICE_LAYOUT, TIME_TYPE_LAYOUT } from '@vehicle/ui/layout';
import { useMapValues } from '@vehicle/ui/MapValueProvider';
import { useBackToClose } from '@vehicle/ui/useBackToClose';
import { useEffect, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { chooseTimeAgain, chooseTimeType, renewPickupTime } from './chooseTimeType';
import { Explanations } from './Explanations';
import { TimeTypeButton } from './TimeTypeButton';
import { TimeTypeItem } from './TimeTypeItem';
import { getQuickOptions, getTimeTypeOptions, type TimeTypeOption } from './timeTypeOptions';

/**
 * Drops the explanation of long haul where the vehicle doesn't offer it, and keeps the others.
 * Gives undefined without a vehicle or without explanations.
 */
const getExplanations = (vehicle: VehicleType | null) =>
  vehicle?.time_type_explanations?.filter(
    ({ time_type }) => time_type !== FTL_TIME_TYPE.LONG_HAUL || offersLongHaul(vehicle.settings),
  );

/**
 * The views in order of depth; going back takes one step towards the button.
 */
type Shown = 'button' | 'types' | 'quickChoices';

/** When the vehicle is wanted. Next opens it, too, where a time is missing or has become too early. */
export const TimeTypes = () => {
  const dispatch = useAppDispatch();
  const { pickDateTime } = useDatePicker();
  const {
    timeTypePressRef,
    chooseTimeRef,
    translateValue,
    vehicleListHeightValue,
    editLabelHeightValue,
  } = useMapValues();
  const [shown, setShown] = useState<Shown>('button');

  const buttons = useAppSelector(
    ({ vehicle }) => vehicle.firstStep.serviceSelected?.booking_button_list,
  );
  const vehicleSelected = useAppSelector(({ vehicle }) => vehicle.firstStep.vehicleSelected);
  const timeType = useAppSelector(({ vehicle }) => vehicle.firstStep.timeTypeSelected);
  const serviceSetting = useAppSelector(({ vehicle }) => vehicle.firstStep.serviceSetting);
  const isOffered = Boolean(buttons?.length);
  // A ref can set 'types' while nothing is offered, so the state alone doesn't tell whether the
  // options are open.
  const isOpen = isOffered && shown !== 'button';
  const isRenewed = isOffered && Boolean(timeType?.isDataFromDeepLink);

  // Fills the refs through which code elsewhere reaches this local state. They are set on mount
  // only, so they keep the dispatch and pickDateTime of the first render.
  useEffect(() => {
    timeTypePressRef.current = () => setShown('types');
    chooseTimeRef.current = (type) => dispatch(chooseTimeAgain(type, pickDateTime));
  }, []);

  // The renewed selection is stored without isDataFromDeepLink, so isRenewed turns false and the
  // pickup time moves just once.
  useEffect(() => {
    if (isRenewed) dispatch(renewPickupTime);
  }, [isRenewed]);

  // Otherwise a service that offers none would leave the options open for the next one.
  useEffect(() => {
    // Listens to shown as well, because a ref can open the options when isOffered is already false
    // and doesn't change.
    if (!isOffered) setShown('button');
  }, [isOffered, shown]);

  const goBack = () => setShown(shown === 'quickChoices' ? 'types' : 'button');
  useBackToClose(isOpen, goBack);

  // The callbacks go along because a thunk can't reach local state, and the choice may have to
  // wait for an answer before it closes anything.
  const choose = (option: TimeTypeOption) =>
    dispatch(
      chooseTimeType(option, {
        close: () => setShown('button'),
        showQuickChoices: () => setShown('quickChoices'),
        pickDateTime,
      }),
    );

  // Leaves to the left at twice translateValue: at 50 it has moved 100.
  const buttonPlace = useAnimatedStyle(() => ({
    top: BUTTON_TOP + vehicleListHeightValue.get() + editLabelHeightValue.get(),
    transform: [{ translateX: -2 * translateValue.get() }],
  }));
  const optionsPlace = useAnimatedStyle(() => ({
    top: OPTIONS_TOP + vehicleListHeightValue.get() + editLabelHeightValue.get(),
  }));

  // Stands after the hooks, which must run in the same number on each render.
  if (!buttons?.length) return null;
  // Quick choices depend on the vehicle alone, the types on the service's buttons and the vehicle.
  const options =
    shown === 'quickChoices'
      ? getQuickOptions(vehicleSelected)
      : getTimeTypeOptions(buttons, vehicleSelected);

  // In reading order; what lies above what is in the styles.
  return (
    <View style={styles.picker} pointerEvents="box-none" accessibilityViewIsModal={isOpen}>
      <Animated.View style={[styles.button, buttonPlace]}>
        <TimeTypeButton
          onPress={isOpen ? goBack : () => setShown('types')}
          isShowOption={isOpen}
          showQuickChoices={shown === 'quickChoices'}
          vehicleSelected={vehicleSelected}
          timeType={timeType}
        />
      </Animated.View>
      {isOpen && (
        <>
          <Animated.View style={[styles.options, optionsPlace]} pointerEvents="box-none">
            <ScrollView bounces={false} showsVerticalScrollIndicator={false} style={styles.scroll}>
              {/* The list would keep the touches beside its options from the layer below. */}
              <Pressable onPress={goBack} accessible={false} tabIndex={-1} style={styles.column}>
                {options.map((option, index) => (
                  <TimeTypeItem
                    key={`${shown}-${option.quickChoice?.id ?? option.type}`}
                    {...option}
                    onPress={choose}
                    vehicleSelected={vehicleSelected}
                    serviceSettings={serviceSetting}
                    index={index}
                  />
                ))}
              </Pressable>
            </ScrollView>
          </Animated.View>
          <Explanations data={getExplanations(vehicleSelected)} />
          <Pressable
            onPress={goBack}
            accessibilityRole="button"
            accessibilityLabel={translate('back')}
            style={styles.overlay}
            testID="time_type_overlay"
          />
        </>
      )}
    </View>
  );
};

const { ICON_SIZE, PADDING, TOP_WITHOUT_VEHICLE_LIST } = TIME_TYPE_LAYOUT;
/** Room for the icons to grow as they enter. */
const GROWTH = 4;
const BUTTON_TOP = TOP_WITHOUT_VEHICLE_LIST;
/**
 * The column has GROWTH as padding, so it is taken off here. With an icon of 40 and a padding of
 * 10 the box starts 46 below the button's top, and its first icon 50 below.
 */
const OPTIONS_TOP = TOP_WITHOUT_VEHICLE_LIST + ICON_SIZE + PADDING - GROWTH;
const LEFT = SERVICE_LAYOUT.CONTAINER_PADDING;

/**
 * The overlay is rendered after the button and the options and would cover them by order alone; 99
 * against 5 keeps both above it and open to touches.
 */
const styles = StyleSheet.create({
  picker: { ...StyleSheet.absoluteFill, zIndex: MAP_Z_INDEX.TIME_TYPE },
  overlay: { ...StyleSheet.absoluteFill, zIndex: 5, backgroundColor: 'rgba(0, 0, 0, 0.8)' },
  button: { position: 'absolute', left: LEFT, zIndex: 99 },
  options: {
    position: 'absolute',
    left: LEFT - GROWTH,
    right: 0,
    bottom: 0,
    zIndex: 99,
    alignItems: 'flex-start',
  },
  // No higher and no wider than its options: beside them, the layer below takes the touches.
  scroll: { flexGrow: 0 },
  column: { padding: GROWTH, paddingRight: 10 + GROWTH, gap: 10, alignItems: 'flex-start' },
});
