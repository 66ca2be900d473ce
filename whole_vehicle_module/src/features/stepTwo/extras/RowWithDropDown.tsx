/*
 * Draws a row whose current choice stands in a pressable box. The caller supplies the label, the
 * value and the press handler, and what belongs to the row itself passes through to RowBand.
 * Nothing is remembered here, so a new choice shows only once the caller hands in new texts.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { styles as rows, type VehicleRowProps } from '@vehicle/ui/rows';
import { RowBand } from '@vehicle/ui/rows/RowBand';
import { StyleSheet, TouchableOpacity } from 'react-native';

type RowWithDropDownProps = VehicleRowProps & {
  dropdownLabel?: string | null;
  dropdownValue?: string | null;
  dropDownTextColor?: string;
  onPressDropdown?: () => void;
};

/** The chosen option stands in a box under the title. */
export const RowWithDropDown = ({
  dropdownLabel,
  dropdownValue,
  dropDownTextColor,
  onPressDropdown,
  containerStyle,
  ...row
}: RowWithDropDownProps) => {
  // The flag arrives among the row's own props and still travels on to RowBand with them. Here it
  // makes the box deaf to presses, tints it and takes away the chevron, so that it no longer looks
  // like something to open.
  const isLocked = Boolean(row.disableInEditMode);
  return (
    <RowBand {...row} containerStyle={[styles.column, containerStyle]}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={[row.title, dropdownLabel, dropdownValue].filter(Boolean).join(', ')}
        disabled={isLocked}
        onPress={onPressDropdown}
        style={[rows.dropdown, styles.box, isLocked && styles.locked]}
        testID="ic_insurance"
      >
        <NormalText size={14} color={dropDownTextColor} style={styles.label} testID="txt_price">
          {dropdownLabel}
        </NormalText>
        <NormalText size={14} color={dropDownTextColor}>
          {dropdownValue}
        </NormalText>
        {!isLocked && <Icons.ChevronDown />}
      </TouchableOpacity>
    </RowBand>
  );
};

const styles = StyleSheet.create({
  column: { flexDirection: 'column', alignItems: 'stretch' },
  box: { gap: 10 },
  locked: { backgroundColor: Colors.grey_a1_05 },
  label: { flex: 1 },
});
