/*
 * Shows a titled group of radio rows at the bottom of a popup, with a line between each two. Which
 * row is checked and what a press does come with each choice. The sheet adds a guard around the
 * presses and room for the bottom inset.
 */
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { useFirstPress } from '@common/utils/useFirstPress';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Choice, type ChoiceProps, Divider } from './Choice';

/**
 * `testID` is optional for a single row but required here, because it serves as the React key.
 */
type ChoiceSheetProps = { title: string; choices: (ChoiceProps & { testID: string })[] };

/** A popup's title band over a few rows, of which one is chosen. */
export const ChoiceSheet = ({ title, choices }: ChoiceSheetProps) => {
  const { bottom } = useSafeAreaInsets();
  // The rows can still be hit while the sheet slides out.
  const press = useFirstPress(500);
  // In each row the order of props matters: `size` stands before the spread, so a choice can bring
  // its own, and `onPress` after it, so the guarded press replaces the choice's bare one.
  return (
    <View accessibilityRole="radiogroup" style={[styles.sheet, { paddingBottom: bottom }]}>
      <View style={styles.band}>
        <Text size={14} color={Colors.lightBlack} accessibilityRole="header">
          {title}
        </Text>
      </View>
      {choices.map((choice, index) => (
        <Fragment key={choice.testID}>
          {index > 0 && <Divider />}
          <Choice size={14} {...choice} onPress={() => press(choice.onPress)} />
        </Fragment>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  sheet: { backgroundColor: Colors.white },
  band: { paddingHorizontal: 20, paddingVertical: 14, backgroundColor: Colors.greyThree },
});
