/*
 * Serves the map styles and tells which service area holds a point or whether an area exists.
 */
import { areaAt, type Point } from '@sandbox/world/markets';
import { MAP_STYLES } from '@sandbox/world/settings';
import { servicesAt } from '@sandbox/world/world';
import { must, service } from './common';

/** core/api/v3 */
export const core = service();

core.get('/settings/map_style', (c) => c.json(MAP_STYLES));

core.get('/service_areas/current', (c) => {
  // An absent coordinate becomes NaN here, not zero, so it cannot pass for a point on the equator.
  const [latitude, longitude] = [c.req.query('latitude'), c.req.query('longitude')].map(Number);
  const area = areaAt({ latitude, longitude } as Point);
  // So it says that nobody goes there.
  return c.json({ object: area ? { id: area.id, name: area.name } : { id: 0 } });
});

core.post('/service_areas/:id/keep_track', (c) => {
  must(servicesAt(Number(c.req.param('id'))), 404, 'Service area not found');
  return c.json({ object: null });
});
