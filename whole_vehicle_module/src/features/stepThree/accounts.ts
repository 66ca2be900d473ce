import type { Company, Id, UserInfo } from '@common/state/types';
import { pictureOf } from '@common/utils/pictureOf';
import { Images } from '@vehicle/ui/images';

/** A company without a photo shows none; a person gets the placeholder. */
export const getAvatar = (photo?: string | null, companyTypeId?: Id | null) => ({
  uri: pictureOf(photo) ?? (companyTypeId ? '' : Images.noAvatar),
});

/** One text for each account. The hosts name the personal one by 0, or by the customer's own id. */
export const getAccountKey = (company: Company | null | undefined, user: UserInfo) => {
  const id = String(company?.id || 0);
  return id === String(user.id) && !company?.company_type_id ? '0' : id;
};
