export { LeftTextBlock } from './LeftTextBlock';
export { RowWithCheckBox } from './RowWithCheckBox';
export { RowWithCounter } from './RowWithCounter';
export { RowWithNoteMultipleLine } from './RowWithNoteMultipleLine';
export { RowWithNoteSingeLine } from './RowWithNoteSingeLine';
export { RowWithPriceInput } from './RowWithPriceInput';
export { RowWithRightArrow } from './RowWithRightArrow';
export { getBgColorInEditMode, styles, type VehicleRowProps } from './styles';
