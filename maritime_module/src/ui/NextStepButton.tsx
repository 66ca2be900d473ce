/*
 * Wraps the app's primary button with the module's colours, a default title and a loading state. A
 * button that loads is disabled as well, so a second press cannot start the step again while the
 * spinner shows.
 */
import { Button, type ButtonProps } from '@common/ui/Button';
import { ActivityIndicator, Keyboard, StyleSheet } from 'react-native';
import { translate } from '../translate';
import { MaritimeColors } from './colors';

type NextStepButtonProps = Pick<
  ButtonProps,
  'disabled' | 'containerStyle' | 'titleStyle' | 'buttonStyle' | 'testID'
> & { title?: string; loading?: boolean; onPressNextStep?: () => void };

/** The module's primary button. */
export const NextStepButton = ({
  title,
  onPressNextStep,
  loading = false,
  disabled,
  buttonStyle,
  titleStyle,
  ...button
}: NextStepButtonProps) => (
  <Button
    {...button}
    title={title ?? translate('next')}
    btnType="primary"
    disabled={disabled || loading}
    icon={loading && <ActivityIndicator color={MaritimeColors.white} />}
    iconPosition="right"
    buttonStyle={[styles.button, buttonStyle]}
    titleStyle={[styles.title, titleStyle]}
    disabledStyle={styles.disabled}
    disabledTitleStyle={styles.disabledTitle}
    onPress={() => {
      // The step runs before the keyboard is dismissed. Without a handler, a press just closes the
      // keyboard.
      onPressNextStep?.();
      Keyboard.dismiss();
    }}
  />
);

/**
 * The caller's button and title styles are added after these and override them, but the disabled
 * look is fixed.
 */
const styles = StyleSheet.create({
  button: { minHeight: 48, borderRadius: 6, backgroundColor: MaritimeColors.grassThree },
  title: { fontSize: 18, color: MaritimeColors.white },
  disabled: { backgroundColor: MaritimeColors.disableNextButton },
  disabledTitle: { color: MaritimeColors.black, opacity: 0.3 },
});
