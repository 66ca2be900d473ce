/*
 * Draws the strip of services and passes a tap on to chooseService. The selected service comes
 * from the store, so a tile changes its look only once the store does. While a booking is being
 * edited the tiles are locked, and a tap on another one only reports that. Centring goes through
 * useCentring, which is given the layout of the list and of each tile, and is asked for after a
 * new list and by chooseService's callback.
 */
import { isIOS } from '@common/platform/os';
import { getStore, useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { NormalText } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import { pictureOf } from '@common/utils/pictureOf';
import { openLayer, selectIsEditing } from '@vehicle/core/appSlice';
import { DISABLED_TYPE, setDisabledEditType } from '@vehicle/core/editLock';
import type { ServiceType } from '@vehicle/core/firstStepTypes';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { MAP_Z_INDEX, SERVICE_LAYOUT } from '@vehicle/ui/layout';
import { useMapValues } from '@vehicle/ui/MapValueProvider';
import { SERVICE_POPUP } from '@vehicle/ui/popupCodes';
import { useEffect } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  PixelRatio,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import Animated from 'react-native-reanimated';
import { chooseService } from './choices';
import { useCentring } from './useCentring';

/** The address tells the two looks of a service apart, also where the server has one for both. */
const getServiceIcon = (service: ServiceType, isSelected: boolean) => {
  const address = pictureOf(isSelected ? service.active_icon_url : service.inactive_icon_url);
  if (!address) return Images.defaultImage;
  // The flag joins an existing query or starts one: 'a.png' becomes 'a.png?true', and 'a.png?v=2'
  // becomes 'a.png?v=2&true'.
  return { uri: `${address}${address.includes('?') ? '&' : '?'}${isSelected}` };
};

/**
 * A service that is still coming never counts as explained, even if it has the popup. Missing
 * popups count as none.
 */
const isExplained = ({ is_coming, popups }: ServiceType) =>
  !is_coming && Boolean(popups?.some((popup) => popup.popup_type === SERVICE_POPUP.ST_PE_POPUP));

type ServiceItemProps = {
  isSelected: boolean;
  data: ServiceType;
  index: number;
  onItemPress: (service: ServiceType, index: number) => void;
  onLayout?: (event: LayoutChangeEvent) => void;
};

export const ServiceItem = ({
  isSelected,
  data,
  index,
  onItemPress,
  onLayout,
}: ServiceItemProps) => {
  const dispatch = useAppDispatch();
  const isEditing = useAppSelector(selectIsEditing);
  // Only the selected tile carries the badge, so the first tap on a service chooses it and a
  // second one explains it.
  const hasBadge = isSelected && isExplained(data);

  const explain = () =>
    dispatch(
      openLayer({
        name: LAYER_NAME.FIRST_STEP_EYE_POPUP,
        modalProps: { turnOnAnimated: false, allowCollapse: false, showFullScreen: true },
      }),
    );
  const press = () => {
    // Editing ends the tap here in either case. Another service reports the lock, while the
    // selected one stays silent, as nothing would change.
    if (isEditing) {
      if (!isSelected) dispatch(setDisabledEditType(DISABLED_TYPE.SERVICE));
      return;
    }
    if (hasBadge) explain();
    // Called for the selected tile as well, so the handler has to expect a service that is already
    // chosen.
    onItemPress(data, index);
  };

  // The outer view is the one measured, as it is the list's direct child. The badge is the tile's
  // sibling, drawn after it, so it takes its own taps and still explains while the tile is locked.
  // With the hit slop its 20 points become 36 each way.
  return (
    <View onLayout={onLayout}>
      <Touchable
        onPress={press}
        accessibilityState={{ selected: isSelected }}
        style={[styles.tile, isSelected && (isEditing ? styles.locked : styles.selected)]}
      >
        <Image
          source={getServiceIcon(data, isSelected)}
          defaultSource={Images.defaultImage}
          resizeMode="contain"
          style={styles.icon}
        />
        <NormalText
          size={SERVICE_LAYOUT.SERVICE_ITEM_TEXT_SIZE}
          medium={isSelected}
          color={isSelected ? Colors.greenSecondary : Colors.gray1}
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.8}
          maxFontSizeMultiplier={1.2}
          style={styles.name}
          testID="tv_service_type"
        >
          {data.name}
        </NormalText>
      </Touchable>
      {hasBadge && (
        <Touchable
          onPress={explain}
          hitSlop={8}
          accessibilityLabel={translate('details')}
          style={styles.badge}
          testID="btn_service_info"
        >
          <Image source={Images.infoSolidGreenIcon} style={styles.badgeIcon} />
        </Touchable>
      )}
    </View>
  );
};

/** A new list needs a moment until its tiles stand. */
const SETTLES = 500;

