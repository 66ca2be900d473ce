// Stand-ins for what the features have yet to bring.
import { Button } from '@common/ui/Button';
import { Colors } from '@common/ui/colors';
import { EmptyScreen } from '@common/ui/EmptyScreen';
import { Text } from '@common/ui/Text';
import { View } from 'react-native';
import { translate } from './translate';

/**
 * Called once per screen at module level, so each component keeps its identity; calling it while
 * drawing would make a new type and remount the screen every time.
 */
const screen = (name: string) => () => <EmptyScreen name={name} />;

export const MyBookingsPlaceholder = screen('My bookings');
export const SearchBookingsPlaceholder = screen('Booking search');
export const SelectSubAccountTagPlaceholder = screen('Sub account tags');
export const BatchBookingDetailPlaceholder = screen('Batch');
export const ReplacementPlaceholder = screen('Replacement');

/**
 * The outer call fixes the name, the inner function is the component. Its button calls `onClose`,
 * and the name also ends up in the test ID, as in `popup_Pickup date`.
 */
const popup =
  (name: string) =>
  ({ onClose }: { onClose: () => void }) => (
    <View style={{ gap: 20, padding: 20, backgroundColor: Colors.white }} testID={`popup_${name}`}>
      <Text medium size={20}>
        {name}
      </Text>
      <Button btnType="secondary" title={translate('back')} onPress={onClose} />
    </View>
  );

export const FilterPickupDatePlaceholder = popup('Pickup date');
export const SortSubAccountTagPlaceholder = popup('Tag order');
export const SubAccountTagInfoPlaceholder = popup('About tags');
export const ChangeConfirmedPlaceholder = popup('Change confirmed');

/**
 * Draws nothing, so it has no button to close it.
 */
export const ContactPopupPlaceholder = () => null;
