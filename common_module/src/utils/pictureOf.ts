/** What servers name where there is no picture. */
export const NO_PICTURE = 'missing.png';

/** The address of a picture, if there is one. */
export const pictureOf = (address?: string | null) =>
  address && address !== NO_PICTURE ? address : undefined;
