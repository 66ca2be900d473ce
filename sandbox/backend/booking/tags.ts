/*
 * Lists the tags that can be put on bookings, and sets or clears the tag of one booking. Both
 * services draw on tagsOf, so a booking accepts only a tag found for its own customer and company.
 * Setting a tag moves the booking's updated_at, from which the list derives when a tag was last
 * used.
 */
import { tagOf, tagsOf } from '@sandbox/world/booking/tags';
import { bodyOf, customerOf, isForeignCompany, must, service } from '../common';
import { ownBooking } from './access';

/** gateway/v1/catalog: the tags that a customer or her company sorts bookings by. */
export const tagList = service();

tagList.get('/customers/me/sub_accounts', (c) => {
  const { id } = customerOf(c);
  const { company_id, sort_by = 'position', sort_dir = 'asc' } = c.req.query();
  must(!isForeignCompany(c, company_id), 403, 'You do not belong to this company');
  const bookings = [...c.env.world.bookings.values()];
  // The leading 0 keeps Math.max from returning -Infinity when there are no bookings; the caller
  // turns 0 into null.
  const lastUseOf = (tagId: number) =>
    Math.max(
      0,
      ...bookings.map((one) =>
        one.sub_account_tag?.sub_account_id === tagId ? one.updated_at : 0,
      ),
    );
  const data = tagsOf({ customer_id: id, company_id: Number(company_id) || null }).map((tag) => ({
    ...tag,
    last_used_at: lastUseOf(tag.id) || null,
  }));
  must(
    sort_by === 'name' || sort_by === 'position' || sort_by === 'last_used_at',
    422,
    'Tags cannot be sorted by that',
  );
  const direction = sort_dir === 'desc' ? -1 : 1;
  // A tag never used counts as 0, so it comes first ascending and last descending. Descending,
  // positions 3 and 1 compare as -1 * (3 - 1) = -2, which puts 3 first.
  data.sort((one, other) =>
    sort_by === 'name'
      ? direction * one.name.localeCompare(other.name)
      : direction * ((one[sort_by] ?? 0) - (other[sort_by] ?? 0)),
  );
  return c.json({ data });
});

/** core/api/v3: a booking's tag. Success is the bare number 200. */
export const tagging = service();

tagging.put('/bookings/:id/sub_account_tag', async (c) => {
  const booking = ownBooking(c);
  const { sub_account_tag_attributes: sent } = await bodyOf<{
    sub_account_tag_attributes: { sub_account_id?: unknown };
  }>(c);
  const tag = tagsOf(booking).find(({ id }) => id === Number(sent?.sub_account_id));
  must(tag, 422, 'There is no such sub-account');
  booking.sub_account_tag = tagOf(booking, tag);
  booking.updated_at = c.env.world.clock.now();
  return c.json(200);
});

tagging.delete('/bookings/:id/sub_account_tag', (c) => {
  const booking = ownBooking(c);
  must(booking.sub_account_tag, 404, 'This booking has no tag');
  booking.sub_account_tag = null;
  return c.json(200);
});
