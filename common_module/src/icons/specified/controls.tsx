/*
 * Exports icon names that share one component, so that a caller's size, style and handlers land on
 * the root `Svg`. Some types add flags, a number or a colour, which take the same path.
 */
import type { SvgProps } from 'react-native-svg';
import Svg from 'react-native-svg';
import type { Drawing } from '../types';

const Canvas = (canvas: SvgProps) => <Svg {...canvas} />;

export const EmptySavedBooking: Drawing = Canvas;
export const QuelvantropeIcon: Drawing = Canvas;
export const FAQIcon: Drawing = Canvas;
export const WalletCashBack: Drawing = Canvas;
export const CloseIcon: Drawing = Canvas;
/**
 * Both are optional, so a caller must not count on the type to demand a number.
 */
export const PinToNumber: Drawing<{ textColor?: string; number?: number }> = Canvas;
export const OutsideMegaZoneIcon: Drawing = Canvas;
export const TimelineDeliveryIcon: Drawing = Canvas;
export const Tag: Drawing = Canvas;
export const ArrowAndLineUp: Drawing = Canvas;
export const Star: Drawing = Canvas;
export const CirclePlusWhiteIcon: Drawing = Canvas;
export const RemoveAttachmentIcon: Drawing = Canvas;
export const CameraIcon: Drawing = Canvas;
/**
 * The selected state belongs to the caller, which passes it anew at each render; nothing is kept
 * here.
 */
export const QuickChoiceSelectedIcon: Drawing<{ isSelected?: boolean }> = Canvas;
export const QuickSelectedIcon: Drawing<{ isSelected?: boolean }> = Canvas;
export const ScheduleSelectedIcon: Drawing<{ isSelected?: boolean }> = Canvas;
/**
 * The two flags are independent: the type allows both, either or neither.
 */
export const FullDaySelectedIcon: Drawing<{ isSelected?: boolean; isBeta?: boolean }> = Canvas;
export const LongHaulIcon: Drawing<{ isSelected?: boolean; isBeta?: boolean }> = Canvas;
export const Minus2: Drawing = Canvas;
export const Plus2: Drawing = Canvas;
export const TopUpFailedIcon: Drawing = Canvas;
