/*
 * Offers the current location, the saved locations and the phone contacts as a row of chips that
 * scrolls sideways. The handlers and the locating state come from useQuickOptions; this component
 * only pairs them with texts and icons.
 */
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { WaitingImage } from '../Waiting';
import { useQuickOptions } from './useQuickOptions';

/** Places that need no typing. */
export const Options = () => {
  const { isLocating, onCurrentLocation, onSavedLocations, onPhoneContacts } = useQuickOptions();
  // Only the current location has a waiting state; the other entries leave isWaiting out and get
  // false when the list is mapped. Each id serves as React key and as testID, so it must stay
  // unique.
  const options = [
    {
      id: 'option-1',
      text: translate('textCurrentLocation'),
      icon: Images.currentLocationGreenIcon,
      isWaiting: isLocating,
      onPress: onCurrentLocation,
    },
    {
      id: 'option-2',
      text: translate('textSavedLocations'),
      icon: Images.locationIcon,
      onPress: onSavedLocations,
    },
    {
      id: 'option-3',
      text: translate('textPhoneContacts'),
      icon: Images.phoneContactIcon,
      onPress: onPhoneContacts,
    },
  ];
  // The plain View around the list keeps it as high as its chips, as a ScrollView would otherwise
  // grow into free space of a column. Taps persist, so a chip reacts to the first press while the
  // keyboard is up, instead of that press merely closing it.
  return (
    <View>
      <ScrollView
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="always"
        contentContainerStyle={styles.row}
      >
        {options.map(({ id, text, icon, isWaiting = false, onPress }) => (
          <TouchableOpacity
            key={id}
            onPress={onPress}
            hitSlop={{ top: 8, bottom: 8 }}
            accessibilityRole="button"
            style={styles.chip}
            testID={id}
          >
            <WaitingImage
              isWaiting={isWaiting}
              source={icon}
              tintColor={Colors.grassFive}
              resizeMode="contain"
              style={styles.icon}
            />
            <NormalText size={12} color={Colors.warmGreyThree}>
              {text}
            </NormalText>
          </TouchableOpacity>
        ))}
      </ScrollView>
    </View>
  );
};

/**
 * The row's vertical padding of 8 matches the chips' hitSlop: a touch area doesn't reach past its
 * parent, so 32 + 8 + 8 gives a target 48 high. Less padding would shrink it.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: 12, paddingVertical: 8, gap: 8 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 32,
    paddingHorizontal: 10,
    gap: 6,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: Colors.grayBorder,
    backgroundColor: Colors.white,
  },
  icon: { width: 15, height: 15 },
});
