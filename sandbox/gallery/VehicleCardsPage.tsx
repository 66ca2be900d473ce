/*
 * Gathers the vehicle module's cards, rows, badges and buttons, fed with long and short sample
 * values, under a header that reacts to the store. The grey buttons dispatch into the root store,
 * which the Provider shares with everything on the page, so their effect shows outside their own
 * specimen. No button here undoes another, so states pile up in the order they are pressed.
 */
import '@app/texts';
import { rootStore } from '@app/store';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { updateUnreadMessages } from '@vehicle/booking/state/actions';
import { setBookingMode } from '@vehicle/core/appSlice';
import { DISABLED_TYPE, setDisabledEditType } from '@vehicle/core/editLock';
import { BOOKING_MODE } from '@vehicle/core/enums';
import { translate } from '@vehicle/translate';
import { AddressAndIcon } from '@vehicle/ui/AddressAndIcon';
import { BookingInfoMultipleRows } from '@vehicle/ui/BookingInfoMultipleRows';
import { BookingInfoRow } from '@vehicle/ui/BookingInfoRow';
import { Button } from '@vehicle/ui/Button';
import { CancelAndConfirmButton } from '@vehicle/ui/CancelAndConfirmButton';
import { CardHeader, CardWrapper } from '@vehicle/ui/Card';
import { CircleFromIconOrTo } from '@vehicle/ui/CircleFromIconOrTo';
import { HeaderScreen } from '@vehicle/ui/HeaderScreen';
import { Images } from '@vehicle/ui/images';
import { MapValueProvider, useMapValues } from '@vehicle/ui/MapValueProvider';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Provider } from 'react-redux';
import { Specimen } from './Specimen';

/**
 * Long on purpose of use: whole, it tests wrapping and two-line limits, and its slices give
 * shorter texts for the rows.
 */
const ADDRESS =
  'Jl. Jenderal Sudirman Kav. 52-53, Senayan, Kec. Kebayoran Baru, Kota Jakarta Selatan, Daerah Khusus Ibukota Jakarta 12190, Indonesia';
const FROM = { iconLabel: 'FR', iconBgColor: Colors.aquaBlue, labelColor: Colors.white };
/**
 * Has no iconLabel, unlike FROM, so each use adds its own: TO, or a stop number with one or two
 * digits.
 */
const TO = { iconBgColor: Colors.sunflowerYellow, labelColor: Colors.lightBlack };
/**
 * A ready element rather than a component. React elements are immutable, so the same one can stand
 * in several rows at once.
 */
const eye = <Image source={Images.eyeDark} style={{ width: 14, height: 14 }} />;
const nothing = () => {};

/**
 * Wraps a change into a press handler that switches to edit mode first and then runs the change.
 * Given the empty function, it does nothing but switch the mode.
 */
const edit = (change: () => void) => () => {
  rootStore.dispatch(setBookingMode(BOOKING_MODE.NORMAL_EDIT));
  change();
};
/**
 * Takes one of the DISABLED_TYPE values or free text such as a service name. A press dispatches
 * twice: the edit mode first, then the refused type.
 */
const refuse = (type: string) => edit(() => rootStore.dispatch(setDisabledEditType(type)));

/**
 * A component of its own because useMapValues has to be called beneath MapValueProvider, which the
 * page itself renders. The button calls startServiceErr, and the movement reaches the screen
 * through serviceErrStyle, which needs Reanimated's View to be applied.
 */
const Shakes = () => {
  const { serviceErrStyle, startServiceErr } = useMapValues();
  return (
    <Animated.View style={serviceErrStyle}>
      <Button title="Shake" onPress={startServiceErr} testID="btn_shake" containerStyle={GREY} />
    </Animated.View>
  );
};

/**
 * Declared after Shakes, which is fine because Shakes reads it only when rendered, once the whole
 * module has run.
 */
const GREY = { backgroundColor: Colors.greyThree, marginTop: 8 };

/**
 * The rows cover an icon, a long left text, a long right text with isReceipt turned off, and a
 * negative amount. The first 40 characters of the address end inside a word, at "Senaya". The
 * labels are translated as the module loads and do not follow a later change of language. The
 * cards below take the first one, the first two or all of these rows.
 */
