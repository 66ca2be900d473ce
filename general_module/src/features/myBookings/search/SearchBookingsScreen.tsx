/*
 * Lets the customer choose one search option, enter a key and make it the filter of the lists.
 * FilterOptions owns the checked option and the pending filter, and the rows report into both.
 * Nothing reaches the store until the search button dispatches the pending filter and goes back.
 * The screen around it handles leaving, including the wait for the keyboard to hide.
 */
import { useAppDispatch } from '@common/state/store';
import { Button } from '@common/ui/Button';
import { Colors } from '@common/ui/colors';
import { Header } from '@common/ui/Header';
import { KeyboardAvoidingView } from '@common/ui/KeyboardAvoidingView';
import { useFirstPress } from '@common/utils/useFirstPress';
import { useGeneralNavigation } from '@general/core/navigation';
import { myBookingsTranslate } from '@general/translate';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet } from 'react-native';
import { SEARCH_OPTION } from '../constants';
import { insertFilter } from '../state/slice';
import { Option } from './Option';
import { isNewSearch, optionsRender, type PendingFilter } from './options';
import { useFilter } from './useFilter';

const FilterOptions = () => {
  const dispatch = useAppDispatch();
  const { goBack } = useGeneralNavigation();
  const { filter } = useFilter();
  // Read once on mounting: the option of the running search, or the booking id when there is none.
  // Later changes of the filter don't move the mark.
  const [checked, setChecked] = useState(filter?.option || SEARCH_OPTION.BOOKING_ID);
  // Starts empty, which keeps the button disabled until a row reports. A row that reports the
  // running search unchanged leaves it disabled too, by way of isNewSearch.
  const [pending, setPending] = useState<PendingFilter>({});
  // A second run of search would call goBack twice and could leave the screen beneath as well, so
  // presses go through this guard.
  const press = useFirstPress(500);
  const search = () => {
    // The filter is dispatched before going back, so the lists come into view with the new one.
    dispatch(insertFilter(pending));
    goBack();
  };

  return (
    <>
      <ScrollView
        accessibilityRole="radiogroup"
        keyboardShouldPersistTaps="always"
        keyboardDismissMode="none"
        contentContainerStyle={styles.options}
      >
        {optionsRender.map((item) => (
          <Option
            key={item.id}
            item={item}
            checkedOption={item.option === checked}
            onChecked={setChecked}
            onInsert={setPending}
            searchedOption={filter?.option}
            searchedValue={filter?.key}
          />
        ))}
      </ScrollView>
      <Button
        btnType="primary"
        title={myBookingsTranslate('search')}
        disabled={!isNewSearch(pending, filter)}
        onPress={() => press(search)}
        containerStyle={styles.place}
        buttonStyle={styles.button}
        titleStyle={styles.label}
        disabledStyle={styles.disabled}
        disabledTitleStyle={styles.dark}
        testID="SearchBtn"
      />
    </>
  );
};

export const SearchBookingsScreen = () => {
  const { goBack } = useGeneralNavigation();

  // The phone's own button lets the keyboard go first, so that the lists don't jump behind it.
  const isLeaving = useRef(false);
  const leaveAfterKeyboard = () => {
    // Without a visible keyboard no hide event would follow, so waiting for one would leave the
    // customer stuck here.
    if (!Keyboard.isVisible()) return goBack();
    // Set before the dismissal, so that the listener finds it however soon the event comes.
    isLeaving.current = true;
    Keyboard.dismiss();
  };
  // The keyboard also hides for other reasons, such as checking a row without a field. The flag
  // tells those from leaving, and its reset makes one press count once.
  const onKeyboardGone = useEffectEvent(() => {
    if (isLeaving.current) goBack();
    isLeaving.current = false;
  });
  useEffect(() => {
    const listener = Keyboard.addListener('keyboardDidHide', () => onKeyboardGone());
    return () => listener.remove();
  }, []);

  return (
    <KeyboardAvoidingView behavior="padding" testID="search_bookings_screen">
      <Header
        title={myBookingsTranslate('searchBookings')}
        onLeftIconPress={goBack}
        onBackPress={leaveAfterKeyboard}
      />
      <FilterOptions />
    </KeyboardAvoidingView>
  );
};

const styles = StyleSheet.create({
  options: { paddingTop: 20 },
  place: { padding: 16 },
  button: { minHeight: 48, backgroundColor: Colors.grassTwo },
  label: { fontSize: 18 },
  disabled: { backgroundColor: Colors.grass010, opacity: 0.4 },
  dark: { color: Colors.lightBlack },
});
