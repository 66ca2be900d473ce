/*
 * Draws what the phone shows in place of the app or over it: permission question, time and date
 * dialogs, another application, sign-in and the closed app. The host's `screen` picks one of them,
 * and the customer's answer goes back through a host method or by setting `screen` to null. The
 * dialogs keep unsent input in their own state, so nothing reaches the host before a button is
 * pressed.
 */
import { CUSTOMERS } from '@sandbox/world/people';
import dayjs from 'dayjs';
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { Phone } from './phone';
import { useHost } from './useHost';

/** The phone's own question, over whatever is shown. */
const LocationQuestion = ({ phone: { host } }: { phone: Phone }) => (
  <View style={[styles.full, styles.shade]} testID="host_location">
    <View style={styles.sheet}>
      <Text style={styles.title}>Allow this app to use your location?</Text>
      {Object.entries({ 'While using the app': true, "Don't allow": false }).map(
        ([label, isAllowed]) => (
          <Pressable
            key={label}
            style={styles.button}
            accessibilityRole="button"
            testID={isAllowed ? 'host_allow' : 'host_refuse'}
            onPress={() => host.answerPermission(isAllowed)}
          >
            <Text style={styles.label}>{label}</Text>
          </Pressable>
        ),
      )}
    </View>
  </View>
);

/**
 * Formats milliseconds as the local date and time a `datetime-local` field takes. A missing time
 * stays undefined, which leaves `min` or `max` off the field. Seconds are cut: 09:05:42 shows as
 * 09:05, and OK then answers 09:05:00.
 */
const forField = (time?: number) => time && dayjs(time).format('YYYY-MM-DDTHH:mm');

/** Android's date and time dialog. */
const TimeDialog = ({ phone: { host } }: { phone: Phone }) => {
  // Read straight from the host's state, without `useHost`; the parent, which does use it, mounts
  // this dialog when `screen` becomes 'time'.
  const { time } = host.state;
  // The initial value is computed once, on mount, so a later change of `time` doesn't overwrite
  // what was typed. The hook has to stay above the early return, since React needs the same hooks
  // in each render.
  const [chosen, choose] = useState(() => forField(time?.value));
  if (!time) return null;
  // The caller's colour marks the top border, the label, the field's border and OK. Cancel calls
  // `answerTime` without an argument, whereas OK passes milliseconds, the same unit `forField` was
  // given.
  const { color } = time;
  return (
    <View style={[styles.full, styles.shade, styles.middle]} testID="host_time">
      <View style={[styles.sheet, styles.dialog, { borderTopWidth: 6, borderTopColor: color }]}>
        {time.label ? <Text style={[styles.label, { color }]}>{time.label}</Text> : null}
        <input
          aria-label="Date and time"
          data-testid="host_time_field"
          type="datetime-local"
          value={chosen}
          min={forField(time.earliest)}
          max={forField(time.latest)}
          onChange={({ target }) => choose(target.value)}
          style={{ padding: 12, border: `1px solid ${color}`, borderRadius: 8, fontSize: 18 }}
        />
        <View style={styles.answers}>
          <Pressable
            accessibilityRole="button"
            testID="host_time_cancel"
            onPress={() => host.answerTime()}
          >
            <Text style={styles.other}>Cancel</Text>
          </Pressable>
          <Pressable
            accessibilityRole="button"
            testID="host_time_ok"
            onPress={() => host.answerTime(dayjs(chosen).valueOf())}
          >
            <Text style={[styles.other, { color }]}>OK</Text>
          </Pressable>
        </View>
      </View>
    </View>
  );
};

const DAY = 'YYYY-MM-DD';

/** The host's picker of a first and a last day. */
const DateRangeDialog = ({ phone: { host } }: { phone: Phone }) => {
  // The keys do three jobs: they are the visible labels, the lowercased ends of the test ids, and
  // the fields that `setRange` replaces. Opened on the 15th, the dialog offers the 8th to the
  // 15th, eight days counting both ends.
  const [range, setRange] = useState(() => ({
    From: dayjs().subtract(7, 'day').format(DAY),
    To: dayjs().format(DAY),
  }));
  // Comparing text works because year, month and day stand in that order with fixed widths. A
  // single day is a valid range. An empty `From` needs its own check, as an empty string sorts
  // before every date; an empty `To` already fails the comparison.
  const isRange = Boolean(range.From) && range.From <= range.To;
  // Answers in seconds, unlike the time dialog. The first day counts from local midnight and the
  // last up to 23:59:59, so choosing the same day twice normally gives times 86399 seconds apart
  // rather than an empty span.
  const choose = () =>
    host.answerDates({
      fromTime: dayjs(range.From).unix(),
      toTime: dayjs(range.To).endOf('day').unix(),
    });
  // Cancel answers without a range. OK is both disabled and faded by the same `isRange`, so
  // `choose` can't be pressed with the days reversed.
  return (
    <View style={[styles.full, styles.shade, styles.middle]} testID="host_dates">
      <View style={[styles.sheet, styles.dialog]}>
        <Text style={styles.title}>Select dates</Text>
        {Object.entries(range).map(([end, day]) => (
          <View key={end}>
            <Text style={styles.hint}>{end}</Text>
            <input
              aria-label={end}
              data-testid={`host_dates_${end.toLowerCase()}`}
              type="date"
              value={day}
              onChange={({ target }) => setRange({ ...range, [end]: target.value })}
              style={{ padding: 12, border: '1px solid #cfd8dc', borderRadius: 8, fontSize: 18 }}
            />
          </View>
        ))}
        <View style={styles.answers}>
          <Pressable
            accessibilityRole="button"
            testID="host_dates_cancel"
            onPress={() => host.answerDates()}
          >
            <Text style={styles.other}>Cancel</Text>
          </Pressable>
          <Pressable
            accessibilityRole="button"
            testID="host_dates_ok"
            disabled={!isRange}
            onPress={choose}
          >
            <Text style={[styles.other, !isRange && { opacity: 0.3 }]}>OK</Text>
          </Pressable>
        </View>
      </View>
    </View>
  );
};

