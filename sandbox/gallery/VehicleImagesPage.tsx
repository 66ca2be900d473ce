/*
 * Shows every vehicle picture at its own size with its name above it. Names containing White with
 * a capital W, starting with noBg or containing leftTriangle get a dark ground, as the picture
 * would be lost on white.
 */
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { Text } from '@common/ui/Text';
import { Images } from '@vehicle/ui/images';
import { View } from 'react-native';

/** Drawn in white or yellow, for a dark ground. */
const IS_LIGHT = /White|^noBg|leftTriangle/;

/**
 * noAvatar is used as an address string, unlike the other pictures, which can be passed to Image
 * as they are.
 */
const { noAvatar, ...pictures } = Images;

export default function VehicleImagesPage() {
  // An image given by address has no size known in advance, so one is supplied here. The spread
  // puts noAvatar last in the grid.
  const sources = { ...pictures, noAvatar: { uri: noAvatar, width: 64, height: 64 } };
  // Only firstStepBackgroundImage is scaled down, to 120 by 260. For the others the style is
  // false, which React Native ignores.
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      {Object.entries(sources).map(([name, source]) => (
        <View
          key={name}
          testID={`image_${name}`}
          style={{
            maxWidth: '100%',
            padding: 8,
            borderWidth: 1,
            borderRadius: 6,
            borderColor: Colors.whiteFive,
            backgroundColor: IS_LIGHT.test(name) ? Colors.warmGreyThree : Colors.white,
          }}
        >
          <Text size={9} useRF={false} color={Colors.lightBlack} style={{ paddingBottom: 8 }}>
            {name}
          </Text>
          <Image
            source={source}
            resizeMode="contain"
            style={name === 'firstStepBackgroundImage' && { width: 120, height: 260 }}
          />
        </View>
      ))}
    </View>
  );
}
