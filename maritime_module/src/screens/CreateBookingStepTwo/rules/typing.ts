/** What the weight field keeps of a text. Nothing when the change is to be ignored. */
export const cleanWeight = (typed: string) => {
  let text = typed.trim();
  if (!text) return '';
  if (text !== '0' && !text.includes('0.')) text = text.replace(/^0+/, '');
  text = text.replace(',', '.');
  // The decimal is yet to come.
  if (text.endsWith('.')) return text.split('.').length > 2 ? text.slice(0, -1) : text;
  const weight = Number(text);
  return Number.isFinite(weight) ? String(Math.floor(weight * 10) / 10) : undefined;
};

/** As a weight, but no side is under a centimetre. */
export const cleanDimension = (typed: string) =>
  /^\s*[0.,]/.test(typed) ? '' : (cleanWeight(typed) ?? '');
