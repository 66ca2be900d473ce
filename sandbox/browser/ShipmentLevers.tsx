/*
 * Draws the levers for a customer's sea shipments and for the carrier's switches. Shipments are
 * polled and acted on one at a time, by pushes or by `tell`. The switches follow a loop: a press
 * sets `wanted`, the effect sends it, and the answer decides which chips are lit.
 */
import type { ShipmentSummary } from '@sandbox/backend/shipments/control';
import type { SeaSwitches } from '@sandbox/world/shipments/types';
import { useEffect, useState } from 'react';
import { Chip, inWords, Section, selectStyle, usePolled } from './levers';
import type { Phone } from './phone';
import { useHost } from './useHost';

const Shipments = ({ phone, customerId }: { phone: Phone; customerId: number }) => {
  const { host, news, tell } = phone;
  const shipments = usePolled<ShipmentSummary>(phone, `customers/${customerId}/shipments`);
  const [chosenId, choose] = useState<string>();
  // An unknown or absent choice falls back to the first shipment; an empty list leaves nothing to
  // draw.
  const chosen = shipments.find(({ id }) => id === chosenId) ?? shipments[0];
  if (!chosen) return null;
  const { id, phase, story, steps } = chosen;
  return (
    <>
      <Section title="Shipments">
        <select
          aria-label="Shipment"
          value={id}
          style={selectStyle}
          onChange={({ target }) => choose(target.value)}
        >
          {shipments.map((one) => (
            <option key={one.id} value={one.id}>
              {one.title}
            </option>
          ))}
        </select>
      </Section>
      <Section title={`${id}: ${inWords(phase)}`}>
        <Chip label="Open shipment" onPress={() => news.seaFreightPush(host, { id })} />
        {!!story && <Chip label="As it was" onPress={() => tell(`shipments/${id}/reset`, {})} />}
      </Section>
      {steps.length > 0 && (
        <Section title="The shipment's next step">
          {steps.map((name) => (
            <Chip
              key={name}
              label={inWords(name)}
              onPress={() => tell(`shipments/${id}/step`, { name })}
            />
          ))}
        </Section>
      )}
    </>
  );
};

/**
 * A union with one tuple for each switch, so `on` and `off` must be values of the very switch that
 * is named.
 */
type Lever = {
  [Name in keyof SeaSwitches]: [name: Name, on: SeaSwitches[Name], off: SeaSwitches[Name]];
}[keyof SeaSwitches];

const LEVERS: Record<string, Lever> = {
  'No sailings': ['sailings', 'none', 'some'],
  'A day without pickup': ['windows', 'gap', 'all'],
  'No pickup at all': ['windows', 'none', 'all'],
  'Bookings paused': ['isSuspended', true, false],
  'Gateway rejects': ['gateway', 'html', 'up'],
  'Gateway down': ['gateway', 'down', 'up'],
};

export const ShipmentLevers = ({ phone }: { phone: Phone }) => {
  'use no memo';
  const { customer } = useHost(phone.host);
  const [switches, setSwitches] = useState<Partial<SeaSwitches>>({});
  // Starts empty, so the first send changes no switch by name and serves to fetch the current
  // ones. Each press makes a new object, so the effect runs even when the same value is wanted
  // again.
  const [wanted, want] = useState({});
  // The chips show what was answered, not what was pressed; a failed call unlights them all. Two
  // levers may share a switch: with `windows` at 'gap', pressing "No pickup at all" asks for
  // 'none', and once that is answered the other chip goes dark.
  useEffect(() => {
    phone.tell('sea', wanted).then(
      (told) => setSwitches(told as SeaSwitches),
      () => setSwitches({}),
    );
  }, [phone, wanted]);
  return (
    <>
      {customer && <Shipments key={customer.id} phone={phone} customerId={customer.id} />}
      <Section title="At the carrier">
        {Object.entries(LEVERS).map(([label, [name, on, off]]) => (
          <Chip
            key={label}
            label={label}
            chosen={switches[name] === on}
            onPress={() => want({ [name]: switches[name] === on ? off : on })}
          />
        ))}
      </Section>
    </>
  );
};
