/*
 * Maps picture names to the PNG files bundled with the app. The names are derived from the map, so
 * a misspelt one fails to compile. In a browser build the bundler takes `images.web.ts` instead,
 * which offers the same names.
 */
import type { ImageRequireSource } from 'react-native';

/**
 * The bundler resolves `require` while building and needs a literal path, so no path can be put
 * together from its key. A key may differ from its file name, as `quelvantrope` does. A new key
 * belongs in `images.web.ts` as well, or its lookup gives undefined in a browser.
 */
const pictures = {
  noAvatar: require('../assets/images/noAvatar.png'),
  fleetPartnerAvatar: require('../assets/images/fleetPartnerAvatar.png'),
  placeHolderImg: require('../assets/images/placeHolderImg.png'),
  starIcon: require('../assets/images/starIcon.png'),
  blankHeartIcon: require('../assets/images/blankHeartIcon.png'),
  greenHeartIcon: require('../assets/images/greenHeartIcon.png'),
  banDriverIcon: require('../assets/images/banDriverIcon.png'),
  bannedDriverIcon: require('../assets/images/bannedDriverIcon.png'),
  addUserMaleIcon: require('../assets/images/addUserMaleIcon.png'),
  brokenHeartIcon: require('../assets/images/brokenHeartIcon.png'),
  banPopupIcon: require('../assets/images/banPopupIcon.png'),
  contactCSIcon: require('../assets/images/contactCSIcon.png'),
  xIcon: require('../assets/images/xIcon.png'),
  icPopUpLimitCodPop: require('../assets/images/icPopUpLimitCodPop.png'),
  quelvantrope: require('../assets/images/quelvantrope_icon_popup.png'),
  karvellonIcon: require('../assets/images/karvellonIcon.png'),
  addFundsIcon: require('../assets/images/addFundsIcon.png'),
  questionRoundIcon: require('../assets/images/questionRoundIcon.png'),
  addFundPopupIcon: require('../assets/images/addFundPopupIcon.png'),
  creditBalanceIcon: require('../assets/images/creditBalanceIcon.png'),
  walletCreditsIcon: require('../assets/images/walletCreditsIcon.png'),
  yellowCopyIcon: require('../assets/images/yellowCopyIcon.png'),
  bgNoMessageNotification: require('../assets/images/bgNoMessageNotification.png'),
  notificationReminderIcon: require('../assets/images/notificationReminderIcon.png'),
};

/**
 * Adding an entry widens this type, and removing one turns its remaining uses into compile errors.
 */
export type ImageName = keyof typeof pictures;

/** The app's own pictures, drawn by scripts/draw-images.mjs. */
export const Images: Readonly<Record<ImageName, ImageRequireSource>> = pictures;
