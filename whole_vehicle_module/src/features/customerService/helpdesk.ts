/*
 * Finds the helpdesk account a customer's ticket goes to and turns it into a host, a Basic
 * authorization header and the extra fields that market's tickets carry. getHelpdesk asks
 * chooseAccount for an account and a market, then lets ROUTING build the fields from the account
 * and the customer's email. Outside production no market is given, so the ticket gets no extra
 * fields.
 */
import { device } from '@common/platform/device';
import { isProd } from '@common/utils/application';
import deployment from 'deployment-settings';

type Market = 'ph' | 'th' | 'id';

type Account = {
  host?: string;
  user?: string;
  password?: string;
  groupId?: number;
  responderId?: number;
  /** Whose kind of ticket the second brand's account takes. */
  routing?: string;
};

/** deployment/README.md describes them. */
type Accounts = Partial<Record<Market | 'nonProduction' | 'quelvantrope', Account>>;

/**
 * 'TH' gives 'th'; 'vn', an empty code and a missing one all fall to 'id'.
 */
const marketOf = (code = ''): Market => {
  const market = code.toLowerCase();
  return market === 'ph' || market === 'th' ? market : 'id';
};

/** Each market's helpdesk sorts its tickets by fields of its own. */
const ROUTING: Record<Market, (account: Account, email: string) => object> = {
  ph: ({ groupId, responderId }, email) => ({
    group_id: groupId,
    responder_id: responderId,
    type: 'Others',
    custom_fields: { requester: 'Others', driver_incident: false, email },
  }),
  th: ({ groupId }) => ({
    group_id: groupId,
    type: 'Manual Recovery- Successful',
    custom_fields: { requester_email: 'na', requester: 'None-Business Customer' },
  }),
  id: ({ groupId, responderId }) => ({
    group_id: groupId,
    responder_id: responderId,
    type: 'Hotline-Freshdesk Shuttle',
    custom_fields: { requester_email: 'na', requesters_name: 'Reguler Customer' },
  }),
};

const chooseAccount = (country?: string): { account?: Account; market?: Market } => {
  const accounts: Accounts = deployment.helpdesk ?? {};
  if (!isProd()) return { account: accounts.nonProduction };
  if (device.bundleId().includes('karvellon')) {
    return { account: accounts[marketOf(country)], market: marketOf(country) };
  }
  // The customer's country plays no part here: the account's own routing picks the fields, and
  // 'ph' stands in when it has none.
  return {
    account: accounts.quelvantrope,
    market: marketOf(accounts.quelvantrope?.routing ?? 'ph'),
  };
};

/**
 * btoa takes only characters up to code 255, so the text goes through its UTF-8 bytes first: 'é'
 * becomes the bytes C3 A9 and then 'w6k='.
 */
const toBase64 = (text: string) => btoa(String.fromCharCode(...new TextEncoder().encode(text)));

/** Where this build files the tickets of a country's customers. Throws when it has no account. */
export const getHelpdesk = (country: string | undefined, email: string) => {
  const { account, market } = chooseAccount(country);
  if (!account?.host || !account.user) throw new Error('This build has no helpdesk account');
  return {
    host: account.host,
    authorization: `Basic ${toBase64(`${account.user}:${account.password ?? ''}`)}`,
    routing: market && ROUTING[market](account, email),
  };
};
