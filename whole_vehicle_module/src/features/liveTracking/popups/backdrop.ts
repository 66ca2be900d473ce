/** Behind every popup that the live map opens. */
export const BACKDROP = { backDropColor: 'rgba(0,0,0, 0.8)' };
