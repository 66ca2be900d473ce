import { Image, type ImageStyle, type StyleProp } from 'react-native';

export type HostImageProps = {
  name: string;
  resizeMode?: 'contain' | 'stretch';
  style?: StyleProp<ImageStyle>;
};

/** An image that the host application carries, by its name there. Screen readers pass over it. */
export const HostImage = ({ name, resizeMode = 'contain', style }: HostImageProps) => (
  <Image
    source={{ uri: name }}
    resizeMode={resizeMode}
    fadeDuration={0}
    accessible={false}
    style={style}
  />
);

/** For a list of addresses: the phones' image views find a host's image by its bare name. */
export const hostImageAddress = (name: string) => name;
