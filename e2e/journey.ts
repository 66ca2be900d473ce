// A customer's way through the app, in a real browser:
//
//   journey('The host signs the customer out', { market: 'TH' }, async ({ page }) => {
//     await page.evaluate(() => sandbox.host.signOut());
//     await page.getByTestId('front_page').waitFor();
//   });
//
// Each journey has a world of its own. It fails when the app asks the host or the services for what
// they don't know, even if nothing shows, and when its last screen would stop a screen reader.
// `node scripts/journeys.mjs --dev NAME` walks one against the development server.

import assert from 'node:assert/strict';
import { randomUUID } from 'node:crypto';
import { mkdir } from 'node:fs/promises';
import test from 'node:test';
import type { RecordedRequest } from '@sandbox/backend/sandbox';
import type { Phone } from '@sandbox/browser/phone';
import { type Browser, chromium, type Page } from 'playwright-core';
import { criticalFindings } from './access';
import { APP_AT_FAULT, eventually, PATIENCE } from './waiting';

declare global {
  /** The phone and its host, inside `page.evaluate`. */
  var sandbox: Phone;
}

type Start = {
  market?: 'ID' | 'TH' | 'PH' | 'VN';
  lang?: 'en' | 'id' | 'th';
  os?: 'android' | 'ios';
  brand?: 'Karvellon' | 'Quelvantrope';
  /** On unless said. */
  frontPage?: 0 | 1;
  user?: 'person' | 'employee' | 'none';
  company?: 0 | 1 | 2;
  /** Milliseconds that the host takes for every answer. */
  late?: number;
  /** Further launch values, such as `navigationConfig`. */
  launch?: Record<string, unknown>;
};

let browser: Promise<Browser> | undefined;

const unansweredIn = async (world: string) => {
  const { hostname, searchParams } = new URL(process.env.APP_ADDRESS as string);
  const backend = `http://${hostname}:${searchParams.get('port')}/w/${world}`;
  return (await (await fetch(`${backend}/control/unanswered`)).json()) as string[];
};

export const journey = (
  name: string,
  start: Start,
  walk: (phone: { page: Page; open: (others?: Start) => Promise<void> }) => Promise<void>,
  { minutes = 1.5 } = {},
) =>
  test(name, { timeout: minutes * 60_000 }, async () => {
    browser ??= chromium.connect(process.env.BROWSER_ADDRESS as string);
    const context = await (await browser).newContext({
      viewport: { width: 375, height: 667 },
      hasTouch: true,
      timezoneId: 'Asia/Jakarta',
    });
    context.setDefaultTimeout(PATIENCE);
    // A file that is saved meanwhile must not reload the page. With its sockets routed, a page throws
    // where a browser drops what is sent over a closing one: so only where files are watched.
    if (process.env.IS_DEV) await context.routeWebSocket(/\/(hot|message)\b/, () => {});
    const page = await context.newPage();
    const crashes: Error[] = [];
    page.on('pageerror', (error) => crashes.push(error));

    const world = randomUUID();
    const refused: string[] = [];
    // The host goes with the page, and the gallery's pages of the kit have none.
    const noteRefusals = async () =>
      refused.push(
        ...(await page.evaluate(() => globalThis.sandbox?.host.mistakes.splice(0) ?? [])),
      );
    const complaints = async () => {
      await noteRefusals();
      return [...refused, ...(await unansweredIn(world))];
    };

    const open = async (others: Start = {}) => {
      await noteRefusals();
      const address = new URL(process.env.APP_ADDRESS as string);
      const { launch, ...choices } = { frontPage: 1, ...start, ...others };
      for (const [key, value] of Object.entries(choices)) {
        address.searchParams.set(key, String(value));
      }
      address.searchParams.set('world', world);
      if (launch) address.searchParams.set('launch', JSON.stringify(launch));
      await page.goto(address.href, { timeout: 60_000 });
      const isStarted = () => 'sandbox' in window && sandbox.host.isHeard();
      await page.waitForFunction(isStarted, undefined, { timeout: 60_000 });
    };

    try {
      await open();
      await walk({ page, open });
      if (crashes[0]) throw crashes[0];
      assert.deepEqual(await complaints(), []);
      assert.deepEqual(await criticalFindings(page), []);
    } catch (failure) {
      const file = `build/journeys/${name.replace(/\W+/g, '-')}.png`;
      await mkdir('build/journeys', { recursive: true });
      await page.screenshot({ path: file }).catch(() => {});
      const faults = [...crashes.map(String), ...(await complaints().catch(() => []))];
      console.error([`${name}: see ${file}`, ...faults].join('\n  '));
      if (!faults.length) throw failure;
      throw new Error(`${APP_AT_FAULT}\n${failure instanceof Error ? failure.stack : failure}`);
    } finally {
      await context.close();
    }
  });

test.after(async () => {
  await (await browser)?.close();
});

/** What the back end has answered so far. */
export const requestsOf = (page: Page) =>
  page.evaluate(() => sandbox.tell('requests')) as Promise<RecordedRequest[]>;

/** Waits until the back end has answered a request whose address contains this. */
export const requested = (page: Page, part: string) =>
  eventually(
    async () => (await requestsOf(page)).some(({ path }) => path.includes(part)),
    true,
    `Nobody has asked for ${part}`,
  );
