import * as flags from 'country-flag-icons/string/3x2';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { HostImageProps } from './HostImage';

const drawing = (paths: string, width = 32) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} 32" fill="none" stroke="#fff" stroke-width="2.2" stroke-linecap="round" stroke-linejoin="round">${paths}</svg>`;

const CHAT = drawing(
  '<path d="M6 6h20a2 2 0 0 1 2 2v12a2 2 0 0 1-2 2H15l-6 5v-5H6a2 2 0 0 1-2-2V8a2 2 0 0 1 2-2z"/><path d="M10 12h12M10 16h8"/>',
);
const SMS = drawing('<rect x="4" y="7" width="24" height="18" rx="2"/><path d="M5 9l11 8 11-8"/>');
const CALL = drawing(
  '<path d="M11.4 5.2 7.6 5.9a2.6 2.6 0 0 0-2 3C7.4 18.8 13.2 24.6 23.1 26.4a2.6 2.6 0 0 0 3-2l.7-3.8a1.6 1.6 0 0 0-1-1.8l-4.4-1.7a1.6 1.6 0 0 0-1.9.600l-1.5 2.2a16 16 0 0 1-5.9-5.9l2.2-1.5a1.6 1.6 0 0 0 .6-1.9l-1.7-4.4a1.6 1.6 0 0 0-1.8-1z"/>',
);
const CLOSE = drawing(
  '<circle cx="16" cy="16" r="14" fill="#02751a" stroke="none"/><path d="M11 11l10 10M21 11 11 21"/>',
);

const GIFT = drawing(
  '<g stroke="#444"><path d="M4 11h24v6H4zM6 17v11h20V17M16 11v17M16 11c-1-5-4-7-6.5-6S8.5 11 16 11zm0 0c1-5 4-7 6.5-6S23.5 11 16 11z"/></g>',
);
const OUTSIDE_ZONE = drawing(
  '<g stroke="#444"><path d="M16 24S8.5 17 8.5 10.5a7.5 7.5 0 0 1 15 0C23.5 17 16 24 16 24z"/><circle cx="16" cy="10.5" r="2.5"/><path d="M7 21c-9 5 0 9 9 9s18-4 9-9" stroke-dasharray="2 4"/></g>',
);
const CUSTOM_PRICE = drawing(
  '<circle cx="16" cy="16" r="16" fill="#40ae29" stroke="none"/><path d="m16 6 3 6.8 7.3.7-5.5 4.9 1.6 7.2-6.4-3.8-6.4 3.8 1.6-7.2-5.5-4.9 7.3-.7z" fill="#fff" stroke="none"/>',
);
const PAID = drawing(
  '<g stroke="#40ae29" stroke-width="2.6"><rect x="1.5" y="1.5" width="97" height="29" rx="14.5" fill="#fff" stroke-width="1.6"/><path d="m14 16 4 4 8-8M36 22V10h4a3.5 3.5 0 0 1 0 7h-4M48 22l5-12 5 12m-8.5-3h7M65 10v12M73 10v12h3a6 6 0 0 0 0-12z"/></g>',
  100,
);

const onGrey = (paths: string) =>
  drawing(
    `<g stroke="none"><path d="M0 0h32v32H0z" fill="#dbdbdb"/><g fill="#fff">${paths}</g></g>`,
  );
const NOBODY = onGrey(
  '<circle cx="16" cy="12.5" r="5.5"/><path d="M5 32c0-8 4-12 11-12s11 4 11 12z"/>',
);
const FLEET = onGrey(
  '<path d="M6 10h12v10H6zM19 13h4l3 3.500V20h-7z"/><g stroke="#dbdbdb" stroke-width="1"><circle cx="10.5" cy="20.5" r="2.5"/><circle cx="21.5" cy="20.5" r="2.5"/></g>',
);

/** The browser has no host application around it: these play the images that one carries. */
const DRAWINGS: Record<string, string> = {
  ic_chat_white: CHAT,
  'ico-chat': CHAT,
  ic_sms_white: SMS,
  'ico-sms': SMS,
  ic_popup_call_white: CALL,
  'ico-phone': CALL,
  ic_gift_black: GIFT,
  priceEmpty: GIFT,
  ic_out_side_zone_black: OUTSIDE_ZONE,
  outsiteStops: OUTSIDE_ZONE,
  ic_custom_pricing: CUSTOM_PRICE,
  ic_payment_paid: PAID,
  ic_paid: PAID,
  preview_btn_close: CLOSE,
  NoPhoto: NOBODY,
  noavatar: NOBODY,
  ic_fleet_partner: FLEET,
  fleet_partner_avatar: FLEET,
  'ic_green_delete.png': CLOSE,
};

// Flags fill the frame that they are given, whatever its proportions.
const flagOf = (name: string) =>
  (flags as Record<string, string | undefined>)[name.replace('.png', '').toUpperCase()]?.replace(
    '<svg ',
    '<svg preserveAspectRatio="none" ',
  );

const addresses = new Map<string, string>();
const addressOf = (name: string) => {
  const known = addresses.get(name);
  if (known) return known;
  const svg = DRAWINGS[name] ?? flagOf(name) ?? drawing('');
  const address = `data:image/svg+xml,${encodeURIComponent(svg)}`;
  addresses.set(name, address);
  return address;
};

// The library's own image view loads a picture before it shows it, which a scrolled list would see.
export const HostImage = ({ name, resizeMode = 'contain', style }: HostImageProps) => (
  <View style={style as StyleProp<ViewStyle>}>
    <img
      alt=""
      src={addressOf(name)}
      style={{
        width: '100%',
        height: '100%',
        objectFit: resizeMode === 'stretch' ? 'fill' : 'contain',
      }}
    />
  </View>
);