const subRows = [
  { leftTxt: translate('extraServices'), rightTxt: '150,000', leftIcon: eye },
  { leftTxt: translate('textCannotEdited', { value: ADDRESS.slice(0, 40) }), rightTxt: '90,000' },
  { leftTxt: 'Plain', rightTxt: ADDRESS.slice(0, 60), isReceipt: false },
  { leftTxt: translate('demandAdjustment'), rightTxt: '-1,250,000' },
];

/**
 * The header's negative side margin stretches it past the page's content on both sides. In the
 * specimens, the same part appears more than once where its props change the layout, such as one
 * or two address lines, icons on either side, or submit disabled.
 */
export default function VehicleCardsPage() {
  return (
    <Provider store={rootStore}>
      <View style={{ marginHorizontal: -16, marginBottom: 40 }}>
        <HeaderScreen title="services" subTitle="step2" hasTranslate />
      </View>
      <Specimen name="The header's states">
        <Button
          title="Unread message"
          onPress={() => rootStore.dispatch(updateUnreadMessages({ total: '2' }))}
          containerStyle={GREY}
          testID="btn_unread"
        />
        <Button title="Edit" onPress={edit(nothing)} containerStyle={GREY} testID="btn_edit" />
        <Button
          title="Refuse the vehicle type"
          onPress={refuse(DISABLED_TYPE.VEHICLE)}
          containerStyle={GREY}
          testID="btn_refuse"
        />
        <Button
          title="Refuse a long name"
          onPress={refuse('Layanan bongkar muat barang bersama satu kenek')}
          containerStyle={GREY}
          testID="btn_refuse_long"
        />
        <MapValueProvider>
          <Shakes />
        </MapValueProvider>
      </Specimen>
      <Specimen name="Badges">
        <View style={{ flexDirection: 'row', gap: 8 }}>
          <CircleFromIconOrTo {...FROM} />
          <CircleFromIconOrTo {...TO} iconLabel="TO" />
          <CircleFromIconOrTo {...TO} iconLabel="3" />
          <CircleFromIconOrTo {...TO} iconLabel="12" />
        </View>
      </Specimen>
      <Specimen name="AddressAndIcon">
        <AddressAndIcon {...FROM} address={ADDRESS} showTwoLine />
        <AddressAndIcon
          {...TO}
          iconLabel="TO"
          address={ADDRESS}
          containerStyle={{ marginTop: 8 }}
        />
      </Specimen>
      <Specimen name="Card with rows">
        <CardWrapper>
          <CardHeader title={translate('driverPrefences')} onPressIcon={nothing} />
          <View style={{ padding: 15 }}>
            <BookingInfoRow
              leftTxt={translate('textVehicleType')}
              rightTxt="Van"
              containerStyle={{ marginTop: 0 }}
            />
            <BookingInfoRow leftTxt={translate('details')} rightTxt={ADDRESS} />
            <BookingInfoRow
              isReceipt
              leftTxt={translate('standardFare', { value: '12' })}
              rightTxt="1,250,000"
            />
            <BookingInfoRow
              isReceipt
              leftTxt={translate('reimbursementsToDriver')}
              leftIcon={eye}
              rightTxt="0"
              rightIcon={eye}
              rightIconPosition="left"
              mediumRightText={false}
            />
            <BookingInfoMultipleRows
              mainTitle={translate('extraServices')}
              rightMainTitle="240,000"
              isReceipt
              list={subRows}
              containerStyle={{ marginTop: 15 }}
            />
            <BookingInfoMultipleRows
              mainTitle={translate('standardFare', { value: '12' })}
              mainTileIcon={eye}
              list={subRows.slice(0, 1)}
              showVerticalLine={false}
              containerStyle={{ marginTop: 15 }}
            />
          </View>
        </CardWrapper>
        <CardWrapper>
          <CardHeader title={ADDRESS} onPressIcon={nothing} />
          <BookingInfoMultipleRows
            mainTitle={translate('standardFare', { value: '12' })}
            list={subRows.slice(0, 2)}
            containerStyle={{ backgroundColor: Colors.greyThree, padding: 15 }}
          />
        </CardWrapper>
      </Specimen>
      <Specimen name="CancelAndConfirmButton">
        <CancelAndConfirmButton onBack={nothing} onSubmit={nothing} />
        <CancelAndConfirmButton onBack={nothing} onSubmit={nothing} disableSubmit />
      </Specimen>
    </Provider>
  );
}
