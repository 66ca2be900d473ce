/*
 * Draws the sides of an item as a row of number boxes with their unit at the end, one box for each
 * name in DimensionAttr. Each box reads and writes its own side through the dimension controller.
 * The error flag that comes back is common to the sides, so a box compares its own value with its
 * range to find out whether the fault is its own.
 */
import { translate } from '@maritime/translate';
import upperFirst from 'lodash/upperFirst';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import {
  DimensionAttr,
  DimensionConfig,
  type DimensionName,
  type Range,
} from '../rules/formSchema';
import { getLimitMessage } from '../rules/limits';
import { useDimensionFieldController, useTyping } from './controllers';
import { type FieldProps, fieldStyles, INPUT_HEIGHT } from './layout';
import { ErrorMessage, NumberBox, Unit } from './parts';
import { SectionTitle } from './SectionTitle';

/**
 * Used twice, and the two must match: as the space before each box but the first, and as the
 * negative margin that lets a caption run into that space.
 */
const GAP = 12;

type DimensionValueProps = FieldProps & {
  name: DimensionName;
  range: Range;
  containerStyle?: StyleProp<ViewStyle>;
};

const DimensionValue = ({ index, name, range, containerStyle, editable }: DimensionValueProps) => {
  // An unset side becomes an empty string. A side of '05' or '0' is also stored as empty, while
  // '50' is stored as it stands.
  const { value = '', error, onChange } = useDimensionFieldController(name, index);
  // No side is under a centimetre.
  const typing = useTyping(value, (side) => onChange(side.startsWith('0') ? '' : side), '');
  // The flag is shared: only the sides that are at fault show it.
  const message = error ? getLimitMessage(name, value, range) : '';
  // The caption, the box and the text below go by the message and not by the flag, or a correct
  // side would turn red along with a faulty one. A marked caption also stops growing with the
  // system's text size, because the icon takes part of its width.
  return (
    <View style={[fieldStyles.fill, containerStyle]}>
      <View style={styles.caption}>
        <SectionTitle
          title={translate(name)}
          error={!!message}
          maxFontSizeMultiplier={message ? 1 : undefined}
        />
      </View>
      <NumberBox
        accessibilityLabel={`${translate(name)}, ${translate('cm')}`}
        editable={editable}
        error={!!message}
        keyboardType="numeric"
        testID={`txt${upperFirst(name)}_${index}`}
        {...typing}
      />
      <ErrorMessage text={message} />
    </View>
  );
};

/**
 * The order of the boxes is that of DimensionAttr. For the first one the style is false, which
 * React Native ignores.
 */
export const ItemDimension = ({ index, editable }: FieldProps) => (
  <View style={styles.row}>
    {DimensionAttr.map((name, position) => (
      <DimensionValue
        key={name}
        index={index}
        name={name}
        range={DimensionConfig[name]}
        containerStyle={position > 0 && styles.following}
        editable={editable}
      />
    ))}
    <View>
      {/* A blank caption keeps the unit level with the boxes, at any size of text. */}
      <SectionTitle title={'\u00a0'} />
      <View style={styles.unit}>
        <Unit text={translate('cm')} />
      </View>
    </View>
  </View>
);

/**
 * The unit is as high as an input and centred in it, which puts it midway beside the boxes.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  following: { marginLeft: GAP },
  // On a narrow phone a marked caption needs the gap as well.
  caption: { marginRight: -GAP },
  unit: { height: INPUT_HEIGHT, justifyContent: 'center', marginLeft: 8 },
});
