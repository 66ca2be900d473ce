/*
 * Gathers the shipment routers into one service by mounting each under its address prefix, then
 * adds two small answers of its own. Hono tries handlers in the order of registration, so the
 * narrow prefixes stand before the wide ones: a path under /gateway/v1/setting meets its own
 * router before files, record and the two at the root.
 */
import { service } from '../common';
import { forSeaFreight } from '../seaFreight';
import { ifSeaFreight } from './access';
import { booking } from './booking';
import { files } from './files';
import { payments } from './payments';
import { quotes } from './quotes';
import { record } from './record';
import { settings } from './settings';
import { trucking } from './trucking';

/** All that the services answer about shipments. It stands first: it shares some addresses. */
export const shipmentServices = service();

shipmentServices.route('/gateway/v1/setting', settings);
shipmentServices.route('/gateway/v1/lcl/booking', booking);
shipmentServices.route('/gateway/v1', files);
shipmentServices.route('/gateway', record);
shipmentServices.route('/gateway', payments);
shipmentServices.route('/', quotes);
shipmentServices.route('/', trucking);

shipmentServices.get('/gateway/v1/configuration/additional-services', forSeaFreight, (c) =>
  c.json({ data: [{ key: 'loading', name: 'Loading service', description: 'The driver loads.' }] }),
);

// Here the guard wraps the handler itself, whereas forSeaFreight above stands before the handler
// in the chain.
shipmentServices.get(
  '/core/api/v3/service_areas/3',
  ifSeaFreight((c) =>
    c.json({ object: { booking_step_1_background_image_url: '/pictures/shipments/harbour.svg' } }),
  ),
);
