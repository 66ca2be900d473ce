import { journey } from './journey';
import { goBack, onScreen, shown } from './steps';

for (const os of ['android', 'ios'] as const) {
  journey(`A push opens a shipment, and back leads out of it (${os})`, { os }, async ({ page }) => {
    await onScreen(page, 'portal_module');
    await page.evaluate(() =>
      sandbox.host.emit('NATIVE/PUSH_NOTIFICATION_EVENT_LCL_BOOKING', {
        navigationConfig: { module: 'maritime_module', stack: 'Full_receipt' },
        booking: { booking_id: 'shipment-1' },
      }),
    );
    await onScreen(page, 'Full_receipt');
    await shown(page, 'shipment-1').waitFor();
    await goBack(page);
    await onScreen(page, 'portal_module');
  });
}
