/*
 * Turns shorthand props into the style of a platform text. Size, font family and colour are each
 * settled from the props with the theme as fallback, and the remaining props pass through. The
 * caller's style comes last in the array, so it overrides all three.
 */
import { Text as PlatformText, type TextProps as PlatformTextProps } from 'react-native';
import { responsiveFontSize } from './sizes';
import { type TextTheme, useTheme } from './theme';

/**
 * The order decides when several flags are set: h4 together with h8 gives h4.
 */
const STEPS = ['h1', 'h2', 'h3', 'h4', 'h5', 'h6', 'h7', 'h8'] as const;
/**
 * Ordered by precedence, not by thickness: regular beats medium, and italic loses to the other
 * three.
 */
const WEIGHTS = ['bold', 'regular', 'medium', 'italic'] as const;

type Flags = Partial<Record<(typeof STEPS)[number] | (typeof WEIGHTS)[number], boolean>>;

export type TextProps = PlatformTextProps &
  Flags & {
    /** An explicit size, which wins over the steps; 0 counts as absent. */
    size?: number;
    /** Whether `size` is scaled to the screen. */
    useRF?: boolean;
    color?: string;
  };

const fontSizeOf = ({ size, useRF = true, ...flags }: TextProps, theme: TextTheme) => {
  if (size) return useRF ? responsiveFontSize(size) : size;
  const step = STEPS.find((name) => flags[name]);
  // Without a size or a step the result is undefined, which sets no font size at all.
  return step && theme.size[step];
};

export const Text = (props: TextProps) => {
  const { textStyle } = useTheme();
  // Takes the shorthand props out, so that rest holds just what the platform text understands.
  const {
    h1: _h1,
    h2: _h2,
    h3: _h3,
    h4: _h4,
    h5: _h5,
    h6: _h6,
    h7: _h7,
    h8: _h8,
    bold: _bold,
    regular: _regular,
    medium: _medium,
    italic: _italic,
    size: _size,
    useRF: _useRF,
    color,
    style,
    ...rest
  } = props;
  const weight = WEIGHTS.find((name) => props[name]) ?? 'regular';
  return (
    <PlatformText
      {...rest}
      style={[
        {
          fontSize: fontSizeOf(props, textStyle),
          fontFamily: textStyle.weight[weight],
          color: color || textStyle.color.defaultColor,
        },
        style,
      ]}
    />
  );
};

/** `Text` whose size is never scaled to the screen. */
export const NormalText = (props: TextProps) => <Text {...props} useRF={false} />;
