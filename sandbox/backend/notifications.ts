/*
 * Serves a customer's notifications by category, page by page, and marks them as read. The routes
 * for lists, counts and marking go through noticesOf, which checks the caller and the category and
 * fills the customer's list on first use.
 */
import { CATEGORIES, seedNotifications } from '@sandbox/world/notifications';
import type { Context } from 'hono';
import { bodyOf, customerOf, must, service } from './common';
import type { Env } from './sandbox';

const PER_PAGE = 10;

const checkCaller = (c: Context<Env>) => {
  const { id, country_code } = customerOf(c);
  must(c.req.header('country-code')?.toUpperCase() === country_code, 400, 'Say which country');
  return id;
};

const noticesOf = (c: Context<Env>, key: unknown) => {
  const id = checkCaller(c);
  must(
    CATEGORIES.some(({ categoryKey }) => categoryKey === key),
    422,
    'There is no such category',
  );
  const { world } = c.env;
  // Seeded once per customer; later calls find the same objects, with their read marks.
  world.notifications[id] ??= seedNotifications(world.clock.now());
  return world.notifications[id].filter(({ categoryKey }) => key === 'all' || key === categoryKey);
};

/** gateway/v1/notifications */
export const notifications = service();

notifications.get('/categories', (c) => {
  checkCaller(c);
  return c.json(CATEGORIES);
});

notifications.get('/settings', (c) =>
  c.json({ unreadNumber: noticesOf(c, 'all').filter(({ isRead }) => !isRead).length }),
);

notifications.get('/', (c) => {
  const { categoryKey, createdAt } = c.req.query();
  const all = noticesOf(c, categoryKey);
  // The app sends the time of the last notice it has. A match at index 9 starts the next page at
  // 10; no match gives 0, which is an error only if a time was sent.
  const start = all.findIndex((one) => one.createdAt === createdAt) + 1;
  must(createdAt === undefined || start, 422, 'No notification has this time');
  return c.json(all.slice(start, start + PER_PAGE));
});

notifications.put('/mark_as_read', async (c) => {
  const { categoryKey } = await bodyOf(c);
  must(categoryKey !== 'all', 422, 'Name no category to mark them all');
  // The filter copies the list but not its notices, so this changes the stored ones.
  for (const notice of noticesOf(c, categoryKey ?? 'all')) notice.isRead = true;
  return c.json({ success: true });
});
