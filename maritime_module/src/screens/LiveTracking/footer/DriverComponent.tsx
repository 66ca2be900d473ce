/*
 * Draws the driver's block of the footer: the truck, its make and mode, then the avatar and the
 * name. The means of contact stand beside them unless the caller turns them off.
 */
import { Avatar } from '@common/ui/Avatar';
import { useDriverDetail } from '@maritime/state/bookingDetail/hooks';
import { useLoadDriverAvatar } from '@maritime/state/driver/hooks';
import { DriverContact } from '@maritime/ui/band/DriverContact';
import { BandText, commonStyle } from '@maritime/ui/band/parts';
import { StyleSheet, View } from 'react-native';

export const DriverComponent = ({ disableCallandChat }: { disableCallandChat: boolean }) => {
  const { driver, vehicle, vehicleType } = useDriverDetail();
  // Called before the early return, so that the hooks run in the same order with and without a
  // driver.
  useLoadDriverAvatar();
  // Either an id or a name is enough to show the block.
  if (!driver.id && !driver.name) return null;

  // Without a vehicle these are undefined, and only the name of the vehicle type can still fill
  // the first line.
  const { licencePlate, truckMake, mode } = vehicle ?? {};
  const truck = `${vehicleType?.name ?? ''}${licencePlate ? ` - ${licencePlate}` : ''}`;
  return (
    <View style={[commonStyle.block, commonStyle.row]} testID="block_driver">
      <View style={commonStyle.lines}>
        {truck ? <BandText medium>{truck}</BandText> : null}
        {truckMake || mode ? <BandText>{`${truckMake ?? ''} - ${mode ?? ''}`}</BandText> : null}
        <View style={styles.driver}>
          <Avatar rounded uri={driver.imageUrl} size={20} />
          <BandText numberOfLines={2} style={styles.name}>
            {driver.name}
          </BandText>
        </View>
      </View>
      {!disableCallandChat && <DriverContact phone={driver.phone} />}
    </View>
  );
};

const styles = StyleSheet.create({
  driver: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap: 8 },
  name: { flex: 1 },
});
