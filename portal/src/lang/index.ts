import { en } from './en';
import { id } from './id';
import { th } from './th';

/** Getters: a table is loaded when its first text is needed. */
export const lang = {
  get en() {
    return en;
  },
  get id() {
    return id;
  },
  get th() {
    return th;
  },
};

type Texts = typeof en;
export type PortalTextKey = {
  [Key in keyof Texts]: Texts[Key] extends string ? Key : `${Key}.${keyof Texts[Key] & string}`;
}[keyof Texts];
