import { en } from './en';

export const generalTranslations = { en, id: {}, th: {} };
