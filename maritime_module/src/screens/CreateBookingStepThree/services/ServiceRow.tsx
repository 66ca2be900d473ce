/*
 * Draws one service as a check box with its name, an optional info button beside it and an
 * optional line of text below. It keeps no state: the tick comes from the caller, and a press goes
 * back to it through `onPress`.
 */
import { Icons } from '@common/icons/Icons';
import { CheckBox } from '@common/ui/CheckBox';
import { Text, type TextProps } from '@common/ui/Text';
import { MaritimeColors } from '@maritime/ui/colors';
import { InfoButton } from '@maritime/ui/InfoButton';
import { StyleSheet, View } from 'react-native';
import { fields } from '../components/fields';
import { SECTION_PADDING } from '../components/Section';

type ServiceRowProps = {
  name: string;
  /** Shown while the row is ticked. */
  subTitle?: string | null;
  subTitleStyle?: TextProps;
  checked: boolean;
  disabled?: boolean;
  /**
   * Sets only the locked look. Presses are stopped by `disabled`, so a row that can't be edited
   * needs both.
   */
  editable?: boolean;
  onPress?: () => void;
  onPressInfoIcon?: () => void;
  testID?: string;
};

const FEE: TextProps = { medium: true, size: 13, color: MaritimeColors.grassTwo };

/**
 * `box` carries `checked`, `disabled`, `onPress` and `testID` straight to the check box. Without
 * an info button the check box fills the line, which makes the full width pressable; with one it
 * shrinks to its content, so the button stands right after the name.
 */
export const ServiceRow = ({
  name,
  subTitle,
  subTitleStyle = FEE,
  editable = true,
  onPressInfoIcon,
  ...box
}: ServiceRowProps) => (
  <View style={[styles.row, !editable && fields.locked]}>
    <View style={styles.line}>
      <CheckBox
        {...box}
        size={20}
        accessibilityLabel={name}
        title={
          <Text medium size={15} style={styles.shrink}>
            {name}
          </Text>
        }
        containerStyle={[styles.box, !onPressInfoIcon && fields.fill]}
      />
      {onPressInfoIcon && (
        <InfoButton about={name} icon={<Icons.InfoOutlineIcon />} onPress={onPressInfoIcon} />
      )}
    </View>
    {box.checked && !!subTitle && (
      <Text {...subTitleStyle} style={styles.subTitle}>
        {subTitle}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: {
    paddingVertical: 6,
    paddingHorizontal: SECTION_PADDING,
    borderBottomWidth: 1,
    borderBottomColor: MaritimeColors.whiteThree,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  box: { flexShrink: 1, minHeight: 36 },
  shrink: { flexShrink: 1 },
  subTitle: { marginTop: -4, marginBottom: 6, marginLeft: 29 },
});
