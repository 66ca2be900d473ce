/*
 * Renders up to two dialog buttons for the dialog templates, which pass their button props through
 * unchanged. A button exists only if its title is non-empty, and with neither title the whole
 * group, margins included, is left out.
 */
import type { DialogTemplateInputs } from '@vehicle/core/layers';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Button } from '../Button';

/**
 * Picked from the template's inputs, so names and types here follow DialogTemplateInputs.
 */
export type DialogButtonInputs = Pick<
  DialogTemplateInputs,
  | 'firstTitleBtn'
  | 'onPressFirstBtn'
  | 'firstBtnContainerStyle'
  | 'firstBtnTextStyle'
  | 'secondTitleBtn'
  | 'onPressSecondBtn'
  | 'secondBtnContainerStyle'
  | 'secondBtnTextStyle'
  | 'buttonGroupContainerStyle'
  | 'horizontalBtn'
>;

type DialogButtonsProps = DialogButtonInputs & {
  /**
   * Called while rendering, once for each button shown, and has to return the press handler. The
   * action may be undefined, for a button that only closes.
   */
  closeFirst: (action?: () => void) => () => void;
  /**
   * Applied first: the row direction and then buttonGroupContainerStyle can override it.
   */
  style: StyleProp<ViewStyle>;
};

/** A dialog's first two buttons, one above the other or side by side. */
export const DialogButtons = ({
  closeFirst,
  style,
  firstTitleBtn,
  onPressFirstBtn,
  firstBtnContainerStyle,
  firstBtnTextStyle,
  secondTitleBtn,
  onPressSecondBtn,
  secondBtnContainerStyle,
  secondBtnTextStyle,
  buttonGroupContainerStyle,
  horizontalBtn = false,
}: DialogButtonsProps) =>
  firstTitleBtn || secondTitleBtn ? (
    <View style={[style, horizontalBtn && styles.row, buttonGroupContainerStyle]}>
      {firstTitleBtn ? (
        <Button
          title={firstTitleBtn}
          onPress={closeFirst(onPressFirstBtn)}
          containerStyle={firstBtnContainerStyle}
          textStyle={firstBtnTextStyle}
          testID="popup_first_btn"
        />
      ) : null}
      {secondTitleBtn ? (
        <Button
          title={secondTitleBtn}
          onPress={closeFirst(onPressSecondBtn)}
          containerStyle={secondBtnContainerStyle}
          textStyle={secondBtnTextStyle}
          testID="popup_second_btn"
        />
      ) : null}
    </View>
  ) : null;

/**
 * Without this style the buttons stand in a column, React Native's default direction.
 */
const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
