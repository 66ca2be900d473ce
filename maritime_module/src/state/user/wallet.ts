import { Axios } from '@common/api/httpClient';
import { createAppOperation } from '@common/state/store';
import { MARITIME_COUNTRY } from '@maritime/core/constants';
import { MARITIME_API_URL, productHeader } from '@maritime/core/endpoints';

export const getEWalletApi = ({ countryCode }: { countryCode: string }) =>
  Axios.request({
    url: `${MARITIME_API_URL.EWALLET}/credit_amounts`,
    params: { country_code: countryCode },
    headers: { countryCode, ...productHeader },
  });

/** The credit amounts of the customer's wallet, for the caller alone: no slice keeps them. */
export const getEWallet = createAppOperation('MARITIME/USER/FETCH_USER_EWALLET', () =>
  getEWalletApi({ countryCode: MARITIME_COUNTRY }),
);
