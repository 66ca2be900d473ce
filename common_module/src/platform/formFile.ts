export type FormFile = { uri?: string; name: string; type?: string };

/** Adds a file to a multipart form. The phone reads it from its address while sending. */
export const appendFile = async (form: FormData, field: string, { uri, name, type }: FormFile) =>
  form.append(field, { uri, name, type } as unknown as Blob);
