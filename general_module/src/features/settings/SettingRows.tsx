/*
 * Supplies the building blocks of the settings screen: a heading band, a radio row for languages
 * and a check box row for options. The rows hold no state; the caller passes in whether they are
 * checked and what a press does. Both draw their title through SettingText.
 */
import { Icons } from '@common/icons/Icons';
import { CheckBox } from '@common/ui/CheckBox';
import { InfoButton } from '@common/ui/InfoButton';
import { RadioButton } from '@common/ui/RadioButton';
import { Text } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { StyleSheet, View } from 'react-native';

export const SettingTitle = ({ title }: { title: string }) => (
  <Text bold size={13} accessibilityRole="header" style={styles.band}>
    {title}
  </Text>
);

type SettingTextProps = { title: string; onEyePress?: () => void };

/**
 * The eye appears only when a handler is given, so leaving out onEyePress is the way to have a row
 * without an explanation.
 */
const SettingText = ({ title, onEyePress }: SettingTextProps) => (
  <View style={styles.text}>
    <Text size={13} style={styles.title}>
      {title}
    </Text>
    {onEyePress && (
      <InfoButton
        icon={<Icons.Eye width={20} height={12} />}
        onPress={onEyePress}
        style={styles.eye}
        testID="ic_eye"
      />
    )}
  </View>
);

type RowProps = SettingTextProps & { checked: boolean; onPress: () => void; testID: string };

/**
 * The reversed style swaps the order of the radio control and its title.
 */
export const LanguageOption = ({ title, checked, ...control }: RowProps) => (
  <RadioButton
    {...control}
    checked={checked}
    title={<SettingText title={title} />}
    containerStyle={[styles.row, styles.reversed, checked && styles.checked]}
  />
);

/**
 * The title is an element here, so the name for screen readers is passed separately as plain text.
 * onEyePress is taken out of the rest props and goes to the title alone, apart from the press that
 * toggles the box.
 */
export const CheckBoxSetting = ({ title, onEyePress, checked, ...control }: RowProps) => (
  <CheckBox
    {...control}
    iconRight
    checked={checked}
    accessibilityLabel={title}
    title={<SettingText title={title} onEyePress={onEyePress} />}
    containerStyle={[styles.row, checked && styles.checked]}
  />
);

/**
 * The checked style stands after row in the style arrays, so its background replaces the white
 * one. A long title shrinks and wraps instead of pushing the eye out. The eye's padding of 16
 * above and below its icon of 12 makes a height of 44.
 */
const styles = StyleSheet.create({
  band: { paddingHorizontal: 16, paddingVertical: 12, backgroundColor: Colors.whiteFive },
  row: {
    minHeight: 52,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: Colors.whiteTwo,
    backgroundColor: Colors.white,
  },
  reversed: { flexDirection: 'row-reverse' },
  checked: { backgroundColor: Colors.whiteSix },
  text: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1, paddingVertical: 10 },
  eye: { paddingVertical: 16, paddingLeft: 6, paddingRight: 10 },
});
