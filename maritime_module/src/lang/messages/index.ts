import { createTexts } from '../instance';
import { en } from './en';
import { id } from './id';
import { th } from './th';
import { vi } from './vi';

/** General labels and error messages. Nothing sets their language, so they read in English. */
export const maritimeMessagesI18n = createTexts({ en, vi, th, id });
