/*
 * Renders one search row: a radio choice with a text field or the booking types beneath it.
 * Presses and typing go up through onChecked and onInsert, so the parent holds the checked option
 * and the pending filter while the text stays in the field. After mounting, focus waits for idle
 * time and the running search is written back after a delay.
 */
import { whenIdle } from '@common/platform/idle';
import { myBookingsTranslate } from '@general/translate';
import { ClearableTextInput, type ClearableTextInputHandle } from '@general/ui/ClearableTextInput';
import { useEffect, useEffectEvent, useRef } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Choice } from '../ui/Choice';
import { BookingTypeOptions } from './BookingTypeOptions';
import type { PendingFilter, SearchOption } from './options';

const PREFILL_DELAY = 200;

type OptionProps = {
  item: SearchOption;
  checkedOption: boolean;
  onChecked: (option: string) => void;
  onInsert: (pending: PendingFilter) => void;
  searchedOption?: string | null;
  searchedValue?: string | null;
};

export const Option = (props: OptionProps) => {
  const { item, checkedOption, onChecked, onInsert, searchedOption, searchedValue } = props;
  const { option, placeholder } = item;
  const field = useRef<ClearableTextInputHandle>(null);

  // The flag belongs to one run of the effect, so an idle callback that comes after unchecking or
  // unmounting does nothing. A checked row without a field closes the keyboard that another row
  // may have left open.
  useEffect(() => {
    let isWanted = checkedOption;
    whenIdle(() => {
      if (!isWanted) return;
      if (!field.current) Keyboard.dismiss();
      else if (!field.current.isFocused()) field.current.focus();
    });
    return () => {
      isWanted = false;
    };
  }, [checkedOption]);

  // A quick customer may have typed, or chosen another row, by then.
  const prefill = useEffectEvent(() => {
    const key = searchedValue?.trim();
    // Only the row of the running search is filled, and only while its field is empty. A row
    // without a field yields undefined here, which also ends the step.
    if (searchedOption !== option || !key || field.current?.value !== '') return;
    field.current.setValue(key);
    // An unchecked row gets its text back silently, since reporting it would replace the pending
    // filter of the row chosen meanwhile.
    if (checkedOption) onInsert({ option, key });
  });
  useEffect(() => {
    const timer = setTimeout(() => prefill(), PREFILL_DELAY);
    return () => clearTimeout(timer);
  }, []);

  const check = () => {
    // The field's present text is reported with the check, so the pending filter never keeps the
    // previous row's option. An empty field reports an empty key, which isNewSearch refuses.
    onChecked(option);
    // The booking types report their own choice.
    if (field.current) onInsert({ option, key: field.current.value });
  };

  return (
    <>
      <Choice
        title={myBookingsTranslate(item.title)}
        checked={checkedOption}
        onPress={check}
        testID={item.id}
      />
      {placeholder ? (
        <View aria-hidden={!checkedOption} style={checkedOption ? styles.open : styles.collapsed}>
          <ClearableTextInput
            ref={field}
            autoFocus={false}
            autoCorrect={false}
            editable={checkedOption}
            maxLength={29}
            accessibilityLabel={myBookingsTranslate(item.title)}
            placeholder={myBookingsTranslate(placeholder)}
            onChangeText={(key) => onInsert({ option, key })}
            testID={placeholder}
          />
        </View>
      ) : (
        <BookingTypeOptions checked={checkedOption} onInsert={onInsert} />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  open: { marginLeft: 52, marginRight: 20, marginBottom: 8 },
  collapsed: { width: 0, height: 0, opacity: 0, overflow: 'hidden' },
});
