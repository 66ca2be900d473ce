import { explanation } from '@sandbox/world/vehicles';
import { Hono } from 'hono';
import type { Env } from './sandbox';

const SUSPENDED = explanation(
  'ar_bp_snb',
  'New bookings are paused',
  'Please pay your open invoices first.',
);
const SECTIONS: Record<string, unknown[]> = {
  step_2_to_3: [SUSPENDED],
  booking_detail: [SUSPENDED],
};

/** core/api/v3/popups: what an area says in a section of the app. */
export const areaPopups = new Hono<Env>();

areaPopups.get('/area_by_section_type', (c) =>
  c.json({ data: SECTIONS[c.req.query('section_type') ?? ''] ?? [] }),
);
