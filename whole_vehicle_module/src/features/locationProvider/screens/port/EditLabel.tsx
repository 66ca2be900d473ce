/*
 * Renders a coloured band that is always there, and beneath it a description for the pickup alone.
 * `isPort` chooses between the port and the door text and has no effect unless `isPickup` is set,
 * so a caller showing a destination gets just the band.
 */
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { translate } from '@vehicle/translate';
import { StyleSheet, View } from 'react-native';

/** Reminds that a booking is being changed, and says how its goods reach the ship. */
export const EditLabel = ({ isPickup, isPort }: { isPickup?: boolean; isPort?: boolean }) => (
  <>
    <View style={styles.band}>
      <NormalText size={14} color={Colors.lightBlack} style={styles.text}>
        {translate('youAreEditingMode')}
      </NormalText>
    </View>
    {isPickup && (
      <View style={styles.description}>
        <NormalText size={14} color={Colors.lightBlack} style={styles.text}>
          {translate(isPort ? 'textPortDescription' : 'textDoorDescription')}
        </NormalText>
      </View>
    )}
  </>
);

const styles = StyleSheet.create({
  band: { paddingHorizontal: 12, paddingVertical: 5, backgroundColor: Colors.sunflowerYellowTwo },
  text: { textAlign: 'center' },
  description: {
    paddingHorizontal: 12,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: Colors.grayBorder,
  },
});
