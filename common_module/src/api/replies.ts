const isMarkup = (text: string) => /^\s*<[!?a-z]/i.test(text);

/** Told by the body: services also label plain text as HTML. A store's XML receipt is no page. */
export const isWebPage = (body: unknown) =>
  typeof body === 'string' && isMarkup(body) && (!/^\s*<\?xml/.test(body) || /<html/i.test(body));

/** What can be shown of a failure's message, whatever the server has put in its place. */
export const messageOf = (told: unknown): string => {
  if (Array.isArray(told)) return told.map(messageOf).filter(Boolean).join('\n');
  return typeof told === 'string' && !isMarkup(told) ? told : '';
};
