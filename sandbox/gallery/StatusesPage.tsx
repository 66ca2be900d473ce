/*
 * Prints the texts that the booking functions produce for sample bookings, in a language chosen at
 * the top. The samples are built once when the module loads, from a single timestamp, and are then
 * only read. Texts runs them through the header, final stop and timeline functions and puts each
 * result in a Row. A language button first switches the shared i18n instance and then remounts
 * Texts, so that the strings are made anew.
 */
import { i18nInstance, type Language } from '@common/i18n/translate';
import { Button } from '@common/ui/Button';
import { Text } from '@common/ui/Text';
import '@sandbox/vehicleTexts';
import { FTL_STATUS } from '@common/booking/enums';
import { aBooking } from '@sandbox/world/bookings';
import { aRoute } from '@sandbox/world/stops';
import { handleReachFinalStopTimeForOutBound } from '@vehicle/booking/bookingInfo';
import { getInboundStatus, getStatusHeader } from '@vehicle/booking/status';
import { getBookingTimelineData } from '@vehicle/booking/timeline';
import { USER_ROLE } from '@vehicle/core/enums';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { translate } from '@vehicle/translate';
import { useState } from 'react';
import { View } from 'react-native';
import { Specimen } from './Specimen';

/**
 * Typed by Language, so adding a language there without a name here fails to compile.
 */
const LANGUAGES: Record<Language, string> = { en: 'English', th: 'ไทย', id: 'Indonesia' };

/**
 * Whole seconds, not the milliseconds of Date.now(). Every sample time is an offset from this one
 * value, so the gaps between them stay fixed.
 */
const now = Math.floor(Date.now() / 1000);
const signed = { has_signature: true, signature_updated_at: now, status: 'delivered' };
const arrived = { arrived_at: now };

/**
 * An empty text shows as a dash, so a status without a text still has a visible row. An empty
 * detail is left out altogether.
 */
const Row = ({ name, text, detail }: { name: string; text: string; detail?: string }) => (
  <View style={{ paddingVertical: 4 }}>
    <Text h8 color="#888888">
      {name}
    </Text>
    <Text h5 medium>
      {text || '–'}
    </Text>
    {detail ? <Text h7>{detail}</Text> : null}
  </View>
);

/**
 * One booking per status, keyed by the status itself. The end times are filled only for the status
 * they belong to, and the estimate spans one to two hours after loading.
 */
const BOOKINGS: Record<string, VehicleBookingRecord> = Object.fromEntries(
  Object.values(FTL_STATUS).map((status) => [
    status,
    aBooking({
      status,
      now,
      completed_at: status === 'completed' ? now : null,
      canceled_at: status === 'canceled' ? now : null,
      original_estimate_values: [now + 3600, now + 7200],
    }),
  ]),
);
const ROAD = 'delivery_in_progress';
/**
 * Each entry in an aRoute list describes one place in order. An empty object is a place with no
 * arrival or signature given, so [signed, arrived] is a route whose second place has been reached
 * but not signed for.
 */
const ROUTES: Record<string, VehicleBookingRecord> = {
  'two places, on the way': aBooking({ status: ROAD, locations: aRoute([signed, {}]) }),
  'two places, arrived': aBooking({ status: ROAD, locations: aRoute([signed, arrived]) }),
  'four places, on the way': aBooking({ status: ROAD, locations: aRoute([signed, {}, {}, {}]) }),
  'four places, at the second stop': aBooking({
    status: ROAD,
    locations: aRoute([signed, signed, arrived, {}]),
  }),
};
/**
 * Accepted two hours ago and picked up one hour ago. The locations come after the spread so that
 * they replace those aBooking made. Counted from zero, drop-off 3 is the last of the four places,
 * the one with an estimate of 60 to 90 minutes from loading.
 */
const SHARED: VehicleBookingRecord = {
  ...aBooking({ now, status: ROAD, accepted_at: now - 7200, pickup_time: now - 3600 }),
  locations: aRoute([
    signed,
    {},
    {},
    { tally_info: { current_estimate_values: [now + 3600, now + 5400] } },
  ]),
  isInbound: true,
  userRole: USER_ROLE.RECIPIENT,
  recipient_dropoffs: [3],
};

/**
 * Timeline entries without a dateTime show the text for other recipients instead, with their from
 * and to joined as a range such as 1-2. Rows are keyed by type alone, so a type may occur only
 * once in a timeline.
 */
const Texts = () => (
  <>
    <Specimen name="Header and final stop by status">
      {Object.entries(BOOKINGS).map(([status, booking]) => (
        <Row
          key={status}
          name={status}
          text={getStatusHeader(booking)}
          detail={handleReachFinalStopTimeForOutBound(booking)}
        />
      ))}
    </Specimen>
    <Specimen name="On the road">
      {Object.entries(ROUTES).map(([name, booking]) => (
        <Row key={name} name={name} text={getStatusHeader(booking)} />
      ))}
    </Specimen>
    <Specimen name="Shared, as the recipient of the third stop sees it">
      <Row name="header" text={getInboundStatus(SHARED)} />
      {getBookingTimelineData(SHARED).map(({ type, status, dateTime, from, to }) => (
        <Row
          key={type}
          name={`${type} ${status}`}
          text={dateTime ?? translate('deliveryForOtherRecipients', { value: `${from}-${to}` })}
        />
      ))}
    </Specimen>
  </>
);

export default function StatusesPage() {
  // Starts at English without asking the i18n instance, so the highlighted button is right at
  // first only if the instance starts there too.
  const [language, setLanguage] = useState<Language>('en');
  const speak = async (wanted: Language) => {
    // Awaited before the state changes: the new key below remounts Texts at once, and it would
    // otherwise be drawn while the old language could still be active. If the switch fails, the
    // state and the highlighted button stay as they were.
    await i18nInstance.changeLanguage(wanted);
    setLanguage(wanted);
  };
  return (
    <>
      <View style={{ flexDirection: 'row', gap: 8, marginBottom: 16 }}>
        {Object.entries(LANGUAGES).map(([code, name]) => (
          <View key={code} style={{ flex: 1 }}>
            <Button
              btnType={code === language ? 'primary' : 'secondary'}
              size="sm"
              title={name}
              onPress={() => speak(code as Language)}
              testID={`speak_${code}`}
            />
          </View>
        ))}
      </View>
      <Texts key={language} />
    </>
  );
}
