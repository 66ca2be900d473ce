/*
 * Draws the menu's pictures in two fixed styles, a dark one for the main outline and a green one
 * for the detail that stands out. Callers can change the canvas but not these colours, since the
 * drawings read no colour property.
 */
import { Colors } from '@common/ui/colors';
import { Circle, Path } from 'react-native-svg';
import type { Drawing } from '../types';
import { Canvas, Line } from './pen';

/**
 * The keys match what Line takes, so the object can be spread onto it. Circle needs stroke and
 * strokeWidth instead, which is why the circles below name the two values one by one.
 */
const INK = { color: Colors.blackTwo, width: 1.8 };
const ACCENT = { color: Colors.grassThree, width: 2 };

export const MenuHome: Drawing = (canvas) => (
  <Canvas grid={[24, 24]} {...canvas}>
    <Line d="M2.5 11.5 12 3l9.5 8.5M5 9.8V19a2 2 0 0 0 2 2h10a2 2 0 0 0 2-2V9.8" {...INK} />
    <Line d="M12 12v5M9.5 14.5h5" {...ACCENT} />
  </Canvas>
);

/**
 * Ticks and text lines pair up by height, one row at 11 and one at 16.
 */
export const MenuMyBookings: Drawing = (canvas) => (
  <Canvas grid={[24, 24]} {...canvas}>
    <Line
      d="M8 4H6.5a2 2 0 0 0-2 2v13.5a2 2 0 0 0 2 2h11a2 2 0 0 0 2-2V6a2 2 0 0 0-2-2H16M8.5 2.5h7v3.5h-7zM13 11h3M13 16h3"
      {...INK}
    />
    <Line d="M7.5 11l1 1 2-2.2M7.5 16l1 1 2-2.2" {...ACCENT} />
  </Canvas>
);

/**
 * The ring on the ground is open at the top, between x 6 and x 18, so that it seems to pass behind
 * the pin.
 */
export const MenuMyLocations: Drawing = (canvas) => (
  <Canvas grid={[24, 24]} {...canvas}>
    <Line
      d="M12 17.5C7.5 13.3 5.5 10.7 5.5 8a6.5 6.5 0 0 1 13 0c0 2.7-2 5.3-6.5 9.5zM6 17.5c-2 .4-3.5 1-3.5 1.8 0 1.4 4.2 2.2 9.5 2.2s9.5-.8 9.5-2.2c0-.8-1.5-1.4-3.5-1.8"
      {...INK}
    />
    <Circle cx={12} cy={8.2} r={2.4} fill={Colors.grassThree} />
  </Canvas>
);

export const MenuWallet: Drawing = (canvas) => (
  <Canvas grid={[24, 24]} {...canvas}>
    <Line
      d="M18.5 7.5V5a1.5 1.5 0 0 0-1.9-1.5L4.3 6.8A2.5 2.5 0 0 0 2.5 9.2V18.5a2.5 2.5 0 0 0 2.5 2.5h14a2.5 2.5 0 0 0 2.5-2.5V10A2.5 2.5 0 0 0 19 7.5H5"
      {...INK}
    />
    <Circle cx={17} cy={14.3} r={1.9} fill={Colors.grassThree} />
  </Canvas>
);

export const MenuNotifications: Drawing = (canvas) => (
  <Canvas grid={[24, 24]} {...canvas}>
    <Line
      d="M12 4a6 6 0 0 0-6 6c0 4.5-1.3 6-2.5 7.5h17C19.3 16 18 14.5 18 10a6 6 0 0 0-6-6zM12 2v2"
      {...INK}
    />
    <Line d="M9.8 20.5a2.4 2.4 0 0 0 4.4 0" {...ACCENT} />
  </Canvas>
);

/**
 * The shoulder line breaks off at 12.2, 14.4 to leave room for the heart, whose left edge is at
 * 13.3.
 */
export const MenuDriverPreferences: Drawing = (canvas) => (
  <Canvas grid={[24, 24]} {...canvas}>
    <Circle cx={10} cy={7.5} r={4.2} fill="none" stroke={INK.color} strokeWidth={INK.width} />
    <Line d="M2.5 20.5c0-4 3.2-6.3 7.5-6.3.8 0 1.5.1 2.2.2" {...INK} />
    <Path
      d="M17.8 22c-3-2.3-4.5-3.9-4.5-5.8 0-1.5 1.1-2.5 2.4-2.5.9 0 1.6.4 2.1 1.2.5-.8 1.2-1.2 2.1-1.2 1.3 0 2.4 1 2.4 2.5 0 1.9-1.5 3.5-4.5 5.8z"
      fill={Colors.grassThree}
    />
  </Canvas>
);

/**
 * This grid is 20 high, not 24 like the others here.
 */
export const MenuReferFriends: Drawing = (canvas) => (
  <Canvas grid={[24, 20]} {...canvas}>
    <Circle cx={8.5} cy={5.5} r={3.7} fill="none" stroke={INK.color} strokeWidth={INK.width} />
    <Line d="M1.5 17.5c0-3.7 3-5.7 7-5.7s7 2 7 5.7zM15 2.2a3.7 3.7 0 0 1 0 6.6" {...INK} />
    <Line d="M20 11.5v6M17 14.5h6" {...ACCENT} />
  </Canvas>
);

/**
 * Eight teeth in absolute points, mirrored around 12, 12: the outer edges lie at 2.2 and 21.8,
 * which add up to 24. Moving one point means moving its mirror images too, or the wheel looks bent
 * around its hub.
 */
const COGWHEEL =
  'M10.2 4.8L10.3 2.2L13.7 2.2L13.8 4.8L15.8 5.6L17.7 3.9L20.1 6.3L18.4 8.2L19.2 10.2L21.8 10.3L21.8 13.7L19.2 13.8L18.4 15.8L20.1 17.7L17.7 20.1L15.8 18.4L13.8 19.2L13.7 21.8L10.3 21.8L10.2 19.2L8.2 18.4L6.3 20.1L3.9 17.7L5.6 15.8L4.8 13.8L2.2 13.7L2.2 10.3L4.8 10.2L5.6 8.2L3.9 6.3L6.3 3.9L8.2 5.6z';

export const MenuSettings: Drawing = (canvas) => (
  <Canvas grid={[24, 24]} {...canvas}>
    <Line d={COGWHEEL} {...INK} />
    <Circle cx={12} cy={12} r={2.8} fill={Colors.grassThree} />
  </Canvas>
);

export const MenuAbout: Drawing = (canvas) => (
  <Canvas grid={[24, 24]} {...canvas}>
    <Circle cx={12} cy={12} r={9.5} fill="none" stroke={INK.color} strokeWidth={INK.width} />
    <Line d="M12 11v6" {...ACCENT} />
    <Circle cx={12} cy={7.5} r={1.4} fill={Colors.grassThree} />
  </Canvas>
);
