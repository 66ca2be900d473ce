/*
 * Builds the module's general dialog as a sheet: title, subtitle, custom content, pickup, booking
 * card, buttons and bottom label, in that order. Apart from the title, each part appears only when
 * its input is given. The first two buttons travel as rest props to DialogButtons, and the third
 * is drawn here; all three get their handlers from the same closeFirst.
 */
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { keepDateWhole } from '@common/ui/largeText';
import { NormalText, Text } from '@common/ui/Text';
import type { DialogTemplateInputs } from '@vehicle/core/layers';
import { translate } from '@vehicle/translate';
import { StyleSheet, View } from 'react-native';
import { Button } from '../Button';
import { DialogButtons } from './DialogButtons';
import { DriverLine } from './DriverLine';
import { PopupSheet } from './PopupSheet';
import { useCloseFirst } from './useCloseFirst';

/**
 * The vertical line is positioned absolutely over the full height of the row, and the badge comes
 * after it, so the badge covers it. The badge text neither scales nor wraps, because the circle
 * has a fixed size. A missing time leaves just the label and the address.
 */
const Pickup = ({ address, time }: { address: string; time?: string }) => (
  <View style={styles.pickup}>
    <View style={styles.line} />
    <View style={styles.from}>
      <NormalText medium size={8.5} color={Colors.white} allowFontScaling={false} numberOfLines={1}>
        {translate('FR')}
      </NormalText>
    </View>
    <View style={styles.fill}>
      <Text size={16}>
        {translate('pickup')}:{' '}
        <Text size={16} bold>
          {keepDateWhole(time ?? '')}
        </Text>
      </Text>
      <Text size={16}>{address}</Text>
    </View>
  </View>
);

/**
 * DialogV1 renders the card only when there is a vehicle, hence NonNullable; a driver without a
 * vehicle is not shown.
 */
type CardProps = Pick<DialogTemplateInputs, 'driver'> & {
  vehicle: NonNullable<DialogTemplateInputs['vehicle']>;
};
/**
 * Has two forms. With a driver it identifies the car by brand and plate and ends with the driver's
 * photo and name; without one it identifies the booking by number, brand, pickup time and driver
 * name.
 */
const BookingCard = ({ vehicle, driver }: CardProps) => {
  const { avatar, bookingId, cardBrandName, pickupTime, driverName } = vehicle;
  // The order here is the order on screen. An empty text is skipped when drawn and leaves no gap:
  // without a pickupTime, driverName moves up right under the brand. The index can serve as key
  // because the lines within a form never change places.
  const lines = driver
    ? [
        { text: cardBrandName, medium: true },
        { text: driver.plateNumber, medium: true },
      ]
    : [
        { text: `#${bookingId ?? ''}`, medium: true },
        { text: cardBrandName, medium: true },
        { text: pickupTime, medium: false },
        { text: driverName, medium: false },
      ];
  return (
    <View style={styles.card}>
      <View style={styles.tile}>
        <Image source={{ uri: avatar }} resizeMode="contain" style={styles.vehicle} />
      </View>
      <View style={styles.fill}>
        {lines.map(({ text, medium }, index) =>
          text ? (
            // biome-ignore lint/suspicious/noArrayIndexKey: each line has its place
            <Text key={index} size={16} medium={medium}>
              {text}
            </Text>
          ) : null,
        )}
        {driver && <DriverLine photo={driver.avatar} name={driver.name} />}
      </View>
    </View>
  );
};

/**
 * onClose is optional here, so useCloseFirst has to accept undefined.
 */
export type DialogV1Props = DialogTemplateInputs & { onClose?: () => void };

/**
 * The template of the module's dialogs; the common kit's dialog of this name is another one. Each
 * button closes the popup and acts afterwards.
 */
export const DialogV1 = ({
  onClose,
  mainIcon,
  title,
  subTitle,
  subTitlePaddingTop = 15,
  customCenterView,
  address,
  vehicle,
  driver,
  thirdTitleBtn,
  onPressThirdBtn,
  thirdBtnContainerStyle,
  thirdBtnTextStyle,
  bottomLabel,
  bottomPadding = 30,
  ...buttons
}: DialogV1Props) => {
  // Wraps each button's action so that the popup closes before the action runs; a button given its
  // action directly would leave the popup open. A string subtitle gets the text style and
  // subTitlePaddingTop, while any other node is placed as it is, without that padding. At the
  // bottom a label fixes the space at 20, and bottomPadding counts only without one.
  const closeFirst = useCloseFirst(onClose);
  return (
    <PopupSheet icon={mainIcon || <View />}>
      <Text size={22} medium accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {typeof subTitle === 'string' ? (
        <Text size={16} style={[styles.subTitle, { paddingTop: subTitlePaddingTop }]}>
          {subTitle}
        </Text>
      ) : (
        subTitle
      )}
      {customCenterView}
      {address ? <Pickup address={address} time={vehicle?.pickupTime} /> : null}
      {vehicle && <BookingCard vehicle={vehicle} driver={driver} />}
      <DialogButtons {...buttons} closeFirst={closeFirst} style={styles.group} />
      {thirdTitleBtn ? (
        <View style={styles.third}>
          <Button
            title={thirdTitleBtn}
            onPress={closeFirst(onPressThirdBtn)}
            containerStyle={thirdBtnContainerStyle}
            textStyle={thirdBtnTextStyle}
            testID="popup_third_btn"
          />
        </View>
      ) : null}
      {bottomLabel ? (
        <NormalText italic size={14} style={styles.bottomLabel}>
          {bottomLabel}
        </NormalText>
      ) : null}
      <View style={{ height: bottomLabel ? 20 : bottomPadding }} />
    </PopupSheet>
  );
};

/**
 * Half of it is the radius, which makes the badge round. Its centre lies at 12.5, and the line in
 * Pickup, 1 wide from left 12, runs through that point; change them together.
 */
const FROM = 25;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  title: { marginTop: 40, paddingHorizontal: 20, textAlign: 'center' },
  subTitle: { paddingHorizontal: 20, textAlign: 'center' },
  pickup: { flexDirection: 'row', gap: 8, marginTop: 15, marginHorizontal: 20 },
  line: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 12,
    width: 1,
    backgroundColor: Colors.greyThree,
  },
  from: {
    width: FROM,
    height: FROM,
    borderWidth: 1.25,
    borderRadius: FROM / 2,
    borderColor: Colors.white,
    backgroundColor: Colors.aquaBlue,
    alignItems: 'center',
    justifyContent: 'center',
  },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 20,
    marginHorizontal: 20,
    padding: 15,
    borderRadius: 6,
    backgroundColor: Colors.greyThree,
  },
  tile: { padding: 10, borderRadius: 4, backgroundColor: Colors.white },
  vehicle: { width: 73, height: 40 },
  group: { marginTop: 20, marginHorizontal: 20 },
  third: { marginTop: 20 },
  bottomLabel: { paddingTop: 10, paddingHorizontal: 20, textAlign: 'center' },
});
