/*
 * Puts the sandbox's services together into one back end that runs in memory. `answer` takes a
 * request through `app`, whose middleware can delay it, replace its reply or lose it, and records
 * it. What is not replaced goes on to `services`, where the token is read before a service
 * answers. State is shared through the `Sandbox` passed as `c.env`, so the same app can serve
 * several sandboxes.
 */
import { readToken } from '@sandbox/world/people';
import { Hono } from 'hono';
import { cors } from 'hono/cors';
import { HTTPException } from 'hono/http-exception';
import { areaPopups } from './areaPopups';
import { attachments, uploads } from './attachments';
import { bookingServices } from './booking/services';
import { bookingEntry } from './bookingEntry';
import { catalog } from './catalog';
import { addresses } from './common';
import { contactBook, contacts } from './contacts';
import { control } from './control';
import { core } from './core';
import { driverLists } from './driverLists';
import { drivers, favouriteDrivers } from './drivers';
import { pricing, tally } from './estimates';
import { extras } from './extras';
import { frontPagePictures } from './frontPage/pictures';
import { helpdesk } from './helpdesk';
import { notifications } from './notifications';
import { pages } from './pages';
import { paymentMethods } from './paymentMethods';
import { pictures } from './pictures';
import { firstPlaces, places, recentPlaces } from './places';
import { preferences } from './preferences';
import { avatars, profile } from './profile';
import { proofs } from './proofs';
import { routes } from './routes';
import type { Env, GivenReply, Sandbox } from './sandbox';
import { portPages, ports, schedule, seaFreightAreas } from './seaFreight';
import { shipmentPictures } from './shipments/files';
import { shipmentServices } from './shipments/services';
import { topUps } from './topUps';
import { wallet } from './wallet';

const services = new Hono<Env>();

services.use(async (c, next) => {
  const token = c.req.header('authorization')?.replace(/^Bearer /, '');
  const caller = token ? readToken(token) : undefined;
  const isDeleted = caller && c.env.world.accounts[caller.customer.id]?.isDeleted;
  // A request without a token goes on with no caller, and it is left to each service to ask for
  // one. An unreadable token, or that of a deleted account, ends here.
  if ((token && !caller) || isDeleted) return c.json({ error: '401 Unauthorized' }, 401);
  c.set('caller', caller);
  await next();
});

// One line a service: its prefix in the deployment settings, and its file.
services.route('/', shipmentServices);
services.route('/gateway/v1/catalog', catalog);
services.route('/gateway/v1/catalog', extras);
services.route('/gateway/v1/catalog', drivers);
services.route('/gateway/v1/booking-entry', bookingEntry);
services.route('/gateway/v1/payment-gateway/setting', paymentMethods);
services.route('/core/api/v3/attachments', attachments);
services.route('/core/api/v3/popups', areaPopups);
services.route('/core/api/v3/preference_drivers', favouriteDrivers);
services.route('/core/api/v3/contacts', contactBook);
// Hono tries handlers in the order of their registration, so the longer prefixes under
// `/core/api/v3` come before this general one.
services.route('/core/api/v3', core);
services.route('/core/api/v4', pricing);
services.route('/tally/api/v1', tally);
services.route('/places/api/v2/routes', routes);
services.route('/places/api/v2', places);
services.route('/places/api/v1/place', firstPlaces);
services.route('/places/api/v1/locations', recentPlaces);
services.route('/gateway/v1/catalog/contacts', contacts);
services.route('/gateway/v1/setting/ports', ports);
services.route('/gateway/v1/lcl/schedule', schedule);
services.route('/core/lcl_api/v1', seaFreightAreas);
services.route('/gateway/v1/notifications', notifications);
services.route('/core/api/v3', preferences);
services.route('/', driverLists);
services.route('/core/api/v3', wallet);
services.route('/gateway', topUps);
services.route('/', profile);
services.route('/', bookingServices);
services.all('/openpanel/*', (c) => c.json({}));

/**
 * Finds the first prepared reply whose path occurs anywhere in the address, query included, and
 * uses up one of its turns. A reply without a method fits every method.
 */
const takeReply = ({ trouble }: Sandbox, method: string, url: string): GivenReply | undefined => {
  const given = trouble.replies.find(
    (reply) => url.includes(reply.path) && (reply.method ?? method).toUpperCase() === method,
  );
  // Without `times` a reply serves for good. With `times: 2` the first match leaves 1 and the
  // second removes it.
  if (given?.times !== undefined) {
    const left = given.times - 1;
    trouble.replies = trouble.replies.flatMap((reply) => {
      if (reply !== given) return [reply];
      return left > 0 ? [{ ...reply, times: left }] : [];
    });
  }
  return given;
};

const bodyOf = async (request: Request) => {
  const type = request.headers.get('content-type') ?? '';
  // A body can be read only once, and the service still has to read it, so the log reads a copy.
  const copy = request.clone();
  // A missing content type counts as text. Of other types, such as a picture, only the size is
  // logged.
  if (!/json|text|urlencoded|^$/.test(type)) return { size: (await copy.arrayBuffer()).byteLength };
  const text = await copy.text();
  try {
    return JSON.parse(text) as unknown;
  } catch {
    // Text that is not JSON is logged as it is, and an empty body as `null`.
    return text || null;
  }
};

