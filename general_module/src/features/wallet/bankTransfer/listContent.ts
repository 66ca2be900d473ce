/*
 * Turns the customer's bank details and the wallet's country into a flat list of rows for
 * DirectBankContent to draw. The country picks one of three layouts, and the accounts are prepared
 * beforehand because two of them share these rows.
 */
import { FONTS } from '@common/ui/fonts';
import { translate } from '@general/translate';
import deployment from 'deployment-settings';
import type { CreditInfo } from '../state/answers';
import type { WalletRecord } from '../types';

/**
 * A missing value is an empty content, never undefined, and the components test for that. Only
 * copyContent rows carry a title and its font.
 */
export type ContentRow = {
  type: 'content' | 'centerContent' | 'copyTitle' | 'copyContent' | 'title';
  content: string;
  title?: string;
  titleFont?: string;
};

/**
 * Callers compare with lower-case codes, so 'TH' becomes 'th' here. No wallet counts as 'ph'.
 */
export const transferCountry = (wallet?: WalletRecord) =>
  wallet ? wallet.countryCode.toLowerCase() : 'ph';

/**
 * Null and undefined become an empty string, where String alone would show the words 'null' or
 * 'undefined'.
 */
const textOf = (value?: string | null) => String(value ?? '');
const centred = (content: string): ContentRow => ({ type: 'centerContent', content });
/**
 * Without content this is a caption only, as above the account numbers.
 */
const captioned = (title: string, content = ''): ContentRow => ({
  type: 'copyContent',
  title,
  titleFont: FONTS.ITALIC,
  content,
});

/** How money is transferred in the wallet's country. */
export const listContent = (customer?: CreditInfo, wallet?: WalletRecord): ContentRow[] => {
  // Missing bank details give an empty list of accounts, and the texts around it remain.
  const bank = customer?.kvln_bank_information;
  const accounts = (bank?.account_numbers ?? []).map(
    (account): ContentRow => ({
      type: 'copyContent',
      title: textOf(account?.bank_name),
      content: textOf(account?.bank_account),
    }),
  );

  // Any country other than 'th' and 'ph' gets the virtual account.
  switch (transferCountry(wallet)) {
    case 'th':
      return [
        centred(translate('walletDetail.transferMoneyToOurBankAccount')),
        centred(deployment.wallet.thaiBeneficiary),
        ...accounts,
        centred(translate('walletDetail.tapChatToShare')),
      ];
    case 'ph':
      return [
        { type: 'content', content: translate('walletDetail.textAddFundsContentPH') },
        { type: 'title', content: translate('walletDetail.ourBankInformation') },
        captioned(translate('textBeneficiaryName'), textOf(bank?.beneficiary_name)),
        captioned(translate('textAccountNumber')),
        ...accounts,
      ];
    default:
      return [
        centred(translate('walletDetail.depositBCASub-account')),
        { type: 'copyTitle', content: textOf(customer?.bca_virtual_account) },
        centred(translate('walletDetail.txt_give_us_minutes_add_fund_indo')),
      ];
  }
};
