/*
 * Draws a popup card with a badge, a scrolling list of server texts, an optional size and weight
 * picture and up to two buttons. The flags it gets and the service and vehicle selected in the
 * store decide which server popup is shown and which icon goes with it. The popup's items are then
 * split: size and weight go to ServiceInfo, the rest are drawn in order, with thin rules between
 * some of them. Nothing is loaded here, so a popup that isn't found leaves a card without texts.
 */
import { useAppSelector } from '@common/state/store';
import type { ServerPopup } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import type { ImageSource } from '@common/ui/Image';
import { SCREEN_HEIGHT } from '@common/ui/sizes';
import { NormalText } from '@common/ui/Text';
import type { ServiceType, VehicleType } from '@vehicle/core/firstStepTypes';
import { REFUSED_BOOKING } from '@vehicle/core/refusedBooking';
import { Button } from '@vehicle/ui/Button';
import { PopupArea } from '@vehicle/ui/dialogs/DialogV2';
import { DynamicText } from '@vehicle/ui/dialogs/DynamicText';
import { PopupBadge } from '@vehicle/ui/dialogs/PopupBadge';
import { Images } from '@vehicle/ui/images';
import {
  FULL_DAY_POPUP_STEP_1 as FULL_DAY,
  SAVER_POPUP as SAVER,
  SERVICE_POPUP as SERVICE,
} from '@vehicle/ui/popupCodes';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ServiceInfo } from './ServiceInfo';

/**
 * Without data or flags, the popup is that of the selected service. isOR and isRT don't take part
 * in finding it; they only make the badge use the icon of the popup itself, so they are of use
 * together with data.
 */
type Choice = {
  /** Wins over every other choice. */
  data?: ServerPopup;
  isFullDay?: boolean;
  isSaver?: boolean;
  /** `data` explains route optimisation, or the return trip. */
  isOR?: boolean;
  isRT?: boolean;
};
type Selected = { service: ServiceType | null; vehicle: VehicleType | null };

/**
 * Goes from the most specific source to the least: data as given, then the selected vehicle for a
 * full day, then the selected service. With isFullDay and isSaver both set, the vehicle's popup is
 * taken and isSaver isn't looked at.
 */
const popupOf = ({ data, isFullDay, isSaver }: Choice, { service, vehicle }: Selected) => {
  // The lists may be missing or null, as may the selection itself. The result is then undefined,
  // which the callers have to accept.
  const find = (popups: ServerPopup[] | null | undefined, type: string) =>
    popups?.find(({ popup_type }) => popup_type === type);
  if (data) return data;
  if (isFullDay) return find(vehicle?.popups, FULL_DAY.FULL_DAY_STEP_1);
  return find(service?.popups, isSaver ? SAVER.ST_SBE_POPUP : SERVICE.ST_PE_POPUP);
};

/**
 * The order of the tests matters. A saver or refused popup without an icon gets the bundled image
 * before anything else is tried. A full day then takes the vehicle's icon, even where data was
 * given. What remains uses the popup's own icon if it is a saver, isOR, isRT or refused one, and
 * the service's active icon if not.
 */
const iconOf = (
  popup: ServerPopup | undefined,
  { isFullDay, isSaver, isOR, isRT }: Choice,
  { service, vehicle }: Selected,
): ImageSource => {
  const isRefused = popup?.popup_type === REFUSED_BOOKING;
  if ((isSaver || isRefused) && !popup?.icon) return Images.karvellonIcon;
  if (isFullDay) return { uri: vehicle?.popup_icon_s1_url };
  return { uri: isSaver || isOR || isRT || isRefused ? popup?.icon : service?.active_icon_url };
};

/**
 * The order is relied on below, where the results are unpacked as size first and weight second.
 */
const SIZES: string[] = [SERVICE.SERVICE_TYPE_SIZE_TEXT, SERVICE.SERVICE_TYPE_WEIGHT_TEXT];
const HEADINGS: string[] = [
  SERVICE.SERVICE_TYPE_TITLE,
  SERVICE.SERVICE_DIMENSION_TITLE,
  FULL_DAY.FULL_DAY_TITLE,
];

/**
 * Each button needs both isShowButtons and a text that isn't empty. Without onNegativePress, the
 * negative button does what onClose does.
 */
type FirstStepEyePopupProps = Choice & {
  onClose?: () => void;
  isShowButtons?: boolean;
  negativeText?: string;
  positiveText?: string;
  onNegativePress?: () => void;
  onPositivePress?: () => void;
};

