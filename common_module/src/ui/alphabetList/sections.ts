export type AlphabetSection<Row> = { title: string; data: readonly Row[] };

/** Heights from which the place of every element is computed, without drawing it first. */
export type ItemLayout<Row> = {
  getItemHeight: (row: Row, sectionIndex: number, rowIndex: number) => number;
  getSeparatorHeight: (sectionIndex: number, rowIndex: number) => number;
  getSectionHeaderHeight: (sectionIndex: number) => number;
  getSectionFooterHeight: (sectionIndex: number) => number;
};

/** Sections without a match stay, without rows; when nothing at all matches, none is left. */
export const filterSections = <Row>(
  sections: readonly AlphabetSection<Row>[],
  isShown: (row: Row) => boolean,
): AlphabetSection<Row>[] => {
  const filtered = sections
    .filter(({ data }) => data.length > 0)
    .map((section) => ({ ...section, data: section.data.filter(isShown) }));
  return filtered.some(({ data }) => data.length > 0) ? filtered : [];
};

/**
 * The places of all elements, in the order in which a sectioned list counts them: for each section
 * its header, its rows (each with the separator below it) and its footer.
 */
export const placeElements = <Row>(
  sections: readonly AlphabetSection<Row>[],
  heights: ItemLayout<Row>,
  hasHeader: (section: AlphabetSection<Row>) => boolean,
) => {
  const places: { length: number; offset: number; index: number }[] = [];
  let offset = 0;
  const add = (length: number) => {
    places.push({ length, offset, index: places.length });
    offset += length;
  };
  sections.forEach((section, at) => {
    add(hasHeader(section) ? heights.getSectionHeaderHeight(at) : 0);
    section.data.forEach((row, rowAt) => {
      const isLast = rowAt === section.data.length - 1;
      add(
        heights.getItemHeight(row, at, rowAt) +
          (isLast ? 0 : heights.getSeparatorHeight(at, rowAt)),
      );
    });
    add(heights.getSectionFooterHeight(at));
  });
  return (index: number) => places[index] ?? { length: 0, offset, index };
};
