/*
 * Offers the filter options for the transaction list in a popup with a backdrop that closes it.
 * Whether it is open, which reason it applies to and what is chosen all come from the store.
 * Choosing an option updates the filter and then reloads that reason's list, while the popup stays
 * open.
 */
import { Icons } from '@common/icons/Icons';
import { NativeModal } from '@common/platform/NativeModal';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { shadowStyle } from '@common/ui/sizes';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { Pressable, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { FilterType } from '../constants';
import { getLoadTransaction } from '../state/loads';
import { selectFilter, selectIsFilterOpen, selectReasonType } from '../state/selectors';
import { toggleOpenFilter, updateTransactionFilter } from '../state/slice';
import { type FilterSection, getInitSelectPopupData, optionLabel } from './filterOptions';

/**
 * The title serves as the stored filter value, the comparison key and part of the test id; only
 * optionLabel turns it into the text shown. The section's type tells which part of the filter it
 * belongs to.
 */
const PopupItem = ({ title, type }: { title: string; type: FilterType }) => {
  const dispatch = useAppDispatch();
  const reason = useAppSelector(selectReasonType);
  const isChosen = useAppSelector((state) => selectFilter(state, reason)[type] === title);
  const choose = () => {
    // Pressing the option that is already chosen neither clears it nor loads the list again.
    if (isChosen) return;
    dispatch(updateTransactionFilter({ value: title, type, reason }));
    // Dispatched after the update, since the load is told only the reason and not the new filter
    // value.
    dispatch(getLoadTransaction({ isLoading: true, reason }));
  };
  return (
    <TouchableOpacity
      accessibilityRole="radio"
      aria-checked={isChosen}
      onPress={choose}
      style={styles.option}
      testID={`btn_filter_option_${title}`}
    >
      <Text size={15} medium={isChosen} numberOfLines={1} style={styles.label}>
        {optionLabel(title)}
      </Text>
      {isChosen && <Icons.CheckedIcon />}
    </TouchableOpacity>
  );
};

/**
 * The divider is drawn above each section except the first, so none is left at the top or the
 * bottom.
 */
const PopupSection = ({ section, index }: { section: FilterSection; index: number }) => (
  <View accessibilityRole="radiogroup">
    {index > 0 && <View style={styles.divider} />}
    {section.data.map(({ title }) => (
      <PopupItem key={title} title={title} type={section.type} />
    ))}
  </View>
);

/**
 * Each filter type may appear in only one section, as it is the section's key.
 */
const Sections = () =>
  getInitSelectPopupData().map((section, index) => (
    <PopupSection key={section.type} section={section} index={index} />
  ));

/** Filters the list that is shown. It stays open, so that both kinds can be chosen. */
export const WalletFilter = () => {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector(selectIsFilterOpen);
  const { top, bottom, left } = useSafeAreaInsets();
  const close = () => {
    dispatch(toggleOpenFilter(false));
  };
  // The backdrop comes first, so the box lies above it. The container of the box covers the
  // backdrop too, and box-none lets touches beside the box fall through and close the popup.
  return (
    <NativeModal visible={isOpen} transparent animationType="fade" onRequestClose={close}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={spoken('close')}
        onPress={close}
        style={StyleSheet.absoluteFill}
        testID="filter_backdrop"
      />
      <View
        pointerEvents="box-none"
        style={[styles.place, { marginTop: top, marginBottom: bottom, marginLeft: left }]}
      >
        <View style={styles.box}>
          <ScrollView bounces={false} contentContainerStyle={styles.options}>
            <Sections />
          </ScrollView>
        </View>
      </View>
    </NativeModal>
  );
};

/**
 * The box is 250 points wide unless the space is narrower: a window of 280 without a left inset
 * leaves 230 after the side paddings of 10 and 40. As it may also shrink in height, long options
 * scroll inside it.
 */
const styles = StyleSheet.create({
  place: { flex: 1, paddingTop: 173, paddingLeft: 10, paddingRight: 40, paddingBottom: 10 },
  box: {
    ...shadowStyle.ELEVATION_12,
    flexShrink: 1,
    width: 250,
    maxWidth: '100%',
    borderRadius: 10,
    backgroundColor: Colors.white,
  },
  options: { paddingVertical: 10 },
  divider: { height: 1, marginVertical: 4.5, backgroundColor: Colors.whiteNine },
  option: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 50, paddingHorizontal: 16 },
  label: { flex: 1 },
});
