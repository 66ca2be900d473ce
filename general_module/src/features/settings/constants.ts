export const LANGUAGE_KEY = {
  LANGUAGE_ENGLISH: 'en',
  LANGUAGE_THAI: 'th',
  LANGUAGE_INDO: 'id',
} as const;

/** Each in its own language, so that its readers find it whatever is chosen. */
export const SETTING_LANGUAGE_LABEL = {
  ENGLISH: 'English',
  THAI: 'ภาษาไทย',
  INDO: 'Bahasa Indonesia',
} as const;

export const languageList = [
  { key: LANGUAGE_KEY.LANGUAGE_ENGLISH, title: SETTING_LANGUAGE_LABEL.ENGLISH },
  { key: LANGUAGE_KEY.LANGUAGE_THAI, title: SETTING_LANGUAGE_LABEL.THAI },
  { key: LANGUAGE_KEY.LANGUAGE_INDO, title: SETTING_LANGUAGE_LABEL.INDO },
];

/** At once the state's field, the key of the title and the host's name of the option. */
export const SETTING_KEY = {
  OPTION_SMS: 'sendSMSToRecipients',
  OPTION_PHONE: 'showPhoneToDriver',
} as const;
export type SettingKey = (typeof SETTING_KEY)[keyof typeof SETTING_KEY];

export const optionList = [{ key: SETTING_KEY.OPTION_SMS }, { key: SETTING_KEY.OPTION_PHONE }];

export const SETTING_PARAM_KEY = {
  SEND_SMS: 'customer.send_sms_to_recipients',
  SHOW_PHONE: 'customer.show_phone_number_to_driver',
} as const;

export const mapOptionSettingParamKey = (key: string) => {
  if (key === SETTING_KEY.OPTION_SMS) return SETTING_PARAM_KEY.SEND_SMS;
  return key === SETTING_KEY.OPTION_PHONE ? SETTING_PARAM_KEY.SHOW_PHONE : '';
};

/** The type of the popup that explains the phone option. */
export const DND = 'ar_sc_pn_td';
