// A picture of a page at a phone's size:
//   node scripts/look.mjs '/?gallery=texts' out.png [--size 375x667] [--full] [--tap testID]... [--wait 500]
import { parseArgs } from 'node:util';
import { launchBrowser } from './browser.mjs';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    size: { type: 'string', default: '375x667' },
    tap: { type: 'string', multiple: true, default: [] },
    wait: { type: 'string', default: '600' },
    full: { type: 'boolean', default: false },
  },
});
const [page = '/', file = 'look.png'] = positionals;
const [width, height] = values.size.split('x').map(Number);
const base = process.env.APP_URL ?? 'http://127.0.0.1:8081';

const browser = await launchBrowser();
try {
  // With --full the view itself is 6000 high, whatever height --size gives. The picture has twice
  // the view's measures: 375x667 gives 750 by 1334 pixels.
  const tab = await browser.newPage({
    viewport: { width, height: values.full ? 6000 : height },
    deviceScaleFactor: 2,
    hasTouch: true,
  });
  // Both listeners are attached before the page is opened, or errors during loading would go
  // unreported.
  tab.on('pageerror', (error) => console.error('page error:', error.message));
  tab.on('console', (line) => line.type() === 'error' && console.error('console:', line.text()));
  await tab.goto(new URL(page, base).href, { waitUntil: 'load', timeout: 120_000 });
  await tab.waitForTimeout(Number(values.wait));
  // Taps follow the order of the command line, and the wait after each lets the screen change
  // before the next tap or the picture. Where several elements share a testID, the first is
  // tapped.
  for (const id of values.tap) {
    await tab.getByTestId(id).first().click();
    await tab.waitForTimeout(Number(values.wait));
  }
  await tab.screenshot({ path: file });
} finally {
  await browser.close();
}
