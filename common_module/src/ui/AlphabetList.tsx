import { type ReactElement, startTransition, useEffect, useRef, useState } from 'react';
import {
  Keyboard,
  SectionList,
  type SectionListProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Search } from './alphabetList/Search';
import { hasSectionHeader, SectionHeader } from './alphabetList/SectionHeader';
import { SliderSearch } from './alphabetList/SliderSearch';
import {
  type AlphabetSection,
  filterSections,
  type ItemLayout,
  placeElements,
} from './alphabetList/sections';

export type { AlphabetSection } from './alphabetList/sections';

type AlphabetListProps<Row> = Omit<
  SectionListProps<Row, AlphabetSection<Row>>,
  'sections' | 'renderSectionHeader' | 'contentContainerStyle'
> & {
  sections: readonly AlphabetSection<Row>[];
  validateSearch?: (row: Row, searchText: string) => boolean;
  searchPlaceHolder?: string;
  /** The function of the first drawing is used for the list's whole life. */
  onSearch?: (searchText: string) => void;
  containerSearchStyle?: StyleProp<ViewStyle>;
  renderSectionHeader?: (info: { section: AlphabetSection<Row> }) => ReactElement | null;
  customItemLayout?: ItemLayout<Row>;
  extraScrollOffset?: number;
  /** Hears after each filtering whether any row is left. */
  setShowNewLocationBtn?: (hasRows: boolean) => void;
  language?: string;
};

/** Headers and footers count as well. */
const SCREENFUL = 20;

const renderDefaultHeader = ({ section }: { section: AlphabetSection<unknown> }) => (
  <SectionHeader section={section} />
);

/** Titled sections with a search field above them and their letters along the edge. */
export const AlphabetList = <Row,>({
  sections,
  renderItem,
  validateSearch = () => true,
  searchPlaceHolder,
  onSearch,
  containerSearchStyle,
  renderSectionHeader,
  customItemLayout,
  extraScrollOffset = 0,
  setShowNewLocationBtn,
  language,
  ...rest
}: AlphabetListProps<Row>) => {
  const list = useRef<SectionList<Row, AlphabetSection<Row>>>(null);
  const [searchText, setSearchText] = useState('');
  const [isIndexEnabled, setIndexEnabled] = useState(true);

  const displayed = filterSections(sections, (row) => validateSearch(row, searchText));
  const hasRows = displayed.length > 0;
  useEffect(() => {
    setShowNewLocationBtn?.(hasRows);
  }, [sections, searchText]);
  // A search begins at its first match, however far the list was scrolled.
  const isSearching = searchText !== '';
  useEffect(() => {
    if (isSearching) list.current?.getScrollResponder()?.scrollTo({ y: 0, animated: false });
  }, [isSearching]);

  const hasHeader = (section: AlphabetSection<Row>) =>
    searchText === '' && (!!renderSectionHeader || hasSectionHeader(section));
  const placeOf = customItemLayout && placeElements(displayed, customItemLayout, hasHeader);

  const jumpTo = (letter: string) => {
    const sectionIndex = displayed.findIndex(({ title }) => title === letter);
    if (!displayed[sectionIndex]?.data.length) return;
    list.current?.scrollToLocation({
      sectionIndex,
      itemIndex: 0,
      viewOffset: extraScrollOffset,
      animated: false,
    });
  };

  return (
    <View style={styles.fill}>
      <Search
        placeholder={searchPlaceHolder}
        onSearch={(text) =>
          // The field shows what is typed before the list is drawn anew.
          startTransition(() => {
            onSearch?.(text);
            setSearchText(text);
          })
        }
        containerStyle={containerSearchStyle}
        setEnableSlidebar={setIndexEnabled}
      />
      <View style={styles.fill}>
        <SectionList
          ref={list}
          getItemLayout={placeOf && ((_, index) => placeOf(index))}
          removeClippedSubviews
          // Two screens above and below the visible one; a batch fills a screen after a jump.
          windowSize={5}
          initialNumToRender={SCREENFUL}
          maxToRenderPerBatch={SCREENFUL}
          stickySectionHeadersEnabled={false}
          onScrollToIndexFailed={() => {}}
          // The keyboard covers the list's end. A browser's "on-drag" would leave the search field
          // also when the list scrolls by itself.
          onScrollBeginDrag={Keyboard.dismiss}
          {...rest}
          sections={displayed}
          renderItem={renderItem}
          renderSectionHeader={
            searchText === '' ? (renderSectionHeader ?? renderDefaultHeader) : undefined
          }
          contentContainerStyle={!hasRows && styles.stretched}
        />
        {isIndexEnabled && (
          <SliderSearch
            keys={sections.map(({ title }) => title)}
            scrollToItem={jumpTo}
            language={language}
          />
        )}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  stretched: { flexGrow: 1 },
});
