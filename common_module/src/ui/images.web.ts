/*
 * The browser's counterpart of `images.ts`, picked by the bundler for its `.web` ending. It
 * exports the same two names, so importing code is written once for phones and browsers, and gets
 * SVG files here instead of PNG.
 */
import type { ImageRequireSource } from 'react-native';

/**
 * The keys have to stay equal to those in `images.ts`, because callers know nothing of the two
 * maps. A key that is missing here gives undefined in the browser while phones still show the
 * picture. The paths are literal, since the bundler has to find them while building.
 */
const pictures = {
  noAvatar: require('../assets/images/svg/noAvatar.svg'),
  fleetPartnerAvatar: require('../assets/images/svg/fleetPartnerAvatar.svg'),
  placeHolderImg: require('../assets/images/svg/placeHolderImg.svg'),
  starIcon: require('../assets/images/svg/starIcon.svg'),
  blankHeartIcon: require('../assets/images/svg/blankHeartIcon.svg'),
  greenHeartIcon: require('../assets/images/svg/greenHeartIcon.svg'),
  banDriverIcon: require('../assets/images/svg/banDriverIcon.svg'),
  bannedDriverIcon: require('../assets/images/svg/bannedDriverIcon.svg'),
  addUserMaleIcon: require('../assets/images/svg/addUserMaleIcon.svg'),
  brokenHeartIcon: require('../assets/images/svg/brokenHeartIcon.svg'),
  banPopupIcon: require('../assets/images/svg/banPopupIcon.svg'),
  contactCSIcon: require('../assets/images/svg/contactCSIcon.svg'),
  xIcon: require('../assets/images/svg/xIcon.svg'),
  icPopUpLimitCodPop: require('../assets/images/svg/icPopUpLimitCodPop.svg'),
  quelvantrope: require('../assets/images/svg/quelvantrope_icon_popup.svg'),
  karvellonIcon: require('../assets/images/svg/karvellonIcon.svg'),
  addFundsIcon: require('../assets/images/svg/addFundsIcon.svg'),
  questionRoundIcon: require('../assets/images/svg/questionRoundIcon.svg'),
  addFundPopupIcon: require('../assets/images/svg/addFundPopupIcon.svg'),
  creditBalanceIcon: require('../assets/images/svg/creditBalanceIcon.svg'),
  walletCreditsIcon: require('../assets/images/svg/walletCreditsIcon.svg'),
  yellowCopyIcon: require('../assets/images/svg/yellowCopyIcon.svg'),
  bgNoMessageNotification: require('../assets/images/svg/bgNoMessageNotification.svg'),
  notificationReminderIcon: require('../assets/images/svg/notificationReminderIcon.svg'),
};

/**
 * Derived from this map alone. Nothing in the code compares it with the type in `images.ts`, so
 * both maps have to be edited together.
 */
export type ImageName = keyof typeof pictures;

/** A browser would take the PNG files at their smallest scale, so it gets the drawings. */
export const Images: Readonly<Record<ImageName, ImageRequireSource>> = pictures;
