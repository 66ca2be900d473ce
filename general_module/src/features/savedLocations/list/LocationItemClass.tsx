/*
 * Draws one saved location as a row that a tap chooses, or ticks in copy mode. It reads the mode
 * and its own selection from the store and dispatches the tap there, so the list passes down
 * neither a selection nor a handler. The memo holds for as long as the location object and the
 * height stay the same.
 */
import { useAppDispatch } from '@common/state/store';
import { CheckBox } from '@common/ui/CheckBox';
import { NormalText } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useCopy, useIsSelected } from '../hooks';
import { setSelectedId, toggleCopyLocation } from '../locationsSlice';
import type { SavedLocationRecord } from '../types';
import { ROW } from './rowHeight';

/**
 * LocationList takes this off the width left for the texts in copy mode, so it has to match the
 * room that the box takes up in the row.
 */
export const CHECK_BOX_WIDTH = 29;

type Props = { location: SavedLocationRecord; height: number };

/** Reads its own selection, so that a tap redraws two rows at most. */
export const LocationItemClass = memo(({ location, height }: Props) => {
  const { id, location_name, address } = location;
  const dispatch = useAppDispatch();
  const isCopying = useCopy();
  const isSelected = useIsSelected(id);
  const onPress = () => {
    // A record without an ID can't be chosen, so a tap on it does nothing.
    if (id != null) dispatch(isCopying ? toggleCopyLocation(id) : setSelectedId(id));
  };

  // The box just shows the state: it lets touches through to the row, and the row is what a screen
  // reader announces, as a checkbox or a radio button.
  return (
    <Pressable
      accessibilityRole={isCopying ? 'checkbox' : 'radio'}
      accessibilityLabel={[location_name, address].filter(Boolean).join(', ')}
      aria-checked={isSelected}
      onPress={onPress}
      style={({ pressed }) => [
        styles.row,
        { height },
        pressed && styles.pressed,
        isSelected && styles.selected,
      ]}
      testID="address"
    >
      {isCopying && (
        <View aria-hidden pointerEvents="none">
          <CheckBox checked={isSelected} />
        </View>
      )}
      <View style={styles.texts} testID={location_name ?? undefined}>
        <NormalText numberOfLines={2} maxFontSizeMultiplier={ROW.largestScale} style={ROW.name}>
          {location_name}
        </NormalText>
        <NormalText
          numberOfLines={2}
          maxFontSizeMultiplier={ROW.largestScale}
          color={Colors.warmGreyTwo}
          style={ROW.address}
          testID="address"
        >
          {address}
        </NormalText>
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: ROW.left,
    paddingRight: ROW.right,
  },
  pressed: { backgroundColor: Colors.whiteSix },
  selected: { backgroundColor: Colors.lightGrass },
  texts: { flex: 1 },
});
