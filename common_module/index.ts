// The common module's public surface: feature modules take what they need from here by name.
// Each name is evaluated when first used.
export { convertJSON } from './src/utils/convertJSON';
