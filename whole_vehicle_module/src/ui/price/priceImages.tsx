/*
 * Gives the price views their icons at fixed sizes. The tag comes from the shared icon set, the
 * others from HostImage by name. Where a name depends on isIOS, both names have to be kept in step
 * when an image is replaced.
 */
import { Icons } from '@common/icons/Icons';
import { HostImage } from '@common/platform/HostImage';
import { isIOS } from '@common/platform/os';

export const TagIcon = () => <Icons.Tag width={20} height={24} viewBox="0 0 24 20" />;

export const OutSideIcon = () => (
  <HostImage
    name={isIOS ? 'outsiteStops' : 'ic_out_side_zone_black'}
    style={{ width: 20, height: 24 }}
  />
);

export const GiftIcon = () => (
  <HostImage name={isIOS ? 'priceEmpty' : 'ic_gift_black'} style={{ width: 20, height: 20 }} />
);

export const CustomPriceIcon = () => (
  <HostImage name="ic_custom_pricing" style={{ width: 14, height: 14 }} />
);

export const PaidIcon = () => (
  <HostImage name={isIOS ? 'ic_paid' : 'ic_payment_paid'} style={{ width: 100, height: 32 }} />
);
