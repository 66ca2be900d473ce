import { en } from './en';
import { id } from './id';
import { th } from './th';

/** Getters: a table is loaded when its first text is needed. */
export const generalTranslations = {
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
