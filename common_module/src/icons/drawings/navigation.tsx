/*
 * Draws arrows, a menu button, a wordmark and a few outline symbols for moving through the app.
 * All but the country arrow pass the caller's remaining properties to the shared canvas after
 * their own default size; that arrow builds its Svg itself and reads just three properties.
 */
import { memo } from 'react';
import { View } from 'react-native';
import Svg, { Circle, G, Path, type SvgProps } from 'react-native-svg';
import { Canvas } from '../Canvas';
import type { Drawing } from '../types';
import { line } from './figures';

export const ArrowLeftIcon: Drawing = ({ color = 'rgb(161,161,161)', ...canvas }) => (
  <Canvas width={6} height={10} {...canvas}>
    <Path d="M4.9 1.1 1.1 5l3.8 3.9" stroke={color} strokeWidth={1.6} {...line} />
  </Canvas>
);

/**
 * The colour is used for the strokes, and an empty or null fillColor gives white as well.
 */
export const MenuIcon: Drawing<{ fillColor?: string }> = ({ fillColor, ...canvas }) => (
  <Canvas width={26} height={22} {...canvas}>
    <Path
      d="M2.5 3.5h21M2.5 11h21M2.5 18.5h21"
      stroke={fillColor || '#FFF'}
      strokeWidth={2.8}
      {...line}
    />
  </Canvas>
);

/**
 * The stroke width sits on the paths in the second group because the tiny raised letters need 0.5
 * where the large ones need 2.6.
 */
export const KarvellonIcon: Drawing = (canvas) => (
  <Canvas width={144} height={30} {...canvas}>
    <Path d="M15 2.5v25L4.2 21.2V8.8z" fill="#FFF" />
    <G stroke="#FFF" strokeWidth={2.6} {...line}>
      <Path d="M15 2.5 25.8 8.8v12.4L15 27.5 4.2 21.2V8.8zM15 2.5v25M25.8 8.8 15 15l10.8 6.2" />
      <Path d="M33.5 9.5V21.5M40.7 9.5L34.1 16.2M36.4 14.1L41.1 21.5M45.1 21.5L49.7 9.5L54.3 21.5M46.8 17.7H52.6M58.3 21.5V9.5H61.9A3.5 3.5 0 0 1 61.9 16.5H58.3M62.1 16.5L65.5 21.5M69.5 9.5L74.1 21.5L78.7 9.5M88.9 9.5H82.7V21.5H88.9M82.7 15.5H88M92.9 9.5V21.5H98.7M102.7 9.5V21.5H108.5" />
    </G>
    <G stroke="#FFDB00" {...line}>
      <Path
        d="M118.4 9.5A5 6 0 1 0 118.4 21.5A5 6 0 1 0 118.4 9.5zM127.4 21.5V9.5L135.4 21.5V9.5"
        strokeWidth={2.6}
      />
      <Path d="M137.8 4.5h2M138.8 4.5v2.7M140.9 7.2V4.5l1.1 1.6 1.1-1.6v2.7" strokeWidth={0.5} />
    </G>
  </Canvas>
);

/**
 * Anything else, such as a test id or a style, is dropped. At the default 24 by 24 the view box of
 * 10 by 6 is scaled by 2.4, so the triangle is 24 wide and 14.4 high, with 4.8 free above and
 * below.
 */
type ArrowProps = Pick<SvgProps, 'width' | 'height' | 'color'>;

/** Stands in long lists of countries, so it is redrawn only for other properties. */
export const ArrowDownIcon: Drawing = memo(
  ({ width = 24, height = 24, color = '#51af2b' }: ArrowProps) => (
    <View>
      <Svg width={width} height={height} viewBox="0 0 10 6">
        <Path d="M0 0h10L5 6z" fill={color} />
      </Svg>
    </View>
  ),
);

/**
 * No view box is passed, and the tests expect none: a width of 20 makes the canvas smaller but
 * leaves the disc's radius at 14.
 */
export const CirclePlusIcon: Drawing = ({ fill = '#7C7C7C', ...canvas }) => (
  <Canvas width={28} height={28} {...canvas}>
    <Circle cx={14} cy={14} r={14} fill={fill} />
    <Path d="M14 7.5v13M7.5 14h13" stroke="#FFF" strokeWidth={2.6} {...line} />
  </Canvas>
);

export const QuestionOutlineIcon: Drawing = (canvas) => (
  <Canvas width={16} height={16} {...canvas}>
    <G stroke="#A1A1A1" strokeWidth={1.3} {...line}>
      <Circle cx={8} cy={8} r={6.3} />
      <Path d="M6.1 6.4a1.9 1.9 0 1 1 2.8 1.7c-.6.3-.9.7-.9 1.3" />
    </G>
    <Circle cx={8} cy={11.4} r={0.85} fill="#A1A1A1" />
  </Canvas>
);

/**
 * The stroke in the fill colour rounds the corners and widens the triangle by 1.1 units on each
 * side, from 1.5–11.5 to 0.4–12.6, which still fits the width of 13.
 */
const SvgDownArrowSolidIcon: Drawing = ({ fill = '#51AF2B', ...canvas }) => (
  <Canvas width={13} height={9} {...canvas}>
    <Path
      d="M1.5 1.5h10l-5 6z"
      fill={fill}
      stroke={fill}
      strokeWidth={2.2}
      strokeLinejoin="round"
    />
  </Canvas>
);
export const ArrowDownSolidIcon = SvgDownArrowSolidIcon;

/**
 * The fill colours the outlines; the pin itself stays hollow.
 */
export const LocationV2: Drawing = ({ fill = '#444', ...canvas }) => (
  <Canvas width={16} height={21} {...canvas}>
    <G stroke={fill} strokeWidth={1.4} {...line}>
      <Path d="M8 .9a7 7 0 0 1 7 7c0 4.4-4.3 8.6-7 12.1C5.3 16.5 1 12.3 1 7.9a7 7 0 0 1 7-7z" />
      <Circle cx={8} cy={7.9} r={2.5} />
    </G>
  </Canvas>
);

export const Avatar: Drawing = (canvas) => (
  <Canvas width={16} height={16} {...canvas}>
    <G stroke="#818181" strokeWidth={1.4} {...line}>
      <Circle cx={8} cy={4.6} r={3.4} />
      <Path d="M1.5 14.9c0-3.2 2.7-4.9 6.5-4.9s6.5 1.7 6.5 4.9z" />
    </G>
  </Canvas>
);
