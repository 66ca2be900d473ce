/*
 * Prints the same amount, distance, time and phone numbers once for every market, so differences
 * in notation stand side by side. FORMATS holds one function per row title, and the page calls
 * each with every value of COUNTRY_CODE.
 */
import { Text } from '@common/ui/Text';
import { countryDialCode } from '@common/utils/countries';
import '@sandbox/vehicleTexts';
import { COUNTRY_CODE } from '@common/booking/enums';
import { formatDateTimeByCountryCode } from '@vehicle/booking/dates';
import {
  formatDistanceNumber,
  formatPriceByCountryV2,
  getPhoneNumberV2,
} from '@vehicle/booking/formats';
import { View } from 'react-native';
import { Specimen } from './Specimen';

/**
 * Months count from zero, so 4 is May. An hour of 20 tells a 24-hour clock from a 12-hour one.
 */
const EVENING = new Date(2026, 4, 28, 20, 5);

/**
 * The dial code list is matched in upper case, hence the conversion. A market without an entry
 * gives an empty text instead of failing.
 */
const phoneIn = (market: string, typed: string) => {
  const country = countryDialCode.find(({ code }) => code === market.toUpperCase());
  return country ? getPhoneNumberV2(country, typed) : '';
};

const FORMATS: Record<string, (market: string) => string> = {
  'Amount: 1234567.5': (market) => formatPriceByCountryV2(1_234_567.5, market, false),
  'Distance: 1234.56': (market) => `${formatDistanceNumber(market, 1234.56)} km`,
  'Time: five past eight in the evening': (market) => formatDateTimeByCountryCode(EVENING, market),
  'Phone: 081 234 5678': (market) => phoneIn(market, '081 234 5678'),
  'Phone: +65 8123 4567, from abroad': (market) => phoneIn(market, '+65 8123 4567'),
};

/** The same values as each market writes them. */
export default function MarketFormatsPage() {
  // The testID joins the row's title and the market, so renaming a key of FORMATS changes it too.
  return Object.entries(FORMATS).map(([name, format]) => (
    <Specimen key={name} name={name}>
      {Object.values(COUNTRY_CODE).map((market) => (
        <View key={market} style={{ flexDirection: 'row', paddingVertical: 2 }}>
          <Text h5 style={{ width: 48 }}>
            {market.toUpperCase()}
          </Text>
          <Text h5 medium testID={`${name}_${market}`}>
            {format(market)}
          </Text>
        </View>
      ))}
    </Specimen>
  ));
}
