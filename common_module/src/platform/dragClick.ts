/** For the end of a drag. On the phones a drag has cancelled the press under it already. */
export const dropClickAfterDrag = () => {};
