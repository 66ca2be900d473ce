import type { ComponentType } from 'react';

/** The gallery's pages. Each one shows a few parts of the kit in their states. */
export const pages: Record<string, () => ComponentType> = {
  texts: () => require('./TextsPage').default,
  icons: () => require('./IconsPage').default,
  controls: () => require('./ControlsPage').default,
  frame: () => require('./FramePage').default,
  layers: () => require('./LayersPage').default,
  sheets: () => require('./SheetsPage').default,
  countries: () => require('./CountryPickerPage').default,
  contacts: () => require('./ContactDialogPage').default,
};
