/*
 * Exports icon names that all stand for one component, a bare `Svg` that receives whatever the
 * caller passes.
 */
import type { SvgProps } from 'react-native-svg';
import Svg from 'react-native-svg';
import type { Drawing } from '../types';

const Canvas = (canvas: SvgProps) => <Svg {...canvas} />;

export const ArrowLeftIcon: Drawing = Canvas;
/**
 * `fillColor` is spread onto `Svg` under that very name; it isn't turned into `fill`.
 */
export const MenuIcon: Drawing<{ fillColor?: string }> = Canvas;
export const KarvellonIcon: Drawing = Canvas;
export const ArrowDownIcon: Drawing = Canvas;
export const CirclePlusIcon: Drawing = Canvas;
export const QuestionOutlineIcon: Drawing = Canvas;
export const ArrowDownSolidIcon: Drawing = Canvas;
export const LocationV2: Drawing = Canvas;
export const Avatar: Drawing = Canvas;
