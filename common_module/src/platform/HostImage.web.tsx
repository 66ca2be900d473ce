/*
 * Turns the names of host images into SVG pictures that the browser can show without loading a
 * file. A name is looked up among the drawings, then among the country flags, and ends as a data
 * address that is kept for the next request. `HostImage` puts that address into a plain `img`, and
 * lists that need only an address call `hostImageAddress` themselves.
 */
import * as flags from 'country-flag-icons/string/3x2';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { HostImageProps } from './HostImage';

/**
 * The attributes set here are defaults that the shapes inherit: white lines, no fill. A shape or
 * group overrides them by its own, as the grey `stroke` of `GIFT` does. Height is fixed at 32
 * units, so only wider pictures pass a width.
 */
const drawing = (paths: string, width = 32) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} 32" fill="none" stroke="#fff" stroke-width="2.2" stroke-linecap="round" stroke-linejoin="round">${paths}</svg>`;

/**
 * Keeps the white default lines, so it shows only against a darker ground.
 */
const CHAT = drawing(
  '<path d="M6 6h20a2 2 0 0 1 2 2v12a2 2 0 0 1-2 2H15l-6 5v-5H6a2 2 0 0 1-2-2V8a2 2 0 0 1 2-2z"/><path d="M10 12h12M10 16h8"/>',
);
const SMS = drawing('<rect x="4" y="7" width="24" height="18" rx="2"/><path d="M5 9l11 8 11-8"/>');
const CALL = drawing(
  '<path d="M11.4 5.2 7.6 5.9a2.6 2.6 0 0 0-2 3C7.4 18.8 13.2 24.6 23.1 26.4a2.6 2.6 0 0 0 3-2l.7-3.8a1.6 1.6 0 0 0-1-1.8l-4.4-1.7a1.6 1.6 0 0 0-1.9.600l-1.5 2.2a16 16 0 0 1-5.9-5.9l2.2-1.5a1.6 1.6 0 0 0 .6-1.9l-1.7-4.4a1.6 1.6 0 0 0-1.8-1z"/>',
);
/**
 * The disc comes first because SVG paints in document order; after the cross it would hide it.
 */
const CLOSE = drawing(
  '<circle cx="16" cy="16" r="14" fill="#02751a" stroke="none"/><path d="M11 11l10 10M21 11 11 21"/>',
);

const GIFT = drawing(
  '<g stroke="#444"><path d="M4 11h24v6H4zM6 17v11h20V17M16 11v17M16 11c-1-5-4-7-6.5-6S8.5 11 16 11zm0 0c1-5 4-7 6.5-6S23.5 11 16 11z"/></g>',
);
const OUTSIDE_ZONE = drawing(
  '<g stroke="#444"><path d="M16 24S8.5 17 8.5 10.5a7.5 7.5 0 0 1 15 0C23.5 17 16 24 16 24z"/><circle cx="16" cy="10.5" r="2.5"/><path d="M7 21c-9 5 0 9 9 9s18-4 9-9" stroke-dasharray="2 4"/></g>',
);
/**
 * A radius of 16 around the centre fills the frame from edge to edge, which leaves room only
 * because `stroke` is off.
 */
const CUSTOM_PRICE = drawing(
  '<circle cx="16" cy="16" r="16" fill="#40ae29" stroke="none"/><path d="m16 6 3 6.8 7.3.7-5.5 4.9 1.6 7.2-6.4-3.8-6.4 3.8 1.6-7.2-5.5-4.9 7.3-.7z" fill="#fff" stroke="none"/>',
);
/**
 * The letters are drawn as lines and need no font. The frame is 100 units wide for the pill, which
 * runs from 1.5 to 98.5, with half its 1.6 line outside that.
 */
const PAID = drawing(
  '<g stroke="#40ae29" stroke-width="2.6"><rect x="1.5" y="1.5" width="97" height="29" rx="14.5" fill="#fff" stroke-width="1.6"/><path d="m14 16 4 4 8-8M36 22V10h4a3.5 3.5 0 0 1 0 7h-4M48 22l5-12 5 12m-8.5-3h7M65 10v12M73 10v12h3a6 6 0 0 0 0-12z"/></g>',
  100,
);

/**
 * The grey outline has the colour of the ground, so it parts the white shapes where they meet.
 */
const FLEET = drawing(
  '<path d="M0 0h32v32H0z" fill="#a1a1a1" stroke="none"/><g fill="#fff" stroke="#a1a1a1" stroke-width="1"><path d="M6 10h13v10H6zM19 13h4l3 3.5V20h-7z"/><circle cx="10.5" cy="20.5" r="2.5"/><circle cx="21.5" cy="20.5" r="2.5"/></g>',
);

const NO_PHOTO = drawing(
  '<g stroke="none"><path d="M0 0h32v32H0z" fill="#dbdbdb"/><circle cx="16" cy="12.5" r="6" fill="#fff"/><path d="M4 32c0-8 5-11.5 12-11.5S28 24 28 32z" fill="#fff"/></g>',
);
/**
 * Has a portrait frame of its own and so doesn't use `drawing`. The shapes are layered from back
 * to front: moving the long hair below the face, or the face below the fringe, would cover what
 * should be seen.
 */
