import type { ComponentType } from 'react';
import type { SvgProps } from 'react-native-svg';

/**
 * A drawing takes its own properties (colours, a label, flags) and hands every other one to its
 * root canvas: size, `viewBox`, style, test identifier, press handler.
 */
export type Drawing<Own extends object = object> = ComponentType<SvgProps & Own>;
