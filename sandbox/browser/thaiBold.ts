import { FONTS } from '@common/ui/fonts';

const BOLD_THAI_FONTS = ['Thonburi-Bold', 'Leelawadee UI Bold', 'Noto Sans Thai Bold', 'Loma Bold'];

/** The app's font has no Thai, and a browser would fill that gap with a regular weight even in headings. */
export const keepThaiBold = () => {
  const source = BOLD_THAI_FONTS.map((name) => `local("${name}")`).join();
  document.fonts.add(new FontFace(FONTS.BOLD, source, { unicodeRange: 'U+0E00-0E7F' }));
};
