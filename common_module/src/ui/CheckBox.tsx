/*
 * Draws a box with a title before or after it, in a row that takes the touch as a whole. The
 * checked state belongs to the owner, which hears of a press through `onPress`. `boxColors` works
 * out border and fill from the state, and the box carries the role, label and state for a screen
 * reader.
 */
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { type ControlProps, ControlTitle, isText } from './ControlTitle';
import { Colors } from './colors';
import { CheckedIcon } from './drawings';

export type CheckBoxProps = ControlProps & {
  labelTestID?: string;
  /** For a box whose text stands elsewhere. */
  accessibilityLabel?: string;
  wrapperStyle?: StyleProp<ViewStyle>;
  /** The box stands after the title. */
  iconRight?: boolean;
  checkedStrokeColor?: string;
  /** These two hold in every state, disabled included. */
  forceBorderColor?: string;
  forceBgColor?: string;
  /** Accepted and without effect: the box always has one size. */
  size?: number;
  uncheckedStrokeWidth?: number;
};

const GREY = '#A1A1A1';

/**
 * Disabled comes before checked, and forced colours before both. When checked without
 * `checkedColor`, border and fill each have a default of their own; with it, both take that
 * colour. An empty string counts as not given.
 */
export const boxColors = ({
  checked,
  disabled,
  checkedColor,
  uncheckedColor,
  forceBorderColor,
  forceBgColor,
}: CheckBoxProps) => {
  const [border, fill] = disabled
    ? [GREY, checked ? GREY : '#FFF']
    : checked
      ? [checkedColor || Colors.greenSecondary, checkedColor || '#3FAE29']
      : [uncheckedColor || GREY, '#FFF'];
  return { borderColor: forceBorderColor || border, backgroundColor: forceBgColor || fill };
};

export const CheckBox = (props: CheckBoxProps) => {
  const { checked = false, disabled = false, onPress, title, iconRight = false } = props;
  // Chosen for each state separately: with just a `checkedIcon`, the unchecked state falls back to
  // the drawn box. A custom icon replaces the whole box, so the colours do not reach it.
  const custom = checked ? props.checkedIcon : props.uncheckedIcon;
  const titleView = (
    <ControlTitle
      title={title}
      disabled={disabled}
      titleStyle={props.titleStyle}
      disabledTitleStyle={props.disabledTitleStyle}
      testID={props.labelTestID}
    />
  );

  // The row's `disabled` stops touches but not the box's own accessibility action, so that handler
  // is taken away separately.
  return (
    <TouchableOpacity
      accessible={false}
      activeOpacity={0.8}
      disabled={disabled}
      hitSlop={HIT_SLOP}
      onPress={onPress}
      style={[styles.row, props.containerStyle, disabled && props.disabledContainerStyle]}
      testID={props.testID}
    >
      {iconRight && titleView}
      {/* The row may hold links and other controls, so the box is what a screen reader finds. */}
      <View
        accessible
        accessibilityRole="checkbox"
        accessibilityLabel={isText(title) ? String(title) : props.accessibilityLabel}
        aria-checked={checked}
        aria-disabled={disabled}
        accessibilityActions={ACTIVATE}
        onAccessibilityAction={disabled ? undefined : onPress}
        style={[iconRight ? styles.boxAfter : styles.boxBefore, props.wrapperStyle]}
      >
        {custom ?? (
          <View style={[styles.box, boxColors(props)]}>
            {checked && <CheckedIcon fill={props.checkedStrokeColor} />}
          </View>
        )}
      </View>
      {!iconRight && titleView}
    </TouchableOpacity>
  );
};

const HIT_SLOP = { top: 5, bottom: 5, left: 10, right: 10 };
/**
 * The box has no press handler, so a screen reader's activation reaches it as this action.
 */
const ACTIVATE = [{ name: 'activate' }];

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  boxBefore: { marginRight: 10 },
  boxAfter: { marginLeft: 10 },
  box: {
    width: 19,
    height: 19,
    borderWidth: 1,
    borderRadius: 3,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
