/*
 * Shows every entry of Images in a bordered box under its name, for looking over the bundled
 * pictures.
 */
import { Colors } from '@common/ui/colors';
import { type ImageName, Images } from '@common/ui/images';
import { Text } from '@common/ui/Text';
import { Image, View } from 'react-native';

export default function ImagesPage() {
  // Image gets no style, so no size is forced on a picture. The testID is image_ followed by the
  // key.
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      {(Object.keys(Images) as ImageName[]).map((name) => (
        <View
          key={name}
          testID={`image_${name}`}
          style={{ borderWidth: 1, borderColor: Colors.whiteFive, borderRadius: 6, padding: 8 }}
        >
          <Text size={9} useRF={false} color={Colors.warmGreyThree} style={{ paddingBottom: 8 }}>
            {name}
          </Text>
          <Image source={Images[name]} />
        </View>
      ))}
    </View>
  );
}
