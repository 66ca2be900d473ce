import { bodyOf, customerOf, must, service } from './common';

const LANGUAGES = ['en', 'th', 'id'];
const OPTIONS = ['customer.send_sms_to_recipients', 'customer.show_phone_number_to_driver'];

/** core/api/v3: the customer's language and options. The app reads them back from its host only. */
export const preferences = service();

preferences.put('/settings/customers', async (c) => {
  customerOf(c);
  const { settings } = await bodyOf<{ settings: Record<string, unknown> }>(c);
  const changes = Object.entries(settings ?? {});
  const areKnown = changes.every(([key, on]) => OPTIONS.includes(key) && typeof on === 'boolean');
  must(changes.length && areKnown, 422, 'There is no such setting');
  return c.json({ object: settings });
});

preferences.put('/customers/me', async (c, next) => {
  const language = c.req.query('language');
  // The profile is edited at the same address.
  if (language === undefined) return next();
  const { id } = customerOf(c);
  must(LANGUAGES.includes(language), 422, 'We do not speak this language');
  return c.json({ object: { id, language } });
});
