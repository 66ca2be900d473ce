/*
 * Draws the row that adds a package to the form, leaving the adding itself, and the scroll that
 * follows it, to the handler its parent passes in.
 */
import { Text } from '@common/ui/Text';
import { useEditFields } from '@maritime/state/bookingDetail/editHooks';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { PlusIcon } from '@maritime/ui/icons/controls';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { CARD_MARGIN, fieldStyles, INPUT_SPACING } from './fields/layout';

export const AddNewButton = ({ onPress }: { onPress: () => void }) => {
  const { packages } = useEditFields();
  // The edit rules decide this: where the packages of a booking may not be changed, none can be
  // added either, so the row is left out altogether. The hook runs before this return, which keeps
  // the order of hooks the same on each draw.
  if (!packages) return null;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.7}
      onPress={onPress}
      style={styles.row}
      testID="btnAddPackage"
    >
      <View style={styles.plus}>
        <PlusIcon />
      </View>
      <Text medium size={16} style={fieldStyles.fill}>
        {translate('addAnotherPackage')}
      </Text>
    </TouchableOpacity>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: CARD_MARGIN,
    paddingVertical: 12,
    paddingHorizontal: INPUT_SPACING,
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: MaritimeColors.whiteTwo,
    backgroundColor: MaritimeColors.white,
  },
  plus: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: MaritimeColors.grass,
  },
});
