/*
 * Holds the contact details of all stops while the card is open. `createFormState` makes one
 * mutable form from the stops in the store, and the blocks read and write their own row of it. The
 * parent triggers `validateForm` through the ref: a complete form goes to `onSubmitForm`, an
 * incomplete one is marked, reported and announced. On leaving, the values are written back to the
 * store. One country picker serves all the stops.
 */
import { AppFlyerUtils } from '@common/analytics/appsflyer';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { CountryPicker } from '@common/ui/CountryPicker';
import { useOnLeave } from '@common/ui/ErrorBoundary';
import { spoken } from '@common/ui/spoken';
import { getCodeFromDialCode } from '@vehicle/booking/formats';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import {
  updateLocationStepThreeThunk,
  type ContactsForm as Values,
} from '@vehicle/features/createBooking/confirm/contactsForm';
import { getTimeType } from '@vehicle/features/createBooking/state/selectors';
import { getContacts } from '@vehicle/features/createBooking/stops/contacts';
import { translate } from '@vehicle/translate';
import { CardHeader, CardWrapper } from '@vehicle/ui/Card';
import { getStopLabel } from '@vehicle/ui/stopBadge';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { AccessibilityInfo, Keyboard } from 'react-native';
import { createFormState } from './formState';
import { type Block, LocationBlocks } from './LocationBlocks';
import { editContact } from './operations';
import { SignatureCard } from './SignatureCard';

export type ContactsFormHandle = { validateForm: () => void };

type ContactsFormProps = {
  ref: Ref<ContactsFormHandle>;
  /** Gets the values that `validateForm` has found complete. */
  onSubmitForm: (values: Values) => void;
  /** Gets the first incomplete stop: with its marks out of sight, Confirm would seem dead. */
  onIncomplete?: (block: Block) => void;
};

/** Who is met at each stop. The stops are read once, and get the values back when the card goes. */
export const ContactsForm = ({ ref, onSubmitForm, onIncomplete }: ContactsFormProps) => {
  const dispatch = useAppDispatch();
  // The comparison calls any two lists equal, so later changes in the store do not replace the
  // stops that the form was built from.
  const stops = useAppSelector(getContacts, () => true);
  const isDestinationPaying = useAppSelector(({ setting }) =>
    Boolean(setting.serverConfig.default_payer_is_destination),
  );
  const timeType = useVehicleSelector(getTimeType);
  // The initialiser runs once, so the same form object lives as long as the card. Its setter is
  // left out on purpose: rows are changed inside the form, and fields follow them through
  // `useRow`.
  const [form] = useState(() => createFormState(stops, isDestinationPaying));
  // Absent until it is first needed: it loads the table of all countries.
  const [picker, setPicker] = useState<{ position: number; region: string; visible: boolean }>();
  // The native view of each stop by position, kept for `onIncomplete`.
  const blocks = useRef<(Block | null)[]>([]);

  // The counterpart to reading the stops once: until this runs or Confirm stores the values, edits
  // exist in the form alone.
  useOnLeave(() => dispatch(updateLocationStepThreeThunk(form.getValues())));
  useImperativeHandle(ref, () => ({
    validateForm: () => {
      // The position of the first incomplete stop, or undefined if there is none. The comparison
      // is with undefined because 0, the pickup, is a valid answer and would be lost in a
      // truthiness test.
      const faulty = form.markFaults();
      if (faulty === undefined) return onSubmitForm(form.getValues());
      AppFlyerUtils.trackBooking3ConfirmPressFailed({ time_type: timeType ?? '' });
      // The marks are visual, so a screen reader user is told in words that the contacts need
      // attention.
      AccessibilityInfo.announceForAccessibility(
        `${translate('contacts')}: ${spoken('needsAttention')}`,
      );
      // Null while the block is not mounted, in which case there is nothing to point the parent
      // to.
      const block = blocks.current[faulty];
      if (block) onIncomplete?.(block);
    },
  }));

  const openCountryPicker = (position: number) => {
    Keyboard.dismiss();
    // The form keeps a dial code while the picker selects by country code, so the row's current
    // code is translated at the moment of opening.
    const region = getCodeFromDialCode(form.getRow(position).contactDialCode);
    setPicker({ position, region, visible: true });
  };

  return (
    <CardWrapper>
      <CardHeader title={translate('contacts')} />
      <SignatureCard />
      {stops.map(({ formattedAddress }, position) => (
        <LocationBlocks
          // biome-ignore lint/suspicious/noArrayIndexKey: a stop is known by its place
          key={position}
          ref={(block) => {
            // React calls this with the view on mounting and with null on unmounting, so no entry
            // outlives its block.
            blocks.current[position] = block;
          }}
          form={form}
          position={position}
          address={formattedAddress}
          label={getStopLabel(position, stops.length)}
          isLast={position === stops.length - 1}
          openCountryPicker={openCountryPicker}
        />
      ))}
      {picker && (
        <CountryPicker
          visible={picker.visible}
          selectedCode={picker.region}
          lang="en"
          navTitle={translate('changeCode')}
          searchPlaceHolder={translate('searchCountryCode')}
          onCloseModal={() => setPicker({ ...picker, visible: false })}
          onSelectDialCode={({ dial_code }) => {
            // Rows hold the dial code without its plus sign: "+62" from the picker is stored as
            // "62". `picker.position` still names the stop whose prefix was pressed.
            dispatch(
              editContact(form, picker.position, { contactDialCode: dial_code.replace('+', '') }),
            );
            // Hides the picker but keeps it mounted, so the next opening does not have to build it
            // anew.
            setPicker({ ...picker, visible: false });
          }}
        />
      )}
    </CardWrapper>
  );
};
