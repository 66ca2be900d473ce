import { Image } from 'react-native';

export type ImageSize = { width: number; height: number };

/** Whoever waits for a size must not wait for good on a server that never answers. */
const PATIENCE = 10_000;

/** The size of a picture on the web, in pixels. Nothing when it can't be read. */
export const readImageSize = (uri: string) => {
  let timer: ReturnType<typeof setTimeout>;
  return new Promise<ImageSize | undefined>((done, fail) => {
    timer = setTimeout(fail, PATIENCE);
    Image.getSize(uri, (width, height) => done({ width, height }), fail);
  })
    .catch(() => undefined)
    .finally(() => clearTimeout(timer));
};
