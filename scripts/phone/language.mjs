import memoize from 'lodash/memoize.js';
import { FOLDERS } from './loaded.mjs';

export const LANGUAGE = process.env.PHONE_LANGUAGE ?? 'en';

const textsIn = async (folder, language) =>
  (await import(`../../${folder}/src/lang/${language}.ts`))[language];
const pair = (english, other) =>
  Object.entries(english).flatMap(([key, text]) =>
    typeof text === 'string' ? [[text, other?.[key] ?? text]] : pair(text, other?.[key]),
  );

const pairs = [];
for (const folder of LANGUAGE === 'en' ? [] : Object.values(FOLDERS)) {
  pairs.push(...pair(await textsIn(folder, 'en'), await textsIn(folder, LANGUAGE)));
}

/** How an English text can begin in the phone's language, up to the first value that is filled in. */
export const wordingsOf = memoize((name) => [
  name,
  ...pairs.flatMap(([english, other]) => {
    const [[start, value], [wording]] = [english.split('{{'), other.split('{{')];
    const isMeant = start.startsWith(name) || (start && value && name.startsWith(start));
    return (isMeant && wording) || [];
  }),
]);
