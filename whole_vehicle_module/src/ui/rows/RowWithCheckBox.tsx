import { CheckBox } from '@common/ui/CheckBox';
import { RowBand } from './RowBand';
import { styles, type VehicleRowProps } from './styles';

type RowWithCheckBoxProps = VehicleRowProps & {
  isChecked?: boolean;
  disableCheckBox?: boolean;
  forceBorderColor?: string;
  forceBgColor?: string;
  /** For a row without a title. */
  accessibilityLabel?: string;
};

/** The box always answers a press; the rest of the row only with `touchRow`. */
export const RowWithCheckBox = ({
  isChecked,
  disableCheckBox,
  forceBorderColor,
  forceBgColor,
  accessibilityLabel,
  ...row
}: RowWithCheckBoxProps) => (
  <RowBand {...row}>
    <CheckBox
      checked={isChecked}
      disabled={disableCheckBox}
      onPress={row.onPressRow}
      forceBorderColor={forceBorderColor}
      forceBgColor={forceBgColor}
      wrapperStyle={styles.checkedBoxContainer}
      accessibilityLabel={accessibilityLabel ?? row.title}
      testID="check_box"
    />
  </RowBand>
);
