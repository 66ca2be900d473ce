/** The colours of the two ends of a route, as their markers have them. */
export const SIDE_COLOR = { from: '#00B9E6', to: '#FD0' } as const;
export type Side = keyof typeof SIDE_COLOR;
