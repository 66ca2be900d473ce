/*
 * Lets customers read, edit and delete their own account and serves their pictures. Names and
 * addresses are changed on the customer in the world, while password, picture and the mark of
 * deletion sit in a separate account record. Both kinds of edit answer with the fresh profile.
 */
import { type Customer, userRecord } from '@sandbox/world/people';
import type { Context } from 'hono';
import { customerOf, must, service, signedIn } from './common';
import type { Env } from './sandbox';

/** Everybody's, until she changes it. */
const FIRST_PASSWORD = 'sandbox';

const REASONS = [
  { id: 1, name: 'I no longer send goods' },
  { id: 2, name: 'The prices are too high' },
  { id: 3, name: 'I have another account' },
  { id: 4, name: 'I am worried about my privacy' },
];

/**
 * Creates the record on first use and returns the stored object, so callers can write to it
 * directly.
 */
const accountOf = (c: Context<Env>) => (c.env.world.accounts[customerOf(c).id] ??= {});
/** The customer as she has changed herself. */
const personOf = (c: Context<Env>) =>
  c.env.world.customers.find(({ id }) => id === customerOf(c).id) as Customer;
/**
 * The first password holds until the account has one of its own.
 */
const isPassword = (c: Context<Env>, given: unknown) =>
  given === (accountOf(c).password ?? FIRST_PASSWORD);

export const profileRecord = (c: Context<Env>) => {
  const companyId = c.get('caller')?.company?.id;
  // Takes the access token out of the record, so that the profile does not carry it.
  const { access_token: _, ...user } = userRecord(personOf(c), companyId);
  return { ...user, last_login_employ_id: companyId ?? null };
};
const profileOf = (c: Context<Env>) => c.json({ object: profileRecord(c) });

const changePassword = async (c: Context<Env>) => {
  const { current_password, password } = await c.req.json<Record<string, unknown>>();
  must(isPassword(c, current_password), 422, 'Current password is incorrect');
  must(typeof password === 'string' && password.length >= 6, 422, 'Password is too short');
  accountOf(c).password = password;
  return profileOf(c);
};

/**
 * All checks come before the first change, so a refused form leaves the customer as she was.
 */
const edit = async (c: Context<Env>) => {
  const { avatar, ...texts } = await c.req.parseBody();
  const {
    first_name = '',
    last_name = '',
    business_name,
    email,
  } = texts as Record<string, string | undefined>;
  must(first_name.trim() && last_name.trim(), 422, "Name can't be blank");
  must(email === undefined || /^\S+@\S+\.\S+$/.test(email), 422, 'Email is invalid');
  // A file arrives as an object and a plain field as text. Past this check an avatar is a file or
  // missing.
  must(typeof avatar !== 'string', 422, 'Avatar is no picture');

  const customer = personOf(c);
  Object.assign(customer, { first_name, last_name, name: `${first_name} ${last_name}` });
  // A field that was not sent keeps its old value, but an empty business name replaces it.
  customer.business_name = business_name ?? customer.business_name;
  customer.email = email ?? customer.email;
  if (avatar) {
    const account = accountOf(c);
    // The version counts from 1 and ends up in the photo's address, so a new picture has a new
    // address and no cached one is shown in its place.
    const version = (account.avatar?.version ?? 0) + 1;
    account.avatar = { version, type: avatar.type, bytes: await avatar.arrayBuffer() };
    customer.photo_url = `/pictures/avatars/${customer.id}?${version}`;
  }
  return profileOf(c);
};

/**
 * Shared by the question before a deletion and the deletion itself, so both refuse for the same
 * reason.
 */
const mustHaveNoCompany = (c: Context<Env>) =>
  must(
    !customerOf(c).companies.length,
    422,
    'This account cannot be deleted yet\nIt belongs to a company.\nAsk its administrator to remove you first.',
  );
const ME = '/core/api/v3/customers/me';

/** The customer's own account, at the catalogue, core and authentication services. */
export const profile = service();

profile.get('/gateway/v1/catalog/customers/me', signedIn, profileOf);
profile.delete('/auth/api/v2/customers/sign_out', signedIn, (c) => c.json({}));

// One address takes two kinds of edit: JSON changes the password, a form changes the profile.
profile.put(ME, signedIn, (c) =>
  c.req.header('content-type')?.includes('json') ? changePassword(c) : edit(c),
);
profile.get(`${ME}/delete_reason_list`, signedIn, (c) => c.json({ data: REASONS }));
profile.get(`${ME}/delete_message`, signedIn, (c) => {
  mustHaveNoCompany(c);
  return c.json({});
});

profile.delete(`${ME}/delete_account`, signedIn, async (c) => {
  const {
    password,
    delete_reason_ids: ids,
    other_reason,
  } = await c.req.json<Record<string, unknown>>();
  must(isPassword(c, password), 422, '401');
  mustHaveNoCompany(c);
  const areKnown = Array.isArray(ids) && ids.every((id) => REASONS.some((one) => one.id === id));
  // An empty list of reasons passes the check above, but then needs a reason in the customer's own
  // words.
  must(areKnown && (ids.length || other_reason), 422, 'Give a reason');
  // The account is only marked; the customer and her data stay in the world.
  accountOf(c).isDeleted = true;
  return c.json({});
});

/** pictures/avatars */
export const avatars = service();

avatars.get('/:id', (c) => {
  // An id that is no number becomes NaN, finds no account and ends in the 404.
  const avatar = c.env.world.accounts[Number(c.req.param('id'))]?.avatar;
  return avatar ? c.body(avatar.bytes, 200, { 'content-type': avatar.type }) : c.notFound();
});
