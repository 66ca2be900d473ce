/*
 * Answers the read-only questions that a shipment form asks: lists of choices, settings, texts,
 * depots and the distance between ports. Nothing here changes the world. The data comes from the
 * sea catalogue and text modules, and only the settings route lets the sandbox's world override
 * it.
 */
import { PORTS } from '@sandbox/world/seaFreight';
import {
  COMMODITIES,
  depotAt,
  INSURANCES,
  PACKAGE_UNITS,
  SEA_SETTINGS,
} from '@sandbox/world/shipments/catalogue';
import { seaKm } from '@sandbox/world/shipments/sailings';
import { cancelReasons, footNotes, seaTexts } from '@sandbox/world/shipments/texts';
import { must, service } from '../common';
import { forSeaFreight } from '../seaFreight';
import { languageOf } from './access';
import { serviceOf } from './orders';

/** gateway/v1/setting */
export const settings = service();

const LISTS = {
  '/package-units': PACKAGE_UNITS,
  '/commodities': COMMODITIES,
  '/goods/insurances': INSURANCES,
  '/service-types': [{ key: 'D2D' }, { key: 'P2D' }],
  '/transport-types': [{ key: 'sea', isDeleted: false }],
};
// One handler is registered for each path, and its answer is the constant itself, the same for
// each caller.
for (const [path, data] of Object.entries(LISTS)) {
  settings.get(path, forSeaFreight, (c) => c.json({ data }));
}

// Unknown keys are dropped silently. Object.hasOwn also keeps out inherited names such as
// toString. The world's value wins through ??, so an override of false or 0 still counts, and is
// told as the text "false" or "0".
settings.get('/settings', forSeaFreight, (c) => {
  const keys = (c.req.queries('keys') ?? []).filter((key) => Object.hasOwn(SEA_SETTINGS, key));
  const told = (key: string) => String(c.env.world.settings[key] ?? SEA_SETTINGS[key]);
  return c.json({ data: keys.map((key) => ({ key, value: told(key) })) });
});

settings.get('/dynamic-texts', forSeaFreight, (c) =>
  c.json({ data: seaTexts(c.req.queries('codes') ?? [], languageOf(c)) }),
);

settings.get('/foot-note/service-type/:type', forSeaFreight, (c) =>
  c.json({ data: footNotes(serviceOf(c.req.param('type')), languageOf(c)) }),
);

// The subcategory must agree with the service: D2D needs BE or AF, and any other service must come
// without them. So D2D with no subcategory gets 422. Of the two, AF alone turns on the first
// argument of cancelReasons.
settings.get('/cancel-reasons', forSeaFreight, (c) => {
  const { category, subCategory = '', locale = 'en' } = c.req.query();
  const isTold = ['BE', 'AF'].includes(subCategory);
  must(isTold === (serviceOf(category) === 'D2D'), 422, 'Say whether there is a driver');
  return c.json({ data: cancelReasons(subCategory === 'AF', locale) });
});

// An id that is not a number becomes NaN, which equals no cyId, and so ends as 404.
settings.get('/depo/:id', forSeaFreight, (c) => {
  const depot = PORTS.map(depotAt).find(({ cyId }) => cyId === Number(c.req.param('id')));
  must(depot, 404, 'Depot not found');
  const xPathInstructions = ['depot-instructions.pdf'];
  return c.json({ data: { ...depot, xPathInstructions, breakTimeTextCode: 'depot_break_time' } });
});

settings.get('/route/origin/:from/destination/:to', forSeaFreight, (c) => {
  const [from, to] = [c.req.param('from'), c.req.param('to')].map((code) =>
    PORTS.find(({ unPortId }) => unPortId === code),
  );
  // A code that no port has leaves undefined in the pair, so one unknown port is enough for 404,
  // and seaKm gets two real ports.
  must(from && to, 404, 'Port not found');
  return c.json({ data: { distance: seaKm({ from, to }) } });
});