export const ServiceTypes = () => {
  const dispatch = useAppDispatch();
  const { serviceErrStyle } = useMapValues();
  const services = useAppSelector(({ vehicle }) => vehicle.firstStep.serviceList);
  // Only the id is selected, so other changes to the chosen service do not redraw the strip.
  const selectedId = useAppSelector(({ vehicle }) => vehicle.firstStep.serviceSelected?.id);
  const { list, onListLayout, onItemLayout, centre } = useCentring(services.length);

  // Runs for a new list only; a choice made by tapping is centred through `choose` instead.
  useEffect(() => {
    const timer = setTimeout(() => {
      // Read from the store when the timer fires, so a service chosen during the wait is the one
      // that is centred. The value from the render could be out of date by then.
      const { serviceSelected } = getStore().getState().vehicle.firstStep;
      centre(services.findIndex(({ id }) => id === serviceSelected?.id));
    }, SETTLES);
    // A list that is replaced during the wait starts it again, and leaving the screen cancels it.
    return () => clearTimeout(timer);
  }, [services]);

  // The centring is handed over as a callback, so chooseService decides whether and when the strip
  // moves.
  const choose = (service: ServiceType, index: number) =>
    dispatch(chooseService(service, () => centre(index)));

  // Android can stop a fraction short of the end, and then cuts the last tile.
  const finishScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    // What is still hidden to the right. Content of 900 in a window of 360, stopped at 539.6,
    // leaves 0.4.
    const rest = contentSize.width - layoutMeasurement.width - contentOffset.x;
    // A rest of 0 is left alone, so arriving at the end does not ask for another scroll. From half
    // a tile upwards the customer is taken to have stopped there on purpose.
    if (rest > 0 && rest < SERVICE_LAYOUT.SERVICE_ITEM_WIDTH / 2) list.current?.scrollToEnd();
  };

  // The lower corners become square once a service is selected. The id is compared with undefined,
  // so a falsy id would still count as a selection. The scroll correction is attached only off
  // iOS.
  return (
    <View style={[styles.strip, selectedId !== undefined && styles.joined]}>
      <Animated.View style={serviceErrStyle}>
        <ScrollView
          ref={list}
          horizontal
          bounces={false}
          overScrollMode="never"
          showsHorizontalScrollIndicator={false}
          onLayout={onListLayout}
          onMomentumScrollEnd={isIOS ? undefined : finishScroll}
          testID="rcv_service_type"
        >
          {services.map((service, index) => (
            <ServiceItem
              key={service.id}
              data={service}
              index={index}
              isSelected={service.id === selectedId}
              onItemPress={choose}
              onLayout={(event) => onItemLayout(index, event)}
            />
          ))}
        </ScrollView>
      </Animated.View>
    </View>
  );
};

/**
 * These have to stand above the styles, which use them as soon as the module loads. The components
 * above read the styles only when they render.
 */
const {
  CONTAINER_BORDER_RADIUS,
  SERVICE_ITEM_WIDTH,
  SERVICE_ITEM_HEIGHT,
  SERVICE_ITEM_BORDER_WIDTH,
  SERVICE_ITEM_IMAGE_HEIGHT,
  SERVICE_ITEM_TEXT_HEIGHT,
  SERVICE_ITEM_TEXT_PADDING_HOR,
} = SERVICE_LAYOUT;
/**
 * Also halved for the radius, which makes the badge a circle.
 */
const BADGE_SIZE = 20;

/**
 * Every tile has the top border, transparent until it is selected or locked, so its content does
 * not jump when the colour appears. The font scale is read once, on loading, so a change of text
 * size while the app runs does not alter the padding.
 */
const styles = StyleSheet.create({
  strip: {
    backgroundColor: Colors.white,
    borderRadius: CONTAINER_BORDER_RADIUS,
    overflow: 'hidden',
    zIndex: MAP_Z_INDEX.SERVICE_TYPE,
  },
  joined: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  tile: {
    width: SERVICE_ITEM_WIDTH,
    height: SERVICE_ITEM_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: SERVICE_ITEM_BORDER_WIDTH,
    borderTopColor: 'transparent',
    backgroundColor: Colors.white,
  },
  selected: {
    backgroundColor: Colors.calendarActiveBackground,
    borderTopColor: Colors.grassFive,
  },
  locked: { backgroundColor: Colors.greyThree, borderTopColor: Colors.warmGrey },
  icon: { width: '100%', height: SERVICE_ITEM_IMAGE_HEIGHT },
  name: {
    lineHeight: SERVICE_ITEM_TEXT_HEIGHT,
    marginTop: 2,
    // An enlarged name needs the whole tile.
    paddingHorizontal: PixelRatio.getFontScale() > 1 ? 2 : SERVICE_ITEM_TEXT_PADDING_HOR,
    textAlign: 'center',
  },
  badge: {
    position: 'absolute',
    top: 0,
    right: 3,
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    borderRadius: BADGE_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.calendarActiveBackground,
  },
  badgeIcon: { width: 12, height: 12 },
});