/** The dialler, or whichever application takes the address. */
const OtherApp = ({ phone: { host } }: { phone: Phone }) => (
  <View style={[styles.full, styles.shade]} testID="host_app">
    <View style={styles.sheet}>
      <Text style={styles.title}>Another app opens</Text>
      <Text style={styles.label} numberOfLines={4} testID="host_app_address">
        {host.state.address}
      </Text>
      <Pressable
        style={styles.button}
        accessibilityRole="button"
        testID="host_app_back"
        onPress={() => host.change({ screen: null })}
      >
        <Text style={styles.label}>Back to the app</Text>
      </Pressable>
    </View>
  </View>
);

/** The host's own screens, as far as the app sends its customers there. */
export const HostScreens = ({ phone }: { phone: Phone }) => {
  'use no memo';
  const { host, open } = phone;
  // A falsy `screen` draws nothing. "Not now" and "Back to the app" rely on this: they set it to
  // null and the overlay disappears.
  const { screen, market } = useHost(host);
  if (!screen) return null;

  // These four values have components of their own and must be handled before the shared sheet
  // below, which treats everything other than 'login' as the closed app.
  if (screen === 'location') return <LocationQuestion phone={phone} />;
  if (screen === 'time') return <TimeDialog phone={phone} />;
  if (screen === 'dates') return <DateRangeDialog phone={phone} />;
  if (screen === 'app') return <OtherApp phone={phone} />;
  // Only customers of the current market are offered for signing in. A customer without companies
  // yields an empty joined string, so the hint falls back to "Private customer".
  const customers = CUSTOMERS.filter(({ country_code }) => country_code === market);
  return (
    <View style={[styles.full, screen === 'login' && styles.shade]} testID={`host_${screen}`}>
      <View style={styles.sheet}>
        <Text style={styles.title}>{screen === 'login' ? 'Sign in' : 'Outside the app'}</Text>
        {screen === 'login' ? (
          <>
            {customers.map((customer) => (
              <Pressable
                key={customer.id}
                style={styles.button}
                accessibilityRole="button"
                testID={`host_sign_in_${customer.customer_type}`}
                onPress={() => host.signIn(customer)}
              >
                <Text style={styles.label}>{customer.name}</Text>
                <Text style={styles.hint}>
                  {customer.companies.map(({ name }) => name).join(', ') || 'Private customer'}
                </Text>
              </Pressable>
            ))}
            <Pressable
              accessibilityRole="button"
              testID="host_not_now"
              onPress={() => host.change({ screen: null })}
            >
              <Text style={styles.other}>Not now</Text>
            </Pressable>
          </>
        ) : (
          <Pressable
            style={styles.button}
            accessibilityRole="button"
            testID="host_open"
            onPress={() => open()}
          >
            <Text style={styles.label}>Open the app again</Text>
          </Pressable>
        )}
      </View>
    </View>
  );
};

/**
 * `full` has an opaque background and `shade` a translucent one, so `shade` must come later in a
 * style array to win. The closed app leaves it out and hides what lies behind.
 */
const styles = StyleSheet.create({
  full: { flex: 1, justifyContent: 'flex-end', backgroundColor: '#2b3a42', pointerEvents: 'auto' },
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  sheet: {
    padding: 24,
    gap: 12,
    backgroundColor: 'white',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
  middle: { justifyContent: 'center', padding: 24 },
  dialog: { borderRadius: 8 },
  answers: { flexDirection: 'row', justifyContent: 'flex-end', gap: 16 },
  title: { fontSize: 20, fontWeight: '600', color: '#2b3a42' },
  button: { padding: 14, borderRadius: 8, borderWidth: 1, borderColor: '#cfd8dc' },
  label: { fontSize: 16, color: '#2b3a42' },
  hint: { marginTop: 2, fontSize: 13, color: '#78909c' },
  other: { padding: 8, fontSize: 16, textAlign: 'center', color: '#546e7a' },
});
