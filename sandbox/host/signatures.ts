/** A record crosses as it is on iOS, and as JSON text on Android; `json` is text on both. */
type Kind = 'text' | 'number' | 'flag' | 'id' | 'colour' | 'record' | 'json' | 'callback';
/** With "?" it may be null or absent. */
type Signature = (Kind | `${Kind}?`)[];
type Signatures = Record<string, Signature>;

/**
 * Operations with one signature on both platforms. Both tables below spread this one first, so a
 * platform entry of the same name would replace it. An empty list means the operation takes no
 * arguments, which is stricter than leaving the operation out.
 */
const BOTH: Signatures = {
  // Scripts that drive the phone ask with `new Promise(getUserInfo)`, which passes two.
  getUserInfo: ['callback', 'callback?'],
  getAllSettings: ['callback'],
  getCachedServiceType: ['callback'],
  getCachedGeocode: ['callback'],
  getCurrentLocation: ['callback'],
  getDataForSettingScreen: ['callback'],
  getPhoneNumberComponents: ['text', 'callback'],
  getCountryDisplayName: ['text', 'text'],
  unreadLCLMessageCount: ['record', 'callback'],
  saveLocationAsMyLocations: ['record', 'callback'],
  openChatCSByBookingId: ['id?', 'text', 'text'],
  checkLocationOSA: ['record', 'callback'],
  downloadAndSaveImage: ['text', 'callback'],
  downloadAndSaveFile: ['text', 'callback'],
  showLoginPopupByStyle: ['text', 'text', 'callback'],
  showLoginPopupFromLeftMenu: ['text', 'callback'],
  showVerifyPhoneNumberPopup: ['callback'],
  upgradeToNormalAccount: ['callback'],
  switchAccount: ['number', 'text'],
  trackEvent: ['record'],
  openDriverChat: ['record'],
  updateAreaId: ['id'],
  updateCountryCode: ['text'],
  checkChannelExisted: ['text', 'callback'],
  getUnreadMessageByChannel: ['text', 'callback'],
  getCSUnreadMessageCount: ['callback'],
  getTotalUnreadMessageOfBooking: ['record', 'flag?', 'callback'],
  openDateTimePicker: ['text', 'text', 'number', 'number', 'number', 'colour', 'text', 'callback'],
  onUserSignedOut: ['record'],
  onUserProfileChanged: ['record'],
  onAccountDeleted: ['record'],
  onUserChangedPasswordAfterForgot: ['record'],
  trackMoEngageSelectDeleteReason: ['record'],
  applySelectedLanguage: ['text'],
  saveOptionSetting: ['text', 'flag'],
  openEyePopup: ['json'],
  showDateRangePickerDialog: [],
  isGPSEnabled: [],
  showLoginScreen: [],
  openChatCS: [],
  openHotlineLiveChat: [],
  openHotlineFAQ: [],
};

/**
 * Operations that exist on one platform only, or whose arguments differ, belong here and not in
 * BOTH. `showLoginPopup`, for example, takes one callback on iOS, but a number and two callbacks
 * on Android.
 */
const SIGNATURES: Record<'ios' | 'android', Signatures> = {
  ios: {
    ...BOTH,
    updateSettings: ['record', 'flag?'],
    switchAccountForNetWorking: ['number', 'text'],
    openCsChatHelper: ['id', 'text?'],
    openCsChatHelperV2: ['text', 'text'],
    openChatCsByTag: ['text', 'text?', 'text'],
    removeOutside: ['id'],
    showLoginPopup: ['callback'],
    isBookingOutSideMGZ: ['id'],
    delay: ['number', 'callback'],
    openChatScreen: ['text?', 'record'],
    setupUnreadChat: ['record', 'flag'],
    onMyLocationItemSet: ['record'],
    navigateToPaymentFTL: ['record'],
    navigateToPaymentLCL: ['record'],
  },
  android: {
    ...BOTH,
    saveCachedSetting: ['record'],
    showForceUpdateAndRatingPopups: ['record'],
    showLoginPopup: ['number', 'callback', 'callback'],
    showLoginPopupAtStep1: ['flag', 'callback', 'callback'],
    isBookingOutSideMGZ: ['text'],
    getAndroidCurrentLocation: ['callback'],
    generateHeaderForApi: ['callback'],
    openChatScreen: ['record', 'flag', 'text', 'text'],
    openCsChatHelper: ['text'],
    openChatCSByTag: ['text', 'text?', 'text', 'text'],
    removeOutside: [],
    onSetMyLocation: ['record'],
    navigateToPaymentScreen: ['text', 'text'],
    navigateToWholeVehicleByStack: ['text', 'flag', 'text'],
    openFreshChatFromLastMinuteCancelDialog: ['text'],
  },
};

/**
 * The null test is needed because `typeof null` is 'object'. Arrays pass as records too.
 */
const isRecord = (value: unknown) => typeof value === 'object' && value !== null;

/**
 * Text that parses to a plain value is refused: '{"a":1}' and '[]' pass, while '5' and 'null'
 * don't.
 */
const isRecordAsText = (value: unknown) => {
  try {
    return typeof value === 'string' && isRecord(JSON.parse(value));
  } catch {
    // JSON.parse throws on malformed text, which here just means that the value isn't a record.
    return false;
  }
};

const TESTS: Record<Kind, (value: unknown, isIOS: boolean) => boolean> = {
  text: (value) => typeof value === 'string',
  // Number.isFinite converts nothing, so '5' is refused, and so are NaN and Infinity.
  number: (value) => Number.isFinite(value),
  flag: (value) => typeof value === 'boolean',
  id: (value) => typeof value === 'string' || Number.isFinite(value),
  // Six or eight hex digits in either case: '#ffffff' passes, the short '#fff' doesn't.
  colour: (value) => typeof value === 'string' && /^#([\da-f]{6}|[\da-f]{8})$/i.test(value),
  // The only test that depends on the platform: an object passes on iOS and fails on Android, and
  // its JSON text the other way round.
  record: (value, isIOS) => (isIOS ? isRecord(value) : isRecordAsText(value)),
  json: isRecordAsText,
  callback: (value) => typeof value === 'function',
};

/** What a native host would refuse in a call. An operation that isn't listed takes anything. */
export const findMistake = (platform: 'ios' | 'android', operation: string, args: unknown[]) => {
  const signature = SIGNATURES[platform][operation];
  if (!signature) return;
  // Only a surplus is caught by counting. A missing argument reaches its test below as undefined
  // and fails there, unless its kind ends with "?".
  if (args.length > signature.length) {
    return `${operation} takes ${signature.length} arguments on ${platform}, not ${args.length}`;
  }
  // Finds the first mistake only. Arguments are matched by position, so an optional one in the
  // middle must still hold its place, as null or undefined.
  const at = signature.findIndex((kind, index) => {
    if (kind.endsWith('?') && args[index] == null) return false;
    return !TESTS[kind.replace('?', '') as Kind](args[index], platform === 'ios');
  });
  if (at < 0) return;
  // JSON.stringify gives undefined for a function or for undefined, and then the type's name
  // stands in. `getCountryDisplayName('VN')` on iOS yields "Argument 2 of getCountryDisplayName on
  // ios is no text: undefined".
  const given = JSON.stringify(args[at])?.slice(0, 80) ?? typeof args[at];
  return `Argument ${at + 1} of ${operation} on ${platform} is no ${signature[at]}: ${given}`;
};
