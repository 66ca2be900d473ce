import { openAddress } from '@common/platform/openAddress';
import { selectCompanyId } from '@common/state/business';
import type { AppThunk } from '@common/state/types';
import { isProd } from '@common/utils/application';
import deployment from 'deployment-settings';

/** Opens the form in which a deposit is reported, filled with what is known of the customer. */
export const showVerifyDepositThunk = (): AppThunk => (_, getState) => {
  const { id, name, phone, company } = getState().user;
  const companyId = selectCompanyId(getState());
  const query = Object.entries({
    customerId: id,
    customerName: name,
    mobileNumber: phone,
    ...(companyId && { companyId, companyName: company?.name }),
  }).map(([key, value]) => `${key}=${encodeURIComponent(value ?? '')}`);

  const { production, nonProduction } = deployment.wallet.verifyDepositForms;
  openAddress((isProd() ? production : nonProduction) + query.join('&'));
};
