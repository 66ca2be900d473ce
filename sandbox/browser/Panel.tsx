/*
 * Lays out the page with the app in an iframe and the levers beside it. The iframe loads the
 * page's own address, so the start choices in the query reach both, and changing one loads
 * everything again. The levers that need a running app wait until its `Phone` object has arrived
 * from the frame, then share that one object. Host state comes in through `useHost`, and presses
 * go back through the phone, its `news` or its host.
 */
import type { HostCall } from '@sandbox/host/host';
import { type StoryName, seededId } from '@sandbox/world/booking/stories';
import { MARKETS } from '@sandbox/world/markets';
import { CUSTOMERS } from '@sandbox/world/people';
import { placesIn } from '@sandbox/world/places';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { query } from './address';
import { BookingLevers } from './BookingLevers';
import { HostLevers } from './HostLevers';
import { Chip, Section } from './levers';
import type { Phone } from './phone';
import { SavedLocationLevers } from './SavedLocationLevers';
import { ShipmentLevers } from './ShipmentLevers';
import { useHost } from './useHost';

/** What the app reads once, at start. Choosing another value starts it anew. */
const START: [name: string, title: string, choices: Record<string, string>][] = [
  [
    'market',
    'Market',
    Object.fromEntries(Object.values(MARKETS).map(({ code, country }) => [code, country])),
  ],
  ['brand', 'Brand', { Karvellon: 'Karvellon', Quelvantrope: 'Quelvantrope' }],
  ['os', 'Platform', { android: 'Android', ios: 'iOS' }],
  ['lang', 'Language', { en: 'English', id: 'Indonesian', th: 'Thai' }],
  ['frontPage', 'Front page', { 0: 'Off', 1: 'On' }],
];

/**
 * Changes one name in the shared query and keeps the rest, then assigns the whole to
 * `location.search`, which makes the browser load the page again. State held only in memory is
 * lost with it.
 */
const restartWith = (name: string, value: string) => {
  query.set(name, value);
  location.search = String(query);
};

/**
 * A value missing from the query lights the first choice, such as 'android' for `os`. `frontPage`
 * needs its own default because its first key is '0' while its default is '1'. Object keys are
 * strings, so these compare directly with query values.
 */
const StartChoices = () =>
  START.map(([name, title, choices]) => (
    <Section key={name} title={title}>
      {Object.entries(choices).map(([value, label]) => (
        <Chip
          key={value}
          label={label}
          chosen={
            (query.get(name) ?? (name === 'frontPage' ? '1' : Object.keys(choices)[0])) === value
          }
          onPress={() => restartWith(name, value)}
        />
      ))}
    </Section>
  ));

/**
 * Lists the customers of the current market and, for one with companies, whom they act for. Id 0
 * stands for the customer in person, beside the companies' own ids. `host.signOut` is passed as a
 * bare function, so it must work without its receiver.
 */
const Account = ({ phone }: { phone: Phone }) => {
  'use no memo';
  const { host } = phone;
  const { customer, companyId, market } = useHost(host);
  return (
    <>
      <Section title="Customer">
        {CUSTOMERS.filter(({ country_code }) => country_code === market).map((one) => (
          <Chip
            key={one.id}
            label={one.name}
            chosen={one.id === customer?.id}
            onPress={() => host.signIn(one)}
          />
        ))}
        <Chip label="Signed out" chosen={!customer} onPress={host.signOut} />
      </Section>
      {!!customer?.companies.length && (
        <Section title="Acts for">
          {[{ id: 0, name: 'Herself' }, ...customer.companies].map(({ id, name }) => (
            <Chip
              key={id}
              label={name}
              chosen={id === companyId}
              onPress={() => host.switchCompany(id)}
            />
          ))}
        </Section>
      )}
    </>
  );
};

/**
 * The keys are what gets written to the host's `location`, and the words are only labels. Note
 * that 'denied' is the state shown as not asked yet, distinct from 'blocked'.
 */
const LOCATION = { granted: 'Allowed', denied: 'Not asked yet', blocked: 'Blocked' } as const;

