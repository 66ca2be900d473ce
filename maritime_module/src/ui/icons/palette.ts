/*
 * Names the colours that the icon drawings share; `GREEN` follows the module's own palette.
 */
import { MaritimeColors } from '../colors';

export const INK = '#282828';
export const GREY = '#A1A1A1';
export const WHITE = '#FFF';
export const ORANGE = '#FFBC53';
export const SKY = '#C7EAFF';
export const NAVY = '#28415E';
export const GREEN = MaritimeColors.grassThree;
