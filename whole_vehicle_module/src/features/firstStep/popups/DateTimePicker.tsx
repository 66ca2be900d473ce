/*
 * Shows the platform's date and time picker as a layer, through one component on Android and
 * another on iOS. Both get the same value, limits and language. The picker starts open and keeps
 * its own open flag; a confirmed choice goes to onOk, while closing lowers the flag and then tells
 * the owner through onClose.
 */
import type { FtlTimeType } from '@common/booking/enums';
import { isIOS } from '@common/platform/os';
import { globalVariableService } from '@common/state/globalVariables';
import { useAppSelector } from '@common/state/store';
import { CustomIOSDatePicker } from '@common/ui/CustomIOSDatePicker';
import { Colors } from '@common/ui/colors';
import { DateTimePicker as AndroidDatePicker } from '@common/ui/DateTimePicker';
import { NormalText } from '@common/ui/Text';
import { now } from '@common/utils/now';
import type { LAYER_NAME } from '@vehicle/core/layerNames';
import type { LayerProps } from '@vehicle/core/layers';
import { getTimeTypeColor } from '@vehicle/features/createBooking/time/timeTypes';
import { translate } from '@vehicle/translate';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * An explicit type wins over the selected one, so the colour can differ from the time type that
 * the step holds now.
 */
const Warning = ({ type }: { type?: FtlTimeType }) => {
  const selected = useAppSelector(({ vehicle }) => vehicle.firstStep.timeTypeSelected);
  const color = getTimeTypeColor(type ?? selected?.type);
  return (
    <View style={[styles.warning, { backgroundColor: color }]} testID="date_warning">
      <NormalText size={14} color={Colors.white}>
        {translate('originalPickupTimeIs')}
      </NormalText>
    </View>
  );
};

/** The phone's own date and time picker. Android's has no room for the warning. */
export const DateTimePicker = ({
  onOk,
  onClose,
  currentTime,
  maximumTime,
  mininalTime,
  mode = 'datetime',
  timeType,
  showWarning = false,
}: LayerProps<LAYER_NAME.DATE_TIME_PICKER>) => {
  const [isOpen, setOpen] = useState(true);
  // The initialiser runs once per mount, so the default lower limit stays put while the customer
  // is choosing, however often this renders.
  const [openedAt] = useState(() => new Date(now()));
  const shared = {
    mode,
    value: currentTime,
    minimumDate: mininalTime ?? openedAt,
    maximumDate: maximumTime,
    locale: globalVariableService.getAppLanguage(),
  };
  const close = () => {
    setOpen(false);
    onClose();
  };

  if (!isIOS) {
    return isOpen ? (
      <AndroidDatePicker
        {...shared}
        display={mode === 'time' ? 'clock' : 'calendar'}
        positiveButtonLabel={translate('okay')}
        negativeButtonLabel={translate('cancel')}
        onChange={({ type, nativeEvent: { timestamp } }) => {
          // A dismissal also arrives through onChange, with another type than 'set'. It must not
          // reach onOk, but it has to close the picker just as a choice does.
          if (type === 'set' && timestamp) onOk(timestamp);
          close();
        }}
      />
    ) : null;
  }
  return (
    <CustomIOSDatePicker
      {...shared}
      isOpenningModal={isOpen}
      toggleModal={close}
      onOk={onOk}
      okLabel={translate('done')}
      cancelLabel={translate('cancel')}
      topViewIOS={showWarning ? <Warning type={timeType} /> : undefined}
    />
  );
};

const styles = StyleSheet.create({ warning: { padding: 15 } });
