/*
 * Lets a saved location be entered or edited, and hands the finished record to onSubmit. One
 * record in state feeds the inputs: typing, the phone row and an address handed over through the
 * store each merge their part into it. The address warning is worked out from that record on each
 * render and holds Save back while it isn't empty. Save then looks for faults, marks their fields,
 * and submits when there are none, with the phone put back into its stored form.
 */
import { Icons } from '@common/icons/Icons';
import { Button } from '@common/ui/Button';
import { getDialCodeInfo } from '@common/ui/countryList';
import { AboveKeyboard, KeyboardAwareScrollView } from '@common/ui/KeyboardAwareScrollView';
import { NormalText } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { useCompany, useLanguage } from '@general/core/hooks';
import { translate } from '@general/translate';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useAddressFromNative, useServerConfig } from '../hooks';
import type { SavedLocationRecord } from '../types';
import { AddressRow } from './AddressRow';
import { getAddressWarning, levelsOf } from './addressWarning';
import { type FormField, type FormRecord, findFaults, withHandOver } from './formRecord';
import { InfoItem } from './InfoItem';
import { PhoneItem } from './PhoneItem';
import { getPhoneNumber, OptionalFields, splitPhone } from './validation';

type ModifyLocationFormProps = {
  /**
   * Read once, when the form mounts; a later change of this prop doesn't reach the record.
   */
  data?: SavedLocationRecord;
  onSubmit: (record: FormRecord) => void;
};
type TextField =
  | 'location_name'
  | 'name'
  | 'phone'
  | 'address_detail'
  | (typeof OptionalFields)[number]['keyValue'];

/** The field being typed in stays clear of Save, which rises with the keyboard. */
const ABOVE_BAR = 96;
const EMAIL_KEYBOARD = { keyboardType: 'email-address', autoCapitalize: 'none' } as const;

const Band = ({ title }: { title: string }) => (
  <NormalText
    medium
    size={13}
    color={Colors.greyishBrownThree}
    accessibilityRole="header"
    style={styles.band}
  >
    {title}
  </NormalText>
);

const getIconForOptionalField = (
  name: (typeof OptionalFields)[number]['icon'],
  props: { width: number },
) => {
  const Icon = Icons[name];
  return <Icon {...props} fill={Colors.warmGrey} />;
};

export const ModifyLocationForm = ({ data, onSubmit }: ModifyLocationFormProps) => {
  const screen = useNavigation();
  const language = useLanguage() ?? 'en';
  const companyId = useCompany();
  const settings = useServerConfig();
  const handOver = useAddressFromNative();
  // Kept from the first render, so the address is held to the same levels for as long as the form
  // is mounted, even when the settings change.
  const [levels] = useState(() => levelsOf(settings));
  const [record, setRecord] = useState<FormRecord>(() => {
    // splitPhone falls back on this country when it can't parse the stored phone as it stands.
    const market = getDialCodeInfo(settings.current_country_code, language);
    // A new location belongs to the account that the customer works in; an old one stays its own.
    const start = data ?? { company_id: companyId };
    // The order matters: the national number must replace the stored phone. With +852 as the dial
    // code, +85291234567 becomes 91234567 beside its country.
    return { ...start, ...splitPhone(data?.phone ?? '', language, market) };
  });
  /** The fields that the last Save found fault with, and that haven't been typed in since. */
  const [marks, setMarks] = useState<FormField[]>([]);
  const warning = getAddressWarning(record.address_components, levels);

  // Runs on mount and at each new hand-over. Without an address in it, withHandOver returns the
  // held record itself, so the state doesn't change.
  useEffect(() => {
    // Beneath another form, it isn't the one that is meant.
    if (screen.isFocused()) setRecord((held) => withHandOver(held, handOver, language));
  }, [handOver]);

  // Merges into the latest state rather than this render's record, because PhoneItem can call
  // onType and onChange one after the other for a single keystroke, and neither may undo the
  // other.
  const change = (fields: Partial<FormRecord>) => setRecord((held) => ({ ...held, ...fields }));
  // Typing takes the mark off this field alone. The address has no text input here, so its mark
  // stays in the list, and the address row stops showing it as soon as there is an address.
  const type = (field: TextField, text: string) => {
    change({ [field]: text });
    setMarks((held) => held.filter((marked) => marked !== field));
  };
  // Ties an input to one field of the record by its name. The phone isn't tied this way, as
  // PhoneItem changes the country along with the number.
  const inputOf = (field: TextField) => ({
    value: record[field],
    isMarked: marks.includes(field),
    onChangeText: (text: string) => type(field, text),
    testID: `edt_${field}`,
  });

  const onConfirm = () => {
    // Comes first: while there is a warning, Save does nothing more and the marks stay as they
    // are.
    if (warning) return;
    const faults = findFaults(record);
    // Set even when there are no faults, so that the marks of an earlier Save go.
    setMarks(faults);
    if (faults.length) return;
    Keyboard.dismiss();
    // The state holds the national number, so the dial code has to be restored before the record
    // leaves: 91234567 with Hong Kong as its country becomes +85291234567.
    const phone = getPhoneNumber(record.phone, record.countryCodeObj);
    // The record is spread first, so that the full phone replaces the national one and 'normal'
    // replaces whatever contact type it had.
    onSubmit({ ...record, phone, contact_type: 'normal' });
  };

  return (
    <>
      <KeyboardAwareScrollView bottomOffset={ABOVE_BAR} style={styles.fill}>
        <Band title={translate('requiredInfo')} />
        <InfoItem
          icon={<Icons.LocationV1 />}
          placeholder={translate('nameThisLocation')}
          {...inputOf('location_name')}
        />
        <AddressRow
          record={record}
          warning={warning}
          isMarked={marks.includes('address') && !record.address}
        />
        <InfoItem
          icon={<Icons.Avatar />}
          placeholder={translate('contactName')}
          autoCapitalize="words"
          {...inputOf('name')}
        />
        <PhoneItem
          phone={record.phone}
          country={record.countryCodeObj}
          language={language}
          isMarked={marks.includes('phone')}
          onType={(text) => type('phone', text)}
          onChange={change}
        />
        {record.address ? (
          <InfoItem
            icon={<Icons.Info />}
            placeholder={translate('addressDetail')}
            {...inputOf('address_detail')}
          />
        ) : null}
        <Band title={translate('optionalInfo')} />
        {OptionalFields.map(({ placeholder, keyValue, icon }) => (
          <InfoItem
            key={keyValue}
            icon={getIconForOptionalField(icon, { width: 20 })}
            placeholder={translate(placeholder)}
            {...(keyValue === 'email' && EMAIL_KEYBOARD)}
            {...inputOf(keyValue)}
          />
        ))}
      </KeyboardAwareScrollView>
      <AboveKeyboard>
        <View style={styles.bar}>
          <Button
            btnType="primary"
            size="md"
            title={translate('save')}
            onPress={onConfirm}
            testID="btn_save"
          />
        </View>
      </AboveKeyboard>
    </>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  band: { paddingHorizontal: 16, paddingVertical: 9, backgroundColor: Colors.whiteTen },
  bar: {
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderTopColor: Colors.whiteFive,
    backgroundColor: Colors.white,
  },
});
