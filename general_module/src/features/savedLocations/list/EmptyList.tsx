/*
 * Stands in for the rows when a list has none and its load hasn't failed; LocationList passes it
 * on as the list's empty component. Its button opens AddEditScreen for adding, with no record
 * passed along.
 */
import { Icons } from '@common/icons/Icons';
import { Button } from '@common/ui/Button';
import { Text } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { EDIT_UPDATE_ENUM, useGeneralNavigation } from '@general/core/navigation';
import { translate } from '@general/translate';
import { StyleSheet, View } from 'react-native';

export const EmptyList = () => {
  const { navigate } = useGeneralNavigation();
  return (
    <View style={styles.centre}>
      <Icons.LocationV3 />
      <Text size={16} color={Colors.warmGreyTwo} style={styles.text}>
        {translate('oneClickAccess')}
      </Text>
      <Button
        btnType="secondary"
        title={translate('addLocation')}
        icon={<Icons.CirclePlus width={16} height={16} />}
        onPress={() => navigate('AddEditScreen', { type: EDIT_UPDATE_ENUM.ADD })}
        buttonStyle={styles.button}
        testID="btn_add_first_location"
      />
    </View>
  );
};

/**
 * Growing into the free height is what lets the content sit in the middle of the list.
 */
const styles = StyleSheet.create({
  centre: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 36 },
  text: { textAlign: 'center' },
  button: { minHeight: 44, paddingHorizontal: 20 },
});
