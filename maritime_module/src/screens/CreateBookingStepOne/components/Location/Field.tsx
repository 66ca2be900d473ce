/*
 * Draws one row of the route form: a marker, a pressable box that looks like an input, and an
 * optional element beside it. Nothing is typed here; a press calls the handler. The sizes are
 * exported so that the dashed line and the port rows can line up with the markers.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { responsiveHeight } from '@common/ui/sizes';
import { Text } from '@common/ui/Text';
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

/**
 * A minimum, not a fixed height: a second line or larger text makes the box grow.
 */
export const INPUT_HEIGHT = responsiveHeight(32);
export const MARKER_SIZE = 32;
export const MARKER_GAP = 8;

type FieldProps = {
  marker: ReactNode;
  text?: string | null;
  placeholder: string;
  /** A second line, in grey. */
  detail?: string | null;
  /** Stands to the right of the field. */
  aside?: ReactNode;
  /**
   * Adds the red style and an icon. The red style comes after the locked one, so its background
   * wins when both apply.
   */
  error?: boolean;
  editable: boolean;
  onPress: () => void;
  testID: string;
};

/**
 * An empty text counts as missing and shows the placeholder. Once there is a text, the placeholder
 * becomes the accessibility hint, so a screen reader can still tell what the field is for.
 */
export const Field = (props: FieldProps) => {
  const { marker, text, placeholder, detail, aside, error, editable, onPress, testID } = props;
  // The aside stands outside the touchable, so it takes its own presses, even when the field is
  // locked.
  return (
    <View style={styles.row}>
      <View aria-hidden>{marker}</View>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityHint={text ? placeholder : undefined}
        testID={testID}
        disabled={!editable}
        hitSlop={{ top: 3, bottom: 3 }}
        style={[styles.field, !editable && styles.locked, error && styles.wrong]}
        onPress={onPress}
      >
        <View style={styles.texts}>
          <Text
            size={14}
            italic={!text}
            color={text ? Colors.text : Colors.brownishGrey}
            numberOfLines={1}
          >
            {text || placeholder}
          </Text>
          {!!detail && (
            <Text size={12} color={Colors.warmGreyThree} numberOfLines={1}>
              {detail}
            </Text>
          )}
        </View>
        {error && (
          <View testID={`${testID}_error`}>
            <Icons.ErrorIcon />
          </View>
        )}
      </TouchableOpacity>
      {aside}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: 6,
    minHeight: INPUT_HEIGHT,
    marginLeft: MARKER_GAP,
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: Colors.whiteTwo,
    backgroundColor: Colors.white,
  },
  locked: { backgroundColor: Colors.whiteTwo },
  wrong: { borderColor: Colors.red, backgroundColor: Colors.lightRed },
  texts: { flex: 1 },
});
