/*
 * Makes small square image components from image names. An icon without a label stays unnamed,
 * which suits the buttons that carry a label of their own.
 */
import { Image } from '@common/ui/Image';
import { type ImageName, Images } from '@common/ui/images';

/**
 * Call it at module level: each call returns a new component type, which React would remount if it
 * were made during a render.
 */
const icon =
  (name: ImageName, size: number) =>
  ({ label }: { label?: string }) => (
    <Image source={Images[name]} accessibilityLabel={label} style={{ width: size, height: size }} />
  );

export const BlankHeartIcon = icon('blankHeartIcon', 32);
export const GreenHeartIcon = icon('greenHeartIcon', 26);
export const AddUserMaleIcon = icon('addUserMaleIcon', 25);
export const BrokenHeartIcon = icon('brokenHeartIcon', 32);
export const BanPopupIcon = icon('banPopupIcon', 32);

const BanIcon = icon('banDriverIcon', 32);
const BannedIcon = icon('bannedDriverIcon', 32);
export const BanDriverIcon = ({ isBanned = false }) => (isBanned ? <BannedIcon /> : <BanIcon />);
