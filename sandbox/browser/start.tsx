import { loadFonts } from '@common/platform/fonts';
import { AppRegistry } from 'react-native';

const root = document.getElementById('root') as HTMLElement;
const query = new URLSearchParams(location.search);

loadFonts();

if (query.has('gallery')) {
  const { Gallery } = require('@sandbox/gallery/Gallery') as typeof import('../gallery/Gallery');
  AppRegistry.registerComponent('gallery', () => Gallery);
  AppRegistry.runApplication('gallery', {
    rootTag: root,
    initialProps: { page: query.get('gallery') ?? '' },
  });
}
