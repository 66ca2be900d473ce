/*
 * Lets the customer choose the package unit of one item from a grid that drops down over the
 * field. The closed header and the box at the top of the open panel show the same content, so the
 * field seems to grow downwards. Picking a unit writes its id and its name to the form and then
 * closes the panel by raising a counter that is given to Dropdown as its trigger. On opening, the
 * item's card is brought to the top through the shared context to leave room below.
 */
import { Icons } from '@common/icons/Icons';
import { isIOS } from '@common/platform/os';
import { Dropdown } from '@common/ui/Dropdown';
import { Image } from '@common/ui/Image';
import { Text } from '@common/ui/Text';
import { isSameId } from '@common/utils/isSameId';
import { useHandlingUnits } from '@maritime/state/serverConfig/hooks';
import type { HandlingUnit as PackageUnit } from '@maritime/state/serverConfig/types';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import isEqual from 'lodash/isEqual';
import { memo, use, useState } from 'react';
import { Keyboard, Pressable, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { StepTwoContext } from '../StepTwoContext';
import { useFieldController } from './controllers';
import { boxStyle, type FieldProps, fieldStyles } from './layout';
import { Chevron, Choice } from './parts';
import { SectionTitle } from './SectionTitle';

/**
 * Has to agree with the cell width of 50% in the styles. Positions 0 and 1 have no line above
 * them, later ones do. With 5 units a blank sixth cell carries that line across the last row; a
 * single unit needs none, as the first row has no line.
 */
const COLUMNS = 2;

/**
 * The outer view takes up its 32 by 32 even without an icon, which keeps the texts of the cells in
 * line.
 */
const renderIcon = ({ iconUrl }: PackageUnit) => (
  <View style={styles.icon}>
    {iconUrl ? (
      <Image
        source={{ uri: iconUrl }}
        caching="immutable"
        resizeMode="contain"
        style={iconUrl.includes('.svg') ? styles.drawing : styles.icon}
      />
    ) : null}
  </View>
);

type ItemProps = {
  unit: PackageUnit;
  position: number;
  isSelected: boolean;
  onPress: (unit: PackageUnit) => void;
};

/**
 * The comparison leaves out onPress, because HandlingUnit makes a new one at each drawing and each
 * cell would be drawn again with it. A cell may therefore hold an older function, so whatever that
 * function reads must not go out of date, or it has to join the comparison. Units are compared by
 * content, so that an equal list loaded anew redraws nothing.
 */
const HandlingUnitItem = memo(
  ({ unit, position, isSelected, onPress }: ItemProps) => (
    <TouchableOpacity
      accessibilityRole="radio"
      aria-checked={isSelected}
      onPress={() => onPress(unit)}
      style={[styles.cell, position >= COLUMNS && styles.lowerCell, isSelected && styles.selected]}
      testID={`btnPackageUnit_${position}`}
    >
      {renderIcon(unit)}
      <Text
        size={15}
        color={isSelected ? MaritimeColors.white : MaritimeColors.greyishBrown}
        numberOfLines={3}
        style={fieldStyles.fill}
      >
        {unit.adminDescription}
      </Text>
    </TouchableOpacity>
  ),
  (before, after) =>
    before.position === after.position &&
    before.isSelected === after.isSelected &&
    isEqual(before.unit, after.unit),
);

/** The kind of package: a box, a pallet, a drum. */
export const HandlingUnit = ({ index, editable }: FieldProps) => {
  const { scrollRef } = use(StepTwoContext);
  const units = useHandlingUnits();
  const { value, error, onChange } = useFieldController('handlingUnitId', index);
  const { onChange: onChangeName } = useFieldController('handlingName', index);
  // Only a change of this number matters, not its value.
  const [closings, setClosings] = useState(0);
  const selected = units.find(({ id }) => isSameId(id, value));
  // Undefined means that nothing is chosen. A chosen unit without a description gives an empty
  // string instead, so that it is not announced as a missing choice.
  const label = selected && (selected.adminDescription ?? '');

  const makeRoom = () => {
    if (isIOS) Keyboard.dismiss();
    // Jumps, where Commodity glides, since the panel is opening at the same moment.
    scrollRef?.current?.scrollToIndex({ index, animated: false });
  };
  // Counts on from the latest state, so that an older copy of this function, held by a cell that
  // was not drawn again, still changes the number.
  const close = () => setClosings((count) => count + 1);
  // The name stored in the form is the unit's description, while the grid and the field show its
  // adminDescription.
  const pick = ({ id, description }: PackageUnit) => {
    onChange(id);
    onChangeName(description);
    close();
  };

  // Shared by the closed header and the open box, which keeps the two alike.
  const choice = (
    <>
      {selected && renderIcon(selected)}
      <Choice label={label} />
    </>
  );
  return (
    <View>
      <SectionTitle title={translate('type')} error={error} />
      <Dropdown
        overlap
        disabled={!editable}
        toggleTrigger={closings}
        onOpen={makeRoom}
        dropdownListContainerStyles={styles.panel}
        testID={`btnPackageType_${index}`}
        headerComponent={
          <View
            accessibilityLabel={`${translate('type')}: ${label ?? translate('select')}`}
            style={boxStyle(editable, error)}
          >
            {choice}
            <Chevron editable={editable} />
          </View>
        }
      >
        <Pressable
          accessibilityRole="button"
          onPress={close}
          style={[fieldStyles.box, styles.openBox]}
        >
          {choice}
          <Icons.IndentUpIcon />
        </Pressable>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          style={styles.frame}
          contentContainerStyle={styles.grid}
        >
          {units.map((unit, position) => (
            <HandlingUnitItem
              key={unit.id}
              unit={unit}
              position={position}
              isSelected={unit === selected}
              onPress={pick}
            />
          ))}
          {units.length > COLUMNS && units.length % COLUMNS > 0 && (
            <View style={[styles.cell, styles.lowerCell]} />
          )}
        </ScrollView>
      </Dropdown>
    </View>
  );
};

/**
 * The open box has no lower border and the frame no upper one, so together they look like a single
 * outline. At the least cell height of 50, the frame's 225 shows about four and a half rows, and
 * the cut row tells that there is more to scroll to.
 */
const styles = StyleSheet.create({
  icon: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  drawing: { width: 24, height: 24 },
  panel: { borderRadius: 6 },
  openBox: {
    borderColor: MaritimeColors.grass,
    borderBottomWidth: 0,
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 0,
  },
  frame: {
    maxHeight: 225,
    borderWidth: 1,
    borderTopWidth: 0,
    borderColor: MaritimeColors.grass,
    borderBottomLeftRadius: 6,
    borderBottomRightRadius: 6,
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    width: '50%',
    minHeight: 50,
    paddingVertical: 4,
    paddingHorizontal: 12,
  },
  lowerCell: { borderTopWidth: 1, borderTopColor: MaritimeColors.whiteTwo },
  selected: { backgroundColor: MaritimeColors.grass },
});
