import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import {
  setDataFieldGoodItem,
  setErrorFieldGoodItem,
} from '@maritime/state/createBooking/createBookingSlice';
import { useForceValidation, useItemData, useItemError } from '@maritime/state/createBooking/hooks';
import { selectGoodItems } from '@maritime/state/createBooking/selectors';
import type { GoodItemValues, ItemField } from '@maritime/state/createBooking/types';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  areDimensionsValid,
  type DimensionName,
  requiredFieldValidator,
} from '../rules/formSchema';
import { readTyped } from '../rules/typing';

/** Checks at every Next that fails, but not for one from before the field was drawn. */
const useForcedCheck = (check: () => void) => {
  const counter = useForceValidation();
  const seen = useRef(counter);
  const run = useEffectEvent(check);
  useEffect(() => {
    if (counter === seen.current) return;
    seen.current = counter;
    if (counter > 0) run();
  }, [counter]);
};

/** Binds a control to one field of one item, which is checked with every change. */
export const useFieldController = <Name extends ItemField>(name: Name, index: number) => {
  const dispatch = useAppDispatch();
  const value = useItemData(index, name);
  const error = useItemError(index, name);

  const check = (candidate: unknown) => {
    const rule = requiredFieldValidator[name];
    if (rule) dispatch(setErrorFieldGoodItem({ index, name, isError: !rule(candidate) }));
  };
  useForcedCheck(() => check(value));

  const onChange = (next: GoodItemValues[Name]) => {
    dispatch(setDataFieldGoodItem({ index, name, value: next }));
    check(next);
  };
  return { value, error, onChange };
};

const checkDimensions =
  (index: number): AppThunk =>
  (dispatch, getState) => {
    const item = selectGoodItems(getState().maritime)[index];
    if (!item) return;
    if (areDimensionsValid(item)) {
      dispatch(setErrorFieldGoodItem({ index, name: 'resetDimensionError', isError: false }));
    } else if (!item.errors?.dimension) {
      dispatch(setErrorFieldGoodItem({ index, name: 'dimension', isError: true }));
    }
  };

/** The three sides share one flag, and are checked together, on Next only. */
export const useDimensionFieldController = (name: DimensionName, index: number) => {
  const dispatch = useAppDispatch();
  const value = useItemData(index, name);
  const error = useItemError(index, name);
  useForcedCheck(() => dispatch(checkDimensions(index)));

  const onChange = (next: string) => {
    dispatch(setDataFieldGoodItem({ index, name, value: next }));
    if (error) dispatch(setErrorFieldGoodItem({ index, name: 'dimension', isError: false }));
  };
  return { value, error, onChange };
};

/**
 * The form holds the number, and the field shows what was typed for it until it is left. A text that
 * means none gives `unreadable`, or changes nothing.
 */
export const useTyping = (
  value: string,
  onChange: (value: string) => void,
  unreadable?: string,
) => {
  const [typed, setTyped] = useState('');
  return {
    value: readTyped(typed) === value ? typed : value,
    onChangeText: (text: string) => {
      const meant = readTyped(text) ?? unreadable;
      if (meant === undefined) return;
      setTyped(text);
      onChange(meant);
    },
    onBlur: () => setTyped(value),
  };
};
