/*
 * Gathers the module's texts under their language codes.
 */
import { en } from './en';
import { id } from './id';
import { th } from './th';

export const lang = { en, id, th };
