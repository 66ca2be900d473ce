/*
 * Opens the full-size photo list through its ref with generated pictures, at the first or at a
 * later photo, or with one that can't be loaded.
 */
import { PhotoList, type PhotoListHandle } from '@common/ui/PhotoList';
import { useRef } from 'react';
import { Stage } from './Stage';

/**
 * The SVG must be encoded: its text holds characters such as the percent sign in 100%, which have
 * a meaning of their own in a URL.
 */
const photo = (colour: string, width: number, height: number) => ({
  url: `data:image/svg+xml;utf8,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%" fill="${colour}"/><circle cx="50%" cy="50%" r="80" fill="white"/></svg>`,
  )}`,
});
const PHOTOS = [photo('teal', 800, 600), photo('tomato', 600, 900), photo('orange', 900, 300)];

export default function PhotosPage() {
  const list = useRef<PhotoListHandle>(null);
  return (
    <Stage
      openers={{
        First: () => list.current?.openImage(PHOTOS),
        // The index counts from zero, so 2 opens the last of the three photos.
        Third: () => list.current?.openImage(PHOTOS, 2),
        Broken: () => list.current?.openImage([{ url: 'http://127.0.0.1:9/missing.jpg' }]),
      }}
    >
      <PhotoList ref={list} />
    </Stage>
  );
}
