/*
 * Draws the fields of the edit form: a text input, and boxes that show a value without letting it
 * be typed over. The phone box is built on the plain one and hands it the flag and dial code as
 * children, which come before the value. Pressing a box calls `openCsChat`; pressing a text input
 * does so only if it was given that callback.
 */
import { HostImage } from '@common/platform/HostImage';
import { getFlagFromCountryCode } from '@common/ui/countryList';
import { DoneBar } from '@common/ui/DoneBar';
import { Input } from '@common/ui/Input';
import { Text } from '@common/ui/Text';
import { phoneUtils } from '@common/utils/phone';
import { translate } from '@profile/translate';
import { Colors } from '@profile/ui/styles';
import { type ReactNode, useId } from 'react';
import { Platform, Pressable, StyleSheet, View } from 'react-native';
import type { ProfileForm } from './editRules';

type InformationInputProps = {
  name: keyof ProfileForm;
  /**
   * Null and undefined become an empty string, which keeps the input controlled.
   */
  value?: string | null;
  hasError: boolean;
  onChange: (text: string) => void;
  /**
   * When it is left out, a press just puts the cursor in the field.
   */
  openCsChat?: () => void;
};

export const InformationInput = ({
  name,
  value,
  hasError,
  onChange,
  openCsChat,
}: InformationInputProps) => {
  // Ties the input to its own `DoneBar`. Several inputs are on the screen at once, so a fixed id
  // would clash.
  const barId = useId();
  return (
    // A browser's field knows no `onPressIn`.
    <View onClick={Platform.OS === 'web' ? openCsChat : undefined}>
      <Input
        accessibilityLabel={translate(name)}
        placeholder={translate(name)}
        value={value ?? ''}
        onChangeText={onChange}
        onPressIn={openCsChat}
        autoCorrect={false}
        autoCapitalize={name === 'email' ? 'none' : 'words'}
        inputMode={name === 'email' ? 'email' : 'text'}
        inputAccessoryViewID={barId}
        inputStyle={[styles.input, !value && styles.empty]}
        isError={hasError}
        errorMessage={hasError ? translate('fieldIsRequired') : undefined}
        errorStyle={styles.error}
      />
      <DoneBar id={barId} />
    </View>
  );
};

type DisabledInputProps = { label: string; value?: string | null; openCsChat: () => void };

/** Only customer service can change what it shows. */
export const DisabledInforInput = ({
  label,
  value,
  openCsChat,
  children,
}: DisabledInputProps & { children?: ReactNode }) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={`${label}, ${value ?? ''}`}
    onPress={openCsChat}
    style={styles.disabled}
  >
    {children}
    <Text h6 numberOfLines={1} style={styles.value}>
      {value}
    </Text>
  </Pressable>
);

/**
 * A region whose lookup throws gives an empty string, which `DisabledPhoneInput` takes as having
 * no dial code.
 */
const dialCodeOf = (region: string) => {
  try {
    return `+${phoneUtils.getCallingCode(region)}`;
  } catch {
    return '';
  }
};

/**
 * Shows the dial code apart from the rest of the number. With the dial code '+62', the value
 * '+62812345' is drawn as '+62' and then '812345'. A value that does not contain the dial code is
 * shown whole, and without a dial code the flag and divider are left out too.
 */
export const DisabledPhoneInput = ({
  value,
  countryCode,
  ...props
}: DisabledInputProps & { countryCode?: string | null }) => {
  const dialCode = dialCodeOf(countryCode ?? '');
  return (
    <DisabledInforInput {...props} value={value?.replace(dialCode, '')}>
      {countryCode && dialCode ? (
        <>
          <View style={styles.flag}>
            <HostImage
              name={getFlagFromCountryCode(countryCode)}
              resizeMode="stretch"
              style={styles.flag}
            />
          </View>
          <Text h6>{dialCode}</Text>
          <View style={styles.divider} />
        </>
      ) : null}
    </DisabledInforInput>
  );
};

const styles = StyleSheet.create({
  input: { minHeight: 48 },
  empty: { fontStyle: 'italic' },
  error: { color: Colors.tomato },
  disabled: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 50,
    paddingHorizontal: 13,
    gap: 8,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.grayThree,
    backgroundColor: '#f4f4f4',
  },
  value: { flex: 1 },
  flag: { width: 24, height: 24, borderRadius: 12, overflow: 'hidden' },
  divider: { width: 1, height: 24, backgroundColor: Colors.grayThree },
});
