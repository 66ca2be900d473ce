/*
 * Shows a gradient banner with a button that opens the native popup for verifying a phone number.
 * Whether it is there depends on the user in the store alone, so the popup's callback has nothing
 * to do: the banner goes once a phone number reaches the store.
 */
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { translate } from '@vehicle/translate';
import { Button } from '@vehicle/ui/Button';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';

/** Asks a customer whose account has no phone number for one. */
export const UpdatePhoneNumber = () => {
  // A missing phone is not enough: the user must have a name too, so an empty user record brings
  // up no banner. An empty string counts as no phone.
  const isMissing = useAppSelector(({ user }) => Boolean(user.name) && !user.phone);
  if (!isMissing) return null;
  return (
    <View style={styles.banner}>
      <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
        <Defs>
          <LinearGradient id="phoneBanner" x1="0" y1="0" x2="1" y2="1">
            <Stop offset="0" stopColor={Colors.mediumDarkGreen} />
            <Stop offset="1" stopColor={Colors.grassThree} />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill="url(#phoneBanner)" />
      </Svg>
      <View style={styles.content}>
        <NormalText medium size={18} color={Colors.white}>
          {translate('yourPhoneNumberIsRequiredForDriver')}
        </NormalText>
        <Button
          title={translate('addPhoneNumber')}
          onPress={() => VehicleNativeFunction.showVerifyPhoneNumberPopup(() => {})}
          containerStyle={styles.button}
          textStyle={styles.title}
        />
      </View>
    </View>
  );
};

/**
 * `overflow: 'hidden'` clips the gradient, which fills the whole banner from behind, to the
 * rounded corners.
 */
const styles = StyleSheet.create({
  banner: { marginBottom: 15, borderRadius: 6, overflow: 'hidden' },
  content: { gap: 15, padding: 15 },
  button: { backgroundColor: Colors.white },
  title: { fontSize: 16, color: Colors.lightBlack },
});
