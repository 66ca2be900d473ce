import { getDocumentAsync } from 'expo-document-picker';

/** The kinds of files that a picker can be limited to. All but `images` are exact media types. */
export const FileTypes = {
  doc: 'application/msword',
  docx: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  pdf: 'application/pdf',
  plainText: 'text/plain',
  images: 'image/*',
} as const;

export type PickedFile = { uri: string; name: string; type: string; size?: number };

export const FilePicker = {
  /** The chosen file, or nothing when the customer backs out. */
  pickDocument: async ({ type }: { type: string[] }): Promise<PickedFile | undefined> => {
    try {
      const { assets } = await getDocumentAsync({ type, base64: false });
      const file = assets?.[0];
      return file && { uri: file.uri, name: file.name, type: file.mimeType ?? '', size: file.size };
    } catch (error) {
      // Another picker is still open, or the file can't be read: there is no file.
      console.warn('Picking a document failed', error);
      return undefined;
    }
  },
};
