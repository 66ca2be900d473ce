/*
 * Draws the levers that act on a customer's bookings, on the services' clock and on the app's
 * settings. The booking list is polled for the signed-in customer, one entry is picked from it,
 * and that entry decides which chips appear. A press goes out by one of three ways: `news` for
 * pushes, `tell` for a path with a body, and `host.change` for the state kept on the host. The
 * levers hold no copy of a booking, so a change shows once the polled list carries it.
 */
import type { BookingSummary } from '@sandbox/backend/controlBookings';
import { isInboundStory } from '@sandbox/world/booking/stories';
import { workingHours } from '@sandbox/world/settings';
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { backend } from './address';
import { Chip, inWords, Section, selectStyle, usePolled } from './levers';
import type { Phone } from './phone';
import { useHost } from './useHost';

/**
 * The reset chip needs a truthy `story`, and the second section appears only while `steps` has
 * entries. Each step's raw name is both the key and the body sent, while `inWords` shapes only the
 * label.
 */
const OneBooking = ({ phone, booking }: { phone: Phone; booking: BookingSummary }) => {
  const { host, news, tell } = phone;
  const { id, status, story, steps, isLiving } = booking;
  const pushed = { id, isInbound: isInboundStory(story) };
  return (
    <>
      <Section title={`Booking ${id}: ${status}`}>
        <Chip label="Open" onPress={() => news.bookingUpdated(host, pushed)} />
        <Chip
          label="Lives by itself"
          chosen={isLiving}
          onPress={() => tell(`bookings/${id}/living`, { isLiving: !isLiving })}
        />
        {!!story && (
          <Chip label="Back as it was" onPress={() => tell(`bookings/${id}/reset`, {})} />
        )}
        <Chip label="Push: new driver" onPress={() => news.newDriver(host, pushed)} />
        <Chip label="2 driver messages" onPress={() => news.unreadDriverChat(host, pushed, 2)} />
      </Section>
      {steps.length > 0 && (
        <Section title="Its next step">
          {steps.map((name) => (
            <Chip
              key={name}
              label={inWords(name)}
              onPress={() => tell(`bookings/${id}/step`, { name })}
            />
          ))}
        </Section>
      )}
    </>
  );
};

const Bookings = ({ phone, customerId }: { phone: Phone; customerId: number }) => {
  const bookings = usePolled<BookingSummary>(phone, `customers/${customerId}/bookings`);
  const [chosenId, choose] = useState<number>();
  // Falls back to the first booking when nothing is chosen yet or the chosen one has left the
  // list. With 11 and 12 listed and 12 chosen, losing 12 shows 11; `chosenId` stays 12, so 12 is
  // selected again if it returns.
  const chosen = bookings.find(({ id }) => id === chosenId) ?? bookings[0];
  if (!chosen) return null;
  return (
    <>
      <Section title="Bookings">
        <select
          aria-label="Booking"
          value={chosen.id}
          style={selectStyle}
          onChange={({ target }) => choose(Number(target.value))}
        >
          {bookings.map(({ id, title }) => (
            <option key={id} value={id}>
              {title}
            </option>
          ))}
        </select>
      </Section>
      <OneBooking phone={phone} booking={chosen} />
      <Section title="My bookings">
        <Chip
          label="200 ongoing cards"
          onPress={() =>
            phone.tell(`customers/${customerId}/cards`, { companyId: phone.host.state.companyId })
          }
        />
      </Section>
    </>
  );
};

/**
 * Seconds by label, sent as `wait`. "Back to now" divides `Date.now()` by 1000 to send seconds
 * too.
 */
const WAITS = { '1 min': 60, '10 min': 600, '1 hour': 3600 };

/** The app reads these when it starts. */
const SETTINGS: Record<string, object> = {
  'Dispatching on': { enable_booking_dispatching_service: true },
  'Dispatching off': { enable_booking_dispatching_service: false },
  'Support open': { cs_working_hours: workingHours('00:00', '24:00'), show_customer_faqs: true },
  'Support closed': { cs_working_hours: [], show_customer_faqs: false },
};

export const BookingLevers = ({ phone }: { phone: Phone }) => {
  'use no memo';
  const { host, tell } = phone;
  // The customer's id is the key of `Bookings`, so another customer mounts it afresh and an
  // earlier choice can't carry over. The settings chips reload the page only after `tell` has
  // resolved; reloading sooner could start the app on the old settings.
  const { customer, isOutsideZone } = useHost(host);
  return (
    <>
      {customer && <Bookings key={customer.id} phone={phone} customerId={customer.id} />}
      <Section title="Time passes at the services">
        {Object.entries(WAITS).map(([label, wait]) => (
          <Chip key={label} label={label} onPress={() => tell('clock', { wait })} />
        ))}
        <Chip label="Back to now" onPress={() => tell('clock', { set: Date.now() / 1000 })} />
      </Section>
      <Section title="Around a booking">
        <Chip
          label="Outside the full-day zone"
          chosen={isOutsideZone}
          onPress={() => host.change({ isOutsideZone: !isOutsideZone })}
        />
        {Object.entries(SETTINGS).map(([label, settings]) => (
          <Chip
            key={label}
            label={label}
            onPress={() => tell('settings', settings).then(() => location.reload())}
          />
        ))}
        <a href={`${backend}/helpdesk`} target="_blank" rel="noreferrer" style={linkStyle}>
          <Text style={styles.link}>Helpdesk</Text>
        </a>
      </Section>
    </>
  );
};

/**
 * A plain object because it styles a DOM anchor. It must stand before `styles`, which reads its
 * colour while the module loads.
 */
const linkStyle = { alignSelf: 'center', color: '#1565c0' };
const styles = StyleSheet.create({ link: { fontSize: 13, color: linkStyle.color } });
