/*
 * Draws the markers for stops and drivers: discs and pins with a short text, bubbles with a tail
 * and a van. The lettered ones hand their text to Label together with a largest font size and the
 * room it may take, and Label shrinks longer texts to fit. Texts and colours have defaults that a
 * caller can replace, except where the colours are fixed, as in FromIcon and ToIcon. What an icon
 * uses itself is taken out of the props, and the rest goes to the canvas.
 */
import { Colors } from '@common/ui/colors';
import type { ReactNode } from 'react';
import type { ColorValue } from 'react-native';
import { Circle, G, Path, Rect } from 'react-native-svg';
import type { Drawing } from '../types';
import { Canvas, Label, Line, ROUND } from './pen';

/**
 * Numbers are welcome, as Label turns its child into a string before it counts the letters. A
 * label of 0 is shown as well, because only undefined brings in the default.
 */
type Labelled = { label?: string | number };

/** A disc in a white ring: 33 units wide and high. */
const RingedDisc = ({ color, children }: { color?: ColorValue; children: ReactNode }) => (
  <>
    <Circle cx={16.5} cy={16.5} r={16.5} fill={Colors.white} />
    <Circle cx={16.5} cy={16.5} r={14.7} fill={color} />
    {children}
  </>
);

/**
 * Two or three letters keep the size of 12.5. Four letters would need more than the room of 24, so
 * they shrink to 24 / (0.62 * 4), about 9.7.
 */
export const FromIcon: Drawing<{ content?: string }> = ({ content = 'FR', ...canvas }) => (
  <Canvas grid={[33, 33]} {...canvas}>
    <RingedDisc color={Colors.aquaBlue}>
      <Label x={16.5} y={16.5} size={12.5} room={24} color={Colors.white}>
        {content}
      </Label>
    </RingedDisc>
  </Canvas>
);

export const ToIcon: Drawing<{ content?: string }> = ({ content = 'TO', ...canvas }) => (
  <Canvas grid={[33, 33]} {...canvas}>
    <RingedDisc color={Colors.yellowChat}>
      <Label x={16.5} y={16.5} size={12.5} room={24} color={Colors.text}>
        {content}
      </Label>
    </RingedDisc>
  </Canvas>
);

/**
 * Makes a component whose own label and colours are only defaults. Call it at the top level of a
 * module as below: a call during rendering would give React a new component type each time, and
 * the icon would be mounted afresh.
 */
const lettered =
  (
    ownLabel: string,
    ownColor: string,
    ownTitleColor: string,
  ): Drawing<Labelled & { titleColor?: string }> =>
  ({ label = ownLabel, color = ownColor, titleColor = ownTitleColor, ...canvas }) => (
    <Canvas grid={[24, 24]} {...canvas}>
      <Circle cx={12} cy={12} r={12} fill={color} />
      <Label x={12} y={12} size={10.5} room={19} color={titleColor}>
        {label}
      </Label>
    </Canvas>
  );

export const CircleFromIcon = lettered('FR', Colors.aquaBlue, Colors.white);

export const CircleToIcon = lettered('TO', Colors.yellowChat, Colors.text);

/**
 * The large arc of radius 9.2 has its centre near y 9.2, which is why the label sits at 9.3 and
 * not at the middle of the grid. A label of three letters shrinks to 15 / 1.86, about 8.1.
 */
export const From: Drawing<Labelled & { pinColor?: string; textColor?: string }> = ({
  label = 'FR',
  pinColor = Colors.aquaBlue,
  textColor = Colors.white,
  ...canvas
}) => (
  <Canvas grid={[22, 22]} {...canvas}>
    <Path d="M11 22 7.4 17.7a9.2 9.2 0 1 1 7.2 0z" fill={pinColor} />
    <Label x={11} y={9.3} size={9.5} room={15} color={textColor}>
      {label}
    </Label>
  </Canvas>
);

/**
 * The colour paints the pin and not the canvas. The label stands at the centre of the round head,
 * at y 12 of 30; the tip below takes up the rest.
 */
export const NewFromIcon: Drawing<Labelled & { textColor?: string }> = ({
  label = 'FR',
  color = Colors.aquaBlue,
  textColor = Colors.white,
  ...canvas
}) => (
  <Canvas grid={[24, 30]} {...canvas}>
    <Path
      d="M12 28.5C5.5 22 1.2 17.4 1.2 11.9a10.8 10.8 0 0 1 21.6 0c0 5.5-4.3 10.1-10.8 16.6z"
      fill={color}
      stroke={Colors.white}
    />
    <Label x={12} y={12} size={10.5} room={17} color={textColor}>
      {label}
    </Label>
  </Canvas>
);

/**
 * Made for short counts: 12 is set at 13.5 / 1.24, about 10.9, and three digits drop to about 7.3.
 */
export const LocationBadgeStopsCopy: Drawing<Labelled> = ({ label = '', ...canvas }) => (
  <Canvas grid={[18, 18]} {...canvas}>
    <Circle cx={9} cy={9} r={9} fill={Colors.tomato} />
    <Label x={9} y={9} size={11} room={13.5} color={Colors.white}>
      {label}
    </Label>
  </Canvas>
);

/** Points with its tail at the driver, who is at its lower left corner. */
const Bubble = ({ color }: { color: ColorValue }) => (
  <Path
    d="M1.5 38.5 4.3 27.1a16 16 0 1 1 7.9 5.8z"
    fill={color}
    stroke={Colors.white}
    strokeWidth={1.8}
    {...ROUND}
  />
);

/** The time itself is written over it by the map. */
export const BubleTimeIcon: Drawing = (canvas) => (
  <Canvas grid={[35, 40]} {...canvas}>
    <Bubble color={Colors.sunflowerYellowTwo} />
  </Canvas>
);

/**
 * The arcs and the dot are centred on x 17.5, the middle of the grid. The red stroke comes last,
 * so it crosses out the arcs instead of passing behind them.
 */
export const DisconnectDriver: Drawing = (canvas) => (
  <Canvas grid={[35, 40]} {...canvas}>
    <Bubble color={Colors.whiteTwo} />
    <Line
      d="M8.5 14.8a13 13 0 0 1 18 0M12.6 19.3a7.2 7.2 0 0 1 9.8 0"
      color={Colors.blackTwo}
      width={2.3}
    />
    <Circle cx={17.5} cy={24} r={2.1} fill={Colors.blackTwo} />
    <Line d="M10.5 26.5 24.5 7.5" color={Colors.tomato} width={2.2} />
  </Canvas>
);

/** A van from above, heading up. */
export const DefaultDriverMarker: Drawing = (canvas) => (
  <Canvas grid={[32, 32]} {...canvas}>
    <G stroke={Colors.forest} strokeWidth={1} {...ROUND}>
      <Rect x={9} y={9.5} width={14} height={21.5} rx={2} fill={Colors.white} />
      <Path d="M9.5 11V4.5C9.5 2.5 12 1 16 1s6.5 1.5 6.5 3.5V11z" fill={Colors.grassThree} />
    </G>
    <Path d="M11 8.8 11.8 5.5c2.6-1.2 5.8-1.2 8.4 0l.8 3.3c-3-.9-7-.9-10 0z" fill={Colors.text} />
    <Line d="M12 15h8M12 20h8M12 25h8" color={Colors.whiteTwo} width={1.2} />
  </Canvas>
);