const app = new Hono<Env>();
// `Date` has to be exposed, or a browser would hide the world's clock from the app's code.
app.use(cors({ origin: (origin) => origin, maxAge: 600, exposeHeaders: ['Date'] }));
// Routes from here to `/pictures` stand before the trouble middleware. What they answer is neither
// delayed nor recorded, so `/control` can still be reached while the sandbox plays offline.
app.route('/control', control);
app.route('/pictures/ports', portPages);
app.route('/pictures/shipments', shipmentPictures);
app.route('/pictures/front-page', frontPagePictures);
app.route('/pictures/pages', pages);
app.route('/pictures/avatars', avatars);
app.route('/pictures/proofs', proofs);
app.route('/pictures', pictures);

app.use(async (c, next) => {
  const { trouble, requests, world } = c.env;
  const { method, url } = c.req;
  const path = url.slice(new URL(url).origin.length);
  // Taken before the first `await`: two requests sent together could otherwise both get a reply
  // meant for one.
  const given = takeReply(c.env, method, url);
  const sent = { headers: c.req.header(), body: await bodyOf(c.req.raw) };
  // A prepared delay wins, even one of 0. Otherwise a delay of 100 with an unevenness of 50 gives
  // from 100 to just under 150 milliseconds.
  const delay = given?.delay ?? trouble.delay + Math.random() * trouble.unevenness;
  if (delay) await new Promise((done) => setTimeout(done, delay));
  // The line may have gone meanwhile.
  if (c.env.trouble.offline) throw new TypeError('Network request failed');

  // A prepared reply with nothing but a delay only slows things down: `{ path, delay: 500 }` still
  // lets the real service answer, whereas `{ path }` alone answers 200 with an empty object.
  const isLateOnly =
    (given?.delay ?? given?.answerDelay) !== undefined &&
    !given?.status &&
    given?.body === undefined;
  // For a lost reply the service does its work too; only its answer is thrown away further down.
  const isOwn = isLateOnly || given?.isLost;
  // A replacing reply has status 200 unless it says otherwise. In the other cases the general
  // trouble status applies, and when that is unset the service is called.
  const status = given && !isOwn ? (given.status ?? 200) : trouble.status;
  if (status) {
    const body = given?.body ?? (status === 401 ? { error: '401 Unauthorized' } : {});
    c.res = Response.json(body, { status });
  } else {
    await next();
  }
  c.res.headers.set('date', world.clock.header());
  // Recorded before the reply can be lost, so the log shows the status the service gave and not
  // what the caller saw. The newest 200 requests are kept.
  requests.push({ method, path, status: c.res.status, ...sent });
  if (requests.length > 200) requests.shift();
  if (given?.isLost) {
    // A lost reply without a status looks like a broken connection; with one, the caller gets that
    // status and an empty object.
    if (!given.status) throw new TypeError('Network request failed');
    c.res = Response.json({}, { status: given.status });
  }
  if (!given?.answerDelay) return;
  await new Promise((done) => setTimeout(done, given.answerDelay));
  // The answer is lost, and the work stays done.
  if (c.env.trouble.offline) throw new TypeError('Network request failed');
});
// Mounted after the middleware, so an upload that gets here can be slowed, refused or lost like a
// call to a service.
app.route('/pictures/uploads', uploads);
app.route('/helpdesk', helpdesk);
app.route('/', services);

// Has to stay last, as it matches every path. The message is also kept in `unanswered`, so a call
// that no service knows can be noticed afterwards.
app.all('*', (c) => {
  const message = `The sandbox has no answer for ${c.req.method} ${c.req.path} yet`;
  c.env.unanswered.push(message);
  return c.json({ message }, 404);
});
// Unknown paths end in the handler above; this one shapes the reply when a handler calls
// `c.notFound()` itself, as the uploads do.
app.notFound((c) => c.json({ message: 'Not found' }, 404));
// A failure that is no `HTTPException` is thrown on, which makes `app.fetch` reject. The simulated
// network failures reach the caller of `answer` that way.
app.onError((failure) => {
  if (failure instanceof HTTPException) return failure.getResponse();
  throw failure;
});

/** The world's pictures and card pages carry no host: the back end puts the address it was asked at. */
const withAddresses = (json: string, address: string) =>
  json.replace(/"(?=\/(pictures|gateway\/pay)\/)/g, () => `"${address}`);

/**
 * The whole back end: a request in, a reply out. Fails, as `fetch` does, when there is no network.
 * `address` is where its pictures are found.
 */
export const answer = async (sandbox: Sandbox, request: Request, address: string) => {
  // Has to be set before the request runs, so that a service can look the address up while it
  // answers.
  addresses.set(request, address);
  const reply = await app.fetch(request, sandbox);
  if (!reply.headers.get('content-type')?.includes('json')) return reply;
  const { status, headers } = reply;
  // The text has been read, so a new reply is built around it. A value such as
  // `"/pictures/uploads/1"` gets the address in front; the quotation mark in the pattern limits
  // this to strings that begin with such a path.
  return new Response(withAddresses(await reply.text(), address), { status, headers });
};
