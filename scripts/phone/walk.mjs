// Runs a bundle's script, in a process of its own:
//   walk.mjs PLATFORM SCRIPT screens [part of a name]...    reaches the screens of the table
//   walk.mjs PLATFORM SCRIPT time START...                  prints the milliseconds of each start
// A start is JSON: what it `shows` in the end, its `host`, and its `script` if that is another.
// With PHONE_LANE=1/3 it takes every third screen, from the second on. PHONE_PICTURES, PHONE_SIZE,
// PHONE_LETTERS and PHONE_LANGUAGE are the options of ../phone.mjs.
import { readFileSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { SourceMap } from 'node:module';
import { dirname, join } from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import vm from 'node:vm';
import memoize from 'lodash/memoize.js';
import { answer } from '../../sandbox/backend/backend.ts';
import { createSandbox } from '../../sandbox/backend/sandbox.ts';
import { createHost } from '../../sandbox/host/host.ts';
import { news } from '../../sandbox/host/news.ts';
import { seededId } from '../../sandbox/world/booking/stories.ts';
import { stepShipment } from '../../sandbox/world/shipments/lifecycle.ts';
import { seededShipment } from '../../sandbox/world/shipments/stories.ts';
import { median } from '../tools.mjs';
import { createDevice } from './device.mjs';
import { LANGUAGE } from './language.mjs';
import { filesOf, findEarly, watchLoading } from './loaded.mjs';
import { SCREENS, TAKE_TIME } from './screens.mjs';

const PATIENCE = 30_000;
/** Milliseconds without a drawing, after which a customer would go on. */
const REST = 400;
/** Milliseconds after which no panel or dialog still moves. */
const MOTION = 1000;
const ROUNDS = 9;

// Next refuses a phone that is in another zone than the pickup.
process.env.TZ = 'Asia/Jakarta';

const [platform, file, task, ...given] = process.argv.slice(2);
const compile = memoize(
  (path) => new vm.Script(readFileSync(path, 'utf8'), { filename: 'bundle.js' }),
);
const readMap = memoize(() => new SourceMap(JSON.parse(readFileSync(`${file}.map`, 'utf8'))));
const readFiles = memoize(() => filesOf(readFileSync(file, 'utf8'), readMap()));

/** Places in the bundle, as places in the sources. */
const inSources = (text) =>
  text.replace(/bundle\.js:(\d+):(\d+)/g, (place, line, column) => {
    const { fileName, lineNumber } = readMap().findOrigin(Number(line), Number(column));
    return fileName ? `${fileName.replace(/^\//, '')}:${lineNumber}` : place;
  });

let current = task;
const faults = new Set();
const tell = (reason) => {
  const fault = reason?.stack ?? reason;
  if (!faults.has(fault)) console.log(inSources(`✗ ${current} on ${platform}: ${fault}`));
  faults.add(fault);
};
const fail = (reason) => {
  tell(reason);
  process.exit(1);
};
process.on('uncaughtException', fail);
process.on('unhandledRejection', fail);

const ask = async (sandbox, url, init) => {
  const reply = await answer(sandbox, new Request(url, init), new URL(url).origin);
  const headers = Object.fromEntries(reply.headers);
  return { status: reply.status, headers, text: await reply.text() };
};

const openPhone = (options, serve = ask) => {
  const sandbox = createSandbox();
  const host = createHost({ platform, frontPage: false, language: LANGUAGE, ...options });
  let look = () => {};
  let drawnAt = 0;
  const device = createDevice({
    host,
    database: sandbox.database,
    answer: (url, init) => serve(sandbox, url, init),
    onFault: fail,
    onDrawn: () => {
      drawnAt = Date.now();
      look();
    },
  });
  const { screen } = device;

  const until = (names, isThere = screen.shows) =>
    new Promise((found, fail) => {
      const missing = () => names.filter((name) => !isThere(name));
      const giveUp = () =>
        fail(`no ${missing().join(', ')} among\n  ${screen.texts().join(' | ')}`);
      const timer = setTimeout(giveUp, PATIENCE);
      look = () => {
        if (missing().length || screen.shows('loading-fullscreen')) return;
        look = () => {};
        clearTimeout(timer);
        found();
      };
      look();
    });

  /** For what a drawing sets off. A screen that never rests, such as a countdown, isn't waited for. */
  const rest = async () => {
    const end = Date.now() + 8 * REST;
    for (let left = REST; left > 0; left = Math.min(drawnAt + REST, end) - Date.now()) {
      await pause(left);
    }
  };
  return { ...device, sandbox, host, until, rest };
};

/** What a customer now sees, and what is wrong with it. */
const look = async (phone) => {
  const { screen, sandbox } = phone;
  const folder = process.env.PHONE_PICTURES;
  // A panel on its way in looks cut, too: a fault has to stay.
  if (!folder && !screen.faults().length) return;
  await pause(MOTION);
  screen.faults().forEach(tell);
  if (!folder) return;
  phone.looks = (phone.looks ?? 0) + 1;
  const picture = await screen.draw(loadFor(sandbox));
  await writeFile(join(folder, `${current} ${phone.looks} on ${platform}.png`), picture);
};

const touch = async (phone, name, text) => {
  await phone.until([name]);
  await phone.rest();
  if (!text) await look(phone);
  // A list's old rows can have gone meanwhile, and a button can still be disabled.
  await phone.until([name], phone.screen.offers);
  if (text) phone.screen.type(name, text);
  else phone.screen.tap(name);
};

/** iOS shows the app's own wheels, Android the host's dialog. */
const takeTime = async (phone) => {
  if (platform === 'ios') return touch(phone, 'Done');
  const { state, answerTime } = phone.host;
  for (const end = Date.now() + PATIENCE; !state.time; await pause(50)) {
    if (Date.now() > end) fail('the host was not asked for a time');
  }
  answerTime(state.time.value);
};

const assets = join(dirname(file), platform, platform === 'android' ? 'res' : '');
/** The bundle's pictures lie beside it, the services' come from the sandbox. */
const loadFor = (sandbox) => async (address) => {
  const { protocol, pathname, origin } = URL.parse(address) ?? {};
  if (protocol === 'file:') return readFile(join(assets, pathname)).catch(() => undefined);
  if (protocol !== 'http:') return;
  const reply = await answer(sandbox, new Request(address), origin);
  return reply.ok ? Buffer.from(await reply.arrayBuffer()) : undefined;
};

const reach = async (phone, { push, taps = [], shows, opens, without }) => {
  const ran = watchLoading(phone.engine);
  phone.start(compile(file));
  if (push) {
    await phone.until(['btn_next_step_1']);
    await phone.rest();
    if (push.shipment) news.seaFreightPush(phone.host, { id: seededShipment(push.shipment) });
    else news.bookingUpdated(phone.host, { id: seededId(push.story) }, push.stack);
  }
  for (const tap of taps) {
    if (tap === TAKE_TIME) await takeTime(phone);
    else if (tap.step) stepShipment(phone.sandbox, seededShipment(push.shipment), tap.step);
    else if (tap.sees) await phone.until(tap.sees);
    else await touch(phone, ...[tap].flat());
  }
  await phone.until(shows);
  await phone.rest();
  phone.host.mistakes.forEach(tell);
  if (!opens || LANGUAGE !== 'en') return;
  const files = [...ran].flatMap((id) => readFiles().get(id) ?? []);
  findEarly(files, { opens, without }).forEach(tell);
};

/**
 * Processor time from the bundle's first line to a screen. The starts take turns, so that a busy
 * machine slows them alike. The first round isn't counted: it compiles the script, which a phone
 * gets compiled, and has the services work out their answers.
 */
const time = async (starts) => {
  const replies = new Map();
  const remember = (sandbox, url, init) => {
    const key = `${init.method} ${url} ${init.body}`;
    if (!replies.has(key)) replies.set(key, ask(sandbox, url, init));
    return replies.get(key);
  };
  const times = starts.map(() => []);
  for (let round = 0; round <= ROUNDS; round += 1) {
    for (const [index, { script = file, host, shows }] of starts.entries()) {
      const phone = openPhone(host, remember);
      const compiled = compile(script);
      globalThis.gc?.();
      const before = process.threadCpuUsage();
      phone.start(compiled);
      await phone.until(shows);
      const { user, system } = process.threadCpuUsage(before);
      times[index].push((user + system - phone.asideTime()) / 1000);
      await phone.rest();
      phone.stop();
    }
  }
  return times.map((all) => median(all.slice(1)));
};

if (task === 'time') {
  console.log(JSON.stringify(await time(given.map((start) => JSON.parse(start)))));
} else {
  const isWanted = (name) => !given.length || given.some((part) => name.includes(part));
  const isHere = (name) => (SCREENS[name].only ?? platform) === platform;
  const names = Object.keys(SCREENS).filter(isHere).filter(isWanted);
  if (!names.length) fail(`no screen is called ${given.join(' or ')}`);
  const [lane, lanes] = (process.env.PHONE_LANE ?? '0/1').split('/').map(Number);
  for (current of names.filter((_, index) => index % lanes === lane)) {
    const before = faults.size;
    const phone = openPhone(SCREENS[current].host);
    await reach(phone, SCREENS[current]).catch(tell);
    await look(phone);
    phone.stop();
    if (faults.size === before) console.log(`✓ ${current} on ${platform}`);
  }
}
process.exit(faults.size ? 1 : 0);