const LocationPermission = ({ phone: { host } }: { phone: Phone }) => {
  'use no memo';
  const { location: known } = useHost(host);
  return (
    <Section title="Location permission">
      {(Object.keys(LOCATION) as (keyof typeof LOCATION)[]).map((status) => (
        <Chip
          key={status}
          label={LOCATION[status]}
          chosen={known === status}
          onPress={() => host.change({ location: status })}
        />
      ))}
    </Section>
  );
};

const News = ({ phone: { host, news } }: { phone: Phone }) => {
  'use no memo';
  const { customer, market } = useHost(host);
  // Finds a seeded booking's id from the story's name and the customer. Signed out, it gives a
  // falsy value, so the chips about a certain booking vanish while the links and the other pushes
  // stay.
  const one = (name: StoryName) => customer && { id: seededId(name, customer) };
  // The booking link takes `slice(3, 5)` of these, the fourth and fifth places. A market with
  // fewer places would give a shorter list, not an error.
  const places = placesIn(market);
  const cancelled = one('canceledByDriver');
  const assigned = one('canceledByAssigned');
  const running = one('inProgress');
  return (
    <Section title="Pushes and links">
      {running && (
        <>
          <Chip label="Booking updated" onPress={() => news.bookingUpdated(host, running)} />
          <Chip label="Fees received" onPress={() => news.feesReceived(host, running)} />
          <Chip
            label="My bookings"
            onPress={() => news.bookingUpdated(host, running, 'MyBookingsScreen')}
          />
        </>
      )}
      {cancelled && (
        <Chip label="Driver cancelled" onPress={() => news.driverCancelled(host, cancelled)} />
      )}
      {assigned && (
        <Chip
          label="Assigned driver cancelled"
          onPress={() => news.driverCancelled(host, assigned)}
        />
      )}
      <Chip label="Booking link" onPress={() => news.bookingLink(host, places.slice(3, 5))} />
      <Chip label="Favourite drivers link" onPress={() => news.favouriteDriverLink(host)} />
      <Chip label="Notification centre" onPress={() => news.notificationCentre(host)} />
      <Chip label="Change password" onPress={() => news.changePassword(host)} />
      <Chip label="3 support messages" onPress={() => news.unreadSupportChat(host, 3)} />
    </Section>
  );
};

/**
 * Each value is handed whole to `phone.trouble`. Most moods name no path; the last one is confined
 * to a POST on `entry/bookings`.
 */
const MOODS = {
  Fine: {},
  'No network': { offline: true },
  Slow: { delay: 4000 },
  'Out of order': { unevenness: 5000 },
  'Signed out (401)': { status: 401 },
  'Forbidden (403)': { status: 403 },
  'Broken (500)': { status: 500 },
  'Closed (503)': { status: 503 },
  'Booked unheard (504)': {
    replies: [{ path: 'entry/bookings', method: 'POST', status: 504, isLost: true }],
  },
};

const Services = ({ phone }: { phone: Phone }) => {
  const [mood, setMood] = useState<keyof typeof MOODS>('Fine');
  // Clears the earlier trouble before setting the next, as a mood names only its own fields. Both
  // calls are awaited in order, and the chip lights up only after they succeed; if either fails,
  // the earlier chip stays lit.
  const choose = async (next: keyof typeof MOODS) => {
    await phone.trouble({});
    await phone.trouble(MOODS[next]);
    setMood(next);
  };
  return (
    <Section title="Services">
      {(Object.keys(MOODS) as (keyof typeof MOODS)[]).map((name) => (
        <Chip key={name} label={name} chosen={name === mood} onPress={() => choose(name)} />
      ))}
    </Section>
  );
};

/**
 * Functions get a word of their own because `JSON.stringify` gives undefined for them, which
 * `join` would turn into a blank. The arguments 'a', a function and 5 read as "a", callback, 5.
 * The cut at 120 characters comes after joining, so it limits the whole line.
 */
const brief = ({ args }: HostCall) =>
  args
    .map((value) => (typeof value === 'function' ? 'callback' : JSON.stringify(value)))
    .join(', ')
    .slice(0, 120);

