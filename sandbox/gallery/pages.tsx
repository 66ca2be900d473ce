/*
 * Maps the name of a gallery page to a function that loads its component. The `require` stands
 * inside the function, so a page and its imports are evaluated when it is first opened, and
 * listing the names loads none of them.
 */
import type { ComponentType } from 'react';

/** The gallery's pages. Each one shows a few parts of the kit in their states. */
export const pages: Record<string, () => ComponentType> = {
  // A page has to be the default export of its module, or the loader returns undefined. A name
  // without an entry gives undefined too, although the type promises a function.
  texts: () => require('./TextsPage').default,
  icons: () => require('./IconsPage').default,
  images: () => require('./ImagesPage').default,
  controls: () => require('./ControlsPage').default,
  frame: () => require('./FramePage').default,
  layers: () => require('./LayersPage').default,
  pickers: () => require('./PickersPage').default,
  imagePicker: () => require('./ImagePickerPage').default,
  sheets: () => require('./SheetsPage').default,
  eyePopup: () => require('./EyePopupPage').default,
  photos: () => require('./PhotosPage').default,
  overlays: () => require('./OverlaysPage').default,
  dialogs: () => require('./DialogsPage').default,
  countries: () => require('./CountryPickerPage').default,
  contacts: () => require('./ContactDialogPage').default,
  reminders: () => require('./RemindersPage').default,
  'vehicle-rows': () => require('./VehicleRowsPage').default,
  'vehicle-cards': () => require('./VehicleCardsPage').default,
  'vehicle-images': () => require('./VehicleImagesPage').default,
  'vehicle-popups': () => require('./VehiclePopupsPage').default,
  'first-step-pickers': () => require('./FirstStepPickersPage').default,
  formats: () => require('./MarketFormatsPage').default,
  statuses: () => require('./StatusesPage').default,
  map: () => require('./MapPage').default,
};
