// Ways to wait that hold on a busy machine too, where everything takes longer than it should.
import assert from 'node:assert/strict';
import { setTimeout as pause } from 'node:timers/promises';
import { isDeepStrictEqual } from 'node:util';
import type { Locator, Page } from 'playwright-core';

/** Well over the app's own longest wait: ten seconds after a payment. */
export const PATIENCE = 25_000;

/** Begins what a journey says when the app crashed, or asked for what nobody knows. */
export const APP_AT_FAULT = 'The app is at fault, however slow the machine';

/** Reads again and again, until it reads what is wanted. */
export const eventually = async <Value>(
  read: () => Value | Promise<Value>,
  wanted: Value,
  complaint?: string,
) => {
  const end = Date.now() + PATIENCE;
  let value = await read();
  while (!isDeepStrictEqual(value, wanted) && Date.now() < end) {
    await pause(50);
    value = await read();
  }
  // A message that is given as undefined would hide the two values.
  if (complaint) assert.deepEqual(value, wanted, complaint);
  else assert.deepEqual(value, wanted);
};

/** By the page's own timer: the app's shorter ones have run by then, and their work is drawn. */
export const letPass = (page: Page, milliseconds: number) =>
  page.evaluate(
    (wait) => new Promise((done) => setTimeout(() => requestAnimationFrame(done), wait)),
    milliseconds,
  );

/** Where something lies once it has stopped moving. */
export const restingPlace = async (thing: Locator) => {
  let last: unknown;
  await eventually(
    async () => {
      const before = last;
      await letPass(thing.page(), 100);
      last = await thing.boundingBox();
      return last !== null && isDeepStrictEqual(last, before);
    },
    true,
    `${thing} does not come to rest`,
  );
  return (await thing.boundingBox()) ?? assert.fail();
};

/** Keeps back the requests whose path ends so. `release` gives way once the app has an answer. */
export const holdRequests = async (page: Page, end: string, options?: { times: number }) => {
  const isHeld = (address: URL | string) => new URL(address).pathname.endsWith(end);
  let isAsked = false;
  const released = Promise.withResolvers<void>();
  await page.route(
    isHeld,
    async (route) => {
      isAsked = true;
      await released.promise;
      await route.continue();
    },
    options,
  );
  const release = async () => {
    const answered = page.waitForResponse((reply) => isHeld(reply.url()));
    released.resolve();
    await (await answered).finished();
  };
  return { asked: () => eventually(() => isAsked, true, `Nobody has asked for ${end}`), release };
};
