import { journey } from './journey';
import { goBack, onScreen, shown } from './steps';
import { seededShipment } from './world';

for (const os of ['android', 'ios'] as const) {
  journey(
    `A push opens a shipment, and back leads to My bookings (${os})`,
    { os },
    async ({ page }) => {
      await onScreen(page, 'portal_module.PortalScreen');
      await page.evaluate(
        (id) =>
          sandbox.host.emit('NATIVE/PUSH_NOTIFICATION_EVENT_LCL_BOOKING', {
            navigationConfig: { module: 'maritime_module', stack: 'Full_receipt' },
            booking: { booking_id: id },
          }),
        seededShipment('atSea'),
      );
      await onScreen(page, 'Full_receipt');
      await shown(page, seededShipment('atSea')).waitFor();
      await goBack(page);
      await onScreen(page, 'MyBookingsScreen');
    },
  );
}
