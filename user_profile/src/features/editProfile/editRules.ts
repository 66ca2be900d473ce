/*
 * Holds the rules of the edit form: which fields it has, which are required, and how they become a
 * request.
 */
import type { UserInfo } from '@common/state/types';
import type { ImageFile } from '@common/utils/pickedImage';
import type { ProfileEdit } from '@profile/state/types';

export type ProfileForm = Record<
  'firstName' | 'lastName' | 'businessName' | 'email',
  string | null | undefined
>;

/** Signed in, and still without an e-mail address. */
export const isPartialAccount = ({ id, access_token, email }: UserInfo) =>
  Boolean(id && access_token && !email);

export const REQUIRED = ['firstName', 'lastName', 'email'] as const;

/**
 * The e-mail and the fields after it go along only for a partial account. For a full one the
 * spread of `false` adds nothing, though `form.email` has a value.
 */
export const toEditRequest = (
  user: UserInfo,
  form: ProfileForm,
  avatar?: ImageFile,
): ProfileEdit => ({
  first_name: form.firstName,
  last_name: form.lastName,
  business_name: form.businessName,
  avatar,
  ...(isPartialAccount(user) && {
    email: form.email,
    phone: user.phone,
    country_code: user.country_code,
    show_changes: 'true',
    device_token: '32bytes',
  }),
});
