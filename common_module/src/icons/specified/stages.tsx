/*
 * Exports icon names typed as plain drawings, with no properties beyond those of `Svg`. They all
 * refer to the same `Canvas` function, so React sees one component type: swapping one name for
 * another in the same place updates the element and doesn't remount it.
 */
import type { SvgProps } from 'react-native-svg';
import Svg from 'react-native-svg';
import type { Drawing } from '../types';

const Canvas = (canvas: SvgProps) => <Svg {...canvas} />;

export const DispatchIcon: Drawing = Canvas;
export const PickupIcon: Drawing = Canvas;
export const LoadingStageIcon: Drawing = Canvas;
export const MeasureIcon: Drawing = Canvas;
export const ShipIcon: Drawing = Canvas;
export const DeliveryStageIcon: Drawing = Canvas;
export const UserLove: Drawing = Canvas;
export const UserBan: Drawing = Canvas;
export const BerthingStageIcon: Drawing = Canvas;
export const GoodsWithCircleIcon: Drawing = Canvas;
export const TriangleIcon: Drawing = Canvas;
export const Truck: Drawing = Canvas;
export const Car: Drawing = Canvas;
export const ContactCs: Drawing = Canvas;
export const WhatsApp: Drawing = Canvas;
export const WhatsAppBig: Drawing = Canvas;
export const EPOD: Drawing = Canvas;
