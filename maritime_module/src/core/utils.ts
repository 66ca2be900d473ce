import type { UserInfo } from '@common/state/types';
import { convertJSON as parseText } from '@common/utils/convertJSON';
import { countryDialCode } from '@common/utils/countries';
import * as phones from '@common/utils/phone';
import type { KeyOf, Values } from '../lang/instance';
import type { MaritimeMessages } from '../lang/messages/en';
import { appConfig } from './appConfig';

export { forHost as convertDataSendNative } from '@common/platform/hostModules';
export { checkBpUser as isBpUser, getCompanyId, isLoggedUser } from '@common/state/business';
export { delay } from '@common/utils/delay';

/** Reads a launch value or a host answer. Broken text and no value at all give an empty record. */
export const convertJSON = <Value = Record<string, unknown>>(value: unknown = {}) =>
  parseText(value) as Value | null;

/** A reference list is loaded only while it has no entry. */
export const shouldUpdateData = (list: unknown) => !Array.isArray(list) || list.length === 0;

/** The number's own calling code, or else the module's country's. */
export const getDialCodeFromPhone = (phone?: string | null) =>
  phones.getDialCodeFromPhone(phone ?? '', appConfig.countryCode);

export const getPhoneWithoutDialCode = (phone?: string | null) =>
  phones.getPhoneWithoutDialCode(phone ?? '');

/** "ID" for "62". */
export const getCountryCodeByDialCodeV2 = (dialCode: string | number | null = '84') =>
  countryDialCode.find(({ dial_code }) => dial_code === `+${dialCode}`)?.code ?? '';

type Contact = {
  contactName?: string | null;
  contactPhone?: string | null;
  contactDialCode?: string | null;
};

/** Whether a contact is the customer themselves. */
export const isAddMe = ({ user, ...contact }: Contact & { user?: UserInfo | null }) =>
  contact.contactName === user?.name &&
  contact.contactPhone === getPhoneWithoutDialCode(user?.phone) &&
  contact.contactDialCode === getDialCodeFromPhone(user?.phone);

export type TextPart = { text: string; link?: string };

/** A server's text in one part, or in three around the first place where its link text stands. */
export const splitAtLink = (
  locale?: { text?: string | null; urlText?: string | null; urlLink?: string | null } | null,
): TextPart[] => {
  const text = locale?.text ?? '';
  const linkText = locale?.urlText;
  const start = linkText ? text.indexOf(linkText) : -1;
  if (!linkText || start < 0) return [{ text }];
  return [
    { text: text.slice(0, start) },
    { text: linkText, link: locale.urlLink ?? undefined },
    { text: text.slice(start + linkText.length) },
  ];
};

/** One of the general messages, which load with the first. The screens' texts are in ../translate. */
export const translate = (key: KeyOf<MaritimeMessages>, values?: Values): string => {
  const { maritimeMessagesI18n }: typeof import('../lang/messages') = require('../lang/messages');
  return maritimeMessagesI18n.t(key, { ...values });
};
