import { type ReactNode, type Ref, useContext } from 'react';
import { Dimensions, StyleSheet, Text, TextInput, type TextProps } from 'react-native';

/** The browser's texts are objects that hold the function which draws them. */
type Drawn = { render: (props: TextProps, ref: Ref<unknown>) => ReactNode };

const DEFAULT_SIZE = 14;

const enlarge = (view: Drawn, scale: number, isInText: () => boolean) => {
  const draw = view.render;
  view.render = ({ allowFontScaling = true, maxFontSizeMultiplier, ...props }, ref) => {
    const { fontSize = isInText() ? undefined : DEFAULT_SIZE, lineHeight } =
      StyleSheet.flatten(props.style) ?? {};
    const factor = allowFontScaling ? Math.min(scale, maxFontSizeMultiplier || scale) : 1;
    const larger = {
      ...(fontSize && { fontSize: fontSize * factor }),
      ...(lineHeight && { lineHeight: lineHeight * factor }),
    };
    return draw({ ...props, style: [props.style, larger] }, ref);
  };
};

/** Some views ask for the size, to make room for their texts. */
const tellScale = (fontScale: number) => {
  const tell = () => Object.assign(Dimensions.get('window'), { fontScale });
  tell();
  Dimensions.addEventListener('change', tell);
};

/** Draws every text larger, as a phone does whose owner asks for it. Browsers know no such wish. */
export const enlargeTexts = (scale: number) => {
  const { default: ancestor } =
    require('react-native-web/dist/exports/Text/TextAncestorContext') as {
      default: React.Context<boolean>;
    };
  tellScale(scale);
  enlarge(Text as unknown as Drawn, scale, () => useContext(ancestor));
  enlarge(TextInput as unknown as Drawn, scale, () => false);
};
