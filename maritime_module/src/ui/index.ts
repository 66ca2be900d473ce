export { HeaderBooking } from './HeaderBooking';
export { HeaderSection } from './HeaderSection';
export { ListModal } from './ListModal';
export { NextStepButton } from './NextStepButton';
export { OptionItem } from './OptionItem';
export { OptionPicker } from './OptionPicker';
export { ScrollViewAwareKeyboard } from './ScrollViewAwareKeyboard';