const ASSISTANT = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 136 190">
<path d="M33 72c0-27 14-42 35-42s35 15 35 42c0 18 3 32 5 44-8 7-22 9-40 9s-32-2-40-9c2-12 5-26 5-44z" fill="#35251f"/>
<path d="M57 100h22v32H57z" fill="#dfa47e"/>
<path d="M10 190c0-36 8-56 45-64l13 8 13-8c37 8 45 28 45 64z" fill="#fff"/>
<path d="M57 122h22l-11 22z" fill="#dfa47e"/>
<path d="M56 120l12 24-14 5-8-20zM80 120l-12 24 14 5 8-20z" fill="#ffdb00"/>
<rect x="86" y="160" width="20" height="8" rx="2" fill="#0e730f"/>
<path d="M42 72c0-18 10-29 26-29s26 11 26 29c0 22-11 38-26 38S42 94 42 72z" fill="#f1bd97"/>
<path d="M40 74c-2-23 10-36 28-36s30 13 28 36c-7-4-14-11-18-21-8 11-22 18-38 21z" fill="#35251f"/>
<g fill="#35251f"><ellipse cx="57" cy="78" rx="2.4" ry="3"/><ellipse cx="79" cy="78" rx="2.4" ry="3"/></g>
<path d="M59 92h18c-1 6-5 8-9 8s-8-2-9-8z" fill="#fff" stroke="#c4574d" stroke-width="1.6" stroke-linejoin="round"/>
<g fill="none" stroke="#e9e9e9" stroke-linecap="round"><path d="M36 72c-1-26 12-41 32-41s33 15 32 41" stroke-width="4"/><path d="M99 86c0 10-5 15-14 16" stroke-width="2.5"/></g>
<g fill="#e9e9e9"><rect x="31" y="68" width="11" height="21" rx="5"/><rect x="94" y="68" width="11" height="21" rx="5"/><rect x="79" y="99" width="9" height="6" rx="3"/></g>
</svg>`;
const PAYER = drawing(
  '<circle cx="16" cy="16" r="16" fill="#40ae29" stroke="none"/><rect x="6" y="10" width="20" height="12" rx="2"/><circle cx="16" cy="16" r="2.4"/>',
);

/**
 * The radius of 14.5 plus half the 2.2 line makes 15.6, just inside the 16 units from centre to
 * edge, so the ring isn't clipped.
 */
const ringed = (path: string) => drawing(`<circle cx="16" cy="16" r="14.5"/><path d="${path}"/>`);
const COMPLETED = ringed('m9.5 16.5 4.5 4.5 8.5-9.5');
const CANCELED = ringed('M11 11l10 10M21 11 11 21');

/**
 * Two lines of text stand under the scrawl, centred at 50. The words go into the markup as they
 * are, so one with `&` or `<` would have to be escaped by the caller. Unlike the other drawings,
 * this one states a size of its own, 300 by 300.
 */
const unsigned = (first: string, second: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="300" height="300" viewBox="0 0 100 100"><path d="M0 0h100v100H0z" fill="#fff"/><path d="M24 42c8-10 14-24 9-22s-3 26 3 23 6-12 10-9 1 8 6 6 6-8 9-5 6 3 14-2M20 50h60" fill="none" stroke="#cecece" stroke-width="2" stroke-linecap="round"/><g font-family="sans-serif" font-size="12" text-anchor="middle" fill="#7c7c7c"><text x="50" y="68">${first}</text><text x="50" y="83">${second}</text></g></svg>`;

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
  icon_pic_payer: PAYER,
  ic_completed_booking: COMPLETED,
  completedBookingLogo: COMPLETED,
  ic_cancel_booking: CANCELED,
  cancelBookingLogo: CANCELED,
  noavatar: NO_PHOTO,
  NoPhoto: NO_PHOTO,
  brisel_step2: ASSISTANT,
  'brisel_2.png': ASSISTANT,
  'brisel_2Q.png': ASSISTANT,
  preview_btn_close: CLOSE,
  ic_fleet_partner: FLEET,
  fleet_partner_avatar: FLEET,
  'ic_green_delete.png': CLOSE,
  signature_not_require_en: unsigned('Signature', 'not required'),
  signature_not_require_id: unsigned('Tanda tangan', 'tidak wajib'),
  signature_not_require_th: unsigned('ไม่ต้องใช้', 'ลายเซ็น'),
};

// Flags fill the frame that they are given, whatever its proportions.
const flagOf = (name: string) =>
  (flags as Record<string, string | undefined>)[name.replace('.png', '').toUpperCase()]?.replace(
    '<svg ',
    '<svg preserveAspectRatio="none" ',
  );

/**
 * Kept for as long as the page lives, one entry per name, so a list that scrolls doesn't encode
 * the same picture again.
 */
const addresses = new Map<string, string>();
/**
 * Gives an address for any name. For example, `th.png` is no key of `DRAWINGS`, so `flagOf` cuts
 * the ending, looks up `TH` and returns that flag, stretched to its frame.
 */
export const hostImageAddress = (name: string) => {
  const known = addresses.get(name);
  if (known) return known;
  // The order matters: a drawing wins over a flag of the same name. An unknown name ends as an
  // empty frame, so the `img` gets a valid picture and shows no broken-image sign.
  const svg = DRAWINGS[name] ?? flagOf(name) ?? drawing('');
  // Encoding is required: the `#` of a colour such as `#fff` would otherwise start the fragment
  // and cut the picture off there. It also carries the Thai letters.
  const address = `data:image/svg+xml,${encodeURIComponent(svg)}`;
  // The empty picture is stored too, so an unknown name is searched for only once.
  addresses.set(name, address);
  return address;
};

// The library's own image view loads a picture before it shows it, which a scrolled list would see.
export const HostImage = ({ name, resizeMode = 'contain', style }: HostImageProps) => (
  <View style={style as StyleProp<ViewStyle>}>
    <img
      alt=""
      src={hostImageAddress(name)}
      style={{
        width: '100%',
        height: '100%',
        objectFit: resizeMode === 'stretch' ? 'fill' : 'contain',
      }}
    />
  </View>
);
