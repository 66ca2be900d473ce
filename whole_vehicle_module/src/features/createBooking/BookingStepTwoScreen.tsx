/*
 * Shows what the first step holds, without a way to change it here: service, vehicle and the
 * numbered stops, above the TallyBar. All of it is read from the firstStep slice, so the rows
 * follow each change there. mergeLocations joins the pickup, the picked locations and the return
 * leg into the one list that gets numbered.
 */
import { CREATE_STACK } from '@common/navigation/routes';
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { SafeAreaView } from '@common/ui/SafeAreaView';
import { translate } from '@vehicle/translate';
import { HeaderScreen } from '@vehicle/ui/HeaderScreen';
import { NormalText } from '@vehicle/ui/NormalText';
import { ScrollView, StyleSheet, View } from 'react-native';
import { mergeLocations } from '../firstStep/stops';
import { TallyBar } from './TallyBar';

/**
 * Without a value there is no row, but a stop still uses up its number: if the second of three has
 * no address, the rows read 1 and 3. `accessible` lets a screen reader take label and value as one
 * element.
 */
const Choice = ({ label, value }: { label: string; value?: string }) =>
  value ? (
    <View style={styles.choice} accessible>
      <NormalText size={13} color={Colors.dimGray}>
        {label}
      </NormalText>
      <NormalText size={16}>{value}</NormalText>
    </View>
  ) : null;

/** Names what was chosen, until there is more to choose. */
export const BookingStepTwoScreen = () => {
  const firstStep = useAppSelector(({ vehicle }) => vehicle.firstStep);
  const { pickupLocation, locationPickerList, returnDiscountLocation } = firstStep;
  const stops = mergeLocations(pickupLocation, locationPickerList, returnDiscountLocation);
  return (
    <SafeAreaView style={styles.screen}>
      <HeaderScreen hasTranslate title="services" subTitle="step2" />
      <ScrollView contentContainerStyle={styles.choices}>
        <Choice label={translate('textServiceType')} value={firstStep.serviceSelected?.name} />
        <Choice label={translate('textVehicleType')} value={firstStep.vehicleSelected?.name} />
        {stops.map(({ key, address }, index) => (
          <Choice key={key} label={String(index + 1)} value={address} />
        ))}
      </ScrollView>
      <TallyBar screen={CREATE_STACK.BOOKING_STEP_TWO} />
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  choices: { padding: 20, gap: 16 },
  choice: { gap: 2 },
});
