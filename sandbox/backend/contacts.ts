/*
 * Keeps the saved locations of customers and their companies, with one service for reading and
 * another for changing them. Both work on world.contacts: bookOf selects the private or company
 * book, and knownContact finds a single entry the caller may use. New and edited contacts pass
 * through checked before they reach the world, while copies take their fields from contacts
 * already kept.
 */
import { type Contact, nextContactId } from '@sandbox/world/savedPlaces';
import { settingsFor } from '@sandbox/world/settings';
import type { Context } from 'hono';
import pick from 'lodash/pick.js';
import {
  bodyOf,
  companyOf,
  customerOf,
  isForeignCompany,
  listOf,
  must,
  service,
  signedIn,
} from './common';
import type { Env } from './sandbox';

/** The caller's personal locations, or those of one of her companies. */
const bookOf = (c: Context<Env>, companyId: unknown) => {
  // A company's book is shared by its members, whoever saved the entry. Without a company only the
  // caller's own private contacts are left.
  must(!isForeignCompany(c, companyId), 403, 'You do not belong to this company');
  return c.env.world.contacts.filter(({ company_id, customer_id }) =>
    Number(companyId)
      ? company_id === Number(companyId)
      : !company_id && customer_id === customerOf(c).id,
  );
};

/**
 * A contact that doesn't exist and one that belongs to somebody else get the same 404.
 */
export const knownContact = (c: Context<Env>, id: unknown = c.req.param('id')) => {
  const contact = c.env.world.contacts.find((one) => one.id === Number(id));
  const isHers = contact?.company_id
    ? companyOf(c, contact.company_id)
    : contact?.customer_id === customerOf(c).id;
  must(contact && isHers, 404, 'Saved location not found');
  return contact;
};

const find = (c: Context<Env>) => {
  // An empty search text matches every contact of the book, and a missing or zero per_page means
  // no limit.
  const { search_text = '', per_page, company_id } = c.req.query();
  const text = search_text.toLowerCase();
  return bookOf(c, company_id)
    .filter(({ location_name, address, name }) =>
      [location_name, address, name].some((field) => field.toLowerCase().includes(text)),
    )
    .slice(0, Number(per_page) || undefined);
};

/** Position and phone come with the detail only. */
const LISTED = ['id', 'location_name', 'address', 'name', 'company_id'];

const search = (c: Context<Env>) => {
  // The caller may name the fields she wants, which can include those left out of the default
  // list.
  const only = listOf(c, 'only');
  return c.json({ data: find(c).map((contact) => pick(contact, only.length ? only : LISTED)) });
};

/** gateway/v1/catalog/contacts: reads the saved locations */
export const contacts = service();
// The guard must be registered before the routes, since Hono runs handlers in that order.
contacts.use(signedIn);
// This has to precede /:id, or the word search would be read as an id and end in a 404.
contacts.get('/search', search);
contacts.get('/:id', (c) => c.json({ object: knownContact(c) }));

/** core/api/v3/contacts: changes them */
export const contactBook = service();
contactBook.use(signedIn);
contactBook.get('/', (c) => c.json({ data: find(c) }));
contactBook.get('/search', search);

const REQUIRED = ['location_name', 'address', 'name', 'phone'] as const;
const OPTIONAL = ['address_detail', 'title', 'email', 'company_name'] as const;

/**
 * A contact doesn't clash with itself, so an edit may keep its name. A new contact has no id yet
 * and is compared with the whole book. Case is ignored: Office and office clash.
 */
const mustBeFree = (book: Contact[], { id, location_name }: Contact) => {
  const isTaken = book.some(
    (other) => other.id !== id && other.location_name.toLowerCase() === location_name.toLowerCase(),
  );
  must(!isTaken, 422, `The name "${location_name}" is already in use`);
};

/** What was sent, laid over what is kept. Fields that the service doesn't know are left out. */
const checked = async (c: Context<Env>, kept: Partial<Contact>) => {
  const sent = await bodyOf<Contact & { contact_type: string }>(c);
  const fields = ['latitude', 'longitude', 'address_components', 'company_id'] as const;
  // The id and customer_id are not among the picked fields, so a request can't change them; they
  // come from what is kept.
  const contact = { ...kept, ...pick(sent, [...REQUIRED, ...OPTIONAL, ...fields]) } as Contact;
  // Private contacts carry null, whether 0, nothing or unreadable text was sent.
  contact.company_id = Number(contact.company_id) || null;
  contact.address_components ??= [];

  must(sent.contact_type === 'normal', 400, 'Say what kind of contact it is');
  for (const field of REQUIRED) must(contact[field]?.trim(), 400, `${field} is missing`);
  must(/^\+\d{7,15}$/.test(contact.phone), 400, 'The phone is not in international form');
  // Number.isFinite doesn't convert, so a coordinate sent as text is refused.
  must(
    [contact.latitude, contact.longitude].every(Number.isFinite),
    400,
    'The position is missing',
  );
  // Besides finding the names in use, bookOf refuses a company that isn't the caller's, which also
  // covers moving a contact to another company.
  mustBeFree(bookOf(c, contact.company_id), contact);
  return contact;
};

contactBook.post('/', async (c) => {
  const contact = await checked(c, { customer_id: customerOf(c).id });
  const object = { ...contact, id: nextContactId(c.env.world.contacts) };
  c.env.world.contacts.push(object);
  return c.json({ object }, 201);
});

contactBook.post('/copy', async (c) => {
  const { company_id, contact_ids } = await bodyOf<{ company_id: number; contact_ids: number[] }>(
    c,
  );
  const { world } = c.env;
  must(Number(company_id) && contact_ids?.length, 400, 'Say which locations, and which company');
  const book = bookOf(c, company_id);
  const settings = { ...settingsFor(customerOf(c).country_code), ...world.settings };
  // A limit that is 0 or unreadable counts as no limit.
  const most = Number(settings.my_locations_maximum_items_to_copy);
  must(!most || contact_ids.length <= most, 422, 'Too many locations at a time');

  // The copies are numbered onward from here: if the next id is 41, three copies get 41, 42 and
  // 43. They are pushed together after the checks, so one refused contact leaves the book as it
  // was.
  const first = nextContactId(world.contacts);
  const copies = contact_ids.map((id, index) => ({
    ...knownContact(c, id),
    id: first + index,
    company_id: Number(company_id),
  }));
  for (const copy of copies) mustBeFree(book, copy);
  world.contacts.push(...copies);
  return c.json({ object: { contact_ids: copies.map(({ id }) => id) } }, 201);
});

contactBook.put('/:id', async (c) => {
  const contact = knownContact(c);
  // The kept object is changed in place, and only once checked has returned, so a refused edit
  // alters nothing.
  return c.json({ object: Object.assign(contact, await checked(c, contact)) });
});

contactBook.delete('/:id', (c) => {
  const { id } = knownContact(c);
  const { world } = c.env;
  world.contacts = world.contacts.filter((other) => other.id !== id);
  // A recent place outlives the contact it came from and loses only its link and saved name.
  for (const recent of world.recentPlaces) {
    if (recent.contact_id === id) Object.assign(recent, { contact_id: null, location_name: null });
  }
  return c.body(null, 204);
});
