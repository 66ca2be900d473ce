/*
 * Sends the news of a driver's cancellation to the waiting front page and checks, in Indonesian,
 * that it leads into a new booking.
 */
import { journey } from './journey';

const CANCELLED = 800_006;

journey('A cancelled booking can be booked again', { lang: 'id' }, async ({ page }) => {
  await page.getByTestId('front_page').waitFor();
  await page.evaluate((id) => sandbox.news.driverCancelled(sandbox.host, { id }), CANCELLED);
  await page.getByText('Rp 2.500').waitFor();
  await page.getByText(`#${CANCELLED}`).waitFor();
  await page.getByText('Pesanan Baru').click();
  await page.getByText('Langkah 1/3').waitFor();
});
