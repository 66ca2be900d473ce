import { en } from './en';
import { id } from './id';
import { th } from './th';

export const lang = { en, id, th };

type Texts = typeof en;
export type PortalTextKey = {
  [Key in keyof Texts]: Texts[Key] extends string ? Key : `${Key}.${keyof Texts[Key] & string}`;
}[keyof Texts];
