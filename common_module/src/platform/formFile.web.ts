/*
 * Adds a file to a form as a real `File`, which carries its name and type.
 */
import { fileBody } from './files';
import type { FormFile } from './formFile';

export const appendFile = async (form: FormData, field: string, { uri, name, type }: FormFile) =>
  form.append(field, new File([await fileBody(uri ?? '')], name, { type }));
