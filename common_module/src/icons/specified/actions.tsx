/*
 * Gives each icon name in this group the same component, `Canvas`, which hands all its properties
 * to the root `Svg`. The names differ only in the properties that their `Drawing` type lets a
 * caller pass.
 */
import type { SvgProps } from 'react-native-svg';
import Svg from 'react-native-svg';
import type { Drawing } from '../types';

/**
 * Children go through with the rest, and nothing is drawn besides them.
 */
const Canvas = (canvas: SvgProps) => <Svg {...canvas} />;

export const PhoneCall: Drawing = Canvas;
export const BusinessCard: Drawing = Canvas;
export const Envelope: Drawing = Canvas;
export const Home: Drawing = Canvas;
export const Search: Drawing = Canvas;
export const FilledCalendarIcon: Drawing = Canvas;
export const FilledClockIcon: Drawing = Canvas;
export const ScheduleErrorIcon: Drawing = Canvas;
export const DuplicateIcon: Drawing = Canvas;
export const TrashIcon: Drawing = Canvas;
/**
 * `Canvas` fits here because a function that takes `SvgProps` also takes those with more added. It
 * doesn't pick the added ones out: `pinColor` reaches `Svg` just as `width` does.
 */
export const LocationPinPicker: Drawing<{
  pinColor?: string;
  dotColor?: string;
  isFinish?: boolean;
  label?: string;
}> = Canvas;
export const LocationPinDestination: Drawing<{
  pinColor?: string;
  dotColor?: string;
  fontColor?: string;
  isFinish?: boolean;
  label?: string;
}> = Canvas;
export const Duplicate: Drawing = Canvas;
export const Save: Drawing = Canvas;
export const CombinedIcon: Drawing = Canvas;
export const Group53Icon: Drawing = Canvas;
export const Call: Drawing = Canvas;
export const Anchor: Drawing = Canvas;
export const ArrowUpIcon: Drawing = Canvas;
export const VesselIcon: Drawing = Canvas;
export const PackageIcon: Drawing = Canvas;
export const TrolleyIcon: Drawing = Canvas;
export const CarGroundService: Drawing = Canvas;
export const Vessel: Drawing = Canvas;
