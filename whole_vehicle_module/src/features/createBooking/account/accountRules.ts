import { getStore, useAppSelector } from '@common/state/store';
import type { ServerConfig, UserInfo } from '@common/state/types';
import { getCompanyId } from '@vehicle/core/account';

const DEFAULT_LIMIT = 15;

const limitFor = (user: UserInfo | undefined, config: ServerConfig) => {
  const companyId = user && getCompanyId({ user });
  if (!user?.employs?.length || !companyId) return config.customer_number_dropping_of_destination;
  const company = config.joined_companies?.find(({ id }) => String(id) === String(companyId));
  return company?.business_account_number_dropping_of_destination;
};

/** How many destinations a booking of this account may have, the return leg included. */
export const getDestinationLimit = (): number => {
  try {
    const { user, setting } = getStore().getState();
    return Number(limitFor(user, setting.serverConfig)) || DEFAULT_LIMIT;
  } catch {
    return DEFAULT_LIMIT;
  }
};

/** The country whose way of writing prices holds for the booking, in lower case. */
export const useCountryCode = () =>
  useAppSelector(({ vehicle: { firstStep } }) =>
    (
      firstStep.pickupLocation.countryCode ||
      firstStep.serviceSetting?.country_code ||
      ''
    ).toLowerCase(),
  );
