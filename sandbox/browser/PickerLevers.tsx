/*
 * Opens the address picker with the requests its different callers would send and lists what comes
 * back. Requests go out through `phone.openRoute`; answers arrive separately, as actions seen by
 * `phone.onAction`. Picked sea freight ends are kept and sent along with the next request, so a
 * pickup chosen first is known when the destination is picked.
 */
import type { RootParams } from '@common/navigation/navigation';
import { MARKETS, type MarketCode } from '@sandbox/world/markets';
import { findPlaces, PLACES, type Place } from '@sandbox/world/places';
import { contractBetween, PORTS } from '@sandbox/world/seaFreight';
import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Chip, Section } from './levers';
import type { Phone } from './phone';

type Request = RootParams['location_provider'];
type Lcl = NonNullable<Request['lcl']>;
type End = Lcl['pickup'];

const doorAt = (place: Place) => ({
  address: place.name,
  location: { latitude: place.latitude, longitude: place.longitude },
  addressComponents: place.address_components,
  countryCode: place.country_code.toLowerCase(),
  isInside: true,
});

/**
 * Flattens an end into the picker's starting location, with the coordinates at the top level. A
 * missing end or a port gives undefined, so the picker gets no starting location.
 */
const toLocation = (end: End): Request['location'] => {
  if (!end || end.portId) return;
  const { address, location, addressComponents, countryCode } = end;
  return { address, ...location, addressComponents, countryCode };
};

const PICKUP = 'MARITIME/ON_RECEIVE_PICK_UP';
const DESTINATION = 'MARITIME/ON_RECEIVE_DESTINATION';
const RETURN = 'vehicle/documentReturn/setAddressFromPickLocation';
const TITLES: Record<string, string> = {
  [PICKUP]: 'Sea freight, pickup',
  [DESTINATION]: 'Sea freight, destination',
  [RETURN]: 'Document return',
};

type Result = { id: number; title: string; value: unknown };
type Received = { address?: string; latitude?: number; longitude?: number } & NonNullable<End>;
/**
 * The reverse of `toLocation`: gathers the flat coordinates under `location` and keeps the other
 * fields as they came.
 */
const toEnd = ({ latitude, longitude, ...received }: Received): End => ({
  location: { latitude, longitude },
  ...received,
});

/** Opens the address picker as its callers do, and shows what they get. */
export const PickerLevers = ({ phone, market }: { phone: Phone; market: MarketCode }) => {
  const [ends, setEnds] = useState<{ pickup: End; dropOff: End }>({ pickup: null, dropOff: null });
  const [results, setResults] = useState<Result[]>([]);

  // The newest result goes first and four are kept. Ids continue from the newest, so 5, 4, 3, 2
  // become 6, 5, 4, 3 and React's keys stay unique. The returned `endActions` stops listening on
  // unmount or when the phone changes.
  useEffect(() => {
    const show = (title: string, value: unknown) =>
      setResults((earlier) =>
        [{ id: (earlier[0]?.id ?? 0) + 1, title, value }, ...earlier].slice(0, 4),
      );
    const endActions = phone.onAction(({ type, payload }) => {
      // The table of titles is also the filter: an action without a title is ignored. A document
      // return is shown but leaves both ends alone.
      const title = TITLES[type];
      if (!title) return;
      show(title, payload);
      if (type === PICKUP) setEnds((held) => ({ ...held, pickup: toEnd(payload as Received) }));
      if (type === DESTINATION)
        setEnds((held) => ({ ...held, dropOff: toEnd(payload as Received) }));
    });
    return endActions;
  }, [phone]);

  const pick = (request: Request) => phone.openRoute('location_provider', request);
  // Without an explicit `lcl`, the ends held so far are sent. The spread lets `lcl` override the
  // defaults before it, while `isPickup` comes last and always wins. The index is -1 for the
  // pickup and 0 for the destination.
  const pickEnd = (isPickup: boolean, lcl: Lcl = { ...ends, flow: 'create' }) =>
    pick({
      from: 'LCL',
      locationIndex: isPickup ? -1 : 0,
      location: toLocation(isPickup ? lcl.pickup : lcl.dropOff),
      lcl: { isShowPort: false, isShowPortAsDefault: false, serviceType: 'D2D', ...lcl, isPickup },
    });

  /** From Jakarta to another island. */
  const edit = (isPickup: boolean, isPort: boolean) => {
    const [from, to] = ['Melati Menteng', 'Pettarani Makassar'].map((text) => findPlaces(text)[0]);
    if (!from || !to) return;
    const serviceType = isPort ? 'P2D' : 'D2D';
    const contractDetailId = contractBetween(from, to);
    // With `isPort` the pickup is a port and the service 'P2D'; otherwise it is a door and 'D2D'.
    // The contract is looked up between the two places in either case.
    pickEnd(isPickup, {
      pickup: isPort ? PORTS.find(({ portName }) => portName === 'Tanjung Priok') : doorAt(from),
      dropOff: doorAt(to),
      isShowPort: isPort,
      flow: 'edit',
      serviceType,
      editData: { pickupAddress: null, serviceType, contractDetailId, countryCode: '' },
    });
  };

  // The first place of the market, if there is one; without it the form's picker opens with no
  // location.
  const known = PLACES.find(({ country_code }) => country_code === MARKETS[market].code);
  const pickForForm = (from: Request['from']) =>
    pick({ from, location: known && toLocation(doorAt(known)) });

  return (
    <Section title="Address picker, opened by">
      <Chip label="Sea pickup" onPress={() => pickEnd(true)} />
      <Chip label="Sea destination" onPress={() => pickEnd(false)} />
      <Chip label="Edited sea pickup, door" onPress={() => edit(true, false)} />
      <Chip label="Edited sea pickup, port" onPress={() => edit(true, true)} />
      <Chip label="Edited sea destination" onPress={() => edit(false, false)} />
      <Chip
        label="Document return"
        onPress={() => pickForForm('DOCUMENT_RETURN_SCREEN_STEP_TWO')}
      />
      {results.map(({ id, title, value }) => (
        <Text key={id} style={styles.result} testID="picked">
          <Text style={styles.title}>{title} </Text>
          {JSON.stringify(value, null, 1)}
        </Text>
      ))}
    </Section>
  );
};

const styles = StyleSheet.create({
  result: { width: '100%', fontSize: 12, color: '#546e7a' },
  title: { fontWeight: '600', color: '#263238' },
});