/** What the server explains of the choices of the first step, or why it refuses a booking. */
export const FirstStepEyePopup = ({
  onClose,
  isShowButtons = false,
  negativeText,
  positiveText,
  onNegativePress = onClose,
  onPositivePress,
  ...choice
}: FirstStepEyePopupProps) => {
  const service = useAppSelector(({ vehicle }) => vehicle.firstStep.serviceSelected);
  const vehicle = useAppSelector((state) => state.vehicle.firstStep.vehicleSelected);
  const popup = popupOf(choice, { service, vehicle });
  const { isSaver = false, isFullDay = false } = choice;

  const all = popup?.popup_items ?? [];
  // Size and weight are taken out here because ServiceInfo draws them. The indexes used for the
  // rules below count this shorter list, not the server's.
  const items = all.filter(({ item_type }) => !SIZES.includes(item_type));
  const [size, weight] = SIZES.map((type) => all.find(({ item_type }) => item_type === type));
  // The service's name is a heading only over its own popup, and not for a package or a saver. The
  // card's top padding depends on it too: 48 with a name, 38 without.
  const name =
    popup?.popup_type === SERVICE.ST_PE_POPUP && !isSaver && !service?.is_package
      ? service?.name
      : undefined;

  // A heading at index 2 gets a rule whenever this isn't a saver. At index 0 it gets one only if
  // the selected service has a name and this isn't a full day, so that a card doesn't begin with a
  // line.
  const hasRuleAbove = (type: string, index: number) =>
    !isSaver && HEADINGS.includes(type) && (index > 0 || Boolean(service?.name && !isFullDay));
  // Of three saver contents, those at index 0 and 1 get a rule and the last, at index 2, gets
  // none. A saver title gets one wherever it stands.
  const hasRuleBelow = (type: string, index: number) =>
    isSaver &&
    (type === SAVER.ST_SBE_TITLE || (type === SAVER.ST_SBE_CONTENT && index < items.length - 1));

  // The caller's handler runs before onClose, so it still finds whatever state the closing clears.
  // An owner that passes no onClose has to close the popup in its own handler.
  const accept = () => {
    onPositivePress?.();
    onClose?.();
  };

  return (
    <PopupArea onPress={onClose}>
      <View style={styles.popup} accessibilityViewIsModal testID="popup_view">
        <PopupBadge icon={iconOf(popup, choice, { service, vehicle })} />
        <View style={styles.card}>
          <ScrollView
            alwaysBounceVertical={false}
            showsVerticalScrollIndicator={false}
            style={styles.scroll}
            contentContainerStyle={{ paddingTop: name ? 48 : 38 }}
          >
            <View style={styles.items}>
              {name ? (
                <NormalText size={19} color={Colors.white} style={styles.centred}>
                  {name}
                </NormalText>
              ) : null}
              {items.map((item, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: the server's list never changes order
                <View key={index}>
                  {hasRuleAbove(item.item_type, index) && <View style={styles.rule} />}
                  <DynamicText data={item} />
                  {hasRuleBelow(item.item_type, index) && <View style={styles.rule} />}
                </View>
              ))}
            </View>
            <View style={styles.end} />
            {(size || weight) && (
              <ServiceInfo sizeText={size?.content ?? ''} weightText={weight?.content ?? ''} />
            )}
          </ScrollView>
        </View>
        {isShowButtons && (
          <View style={styles.buttons}>
            {negativeText ? (
              <Button
                title={negativeText}
                onPress={onNegativePress}
                containerStyle={[styles.button, styles.negative]}
                textStyle={styles.negativeText}
                testID="popup_first_btn"
              />
            ) : null}
            {positiveText ? (
              <Button
                title={positiveText}
                onPress={accept}
                containerStyle={[styles.button, styles.positive]}
                textStyle={styles.positiveText}
                testID="popup_second_btn"
              />
            ) : null}
          </View>
        )}
      </View>
    </PopupArea>
  );
};

/**
 * The card grows with its texts up to 70% of the screen, 560 on a height of 800, and scrolls
 * beyond that. The scroll view's flexGrow of 0 keeps a short text from being stretched.
 */
const styles = StyleSheet.create({
  popup: { flexShrink: 1, marginHorizontal: 20 },
  card: {
    flexShrink: 1,
    maxHeight: SCREEN_HEIGHT * 0.7,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: Colors.grassFive,
  },
  scroll: { flexGrow: 0, flexShrink: 1 },
  items: { paddingHorizontal: 20 },
  centred: { textAlign: 'center' },
  rule: { height: 0.5, marginTop: 12, backgroundColor: Colors.white },
  end: { height: 20 },
  buttons: { flexDirection: 'row', gap: 6, marginTop: 6 },
  button: { flex: 1, minHeight: 38, paddingVertical: 6 },
  negative: { backgroundColor: Colors.warmGrey },
  negativeText: { fontSize: 17, color: Colors.white },
  positive: { backgroundColor: Colors.white },
  positiveText: { fontSize: 17, color: Colors.grassTwo },
});
