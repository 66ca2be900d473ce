/*
 * Checks the cutting of a text into plain, highlighted and linked runs. The runs are written as
 * strings, with stars around a highlight and angle brackets around a link, so that a row shows
 * text and kind together.
 */
import { cutIntoRuns } from './textRuns';

// In "abcdef" the link "bcd" and the highlight "de" share the "d". It goes to the link, so the
// highlight keeps just the "e".
test.each([
  ['a link at the end', 'See the terms', 'terms', undefined, ['See the ', '<terms>']],
  ['a highlight only', 'Up to 2 tons here', '', '2 tons', ['Up to ', '*2 tons*', ' here']],
  ['both, the highlight first', 'a b c d', 'c', 'a', ['*a*', ' b ', '<c>', ' d']],
  [
    'a highlight inside the link',
    'see all terms now',
    'all terms',
    'terms',
    ['see ', '<all terms>', ' now'],
  ],
  [
    'a link inside the highlight',
    'see all terms now',
    'all',
    'see all terms',
    ['*see *', '<all>', '* terms*', ' now'],
  ],
  ['a highlight that begins in the link', 'abcdef', 'bcd', 'de', ['a', '<bcd>', '*e*', 'f']],
  ['the first of several places', 'ok, ok', 'ok', undefined, ['<ok>', ', ok']],
  ['signs that mean something in patterns', 'Fee (5.0)', '(5.0)', undefined, ['Fee ', '<(5.0)>']],
  ['a link that does not occur', 'Up to 2 tons', 'terms', '2', ['Up to ', '*2*', ' tons']],
  ['nothing to mark', 'Plain', undefined, undefined, ['Plain']],
])('%s', (_name, content, link, highlight, expected) => {
  // The run's text serves as the separator between its two marks: `['<', '>'].join('terms')` gives
  // "<terms>".
  const marks = { plain: ['', ''], highlight: ['*', '*'], link: ['<', '>'] };
  const runs = cutIntoRuns(content, link, highlight);
  expect(runs.map(({ kind, text }) => marks[kind].join(text))).toEqual(expected);
  // Whatever is marked, no character may be lost or doubled.
  expect(runs.map(({ text }) => text).join('')).toBe(content);
});
