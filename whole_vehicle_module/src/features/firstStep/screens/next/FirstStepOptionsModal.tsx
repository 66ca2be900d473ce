/*
 * Draws a panel of up to three checkboxes: showing the map, the return discount and the optimised
 * route. Each option reads its own state from the store and dispatches its own change, so the
 * panel only deals with opening and closing. Titles are translated here, while descriptions come
 * from the server's settings, with an English text to fall back on. The return discount and the
 * optimised route hide themselves when they don't apply, pass their change through a guard, and
 * can open FirstStepEyePopup as an explanation.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { AppModal } from '@common/ui/AppModal';
import { CheckBox } from '@common/ui/CheckBox';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { spoken } from '@common/ui/spoken';
import { NormalText } from '@common/ui/Text';
import { useLinger } from '@common/utils/useLinger';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import {
  setIsShowMapOptions,
  setShowMap,
} from '@vehicle/features/createBooking/state/firstStepSlice';
import { showChangeBookingRequirementIfNeeded } from '@vehicle/features/createBooking/steps/changeGuard';
import {
  onOptimizeRoute,
  onReturnDiscountCheck,
} from '@vehicle/features/createBooking/stops/roads';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { IconButton } from '@vehicle/ui/PlainButtons';
import { OPTIMIZE_ROUTE_POPUP, RETURN_DISCOUNT_POPUP } from '@vehicle/ui/popupCodes';
import { useBackToClose } from '@vehicle/ui/useBackToClose';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/**
 * These are the keys under which the server's dynamic_texts are looked up, so they can't be
 * renamed here alone. An empty text counts as missing and gives way to the fallback.
 */
type OptionName = 'show_map' | 'return_discount' | 'optimize_route';
/** What the server says of an option, if it does. */
const useDescription = (name: OptionName, otherwise: string) =>
  useAppSelector(({ setting }) => setting.serverConfig.dynamic_texts?.[name]?.text) || otherwise;

/** The server's explanation of an option, where the vehicle has one that says something. */
const useExplanation = (type: string) =>
  useAppSelector(({ vehicle }) =>
    vehicle.firstStep.vehicleSelected?.popups?.find(
      ({ popup_type, popup_items }) => popup_type === type && popup_items?.length,
    ),
  );

/**
 * isChecked is owned by the caller. The item keeps no state of its own, so a press changes nothing
 * visible until the store does.
 */
type MapOptionItemProps = {
  testID: string;
  title: string;
  isChecked: boolean;
  onPress: () => void;
  description: string;
  /** Opens an explanation. */
  onIconPress?: () => void;
};

/**
 * The row and its box share one onPress, so a tap on the texts works like a tap on the box. The
 * question mark has a handler of its own, and is left out if there is nothing to open.
 */
export const MapOptionItem = ({
  testID,
  title,
  isChecked,
  onPress,
  description,
  onIconPress,
}: MapOptionItemProps) => (
  // The box is what a screen reader finds.
  <TouchableOpacity accessible={false} activeOpacity={0.8} onPress={onPress} style={styles.item}>
    <CheckBox
      checked={isChecked}
      onPress={onPress}
      size={20}
      accessibilityLabel={title}
      testID={testID}
    />
    <View style={styles.texts}>
      <NormalText medium size={16} color={isChecked ? Colors.grassFive : Colors.lightBlack}>
        {title}
      </NormalText>
      <NormalText size={12} style={styles.description}>
        {description}
      </NormalText>
    </View>
    {onIconPress && (
      <IconButton
        accessibilityLabel={spoken('moreInformation')}
        icon={<Image source={Images.optionMapQuestionIcon} style={styles.question} />}
        onPress={onIconPress}
        hitSlop={12}
        style={styles.more}
        testID={`${testID}_info`}
      />
    )}
  </TouchableOpacity>
);

/**
 * Each optional item brings its own divider, so a hidden option leaves no stray line behind.
 */
export const OptionDivider = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.divider, style]} />
);

/**
 * This option is switched directly, without the guard that the other two go through.
 */
const ShowMapOption = () => {
  const dispatch = useAppDispatch();
  const isShowMap = useAppSelector(({ vehicle }) => vehicle.firstStep.isShowMap);
  const description = useDescription(
    'show_map',
    'Visualise your destinations and route in a map view, powered by Google.',
  );
  return (
    <MapOptionItem
      testID="cb_show_map"
      title={translate('textShowMap')}
      isChecked={isShowMap}
      onPress={() => dispatch(setShowMap(!isShowMap))}
      description={description}
    />
  );
};

