/*
 * Gathers the addresses of the customer requests, spread over three configured services, with the
 * account paths built on one base.
 */
import { env } from '@common/env';

const ME = `${env.CORE_SERVICE_V3}/customers/me`;

export const API_URL = {
  SIGN_OUT: `${env.AUTH_SERVICE_V2}/customers/sign_out`,
  EDIT_USER: ME,
  GET_REASON_LIST: `${ME}/delete_reason_list`,
  DELETE_ACCOUNT: `${ME}/delete_account`,
  CAN_DELETE_ACCOUNT: `${ME}/delete_message`,
  GET_USER_INFO: `${env.CATALOG_V1}/customers/me`,
};
