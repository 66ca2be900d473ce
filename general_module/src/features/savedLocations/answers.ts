// What the server says of a saved location: one odd field costs that field, never the list.
import { addressComponents } from '@common/api/addressComponents';
import { answer, id, list, record, shown, shownPosition, text } from '@common/api/read';

const savedLocation = record({
  id,
  location_name: text,
  address: text,
  ...shownPosition,
  address_components: addressComponents,
  name: text,
  phone: text,
  address_detail: text,
  title: text,
  email: text,
  company_name: text,
  contact_type: text,
  company_id: id,
});

export const readLocations = answer(
  'saved locations',
  record({ data: list(shown(savedLocation)) }),
);

/** Also after a change, which an odd answer doesn't undo. */
export const readLocation = answer(
  'saved location',
  shown(record({ object: shown(savedLocation) })),
);
