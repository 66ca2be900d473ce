/**
 * Supplies the notification categories and builds a fixed set of notifications dated back from a
 * given time. Each entry starts as a delivery message, and a promotion, where there is one,
 * overrides its text, image and actions.
 */
export const CATEGORIES = [
  { categoryKey: 'all', name: 'All', isCheckedByDefault: true },
  { categoryKey: 'bookings', name: 'Bookings', isCheckedByDefault: false },
  { categoryKey: 'promotions', name: 'Promotions', isCheckedByDefault: false },
  { categoryKey: 'payments', name: 'Payments', isCheckedByDefault: false },
];

type Action = { title?: string; value: string; actionType: string };
type Told = { title: string; message: string; image?: string; action?: Action[] };
export type Notification = Told & {
  id: number;
  categoryKey: string;
  createdAt: string;
  isRead: boolean;
};

/**
 * Without a title the key is still there, holding undefined.
 */
const link = (page: string, title?: string): Action => ({
  title,
  value: `/pictures/pages/notes/${page}`,
  actionType: 'link',
});

const PROMOTIONS: Told[] = [
  {
    title: 'Box trucks for less this week',
    message: 'Book a box truck before Sunday and save a tenth of the fare.',
    image: '/pictures/pages/banner.svg',
    action: [{ ...link('demand'), actionType: 'default' }, link('demand'), link('terms', 'Terms')],
  },
  {
    title: 'Keep your best drivers',
    message: 'Favourites are asked first when you book.',
    // A picture that is gone.
    image: '/pictures/gone.svg',
    action: [link('drivers', 'How it works'), link('terms', 'Terms'), link('web-app', 'Web app')],
  },
];

/**
 * In seconds, like `now`; the sum is multiplied by 1000 only for `Date`.
 */
const HOUR = 3600;
/**
 * Indexes 0 to 2 are unread: both promotions and the booking between them.
 */
const UNREAD = 3;

/** The newest first, and enough for three pages. Nothing is about payments. */
export const seedNotifications = (now: number): Notification[] =>
  Array.from({ length: 24 }, (_, index) => {
    // Odd indexes give a fraction and so find nothing. Index 0 takes the first promotion, 2 the
    // second, and from 4 on the array has ended; spreading undefined then leaves the defaults in
    // place.
    const promotion = PROMOTIONS[index / 2];
    return {
      id: 9024 - index,
      categoryKey: promotion ? 'promotions' : 'bookings',
      title: 'Your goods have been delivered',
      message: `Booking #${790_024 - index} is complete. Thank you for booking with us.`,
      action: [],
      ...promotion,
      // With microseconds, which a client that rewrites the time would lose.
      createdAt: new Date((now - (index * 9 + 1) * HOUR) * 1000).toISOString().replace('Z', '417Z'),
      isRead: index >= UNREAD,
    };
  });
