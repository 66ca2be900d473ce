/*
 * Checks the form for returned documents and cash on delivery in its two places: inside a new
 * booking, reached by `goToDocumentReturn`, and on an existing one, opened by `view`. In both,
 * `stop` picks out one stop by its position from 0, and `closed` waits until a confirmed form has
 * gone. What was entered is then looked up again, on the reopened form, on the screen or in the
 * stored booking.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { goToDocumentReturn } from './booking';
import { journey, requested } from './journey';
import { control, goBack, openBooking, STEP_ONE, shown, tap } from './steps';
import { recordOf, seededId } from './world';

const EMPLOYEE = { ...STEP_ONE, user: 'employee' } as const;

const stop = (page: Page, position: number) => control(page, `cpod_stop_${position}`);
/**
 * Several buttons may share this id, for which `waitFor` alone would raise an error. With
 * `first()` the wait ends when none of them is left.
 */
const closed = (page: Page) =>
  page.getByTestId('btn_confirm').first().waitFor({ state: 'detached' });

const view = async (page: Page, id: number) => {
  await openBooking(page, id);
  // The route below is given no booking id, so the detail must have loaded its booking before the
  // form is opened on top of it.
  await requested(page, `bookings/${id}`);
  await page.evaluate(() =>
    sandbox.openRoute('document_return', { navigateFromDetail: true, mode: 'view' }),
  );
  await stop(page, 0).waitFor();
};

journey('Cash on delivery needs an amount', { ...EMPLOYEE, company: 2 }, async ({ page }) => {
  await goToDocumentReturn(page);
  await stop(page, 1).getByTestId('cb_cod').click();
  // Confirming without an amount must leave the form open with an error, which is gone again once
  // an amount is typed.
  await tap(page, 'btn_confirm');
  await control(page, 'edt_cod_amount_error').waitFor();

  // Typed key by key, as a person would do it, so that the field can group the digits while they
  // come in: 150000 reads 150.000 when the form is reopened.
  await control(page, 'edt_cod_amount').pressSequentially('150000');
  await page.getByTestId('edt_cod_amount_error').waitFor({ state: 'detached' });
  await tap(page, 'btn_confirm');
  await closed(page);
  await control(page, 'document_return_row').getByText(/Rp \d/).click();
  assert.equal(await control(page, 'edt_cod_amount').inputValue(), '150.000');
});

journey(
  'The return address outlasts its last stop',
  { ...EMPLOYEE, company: 1 },
  async ({ page }) => {
    await goToDocumentReturn(page);
    await tap(page, 'tv_address');
    await shown(page, 'Shop').click();
    // The chosen address does not supply a city, so the error has to show before the remaining
    // fields are filled by hand.
    await page.getByTestId('edt_city_error').waitFor();
    const typed = {
      tv_recipient_name: 'Accounts',
      ed_phone_number: '81234567890',
      edt_city: 'Jakarta Barat',
      edt_state: 'DKI',
      tv_postal_code: '11120',
    };
    for (const [field, text] of Object.entries(typed)) await control(page, field).fill(text);
    // The address came from a choice and not from this journey's own text, so it is taken from the
    // screen for the later comparison.
    const address = await control(page, 'tv_address').innerText();
    const isKept = async () => {
      assert.equal(await control(page, 'tv_address').innerText(), address);
      for (const [field, text] of Object.entries(typed)) {
        assert.equal(await control(page, field).inputValue(), text);
      }
    };

    // Both stops are ticked on arrival, so these clicks clear them. The address section leaves
    // with the last tick, and ticking one stop again must bring it back with everything that was
    // typed.
    for (const position of [0, 1]) await stop(page, position).getByTestId('cb_pod').click();
    await page.getByTestId('ll_document_return_info').waitFor({ state: 'detached' });
    await stop(page, 1).getByTestId('cb_pod').click();
    await control(page, 'll_document_return_info').waitFor();
    await isKept();

    await tap(page, 'btn_confirm');
    await closed(page);
    // The second look goes through the row in the booking, which shows that the address also
    // survives confirming and reopening the form.
    await tap(page, 'document_return_row');
    await control(page, 'll_document_return_info').waitFor();
    await isKept();
  },
);

journey('A booking shows the proofs of the stops that are done', STEP_ONE, async ({ page }) => {
  await view(page, seededId('severalStops'));
  // Three stops stand for three cases: proofs that have been uploaded, a stop that asks for
  // nothing, and one whose proof is still awaited although its amount is known.
  await stop(page, 1).getByText('2 Photos').waitFor();
  await stop(page, 2).getByText('No Document Return or COD').waitFor();
  await stop(page, 4).getByText("Driver hasn't uploaded the proof").waitFor();
  assert.equal(await stop(page, 4).getByTestId('tv_cod_amount').innerText(), '1.020.000');
  await stop(page, 1).getByRole('button', { name: 'Photo 2' }).click();
  await page.getByRole('dialog').waitFor();
});

journey('An accepted booking gets cash on delivery', STEP_ONE, async ({ page }) => {
  const id = seededId('accepted');
  await view(page, id);
  await tap(page, 'btn_edit');
  await stop(page, 2).getByTestId('cb_cod').click();
  await control(page, 'edt_cod_amount').pressSequentially('75000');
  // The note has to be long enough to be cut short on the stop, or there would be no "More" to
  // click below.
  const note = 'Ask for Mrs Dewi at the side door, and count the money in front of her, please.';
  await control(page, 'tv_note').fill(note);
  await tap(page, 'btn_confirm');
  await closed(page);

  await stop(page, 2).getByText('75.000').waitFor();
  await stop(page, 2).getByText('More').click();
  await stop(page, 2).getByText('More').waitFor({ state: 'detached' });
  // The store holds the plain number and the whole note, whereas the screen shows 75.000 and at
  // first a shortened text.
  const saved = (await recordOf(page, id)).locations[2];
  assert.deepEqual([saved?.cod_invoice_fees, saved?.cod_note], [75_000, note]);
  // Confirming has led back to the reading view, so a single step back must close the form
  // altogether.
  await goBack(page);
  await page.getByTestId('document_return').waitFor({ state: 'detached' });
});
