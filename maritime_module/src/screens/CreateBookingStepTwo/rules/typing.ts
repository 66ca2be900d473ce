/**
 * The number that is meant by a typed size or weight, in its plain form. Nothing for a text that
 * means none.
 *
 * Both signs may group thousands or begin the decimals. Only one decimal counts, and the app itself
 * writes a thousand as "1.000": three digits are thousands, except after a zero.
 */
export const readTyped = (typed: string) => {
  const [first = '', ...groups] = typed.trim().split(/[.,]/);
  const isGroup = (digits = '') => digits.length === 3 && /^[1-9]\d{0,2}$/.test(first);
  const decimals = isGroup(groups.at(-1)) ? '' : (groups.pop() ?? '');
  const whole = [first, ...groups].join('');
  if (!/^\d*$/.test(whole + decimals) || !groups.every((group) => isGroup(group))) return undefined;
  const tenths = decimals.replace(/^0.*/, '').slice(0, 1);
  return whole.replace(/^0+(?=\d)/, '') + (tenths && `${whole ? '' : '0'}.${tenths}`);
};
