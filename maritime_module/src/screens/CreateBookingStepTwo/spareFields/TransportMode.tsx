/*
 * Lets the user pick the transport mode from a list that is loaded when the field appears. Unlike
 * the fields of an item it takes no index: the choice and its error flag lie together in the
 * booking, and picking a mode overwrites both, which clears the error. Only whether the list is
 * open is kept here.
 */
import { useAppDispatch } from '@common/state/store';
import { translate as translateMessage } from '@maritime/core/utils';
import { setTransportTypeId } from '@maritime/state/createBooking/createBookingSlice';
import { selectTransportTypeId } from '@maritime/state/createBooking/selectors';
import { useSelector } from '@maritime/state/hooks';
import { useLoadTransportModes, useTransportModes } from '@maritime/state/serverConfig/hooks';
import { translate } from '@maritime/translate';
import { getIcon } from '@maritime/ui/icons/getIcon';
import { ListModal } from '@maritime/ui/ListModal';
import { useMemo, useState } from 'react';
import { TouchableOpacity, View } from 'react-native';
import { boxStyle } from '../fields/layout';
import { Choice, Hint } from '../fields/parts';
import { SectionTitle } from '../fields/SectionTitle';

/** One choice for the whole shipment. */
export const TransportMode = () => {
  const dispatch = useAppDispatch();
  useLoadTransportModes();
  const modes = useTransportModes();
  // A mode with an empty or missing key becomes an empty array, which `flatMap` drops, so the list
  // has no blank rows.
  const keys = useMemo(() => modes.flatMap(({ key }) => key || []), [modes]);
  // `data` is shown only if it is among the loaded keys. Until they arrive, or if the mode is not
  // offered, the button asks for a choice.
  const { data, isError } = useSelector(selectTransportTypeId);
  const [isOpen, setOpen] = useState(false);
  return (
    <View>
      <SectionTitle title={translateMessage('transport_mode')} />
      <Hint text={translateMessage('selection_will_be_applied_to_all_items')} />
      <TouchableOpacity
        accessibilityRole="button"
        onPress={() => setOpen(true)}
        style={boxStyle(true, isError)}
      >
        <Choice label={keys.find((key) => key === data)} />
        {getIcon(isOpen ? 'upArrow' : 'downArrow')}
      </TouchableOpacity>
      <ListModal
        visible={isOpen}
        label={translate('select')}
        data={keys}
        setVisibility={setOpen}
        onSelectItem={({ value }) => dispatch(setTransportTypeId({ data: value, isError: false }))}
      />
    </View>
  );
};