const Calls = ({ phone: { host } }: { phone: Phone }) => {
  'use no memo';
  // The result is dropped on purpose: the hook ties this component to the host's changes, while
  // the calls themselves are read from `host.calls`.
  useHost(host);
  // Takes the last 40 calls and shows the newest on top. `reverse` works in place, but on the
  // array that `map` has just made, so the host's own log keeps its order.
  return (
    <Section title="Calls to the host">
      <View style={styles.calls}>
        {host.calls
          .slice(-40)
          .map((call) => (
            <Text key={call.number} style={styles.call}>
              <Text style={styles.operation}>{call.operation}</Text> {brief(call)}
            </Text>
          ))
          .reverse()}
      </View>
    </Section>
  );
};

/**
 * The link's address is only a query, so following it keeps the path and replaces all start
 * choices.
 */
const Heading = () => (
  <View style={styles.heading}>
    <Text role="heading" style={styles.title}>
      Sandbox
    </Text>
    <Text style={styles.help}>Use the phone; these levers play the world around it.</Text>
    <a href="?gallery" style={linkStyle}>
      <Text style={styles.link}>Gallery: the interface, part by part</Text>
    </a>
  </View>
);

/** A phone in the middle of the page, and the world's levers beside it. */
export const Panel = () => {
  const [phone, setPhone] = useState<Phone>();
  // Covers both orders of starting. A frame that starts later can call `phoneStarted` with its
  // phone; one that was ready earlier has left it under `sandbox`, which is read here. `frames[0]`
  // means the app's iframe must remain the first frame of the page.
  useEffect(() => {
    Object.assign(window, { phoneStarted: setPhone });
    setPhone((window.frames[0] as unknown as { sandbox?: Phone } | undefined)?.sandbox);
  }, []);
  // The console and the journeys find the phone here as they do without the panel.
  useEffect(() => {
    if (phone) Object.assign(window, { sandbox: phone });
  }, [phone]);

  // The start choices stand outside the `phone` condition, so they can still be changed when the
  // app has not started.
  return (
    <View style={styles.page}>
      <iframe title="The app" src={location.href} style={frameStyle} />
      <ScrollView style={styles.panel} contentContainerStyle={styles.levers}>
        <Heading />
        <StartChoices />
        {phone && (
          <>
            <Account phone={phone} />
            <BookingLevers phone={phone} />
            <ShipmentLevers phone={phone} />
            <LocationPermission phone={phone} />
            <News phone={phone} />
            <SavedLocationLevers phone={phone} />
            <HostLevers phone={phone} />
            <Services phone={phone} />
            <Calls phone={phone} />
          </>
        )}
      </ScrollView>
    </View>
  );
};

/**
 * Plain CSS for a DOM element, hence `min` and `calc`. The 48px are the margins above and below: a
 * window 700px high gives 652px, and from 860px on the height stays 812px.
 */
const frameStyle = {
  width: 375,
  height: 'min(812px, calc(100vh - 48px))',
  margin: 24,
  flexShrink: 0,
  border: '8px solid #1c262b',
  borderRadius: 32,
  background: 'white',
};

/**
 * Defined ahead of `styles`, which takes the link's colour from it at load time.
 */
const linkStyle = { alignSelf: 'flex-start', color: '#1565c0' };

const styles = StyleSheet.create({
  page: {
    flex: 1,
    flexDirection: 'row',
    justifyContent: 'center',
    alignItems: 'center',
    backgroundColor: '#eceff1',
  },
  panel: { maxWidth: 460, height: '100%' },
  levers: { padding: 24, gap: 16 },
  heading: { gap: 4 },
  title: { fontSize: 20, fontWeight: '600', color: '#263238' },
  help: { fontSize: 13, color: '#546e7a' },
  link: { fontSize: 13, color: linkStyle.color },
  calls: { flex: 1, gap: 4 },
  call: { fontSize: 12, color: '#546e7a' },
  operation: { fontWeight: '600', color: '#263238' },
});
