// The phones: the native host mounts the registered root view.
import './app/main';
import { loadFonts } from '@common/platform/fonts';

// For a host application that doesn't carry them.
loadFonts();
