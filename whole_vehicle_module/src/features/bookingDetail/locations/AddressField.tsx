/*
 * Draws the address row of one stop: a coloured badge, the address, and below it either the saved
 * name or a button to save the location. All three parts take the same props from AddressField and
 * read the rest from the store by position. An inbound booking shows badge and address alone.
 */
import { Colors } from '@common/ui/colors';
import { commonStyles } from '@common/ui/commonStyles';
import { NormalText } from '@common/ui/Text';
import { useAddressNameDetail, useBookingCancelledOrCompleted } from '@vehicle/booking/hooks/rules';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { getContactFieldByLocationId } from '@vehicle/booking/state/getters';
import { translate } from '@vehicle/translate';
import { CircleFromIconOrTo } from '@vehicle/ui/CircleFromIconOrTo';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useIsStopFailed, useStopField } from './useStopField';

type AddressFieldProps = {
  /**
   * Index of the stop within the booking; the hooks and getters below look everything up by it.
   */
  position: number;
  addressType: 'Pickup' | 'Dropoff';
  label: string;
  /**
   * Turns the badge green, makes room for the chevron and withdraws the save button.
   */
  locationCompleted?: boolean;
  /**
   * Called on a press of the save button; the owner of the row does the saving.
   */
  onSaveLocation: () => void;
  isInbound?: boolean;
};

const AddressIcon = ({ position, addressType, label, locationCompleted }: AddressFieldProps) => {
  const isPickup = addressType === 'Pickup';
  // A pickup isn't marked as failed, whatever the hook says.
  const isFailed = useIsStopFailed(position) && !isPickup;
  const ahead = isPickup ? Colors.azure : Colors.sunflowerYellow;
  // Failure outranks completion, which outranks the colour of a stop ahead. A finished dropoff is
  // green, but red if it failed; one still ahead is yellow, and a pickup ahead is blue.
  const color = locationCompleted ? Colors.emeraldGreen : ahead;
  return (
    <CircleFromIconOrTo
      iconLabel={label}
      iconBgColor={isFailed ? Colors.redSecondary : color}
      labelColor={isPickup || locationCompleted ? Colors.white : Colors.lightBlack}
      containerStyle={commonStyles.itemLeftIcon}
      iconTestID="txt_pl_location"
    />
  );
};

/**
 * A finished stop has a chevron laid over the card's top right corner, outside the layout flow.
 * The extra margin keeps a long address from running under it.
 */
const AddressText = ({ position, locationCompleted }: AddressFieldProps) => {
  const address = useAddressNameDetail(position);
  return (
    <NormalText
      size={15}
      style={[styles.address, locationCompleted && styles.besideChevron]}
      testID="txt_location_name"
    >
      {address}
    </NormalText>
  );
};

const SavedButton = ({ position, locationCompleted, onSaveLocation }: AddressFieldProps) => {
  // A stop counts as saved once it has a contact_id.
  const isSaved = useStopField(position, 'contact_id');
  const name = useVehicleSelector((vehicle) =>
    getContactFieldByLocationId(vehicle, position, 'location_name'),
  );
  const isOver = useBookingCancelledOrCompleted();
  // Comes before the check for a finished booking, so a saved name remains visible afterwards. A
  // saved location without a name gets the placeholder.
  if (isSaved) {
    return (
      <NormalText size={14} medium style={styles.name}>
        {name || '----- Location Name -----'}
      </NormalText>
    );
  }
  // With the booking over or the stop done, there is nothing left to offer, and the row ends with
  // the address.
  if (isOver || locationCompleted) return null;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      hitSlop={8}
      onPress={onSaveLocation}
      style={styles.save}
      testID="btn_save_location"
    >
      <NormalText size={12} medium color={Colors.greenSecondary}>
        {translate('saveLocation')}
      </NormalText>
    </TouchableOpacity>
  );
};

export const AddressField = (props: AddressFieldProps) => (
  <View style={commonStyles.itemContainer} testID="address_field">
    <AddressIcon {...props} />
    <View style={commonStyles.itemRightContent}>
      <AddressText {...props} />
      {!props.isInbound && <SavedButton {...props} />}
    </View>
  </View>
);

const styles = StyleSheet.create({
  address: { minHeight: 24, paddingTop: 2, lineHeight: 20 },
  besideChevron: { marginRight: 20 },
  name: { marginTop: 5 },
  save: {
    alignSelf: 'flex-start',
    marginTop: 8,
    paddingVertical: 5,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.greenSecondary,
  },
});
