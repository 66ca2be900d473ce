/*
 * Opens the shared image picker from two buttons, one with the picker's own texts and one with
 * Thai texts, and shows the chosen picture with its name, type and size. ImagePicker is also
 * mounted here as an element, beside the calls to its open function.
 */
import { Image } from '@common/ui/Image';
import { ImagePicker } from '@common/ui/ImagePicker';
import { Text } from '@common/ui/Text';
import { useState } from 'react';
import { Stage } from './Stage';

const THAI = { title: 'เลือกรูปภาพ', takePhotoText: 'ถ่ายรูป', libraryText: 'คลังรูปภาพ' };

export default function ImagePickerPage() {
  const [uri, setUri] = useState<string>();
  const [about, setAbout] = useState('');
  // Called without an argument, it passes dialogText as undefined, so no text is overridden.
  const open = (dialogText?: typeof THAI) =>
    ImagePicker.open(
      ({ assets: [picture] = [] }) => {
        // A result without assets clears the picture shown before.
        setUri(picture?.uri);
        setAbout(`${picture?.fileName}, ${picture?.type}, ${picture?.fileSize} bytes`);
      },
      { dialogText },
    );
  return (
    <Stage openers={{ English: () => open(), Thai: () => open(THAI) }}>
      <Text testID="about_picture">{about}</Text>
      <Image source={{ uri }} resizeMode="contain" style={{ height: 200 }} />
      <ImagePicker />
    </Stage>
  );
}
