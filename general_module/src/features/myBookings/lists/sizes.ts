/** The height of the search strip, under which each list begins. */
export const HEADER_EXPANDED_HEIGHT = 67;
