/** A picked file as the body of a request. The phone reads it from its address while sending. */
export const fileBody = async (uri: string) => ({ uri }) as unknown as Blob;
