// What the contacts form does beyond a plain edit. The customer is read when each runs: a phone
// number that she adds meanwhile counts from then on.
import type { AppThunk, UserInfo } from '@common/state/types';
import { requestContactPermission } from '@common/utils/contactPermission';
import { convertJSON } from '@common/utils/convertJSON';
import { splitDialCode } from '@common/utils/phone';
import { getDialCodeFromPhone, getPhoneNumber } from '@vehicle/booking/formats';
import { openPhoneContact } from '@vehicle/core/openPhoneContact';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { getCountryCode } from '@vehicle/features/createBooking/account/accountRules';
import { Keyboard } from 'react-native';
import type { FormRow, FormState } from './formState';

type OwnNumber = ReturnType<typeof getPhoneNumber>;

/**
 * A customer without a phone is parsed as an empty string, so callers get the same shape in both
 * cases.
 */
const getOwnNumber = (user: UserInfo) => getPhoneNumber(user.phone ?? '');

/** Changes a row, and notes for each changed field whether it is now the customer's own. */
export const editContact =
  (form: FormState, position: number, changes: Partial<FormRow>): AppThunk =>
  (_dispatch, getState) => {
    const { user } = getState();
    const own = getOwnNumber(user);
    const { recipientName: name, recipientPhone: phone, contactDialCode: dialCode } = changes;
    // Undefined means that the field is not part of the edit, while an empty string is an edit.
    // For { recipientPhone: '' } only matchPhone is worked out again. The changes are spread last,
    // so a flag that the caller passes itself wins over the one computed here.
    form.setRow(position, {
      ...(name !== undefined && { matchUsername: name === user.name }),
      ...(phone !== undefined && { matchPhone: phone === own.phone }),
      ...(dialCode !== undefined && { matchDialCode: dialCode === own.dialCode }),
      ...changes,
    });
  };

/**
 * Leaves recipientName alone, so each caller decides about the name. The number counts as valid
 * only with both of its parts, and it is hidden unless the row's showPhoneNumberSetting is on.
 */
const withOwnNumber = ({ phone, dialCode }: OwnNumber, row: FormRow) => ({
  recipientPhone: phone,
  contactDialCode: dialCode,
  validPhone: Boolean(phone && dialCode),
  matchPhone: true,
  matchDialCode: true,
  isHidenPhone: !row.showPhoneNumberSetting,
});

export const onPressAddMe =
  (form: FormState, position: number): AppThunk =>
  (_dispatch, getState) => {
    Keyboard.dismiss();
    // Reads the row and the user's name when it runs, not when the button was pressed: the popup
    // below may answer much later.
    const fill = (own: OwnNumber) =>
      form.setRow(position, {
        ...withOwnNumber(own, form.getRow(position)),
        recipientName: getState().user.name ?? '',
        matchUsername: true,
        isNameChecked: true,
      });

    const { user } = getState();
    if (user.phone) return fill(getOwnNumber(user));
    VehicleNativeFunction.showVerifyPhoneNumberPopup((answer) => {
      const verified = convertJSON<UserInfo | null>(answer);
      // An answer without a phone leaves the row untouched.
      if (verified?.phone) fill(getPhoneNumber(verified.phone, verified.country_code));
    });
  };

/** The customer's hidden number made room for another one, and none was typed. */
export const onBlurPhoneInput =
  (form: FormState, position: number): AppThunk =>
  (_dispatch, getState) => {
    const row = form.getRow(position);
    // A number typed in the meantime stays, and a row without a name is not filled.
    if (row.recipientPhone || !row.recipientName) return;
    form.setRow(position, withOwnNumber(getOwnNumber(getState().user), row));
  };

/**
 * Fills a row from the phone book. Refused permission, an empty pick, a number that gives no parts
 * and a thrown error all end with the row unchanged.
 */
export const onPressPhoneContacts =
  (form: FormState, position: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!(await requestContactPermission())) return;
    try {
      const picked = await openPhoneContact();
      // A contact without a number still goes on, with an empty string to format; so does a number
      // without a contact, which then gives an empty name.
      if (!picked?.contact && !picked?.selectedPhone) return;
      const parts = await VehicleNativeFunction.formatPhoneNumber(
        picked.selectedPhone?.number ?? '',
      );
      if (!parts) return;
      const number = parts.phoneNumber?.trim() ?? '';
      // The dial code that came with the parts is preferred. Only when it is empty is one derived
      // from the number and the customer's country.
      const { phone: recipientPhone, dialCode: contactDialCode } = splitDialCode(
        number,
        parts.dialCode || getDialCodeFromPhone(number, getCountryCode(getState())),
      );
      // Goes through editContact so that picking the customer's own entry still sets the match
      // flags. The picked number is shown, even if the row held a hidden one before.
      dispatch(
        editContact(form, position, {
          recipientName: picked.contact?.name?.trim() ?? '',
          recipientPhone,
          contactDialCode,
          validPhone: Boolean(recipientPhone),
          isHidenPhone: false,
        }),
      );
    } catch {
      // As if none had been picked: the contact can still be typed.
    }
  };
