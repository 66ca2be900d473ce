/*
 * Draws a text input with an eye button that switches between hidden and readable text, with an
 * optional error line below and a bar linked to the input by an id. Props that stand before the
 * spread of `input`, such as the label and `autoCapitalize`, are defaults that a caller can
 * override; those after it, such as `secureTextEntry`, are fixed here. The one string `error`
 * drives both the error state of the input and the message.
 */
import { Icons } from '@common/icons/Icons';
import { DoneBar } from '@common/ui/DoneBar';
import { Input, type InputProps } from '@common/ui/Input';
import { spoken } from '@common/ui/spoken';
import { Text } from '@common/ui/Text';
import { useId, useState } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { Colors } from './styles';

type PasswordInputProps = InputProps & {
  error?: string;
  hasErrorIcon?: boolean;
  /**
   * Joins the container's style while `error` is a non-empty string.
   */
  inputErrorStyle?: StyleProp<ViewStyle>;
  /** Whether the text starts readable. */
  passwordShown?: boolean;
  inputFontStyle?: 'normal' | 'italic';
  disableAccessoryView?: boolean;
};

export const PasswordInput = ({
  error,
  hasErrorIcon = false,
  inputContainerStyle,
  inputErrorStyle,
  passwordShown = false,
  inputFontStyle = 'normal',
  disableAccessoryView = false,
  ...input
}: PasswordInputProps) => {
  // The prop gives the first value only; changing `passwordShown` on a mounted input has no
  // effect.
  const [isShown, setShown] = useState(passwordShown);
  // `useId` makes the id differ per input, so two password inputs on one screen don't share a bar.
  // With `disableAccessoryView` both the link and the bar are left out.
  const barId = `nativeAccessory${useId()}`;

  return (
    <View>
      <Input
        accessibilityLabel={input.placeholder}
        autoCapitalize="none"
        autoCorrect={false}
        {...input}
        secureTextEntry={!isShown}
        isError={Boolean(error)}
        inputStyle={{ fontStyle: inputFontStyle }}
        inputContainerStyle={[inputContainerStyle, Boolean(error) && inputErrorStyle]}
        inputAccessoryViewID={disableAccessoryView ? undefined : barId}
        rightIcon={
          <TouchableOpacity
            accessibilityRole="switch"
            accessibilityLabel={spoken('showPassword')}
            aria-checked={isShown}
            onPress={() => setShown(!isShown)}
            style={styles.eye}
          >
            <Icons.Eye width={20} height={20} color={isShown ? Colors.grass : undefined} />
          </TouchableOpacity>
        }
      />
      {error ? (
        <View style={styles.error} accessibilityLiveRegion="polite">
          {hasErrorIcon && <Icons.ErrorIcon />}
          <Text h7 color={Colors.tomato} style={styles.message}>
            {error}
          </Text>
        </View>
      ) : null}
      {!disableAccessoryView && <DoneBar id={barId} />}
    </View>
  );
};

const styles = StyleSheet.create({
  eye: { padding: 12, marginRight: -8 },
  error: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 4 },
  message: { flex: 1 },
});
