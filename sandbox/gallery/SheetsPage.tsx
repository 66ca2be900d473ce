/*
 * Tries one bottom sheet under different closing, size and animation settings, and counts how
 * often it reports being closed. An opener stores the name of a setting and shows the sheet; the
 * name then selects both the props and the heading inside. Closing clears the name again, so a
 * single BottomSheet serves all the cases.
 */
import { BottomSheet, type BottomSheetProps } from '@common/ui/BottomSheet';
import { Text } from '@common/ui/Text';
import { useState } from 'react';
import { TextInput, View } from 'react-native';
import { Stage } from './Stage';

/**
 * The keys serve as button titles, as test IDs and as the lookup for props. An empty object leaves
 * the sheet on its defaults.
 */
const SHEETS: Record<string, BottomSheetProps> = {
  Sheet: {},
  'Only tapping away': { allowCollapse: false, allowCloseByPressBack: true },
  'Only the back button': { allowCollapse: false },
  'Full screen': { showFullScreen: true },
  'Not animated': { turnOnAnimated: false },
};

export default function SheetsPage() {
  const [name, setName] = useState('');
  const [visible, setVisible] = useState(false);
  const [closes, setCloses] = useState(0);
  const openers = Object.keys(SHEETS).map((each) => [
    each,
    () => {
      setName(each);
      setVisible(true);
    },
  ]);
  // While no name is set, the lookup gives undefined, which spreads to no props at all.
  return (
    <Stage openers={Object.fromEntries(openers)}>
      <Text h6 testID="closes" style={{ paddingHorizontal: 16 }}>
        Closed {closes} times
      </Text>
      <BottomSheet
        {...SHEETS[name]}
        visible={visible}
        testID="sheet"
        onClose={() => {
          // Counts from the previous value, so two closes reported before a render still add up to
          // two.
          setCloses((before) => before + 1);
          setVisible(false);
          setName('');
        }}
      >
        {name ? (
          <View
            testID="sheet_content"
            style={{ padding: 24, gap: 12, backgroundColor: 'white', minHeight: 260 }}
          >
            <Text h4 medium>
              {name}
            </Text>
            <Text h6>Drag me down by 100 points, tap above me or press Escape.</Text>
            <TextInput placeholder="Note for the driver" style={{ borderWidth: 1, padding: 12 }} />
          </View>
        ) : null}
      </BottomSheet>
    </Stage>
  );
}
