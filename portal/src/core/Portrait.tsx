import { Image } from '@common/ui/Image';
import { Images } from '@common/ui/images';

/** The round picture of a person or a company. Servers name "missing.png" where there is none. */
export const Portrait = ({ address, size }: { address?: string | null; size: number }) => (
  <Image
    source={String(address).includes('missing.png') ? undefined : { uri: address }}
    defaultSource={Images.noAvatar}
    style={{ width: size, height: size, borderRadius: size / 2 }}
  />
);
