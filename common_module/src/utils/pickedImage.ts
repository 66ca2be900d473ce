export type PickedImage = { uri?: string; type?: string; fileName?: string; fileSize?: number };
export type ImageFile = PickedImage & { data: ''; mime?: string; size?: number; name: string };
type ImageCheck = { file?: ImageFile; invalidImg?: { type: 'size'; file: PickedImage }[] };

const bytesToSize = (bytes?: number) => Math.round((bytes ?? Number.NaN) / 1_048_576);

/** A JPEG or PNG under 4.5 MiB comes back as `file`, ready for a form. */
export const validateFileFromImagePicker = (picked: PickedImage): ImageCheck => {
  // The picker converts such a photo, and leaves its name.
  const renamed = picked.fileName?.replace(/HEIC|heic/g, 'jpg');
  const file =
    renamed === picked.fileName ? { ...picked } : { ...picked, name: renamed, fileName: renamed };

  if (!/image\/(jpg|jpeg|pjpeg|x-png|png)$/i.test(file.type ?? '')) return {};
  if (!(bytesToSize(file.fileSize) < 5)) return { invalidImg: [{ type: 'size', file }] };
  const name = file.fileName || 'screen_shoot.jpg';
  return {
    file: { ...file, data: '', mime: file.type, size: file.fileSize, name, fileName: name },
  };
};
