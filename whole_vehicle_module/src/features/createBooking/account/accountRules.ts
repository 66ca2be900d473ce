import { selectCompanyId } from '@common/state/business';
import { useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';

const DEFAULT_LIMIT = 15;

type Account = Pick<RootState, 'user' | 'setting'>;

const getLimitSetting = ({ user, setting: { serverConfig } }: Account) => {
  const companyId = selectCompanyId({ user });
  if (!user.employs?.length || !companyId) {
    return serverConfig.customer_number_dropping_of_destination;
  }
  const company = serverConfig.joined_companies?.find(({ id }) => isSameId(id, companyId));
  return company?.business_account_number_dropping_of_destination;
};

/** How many destinations a booking of this account may have, the return leg included. */
export const getDestinationLimit = (state: Account) =>
  Number(getLimitSetting(state)) || DEFAULT_LIMIT;

/** The country whose way of writing prices holds for the booking, in lower case. */
export const getCountryCode = ({ vehicle: { firstStep } }: Pick<RootState, 'vehicle'>) =>
  (
    firstStep.pickupLocation.countryCode ||
    firstStep.serviceSetting?.country_code ||
    ''
  ).toLowerCase();

export const useCountryCode = () => useAppSelector(getCountryCode);
