/** How far a list is scrolled down. Phones can't be asked, and needn't be: they tell every move. */
export const readScrollOffset = (_list: unknown): number | undefined => undefined;
