import { i18nInstance } from '@common/i18n/translate';
import { CREATE_STACK } from '@common/navigation/routes';
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { SafeAreaView } from '@common/ui/SafeAreaView';
import { NormalText } from '@common/ui/Text';
import { TallyBar } from '@vehicle/features/createBooking/price/TallyBar';
import { getStops } from '@vehicle/features/createBooking/stops/stops';
import { describeSelection } from '@vehicle/features/firstStep/screens/pickers/timeTypeOptions';
import { CircleFromIconOrTo } from '@vehicle/ui/CircleFromIconOrTo';
import { HeaderScreen } from '@vehicle/ui/HeaderScreen';
import { Images } from '@vehicle/ui/images';
import { ScrollView, StyleSheet, View } from 'react-native';

/** Leaves with this form of the screen. */
const END = new Map([
  ['en', 'This is as far as a booking goes for now. Your choices are kept when you go back.'],
  ['id', 'Untuk saat ini pemesanan hanya sampai di sini. Pilihan Anda tersimpan saat kembali.'],
  ['th', 'ขณะนี้จองได้ถึงขั้นตอนนี้เท่านั้น เมื่อย้อนกลับ ข้อมูลที่เลือกไว้จะยังอยู่'],
]);

const Vehicle = () => {
  const service = useAppSelector(({ vehicle }) => vehicle.firstStep.serviceSelected);
  const vehicle = useAppSelector((state) => state.vehicle.firstStep.vehicleSelected);
  const timeType = useAppSelector((state) => state.vehicle.firstStep.timeTypeSelected);
  const time = describeSelection(timeType, vehicle);
  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <Image
          source={{ uri: service?.active_icon_url }}
          defaultSource={Images.defaultImage}
          resizeMode="contain"
          style={styles.icon}
        />
        <View style={styles.text}>
          <NormalText medium size={16} color={Colors.lightBlack}>
            {service?.name}
          </NormalText>
          {vehicle?.name !== service?.name && (
            <NormalText size={14} color={Colors.dimGray}>
              {vehicle?.name}
            </NormalText>
          )}
        </View>
      </View>
      <View style={styles.line} />
      <View>
        <NormalText medium size={14} color={time.color}>
          {time.title}
        </NormalText>
        {time.detail ? <NormalText size={14}>{time.detail}</NormalText> : null}
      </View>
    </View>
  );
};

const badgeOf = (index: number, count: number) =>
  index === 0
    ? { iconLabel: 'FR', iconBgColor: Colors.azure, labelColor: Colors.white }
    : { iconLabel: count === 2 ? 'TO' : index, iconBgColor: Colors.sunflowerYellowTwo };

const Stops = () => {
  const stops = getStops(useAppSelector(({ vehicle }) => vehicle.firstStep));
  return (
    <View style={styles.card}>
      {stops.map(({ key, address }, index) => (
        <View key={key} style={styles.row}>
          <CircleFromIconOrTo {...badgeOf(index, stops.length)} />
          <NormalText size={14} color={Colors.lightBlack} style={styles.text}>
            {address}
          </NormalText>
        </View>
      ))}
    </View>
  );
};

/** Names what was chosen, until there is more to choose. */
export const BookingStepTwoScreen = () => (
  <SafeAreaView style={styles.screen}>
    <HeaderScreen hasTranslate title="services" subTitle="step2" />
    <ScrollView contentContainerStyle={styles.cards} testID="step_two">
      <Vehicle />
      <Stops />
      <TallyBar screen={CREATE_STACK.BOOKING_STEP_TWO} />
      <NormalText size={14} color={Colors.dimGray} style={styles.end}>
        {END.get(i18nInstance.language) ?? END.get('en')}
      </NormalText>
    </ScrollView>
  </SafeAreaView>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  cards: { flexGrow: 1, gap: 10, padding: 10, backgroundColor: Colors.greyThree },
  card: { gap: 12, padding: 16, borderRadius: 6, backgroundColor: Colors.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 48, height: 36 },
  text: { flex: 1 },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: Colors.grayBorder },
  end: { margin: 16, textAlign: 'center' },
});
