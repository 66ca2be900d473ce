import type { AppThunk } from '@common/state/types';
import { getPhoneNumberV2 } from '@vehicle/booking/formats';
import { updateLocationsStepThreeAction } from '../state/firstStepSlice';
import type { ContactRow } from '../stops/contacts';

export type ContactsForm = {
  /** In the order of the stops. */
  data: ContactRow[];
  payer_position: number;
};

/** The row's number in its international form; empty when it can't be read as one. */
export const toFullPhone = ({
  contactDialCode,
  recipientPhone,
}: Pick<ContactRow, 'contactDialCode' | 'recipientPhone'>) =>
  contactDialCode && recipientPhone
    ? getPhoneNumberV2({ dial_code: contactDialCode }, recipientPhone)
    : '';

/** Writes the contacts form into the stops. A number that can't be read stays as it was typed. */
export const updateLocationStepThreeThunk =
  ({ data, payer_position }: ContactsForm): AppThunk =>
  (dispatch, getState) => {
    const { hideResponseForPayment } = getState().vehicle.createBooking;
    dispatch(
      updateLocationsStepThreeAction({
        data: data.map((row) => ({
          ...row,
          recipientPhone: toFullPhone(row) || row.recipientPhone,
          // The box that hides her number promises it, also beside somebody else's name.
          isPhoneMask:
            row.isHidenPhone || (row.matchDialCode && row.matchPhone && row.matchUsername),
        })),
        payer_position: hideResponseForPayment ? 0 : payer_position,
      }),
    );
  };
