import { CheckBox } from '@common/ui/CheckBox';
import { LeftTextBlock } from './LeftTextBlock';
import { RowBand } from './RowBand';
import { styles, type VehicleRowProps } from './styles';

type RowWithCheckBoxProps = VehicleRowProps & {
  isChecked?: boolean;
  disableCheckBox?: boolean;
  forceBorderColor?: string;
  forceBgColor?: string;
};

/** The box always answers a press; the rest of the row only with `touchRow`. */
export const RowWithCheckBox = ({
  title,
  price,
  description,
  onPressEyeIcon,
  isChecked,
  disableCheckBox,
  forceBorderColor,
  forceBgColor,
  ...band
}: RowWithCheckBoxProps) => (
  <RowBand {...band}>
    <LeftTextBlock
      title={title}
      price={price}
      description={description}
      onPressEyeIcon={onPressEyeIcon}
    />
    <CheckBox
      checked={isChecked}
      disabled={disableCheckBox}
      onPress={band.onPressRow}
      forceBorderColor={forceBorderColor}
      forceBgColor={forceBgColor}
      wrapperStyle={styles.checkedBoxContainer}
      accessibilityLabel={title}
      testID="check_box"
    />
  </RowBand>
);
