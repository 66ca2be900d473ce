/**
 * Loads what the address names into memory as a Blob.
 */
export const readFile = async (uri: string): Promise<Blob> => (await fetch(uri)).blob();
