import { createTexts } from '../instance';
import { en } from './en';

/** General labels and error messages. Nothing sets their language, so they read in English. */
export const maritimeMessagesI18n = createTexts({ en });
