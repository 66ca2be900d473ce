/*
 * Serves fixed pop-ups in two ways: one by area and type, and a list by the section of the app.
 * Neither route reads or changes the world.
 */
import { explanation } from '@sandbox/world/vehicles';
import { must, service } from './common';

const SUSPENDED = {
  popup_type: 'ar_bp_snb',
  icon: '',
  // A notice's item types carry no prefix.
  popup_items: [
    { item_type: 'content', content: 'New bookings are paused' },
    { item_type: 'content', content: 'Please pay your open invoices first.' },
  ],
};
const PHONE_NUMBER = explanation(
  'ar_sc_pn_td',
  'Your phone number',
  'Without it, the driver can reach you by chat only.',
);
const SECTIONS: Record<string, unknown[]> = {
  step_2_to_3: [SUSPENDED],
  booking_detail: [SUSPENDED],
};

/** core/api/v3/popups: what an area says in a section of the app. */
export const areaPopups = service();

areaPopups.get('/area', (c) => {
  const { area_id, popup_type } = c.req.query();
  // Query values are strings, hence `'3'`. Any other area or type gets a 404.
  const isKnown = area_id === '3' && popup_type === PHONE_NUMBER.popup_type;
  must(isKnown, 404, 'There is no such popup');
  return c.json({ object: PHONE_NUMBER });
});

// An unknown or missing section is no error: it gets an empty list.
areaPopups.get('/area_by_section_type', (c) =>
  c.json({ data: SECTIONS[c.req.query('section_type') ?? ''] ?? [] }),
);
