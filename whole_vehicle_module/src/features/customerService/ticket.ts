/*
 * Turns the contact form into the body of a helpdesk ticket: an HTML description that looks like
 * an offline chat message, and a plain subject. buildTicket names the requester once for both,
 * with the app version attached, and escapes only what goes into the HTML.
 */
import { isProd } from '@common/utils/application';
import { now } from '@common/utils/now';
import { myMoment } from '@vehicle/booking/dates';

export type TicketForm = Record<'fullName' | 'emailAddress' | 'phoneNumber' | 'message', string>;

export type CustomerServiceTicket = {
  description: string;
  subject: string;
  priority: number;
  source: number;
  status: number;
  email: string;
  phone: string;
};

const ENTITIES: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

/**
 * One pass over the text, so the ampersand of an inserted entity is not escaped again: a less-than
 * sign ends as &lt; and not as &amp;lt;.
 */
const escapeHtml = (text: string) => text.replace(/[&<>"']/g, (sign) => ENTITIES[sign] ?? sign);

/** Drawn as the helpdesk draws a chat. Both texts must be escaped. */
const describe = (name: string, message: string) =>
  [
    `<div>Created via Chat. Offline message from ${name}.<br>\n</div>\n`,
    '<div class="conversation_wrap">',
    '<table style="width:100%;font-size:12px;border-spacing:0;margin:0;border-collapse:collapse">',
    '<tr style="border-top:1px solid #eee;background:rgba(255,255,255,0.5)">',
    '<td style="width:50px;vertical-align:top">',
    '<img src="/images/fillers/profile_blank_thumb.gif" alt=""',
    ' style="width:30px;border-radius:4px;float:left;border:1px solid #eaeaea"></td>',
    `<td style="width:80%;vertical-align:top"><b style="color:#666">${name}</b>`,
    `<div style="margin-top:2px;line-height:18px;color:#777">${message}</div></td>`,
    '<td style="vertical-align:top"> </td>',
    '</tr></table></div>',
  ].join('');

export const buildTicket = (form: TicketForm, version: string): CustomerServiceTicket => {
  // Ana on version 5.1 becomes 'Ana/v5.1' in production and 'Ana/v5.1(5.1)' elsewhere.
  const requester = `${form.fullName}/v${version}${isProd() ? '' : `(${version})`}`;
  // Ends with the offset from UTC, such as +07:00, so the moment stays clear to a reader in
  // another time zone.
  const time = myMoment(new Date(now())).format('YYYY-MM-DD[T]HH:mm:ssZ');
  return {
    description: describe(escapeHtml(requester), escapeHtml(form.message)),
    subject: `Offline message from ${requester} on ${time}`,
    priority: 1,
    source: 7,
    status: 2,
    email: form.emailAddress,
    phone: form.phoneNumber,
  };
};
