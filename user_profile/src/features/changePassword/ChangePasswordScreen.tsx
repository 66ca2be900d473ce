/*
 * Lets the customer set a new password, in two modes. With an old password supplied by the
 * navigation options, that field is hidden and both ways back are closed; otherwise she types it
 * herself. The form is judged on each render by findMistakes, a valid one goes to
 * usePasswordChange, and the result comes back as a dialog whose closing decides what happens
 * next.
 */
import { onBackButton } from '@common/platform/backButton';
import { DialogV1 } from '@common/ui/DialogV1';
import { KeyboardAwareScrollView } from '@common/ui/KeyboardAwareScrollView';
import { useNavigationOptions } from '@profile/state/hooks';
import { type ProfileTextKey, translate } from '@profile/translate';
import { Header } from '@profile/ui/Header';
import { PasswordInput } from '@profile/ui/PasswordInput';
import { ProfileButton } from '@profile/ui/ProfileButton';
import { commonStyles } from '@profile/ui/styles';
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { findMistakes, type PasswordForm } from './passwordRules';
import { usePasswordChange } from './usePasswordChange';

type Field = keyof PasswordForm;
type FormItemProps = {
  name: Field;
  value: string;
  mistake?: ProfileTextKey;
  onChange: (text: string) => void;
};

const FormItem = ({ name, value, mistake, onChange }: FormItemProps) => (
  <PasswordInput
    placeholder={translate(name)}
    inputFontStyle="italic"
    autoComplete={name === 'oldPassword' ? 'current-password' : 'new-password'}
    value={value}
    error={mistake && translate(mistake)}
    onChangeText={onChange}
  />
);

export const ChangePasswordScreen = () => {
  // Only the first render's value sets the mode, so the form doesn't change its shape if the
  // options change later.
  const given = useNavigationOptions()?.oldPassword;
  // The host has signed in with a temporary password: there is no way on without a new one.
  const [isForgotten] = useState(Boolean(given));
  const [form, setForm] = useState<PasswordForm>({
    oldPassword: given ?? '',
    newPassword: '',
    confirmPassword: '',
  });
  // Says whose mistakes may be shown: a field's own once it has been typed in, and everyone's
  // after an attempt to save.
  const [checked, setChecked] = useState<Partial<Record<Field | 'all', true>>>({});
  const { result, submit, close } = usePasswordChange(isForgotten);
  const mistakes = findMistakes(form, isForgotten);

  // Returning true marks the press as handled, so the system back button doesn't leave the screen
  // in this mode.
  useEffect(() => (isForgotten ? onBackButton(() => true) : undefined), [isForgotten]);

  const save = () => {
    setChecked({ all: true });
    if (Object.values(mistakes).some(Boolean)) return;
    Keyboard.dismiss();
    void submit(form);
  };

  // Typing "abc" as the new password shows the six-character mistake there at once, while the
  // confirmation, which already differs, stays quiet until it is touched or save is pressed.
  const bind = (name: Field) => ({
    name,
    value: form[name],
    mistake: checked.all || checked[name] ? mistakes[name] : undefined,
    onChange: (text: string) => {
      setForm((before) => ({ ...before, [name]: text }));
      setChecked((before) => ({ ...before, [name]: true }));
    },
  });

  return (
    <View style={commonStyles.screen}>
      <Header title={translate('changePassword')} hasBackButton={!isForgotten} />
      <KeyboardAwareScrollView>
        <View style={styles.fields}>
          {!isForgotten && <FormItem {...bind('oldPassword')} />}
          <FormItem {...bind('newPassword')} />
          <FormItem {...bind('confirmPassword')} />
        </View>
        <ProfileButton title={translate('saveChanges')} onPress={save} />
      </KeyboardAwareScrollView>
      <DialogV1
        removeFooter
        isVisible={result.visible}
        description={result.failure ?? translate('changePasswordSuccess')}
        onBackdropPress={close}
        onRequestClose={close}
      />
    </View>
  );
};

const styles = StyleSheet.create({ fields: { padding: 16, paddingTop: 24, gap: 12 } });
