// How long the app takes to its first usable screen, and how big it is, each beside a blank app
// of the same libraries. The goal: 1.5 times the blank app's start, whatever there is to open later.
import { mkdtemp, readdir, rm, stat } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import './typescript.mjs';
import { launchBrowser } from './browser.mjs';
import { bundle } from './bundle.mjs';
import { exportWeb, serveFiles } from './tools.mjs';

const BLANK = 'sandbox/browser/BlankApp.tsx';
const ROUNDS = 9;
/** A phone's processor is that many times slower. */
const SLOWER = 4;

const directory = await mkdtemp(join(tmpdir(), 'bench-'));
const { startBackend } = await import('../sandbox/backend/server.ts');
const backend = await startBackend(0);

const ensure = ({ ok, output, ...rest }) => {
  if (!ok) throw new Error(output);
  return rest;
};

const build = async (name, main) => {
  const web = join(directory, name);
  ensure(await exportWeb(web, main ? { APP_MAIN: main } : {}));
  const sizes = {};
  for (const platform of ['android', 'ios']) {
    const { path } = ensure(await bundle(platform, join(directory, `${name}-phone`), main));
    sizes[platform] = (await stat(path)).size;
  }
  const files = await serveFiles(web);
  return { address: `${files.address}/?port=${backend.address().port}`, sizes, times: [] };
};

/** Runs in the page: notes when there is something to read and nothing covers it. */
const watchForScreen = () => {
  const look = () => {
    const text = document.getElementById('root')?.textContent.trim();
    if (!text || document.querySelector('[data-testid="loading-fullscreen"]')) return;
    observer.disconnect();
    requestAnimationFrame(() => {
      window.usableAfter = performance.now();
    });
  };
  const observer = new MutationObserver(look);
  observer.observe(document, { childList: true, subtree: true, characterData: true });
};

const openOnce = async (browser, { address }) => {
  const context = await browser.newContext({ viewport: { width: 375, height: 667 } });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  await page.addInitScript(watchForScreen);
  await page.goto(address);
  const handle = await page.waitForFunction(() => window.usableAfter);
  const time = await handle.jsonValue();
  await context.close();
  return time;
};

const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

/** Each file of scripts/bench/ measures one more thing that has to be quick. */
const measureOthers = async (browser, address) => {
  const rows = {};
  for (const file of await readdir(new URL('bench', import.meta.url))) {
    const { default: measure } = await import(`./bench/${file}`);
    try {
      const { name, milliseconds, limit } = await measure({ browser, address });
      rows[name] = { ms: Math.round(milliseconds), limit };
    } catch (error) {
      console.error(`${file}: ${error.message}`);
      process.exitCode = 1;
    }
  }
  return rows;
};

try {
  const apps = [await build('app'), await build('blank', BLANK)];
  const browser = await launchBrowser();
  for (let round = 0; round < ROUNDS; round += 1) {
    for (const app of apps) app.times.push(await openOnce(browser, app));
  }

  const [app, blank] = apps.map(({ times, sizes }) => ({
    'First usable screen, ms': median(times),
    'Android bundle, kB': sizes.android / 1000,
    'iOS bundle, kB': sizes.ios / 1000,
  }));
  const compare = (what) => ({
    app: Math.round(app[what]),
    blank: Math.round(blank[what]),
    ratio: Number((app[what] / blank[what]).toFixed(2)),
  });
  console.table(Object.fromEntries(Object.keys(app).map((what) => [what, compare(what)])));
  console.table(await measureOthers(browser, apps[0].address));
  await browser.close();
} finally {
  await rm(directory, { recursive: true, force: true });
}
process.exit();