const ReturnDiscountOption = () => {
  const dispatch = useAppDispatch();
  const isOffered = useAppSelector(({ vehicle }) => vehicle.firstStep.isReturnDiscountVisible);
  const isReturnDiscount = useAppSelector(({ vehicle }) => vehicle.firstStep.isReturnDiscount);
  const data = useExplanation(RETURN_DISCOUNT_POPUP.RT);
  const description = useDescription(
    'return_discount',
    'Copy and add the first location as the last location. Discount will be applied in the final step.',
  );
  // This has to come after all the hooks above. Returning earlier would change the number of hooks
  // between renders when the offer appears or goes, which React doesn't allow.
  if (!isOffered) return null;

  // The guard is handed this function instead of a dispatched action, so nothing has changed yet
  // when it has to decide whether the booking's requirements are affected.
  const toggle = () => dispatch(onReturnDiscountCheck());
  // Passing data makes the popup show exactly this explanation, whatever service is selected, and
  // isRT makes the badge use the explanation's icon. The question mark is only drawn when data was
  // found, so this doesn't open an empty card.
  const explain = () =>
    dispatch(
      openLayer({
        name: LAYER_NAME.FIRST_STEP_EYE_POPUP,
        childProps: { isRT: true, data },
        modalProps: { turnOnAnimated: false },
      }),
    );
  return (
    <>
      <OptionDivider />
      <MapOptionItem
        testID="cb_return_discount"
        title={translate('textReturnDiscount')}
        isChecked={isReturnDiscount}
        onPress={() => dispatch(showChangeBookingRequirementIfNeeded(toggle))}
        description={description}
        onIconPress={data && explain}
      />
    </>
  );
};

const OptimizeRouteOption = () => {
  const dispatch = useAppDispatch();
  // There is an order to optimise only with a pickup address and at least two stops that have one.
  // Stops A, blank and B count as two and show the option; A and blank count as one and hide it.
  // The selector gives a boolean, so typing in an address only renders this again when the answer
  // changes.
  const hasOrder = useAppSelector(
    ({ vehicle: { firstStep } }) =>
      Boolean(firstStep.pickupLocation.address) &&
      firstStep.locationPickerList.filter(({ address }) => address).length > 1,
  );
  const isOptimizeRoute = useAppSelector(({ vehicle }) => vehicle.firstStep.isOptimizeRoute);
  const data = useExplanation(OPTIMIZE_ROUTE_POPUP.OR);
  const description = useDescription(
    'optimize_route',
    'Rearrange your destinations to achieve the shortest delivery route possible, provided by Google.',
  );
  // Hiding the option doesn't switch it off: isOptimizeRoute in the store is not touched here.
  if (!hasOrder) return null;

  const toggle = () => dispatch(onOptimizeRoute());
  // Works as for the return discount, with isOR choosing the explanation's own icon.
  const explain = () =>
    dispatch(
      openLayer({
        name: LAYER_NAME.FIRST_STEP_EYE_POPUP,
        childProps: { isOR: true, data },
        modalProps: { turnOnAnimated: false, allowCollapse: false },
      }),
    );
  return (
    <>
      <OptionDivider />
      <MapOptionItem
        testID="cb_optimize_route"
        title={translate('textOptimizeRoute')}
        isChecked={isOptimizeRoute}
        onPress={() => dispatch(showChangeBookingRequirementIfNeeded(toggle))}
        description={description}
        onIconPress={data && explain}
      />
    </>
  );
};

/** Map, way back and best order: what the Options button opens. */
export const FirstStepOptionsModal = () => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector(({ vehicle }) => vehicle.firstStep.isShowMapOptions);
  // Closed is passed on as undefined, not as false. The panel is drawn by the lingering value, so
  // that its content stays while the modal goes away, though isOpen is already false.
  const isDrawn = useLinger(isOpen || undefined);
  const { bottom } = useSafeAreaInsets();
  // The backdrop, the chevron and the back action all end here. Options are applied as they are
  // ticked, so closing has nothing to save or undo.
  const close = () => dispatch(setIsShowMapOptions(false));
  useBackToClose(isOpen, close);
  return (
    <AppModal visible={isOpen} onBackdropPress={close}>
      {isDrawn && (
        <View testID="tv_option_panel">
          <IconButton
            accessibilityLabel={spoken('close')}
            icon={<Icons.ChevronDown width={10} height={6} fill={Colors.white} />}
            onPress={close}
            hitSlop={15}
            style={styles.chevron}
            testID="btn_close_options"
          />
          <View style={styles.card}>
            <View style={styles.header}>
              <NormalText size={14} accessibilityRole="header">
                {translate('options')}
              </NormalText>
            </View>
            <View style={[styles.options, { paddingBottom: bottom + 15 }]}>
              <ShowMapOption />
              <ReturnDiscountOption />
              <OptimizeRouteOption />
            </View>
          </View>
        </View>
      )}
    </AppModal>
  );
};

/**
 * Only the top corners are rounded, and the hidden overflow clips the grey header to them. The
 * space below the options is 15 plus the bottom inset, 49 for an inset of 34.
 */
const styles = StyleSheet.create({
  chevron: { alignSelf: 'center', padding: 10 },
  card: {
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    overflow: 'hidden',
    backgroundColor: Colors.white,
  },
  header: { padding: 14, backgroundColor: Colors.greyThree },
  options: { paddingHorizontal: 15 },
  item: { flexDirection: 'row', alignItems: 'flex-start', marginTop: 15 },
  texts: { flex: 1, gap: 4 },
  description: { fontStyle: 'italic' },
  more: { marginLeft: 10 },
  question: { width: 20, height: 20 },
  divider: { height: 1, marginTop: 15, backgroundColor: Colors.grayBorder },
});
