/*
 * Fills the package step of a sea-freight booking and checks the draft that Next sends. Packages
 * are addressed by their position in the list, which shifts when one is removed, while weights,
 * commodities and files must stay with their own package. Both journeys therefore add, copy and
 * remove cards, then compare the draft row by row. The second does so while uploads are still
 * unanswered.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { journey, requestsOf } from './journey';
import { measurePackage, toShipmentStepTwo } from './shipment';
import { control, onScreen, shown, tap } from './steps';
import { eventually, holdRequests, restingPlace } from './waiting';

/**
 * Compares the card with the list once both are at rest, allowing less than 2 pixels of
 * difference. The message counts packages from one, the index from zero.
 */
const atTop = (page: Page, index: number) =>
  eventually(
    async () => {
      const list = await restingPlace(control(page, 'packageList'));
      const card = await restingPlace(control(page, `packageRow_${index}`));
      return Math.abs(card.y - list.y) < 2;
    },
    true,
    `Package ${index + 1} does not come to the top`,
  );

const choose = async (page: Page, index: number, entry: 'duplicate' | 'remove') => {
  await tap(page, `btnPackageMenu_${index}`);
  await tap(page, `btnOption_${entry}`);
};

const attach = async (page: Page, index: number, name: string) => {
  await tap(page, `btnFile_${index}_0`);
  // Listening for the chooser begins before the press that opens it, or the event could be missed.
  const chooser = page.waitForEvent('filechooser');
  await tap(page, 'btnSelectFiles');
  await (await chooser).setFiles({ name, mimeType: 'application/pdf', buffer: Buffer.alloc(100) });
};

type Sent = { weight: number; commodityId: unknown; itemAttachmentFiles: { fileName: string }[] };

/** Presses Next, and gives what the draft was made of. */
const send = async (page: Page) => {
  await tap(page, 'btnNextStepTwo');
  await onScreen(page, 'BookingStep3');
  // Takes the first draft of the journey, so this helper suits a journey that sends once.
  const draft = (await requestsOf(page)).find(({ path }) => path.endsWith('/lcl/booking'));
  // Each package becomes a row of weight, commodity and file names, such as 40, 1, "invoice.pdf".
  // Without a draft the journey fails here.
  return ((draft ?? assert.fail()).body as { items: Sent[] }).items.map((item) => [
    item.weight,
    Number(item.commodityId),
    ...item.itemAttachmentFiles.map((file) => file.fileName),
  ]);
};

journey('Next leads to the package that lacks its weight', {}, async ({ page }) => {
  await toShipmentStepTwo(page);
  await measurePackage(page, 0, '40');
  await tap(page, 'btnAddPackage');
  await atTop(page, 1);
  // The other measures are filled in, so the weight alone is lacking.
  await measurePackage(page, 1, '');
  // Moves down to the summary first, so that the package's return to the top is the work of Next.
  await control(page, 'cargoSummary').scrollIntoViewIfNeeded();
  await tap(page, 'btnNextStepTwo');
  await shown(page, 'Min weight is 1.').waitFor();
  await atTop(page, 1);
  // A decimal comma is accepted: the draft below carries 12.5.
  await measurePackage(page, 1, '12,5');

  await tap(page, 'btnCommodity_1');
  const search = await restingPlace(control(page, 'commoditySearch'));
  const field = await restingPlace(control(page, 'btnCommodity_1'));
  assert.ok(Math.abs(search.y - field.y) <= 2, 'The commodities do not lie over their field');
  await shown(page, 'Furniture').click();

  // The weights 40 and 12.5 become 40, 12.5, 40, as the copy goes to the end. Removing the first
  // leaves 12.5 and 40, so the file attached at position 1 belongs to the copy.
  await choose(page, 0, 'duplicate');
  await atTop(page, 2);
  await choose(page, 0, 'remove');
  await control(page, 'package_2').waitFor({ state: 'detached' });
  await attach(page, 1, 'invoice.pdf');
  await shown(page, 'invoice.pdf').waitFor();
  assert.deepEqual(await send(page), [
    [12.5, 4],
    [40, 1, 'invoice.pdf'],
  ]);
});

journey(
  'Uploads follow their cards and copies, and go with a removed one',
  {},
  async ({ page }) => {
    await toShipmentStepTwo(page, 'port');
    await measurePackage(page, 0, '10');
    for (const index of [1, 2]) {
      await tap(page, 'btnAddPackage');
      await atTop(page, index);
      // Gives 20 and 30, so that each package can be told by its weight.
      await measurePackage(page, index, `${index + 1}0`);
    }
    const uploads = await holdRequests(page, '/uploader/temporary');
    await attach(page, 0, 'first.pdf');
    await attach(page, 2, 'third.pdf');
    // The uploads must be under way before the cards change, as the journey is about answers that
    // arrive late.
    await uploads.asked();
    // From 10, 20, 30 the first goes, taking its upload along. Copying position 1 then gives 20,
    // 30, 30, with the upload of the 30 still pending.
    await choose(page, 0, 'remove');
    await control(page, 'package_2').waitFor({ state: 'detached' });
    await choose(page, 1, 'duplicate');
    await atTop(page, 2);

    await uploads.release();
    await shown(page, 'third.pdf').waitFor();
    const stored = async () => (await requestsOf(page)).filter(({ path }) => /uploader/.test(path));
    // The copy shares its original's upload: two files were attached, and two requests are all
    // there are.
    await eventually(async () => (await stored()).length, 2);
    assert.deepEqual(await send(page), [
      [20, 1],
      [30, 1, 'third.pdf'],
      [30, 1, 'third.pdf'],
    ]);
  },
);
