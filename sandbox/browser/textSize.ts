import { type ComponentType, createElement, useContext } from 'react';
import { StyleSheet, type TextProps, type TextStyle } from 'react-native';

type View = ComponentType<TextProps>;
type Exports<Value> = { default: Value };

const DEFAULT_SIZE = 14;

const enlarge = (exports: Exports<View>, scale: number, isInText: () => boolean) => {
  const Plain = exports.default;
  exports.default = ({ allowFontScaling = true, maxFontSizeMultiplier, ...props }) => {
    const isInherited = isInText();
    const style = StyleSheet.flatten(props.style) ?? {};
    const factor = allowFontScaling ? Math.min(scale, maxFontSizeMultiplier || scale) : 1;
    const larger: TextStyle = {};
    const size = style.fontSize ?? (isInherited ? undefined : DEFAULT_SIZE);
    if (size !== undefined) larger.fontSize = size * factor;
    if (style.lineHeight !== undefined) larger.lineHeight = style.lineHeight * factor;
    return createElement(Plain, { ...props, style: [style, larger] });
  };
};

/** Draws every text larger, as a phone does whose owner asks for it. Browsers know no such wish. */
export const enlargeTexts = (scale: number) => {
  const ancestor: Exports<React.Context<boolean>> =
    require('react-native-web/dist/exports/Text/TextAncestorContext');
  enlarge(require('react-native-web/dist/exports/Text'), scale, () => useContext(ancestor.default));
  enlarge(require('react-native-web/dist/exports/TextInput'), scale, () => false);
};
