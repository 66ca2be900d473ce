import { areaAt, type Point } from '@sandbox/world/markets';
import { MAP_STYLES } from '@sandbox/world/settings';
import { servicesAt } from '@sandbox/world/world';
import { Hono } from 'hono';
import { refuse } from './common';
import type { Env } from './sandbox';

/** core/api/v3 */
export const core = new Hono<Env>();

core.get('/settings/map_style', (c) => c.json(MAP_STYLES));

core.get('/service_areas/current', (c) => {
  const [latitude, longitude] = [c.req.query('latitude'), c.req.query('longitude')].map(Number);
  const area = areaAt({ latitude, longitude } as Point);
  // So it says that nobody goes there.
  return c.json({ object: area ? { id: area.id, name: area.name } : { id: 0 } });
});

core.post('/service_areas/:id/keep_track', (c) => {
  const isKnown = servicesAt(Number(c.req.param('id')));
  return isKnown ? c.json({ object: null }) : refuse(c, 404, 'Service area not found');
});
