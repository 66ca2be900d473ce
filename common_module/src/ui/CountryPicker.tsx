/*
 * Shows a full-screen window with an alphabetical, searchable list of countries and reports the
 * one pressed. It starts with a short list, and the footer button or any typed search switches it
 * to the long one. The sections are rebuilt after a delay whenever the selected code, the list
 * type or the language changes. Closing the window goes back to the short list, and unmounting
 * clears the display lists. The list gets its heights from constants, which the styles must match.
 */
import { HostImage } from '@common/platform/HostImage';
import { NativeModal } from '@common/platform/NativeModal';
import { type ReactNode, useEffect, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';
import { AlphabetList, type AlphabetSection } from './AlphabetList';
import { Colors } from './colors';
import {
  type Country,
  clearDisplayLists,
  DisplayType,
  getDisplayList,
  getFlagFromCountryCode,
  matchesCountry,
} from './countryList';
import { Header } from './Header';
import { Dimension } from './sizes';
import { Text } from './Text';

type CountryPickerProps = {
  /**
   * Compared with a country's `code`, not with its `dial_code`, which several countries can share.
   */
  selectedCode: string;
  /** The picker stays open: its caller closes it. */
  onSelectDialCode: (country: Country) => void;
  lang: string;
  searchPlaceHolder?: string;
  visible: boolean;
  navTitle?: string;
  onCloseModal: () => void;
  headerTitleStyle?: StyleProp<TextStyle>;
  headerBackIcon?: ReactNode;
};

export const DEFAULT_ITEM_HEIGHT = 41;
export const EXTEND_ITEM_HEIGHT = 63;

/**
 * Used both by the row's style and by the layout given to the list. The two must agree, or the
 * positions worked out from the layout drift from the rows as drawn.
 */
const ROW_HEIGHT = 40;
/**
 * Likewise shared by the layout and the footer's style.
 */
const HOME_FOOTER_HEIGHT = 6;
/**
 * In milliseconds. It runs anew with each change, so that quick changes lead to one rebuild.
 */
const REBUILD_DELAY = 500;
/**
 * In characters, without the three dots: a name of 22 stays whole, and one of 23 becomes its first
 * 22 followed by "...".
 */
const LONGEST_NAME = 22;

/**
 * Heights by kind of item. For example, a first section with three rows takes D5 + 3 × 40 + 6, and
 * a later one with three rows takes D5 + 120. Separators count as 0 because the line is a border
 * inside the row's fixed height.
 */
const layout = {
  getItemHeight: () => ROW_HEIGHT,
  getSeparatorHeight: () => 0,
  getSectionHeaderHeight: () => Dimension.D5,
  getSectionFooterHeight: (section: number) => (section === 0 ? HOME_FOOTER_HEIGHT : 0),
};

const CheckMark = () => (
  <Svg width={14} height={10} viewBox="0 0 14 10">
    <Path
      d="M1.2 5.2 5 8.8 12.8 1.2"
      fill="none"
      stroke={Colors.forest}
      strokeWidth={2}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

type CountryItemProps = {
  data: Country;
  onPress: (country: Country) => void;
  isSelected: boolean;
  showSeparator: boolean;
};

/**
 * Shortens only the visible name; the accessibility label keeps the full one. The whole `data`
 * object goes back through `onPress`, so the caller has the code and the dial code at hand.
 */
export const CountryItem = ({ data, onPress, isSelected, showSeparator }: CountryItemProps) => {
  const { name, dial_code, code } = data;
  const shortName = name.length > LONGEST_NAME ? `${name.slice(0, LONGEST_NAME)}...` : name;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${name} ${dial_code}`}
      accessibilityState={{ selected: isSelected }}
      onPress={() => onPress(data)}
      style={({ pressed }) => [
        styles.row,
        showSeparator && styles.separator,
        pressed && styles.pressed,
      ]}
      testID={`country_${code}`}
    >
      <HostImage name={getFlagFromCountryCode(code)} resizeMode="stretch" style={styles.flag} />
      <Text
        size={14}
        numberOfLines={2}
        maxFontSizeMultiplier={1.3}
        color={isSelected ? Colors.forest : Colors.blackTwo}
        style={styles.name}
      >
        {`${shortName} (${dial_code})`}
      </Text>
      {isSelected && <CheckMark />}
    </Pressable>
  );
};

export const FooterButton = ({ onPress }: { onPress: () => void }) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.footer, pressed && styles.pressed]}
    testID="all_countries"
  >
    <Text h5 color={Colors.grass}>
      All Countries
    </Text>
  </Pressable>
);

/**
 * Draws the strip only below a section without a title that has rows; other sections get nothing.
 */
const renderHomeFooter = ({ section }: { section: AlphabetSection<Country> }) =>
  section.title === '' && section.data.length > 0 ? <View style={styles.homeFooter} /> : null;

/** Chooses the country of a phone number's dial code. */
export const CountryPicker = ({
  selectedCode,
  onSelectDialCode,
  lang,
  searchPlaceHolder,
  visible,
  navTitle,
  onCloseModal,
  headerTitleStyle,
  headerBackIcon,
}: CountryPickerProps) => {
  const insets = useSafeAreaInsets();
  // Part of what the rebuild depends on, so setting it is enough to have the other list fetched.
  const [displayType, setDisplayType] = useState(DisplayType.SHORT);
  // Empty until the first timer fires, so a window opened at once has no rows for about half a
  // second.
  const [sections, setSections] = useState<AlphabetSection<Country>[]>([]);

  useEffect(() => {
    // Kept out of the way of the form and of the sliding window.
    const timer = setTimeout(
      () => setSections(getDisplayList(selectedCode, displayType, lang)),
      REBUILD_DELAY,
    );
    // Drops the pending rebuild when an input changes or the picker unmounts, so an outdated list
    // can't replace a newer one.
    return () => clearTimeout(timer);
  }, [selectedCode, displayType, lang]);

  // Resets on closing rather than on opening, which gives the short list time to be rebuilt before
  // the window is next shown.
  useEffect(() => {
    if (!visible) setDisplayType(DisplayType.SHORT);
  }, [visible]);

  // The function is returned, not called: React runs it as the cleanup on unmount.
  useEffect(() => clearDisplayLists, []);

  const showAll = () => setDisplayType(DisplayType.LONG);

  return (
    <NativeModal visible={visible} animationType="slide" onRequestClose={onCloseModal}>
      <View style={[styles.screen, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
        <Header
          title={navTitle}
          titleStyle={headerTitleStyle}
          leftIcon={headerBackIcon}
          onBackPress={onCloseModal}
        />
        <AlphabetList<Country>
          sections={sections}
          language={lang}
          searchPlaceHolder={searchPlaceHolder}
          containerSearchStyle={styles.search}
          validateSearch={matchesCountry}
          onSearch={(text) => {
            // Emptying the search field doesn't bring the short list back; it stays long until the
            // window closes. Repeated calls while typing set the same value and cause no further
            // rebuild.
            if (text !== '') showAll();
          }}
          extraScrollOffset={26}
          customItemLayout={layout}
          keyExtractor={({ name }) => name}
          keyboardShouldPersistTaps="handled"
          renderItem={({ item, index }) => (
            <CountryItem
              data={item}
              onPress={onSelectDialCode}
              isSelected={item.code === selectedCode}
              showSeparator={index > 0}
            />
          )}
          renderSectionFooter={renderHomeFooter}
          ListFooterComponent={
            displayType === DisplayType.SHORT ? <FooterButton onPress={showAll} /> : undefined
          }
        />
      </View>
    </NativeModal>
  );
};

/**
 * One line for two uses: between rows, where the first row of a section goes without, and above
 * the footer button.
 */
const line = { borderTopWidth: 1, borderTopColor: Colors.grey_a1_05 };

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.greyThree },
  search: { borderWidth: 1, borderColor: Colors.whiteSeven },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: ROW_HEIGHT,
    paddingLeft: Dimension.D4,
    // Clear of the letters along the edge.
    paddingRight: 38,
  },
  separator: line,
  pressed: { backgroundColor: Colors.whiteFive },
  flag: { width: 34, height: 20, borderWidth: 1, borderColor: Colors.whiteSeven },
  // Two lines of a long name fit the row.
  name: { flex: 1, marginHorizontal: Dimension.D3, lineHeight: 17 },
  homeFooter: { height: HOME_FOOTER_HEIGHT, backgroundColor: Colors.whiteTwo },
  footer: { ...line, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
});
