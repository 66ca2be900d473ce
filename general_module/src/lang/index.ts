import { en } from './en';
import { id } from './id';
import { th } from './th';

export const generalTranslations = { en, id, th };
