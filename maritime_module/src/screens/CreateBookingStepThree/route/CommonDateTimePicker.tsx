/*
 * Puts two platform pickers behind one set of props. The parent owns the open flag: the picker
 * reports a choice through `onOk` and its closing through `toggleModal`. Props that need no
 * renaming, such as `value` and `maximumDate`, pass through in `picker`.
 */
import { isIOS } from '@common/platform/os';
import { CustomIOSDatePicker } from '@common/ui/CustomIOSDatePicker';
import { DateTimePicker } from '@common/ui/DateTimePicker';

type CommonDateTimePickerProps = {
  mode: 'date' | 'time';
  value: Date;
  minimunDate?: Date;
  maximumDate?: Date;
  isOpenningModal: boolean;
  toggleModal: (isOpen: boolean) => void;
  onOk: (picked: Date) => void;
  /** Only iOS tells of it. */
  onCancel?: () => void;
  locale?: string;
  okLabelName?: string;
  cancelLabelName?: string;
};

/** The phone's own way of asking for a day or a time. */
export const CommonDateTimePicker = ({
  minimunDate,
  isOpenningModal,
  toggleModal,
  onOk,
  onCancel,
  locale = 'en_GB',
  okLabelName,
  cancelLabelName,
  ...picker
}: CommonDateTimePickerProps) => {
  // The iOS picker stays mounted and is told by a flag whether it is open.
  if (isIOS) {
    return (
      <CustomIOSDatePicker
        {...picker}
        minimumDate={minimunDate}
        locale={locale}
        isOpenningModal={isOpenningModal}
        toggleModal={toggleModal}
        onOk={onOk}
        onCancel={onCancel}
        okLabel={okLabelName}
        cancelLabel={cancelLabelName}
      />
    );
  }
  // Here being mounted means being open, so a closed picker must not be rendered.
  if (!isOpenningModal) return null;
  return (
    <DateTimePicker
      {...picker}
      display={picker.mode === 'date' ? 'calendar' : 'clock'}
      minimumDate={minimunDate}
      locale={locale}
      positiveButtonLabel={okLabelName}
      negativeButtonLabel={cancelLabelName}
      onChange={({ type, nativeEvent: { timestamp } }) => {
        // A dismissal also lands here, but with another `type`, so it closes the picker without
        // reporting a date.
        if (type === 'set' && timestamp) onOk(new Date(timestamp));
        toggleModal(false);
      }}
    />
  );
};
