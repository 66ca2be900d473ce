/*
 * Lets the user choose at one stop whether documents are returned and cash is collected, with a
 * note and an amount where the choice calls for them. It keeps no choice of its own: each edit
 * goes up through onChange as a partial change, and the entry that comes back is drawn. How the
 * two boxes affect each other is settled in changeEntry, not here.
 */
import { checkBpUser } from '@common/state/business';
import { useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { CheckBox } from '@common/ui/CheckBox';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { formatPriceByCountryV3 } from '@common/utils/formatPrice';
import { translate } from '@vehicle/translate';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type DocumentReturnLocationEntry,
  type EntryChange,
  type EntryRules,
  NOTE_LIMIT,
  toAmountText,
} from '../entries';
import { Field } from '../Field';

/**
 * All three conditions must hold for the lock. Without a joined company the result is false, so
 * the box stays free.
 */
const isPodLocked = ({ user }: RootState) =>
  checkBpUser(user) &&
  Boolean(user.joinedCompany?.check_pod_by_default && !user.joinedCompany.can_toggle_pod);

/** The counter shows once no more than this is left. */
const getRemainCharLength = ({ setting }: RootState) => {
  // A percentage of the note limit. A setting that is absent, zero or not a number counts as 100,
  // which keeps the counter in view from the first character.
  const percent = Number(setting.serverConfig.remaining_characters_in_note_fields) || 100;
  // With 20 percent this gives 51, so the counter appears once the note has 204 of its 255
  // characters.
  return Math.round((percent * NOTE_LIMIT) / 100);
};

const RemainingText = ({ length }: { length: number }) => {
  const remainCharLength = useAppSelector(getRemainCharLength);
  // Held at zero, since a note of 260 characters would otherwise count as -5.
  const count = Math.max(NOTE_LIMIT - length, 0);
  return count <= remainCharLength ? (
    <NormalText size={12} color={Colors.dimGray} style={styles.remaining}>
      {translate('characterRemaining', { count })}
    </NormalText>
  ) : null;
};

type PriceInputProps = {
  amount: DocumentReturnLocationEntry['cod_invoice_fees'];
  currency: string;
  country: string;
  forceError: boolean;
  onChange: (amount: string | null) => void;
};

const PriceInput = ({ amount, currency, country, forceError, onChange }: PriceInputProps) => {
  // Keeps an untouched empty amount from being marked as an error before the user has been in the
  // field or forceError is set.
  const [wasFocused, setWasFocused] = useState(false);
  // A number is the stored amount and is formatted for the country. A string is what the user
  // typed and is shown as it stands, so it isn't formatted a second time. Zero and null both show
  // as an empty field.
  const isStored = typeof amount === 'number' && amount !== 0;
  const text = isStored ? formatPriceByCountryV3(amount, country) : String(amount || '');
  return (
    <Field
      prefix={currency}
      value={text}
      placeholder={translate('amount*')}
      keyboardType="decimal-pad"
      hasError={forceError || (wasFocused && !text)}
      onFocus={() => setWasFocused(true)}
      onChangeText={(typed) => onChange(toAmountText(typed, text, country))}
      testID="edt_cod_amount"
    />
  );
};

type EditableProps = EntryRules & {
  entry: DocumentReturnLocationEntry;
  currency: string;
  /**
   * Leaves out the cash on delivery box.
   */
  newGenPod: boolean;
  /** Confirm has found the amount missing. */
  forceError: boolean;
  /**
   * Carries just the fields that were edited. Under the new rule, ticking cash also ticks
   * documents, and unticking documents clears cash, so one change may alter both boxes.
   */
  onChange: (change: EntryChange) => void;
};

/** The choices at one stop. */
export const Editable = ({
  entry,
  currency,
  country,
  newGenPod,
  enableCodPodNewRule,
  forceError,
  onChange,
}: EditableProps) => {
  const isLocked = useAppSelector(isPodLocked);
  // Notes are undefined until there is one; the empty text keeps the field controlled and gives
  // the counter a length.
  const { need_pod, need_cod, notes = '' } = entry;
  // Without the new rule, cash on delivery by itself asks for neither an amount nor a note.
  const hasAmount = enableCodPodNewRule && need_cod;
  return (
    <View style={styles.body}>
      <CheckBox
        title={translate('documentHandling')}
        checked={need_pod}
        disabled={isLocked}
        onPress={() => onChange({ need_pod: !need_pod })}
        containerStyle={styles.box}
        titleStyle={styles.title}
        testID="cb_pod"
      />
      {!newGenPod && (
        <CheckBox
          title={translate('cashOnDelivery')}
          checked={need_cod}
          onPress={() => onChange({ need_cod: !need_cod })}
          containerStyle={styles.box}
          titleStyle={styles.title}
          testID="cb_cod"
        />
      )}
      {(need_pod || hasAmount) && (
        <View>
          <Field
            multiline
            value={notes}
            maxLength={NOTE_LIMIT}
            placeholder={translate('Note')}
            onChangeText={(text) => onChange({ notes: text })}
            testID="tv_note"
          />
          <RemainingText length={notes.length} />
        </View>
      )}
      {hasAmount && (
        <PriceInput
          amount={entry.cod_invoice_fees}
          currency={currency}
          country={country}
          forceError={forceError}
          onChange={(cod_invoice_fees) => onChange({ cod_invoice_fees })}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  body: { gap: 10, marginLeft: 34 },
  box: { minHeight: 30 },
  title: { fontSize: 15 },
  remaining: { marginTop: 4, textAlign: 'right' },
});
