import type { HostOptions } from '@sandbox/host/host';
import { MARKETS, type MarketCode } from '@sandbox/world/markets';
import { employeeOf, personOf } from '@sandbox/world/people';

/**
 * What the page's address can say:
 *   market=ID|TH|PH|VN   lang=en|id|th   os=android|ios   brand=Karvellon|Quelvantrope
 *   frontPage=0|1 (on unless said)   user=person|employee|none   company=0|1|2 (the employee's first or second)
 *   content=0   the front page with its built-in services, and no news
 *   location=granted|denied|blocked   what the phone knows of its location permission
 *   launch={"navigationConfig": {...}}   further launch values, as JSON
 *   route=whole_vehicle_module&params={"stack":"LiveMapScreen","booking":{"bookingId":800012}}
 *     a root route to open after the start
 *   late=500   milliseconds that the host takes for every answer
 *   text=1.3   the size of the phone's texts
 *   world=NAME   a back end of one's own   port=4010   where it answers
 */
export const query = new URLSearchParams(location.search);

const read = (name: string, otherwise: string) => query.get(name) || otherwise;

const code = read('market', 'ID').toUpperCase();
export const market = (code in MARKETS ? code : 'ID') as MarketCode;

const customer = { person: personOf(market), employee: employeeOf(market), none: null }[
  read('user', 'person')
];

const world = query.get('world');
const origin = `http://${location.hostname || '127.0.0.1'}:${read('port', '4010')}`;
export const backend = world ? `${origin}/w/${world}` : origin;

export const hostOptions: HostOptions = {
  market,
  customer,
  platform: read('os', 'android') === 'ios' ? 'ios' : 'android',
  language: read('lang', 'en'),
  frontPage: read('frontPage', '1') === '1',
  content: read('content', '1') === '1',
  backend,
  late: Number(read('late', '0')),
  location: read('location', 'granted') as HostOptions['location'],
  companyId: customer?.companies[Number(read('company', '0')) - 1]?.id,
};

const DEFAULT = 'http://127.0.0.1:4010';

/** Sends the app to this page's own back end. Before the app loads: it reads its settings once. */
export const redirect = (settings: Record<string, unknown>) => {
  for (const [key, value] of Object.entries(settings)) {
    if (typeof value === 'object' && value) redirect(value as Record<string, unknown>);
    if (typeof value !== 'string' || !value.startsWith(DEFAULT)) continue;
    settings[key] =
      key === 'databaseURL'
        ? `${origin}?ns=${world ?? 'sandbox'}`
        : value.replace(DEFAULT, backend);
  }
};
