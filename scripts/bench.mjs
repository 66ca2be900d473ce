// How long the app takes to a usable screen, and how big it is, each beside a blank app of the same
// libraries. The goal: 1.5 times the blank app's start, whatever there is to open later. Then each
// file of scripts/bench/ measures one more thing that has to be quick: measuring.mjs says how.
//   npm run bench -- [--dev] [start | part of a file's name]...
// With --dev the files run against the development server: to try them, not for their figures.
import { mkdtemp, readdir, rm, stat } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import './typescript.mjs';
import { launchBrowser } from './browser.mjs';
import { bundle } from './bundle.mjs';
import { openPhone, SLOWER } from './measuring.mjs';
import { scriptTimes } from './phone.mjs';
import { exportWeb, median, serveFiles } from './tools.mjs';

const GOAL = 1.5;
const ROUNDS = 9;
const PLATFORMS = { android: 'Android', ios: 'iOS' };

const APP = { name: 'app', main: 'app/main.ts' };
// It always loads the crash reporter. Our app does so only with a deployment that has its address,
// and the sandbox's has none: that much is in the app's favour.
const BLANK = { name: 'blank', main: 'sandbox/browser/BlankApp.tsx', shows: ['blank'] };

/** `shows` are the test ids that make a screen usable: its controls, with what the host has kept. */
const FRONT_PAGE = ['hamburger', 'FTL0', 'news_0_0'];
const STARTS = [
  { name: 'usable first step', shows: ['tv_service_type', 'btn_next_step_1'], goal: GOAL },
  { name: 'usable front page', frontPage: true, shows: FRONT_PAGE, goal: GOAL },
  // These two also wait for what is drawn after that.
  { name: 'first step with its map', shows: ['tv_service_type', 'first_step_map'] },
  { name: 'front page with bookings', frontPage: true, shows: [...FRONT_PAGE, 'txt_card_status'] },
];

const isDev = process.argv.includes('--dev');
const names = process.argv.slice(2).filter((name) => name !== '--dev');
const isWanted = (name) => !names.length || names.some((part) => name.includes(part));

const directory = await mkdtemp(join(tmpdir(), 'bench-'));
const { startBackend } = await import('../sandbox/backend/server.ts');
const backend = await startBackend(0);
const withBackend = (address) => `${address}/?port=${backend.address().port}`;

const ensure = ({ ok, output, ...rest }) => {
  if (!ok) throw new Error(output);
  return rest;
};

/** The phone alone, without gallery and panel. Gives its address. */
const buildForBrowser = async ({ name, main }) => {
  const web = join(directory, name);
  ensure(await exportWeb(web, { APP_MAIN: main }));
  return withBackend((await serveFiles(web)).address);
};

/** Runs in the page: notes when all of these are drawn and nothing covers them. */
const watchFor = (shows) => {
  const isDrawn = (testID) => document.querySelector(`[data-testid="${testID}"]`);
  const look = () => {
    if (!shows.every(isDrawn) || isDrawn('loading-fullscreen')) return;
    observer.disconnect();
    requestAnimationFrame(() => {
      window.usableAfter = performance.now();
    });
  };
  const observer = new MutationObserver(look);
  observer.observe(document, { childList: true, subtree: true });
};

const openOnce = async (browser, address, { shows, frontPage = false }) => {
  const context = await browser.newContext({ viewport: { width: 375, height: 667 } });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  await page.addInitScript(watchFor, shows);
  // One world for all rounds: the time that it takes to make one isn't the app's.
  await page.goto(`${address}&frontPage=${Number(frontPage)}&world=start`);
  const time = await (await page.waitForFunction(() => window.usableAfter)).jsonValue();
  await context.close();
  return time;
};

const compare = (app, blank, goal) => ({
  app: Math.round(app),
  blank: Math.round(blank),
  ratio: Number((app / blank).toFixed(2)),
  ...(goal && { goal }),
});

/** `times` are those of the blank app and of each start, in that order. */
const startRows = (title, [blank, ...times]) =>
  Object.fromEntries(
    STARTS.map(({ name, goal }, index) => [
      `${title}: ${name}, ms`,
      compare(times[index], blank, goal),
    ]),
  );

const measureStart = async (browser, address) => {
  const blankAddress = await buildForBrowser(BLANK);
  const starts = [BLANK, ...STARTS];
  const times = starts.map(() => []);
  for (let round = 0; round < ROUNDS; round += 1) {
    for (const [index, start] of starts.entries()) {
      times[index].push(await openOnce(browser, start === BLANK ? blankAddress : address, start));
    }
  }
  const rows = startRows('Browser', times.map(median));

  for (const [platform, title] of Object.entries(PLATFORMS)) {
    const build = async ({ name }, entry) => {
      const made = ensure(await bundle(platform, join(directory, `${name}-phone`), entry));
      return { script: made.script, size: (await stat(made.path)).size / 1000 };
    };
    const [app, blank] = [await build(APP), await build(BLANK, BLANK.main)];
    const spent = await scriptTimes(platform, app.script, [
      { script: blank.script, shows: BLANK.shows },
      ...STARTS.map(({ shows, frontPage = false }) => ({ shows, host: { frontPage } })),
    ]);
    Object.assign(rows, startRows(`${title} script`, spent));
    rows[`${title} bundle, kB`] = compare(app.size, blank.size);
  }
  return rows;
};

const measureOthers = async (browser, address) => {
  const rows = {};
  const open = (choices) => openPhone({ browser, address, isDev }, choices);
  const interpreter = await launchBrowser('--js-flags=--jitless');
  const openInterpreted = (choices) => openPhone({ browser: interpreter, address, isDev }, choices);
  for (const file of (await readdir(new URL('bench', import.meta.url))).filter(isWanted)) {
    try {
      const { default: measure } = await import(`./bench/${file}`);
      for (const { name, value, limit, unit = 'ms' } of [
        await measure({ open, openInterpreted }),
      ].flat()) {
        rows[`${name}, ${unit}`] = { value: Number(value.toFixed(1)), limit, met: value <= limit };
      }
    } catch (error) {
      console.error(`${file}: ${error.stack}`);
      process.exitCode = 1;
    }
    for (const context of [...browser.contexts(), ...interpreter.contexts()]) await context.close();
  }
  await interpreter.close();
  return rows;
};

const browser = await launchBrowser();
try {
  const address = isDev
    ? withBackend(process.env.APP_ADDRESS ?? 'http://127.0.0.1:8081')
    : await buildForBrowser(APP);
  if (!isDev && isWanted('start')) console.table(await measureStart(browser, address));
  const others = await measureOthers(browser, address);
  if (Object.keys(others).length) console.table(others);
} finally {
  await browser.close();
  await rm(directory, { recursive: true, force: true });
}
process.exit();
