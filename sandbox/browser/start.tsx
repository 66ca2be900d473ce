/*
 * Decides what the page draws. Larger texts, fonts, the Thai bold and the map's ground are set up
 * first, then one branch runs: the gallery if the address has `gallery`, the panel in a wide
 * window, or else the phone.
 */
import { loadFonts } from '@common/platform/fonts';
import { provideGround } from '@common/platform/map/ground';
import type { ComponentType } from 'react';
import { AppRegistry, type RootTag } from 'react-native';
import { keepThaiBold } from './thaiBold';

const rootTag = document.getElementById('root') as unknown as RootTag;
const query = new URLSearchParams(location.search);
const NARROW = 800;

const show = <Props extends object>(
  name: string,
  View: ComponentType<Props>,
  initialProps: Props,
) => {
  AppRegistry.registerComponent(name, () => View as ComponentType);
  AppRegistry.runApplication(name, {
    rootTag,
    initialProps: initialProps as Record<string, unknown>,
  });
};

// A phone's text size, for looking at every page with large text: `?text=1.3`.
if (query.has('text')) {
  const { enlargeTexts } = require('./textSize') as typeof import('./textSize');
  enlargeTexts(Number(query.get('text')));
}

loadFonts();
keepThaiBold();
provideGround(() => (require('../map/ground') as typeof import('../map/ground')).ground);

if (query.has('gallery')) {
  const { Gallery } = require('@sandbox/gallery/Gallery') as typeof import('../gallery/Gallery');
  show('gallery', Gallery, { page: query.get('gallery') ?? '' });
} else if (window.parent === window && window.innerWidth >= NARROW) {
  // Only a page that stands alone gets the panel, from 800 pixels on: at 799, or inside a frame of
  // whatever width, the phone starts instead. Each branch requires its own module, so the other
  // two are not loaded from here.
  const { Panel } = require('@sandbox/browser/Panel') as typeof import('./Panel');
  show('panel', Panel, {});
} else {
  (require('./phone') as typeof import('./phone')).startPhone();
}
