import type { ProfileTextKey } from '@profile/translate';

export type PasswordForm = Record<'oldPassword' | 'newPassword' | 'confirmPassword', string>;

const mistakeIn = (password: string) => {
  if (!password) return 'pleaseEnterPassword';
  return password.length < 6 ? 'passwordMustBe6Characters' : undefined;
};

/** An old password that the host has given can't be mended here: the server judges it. */
export const findMistakes = (
  form: PasswordForm,
  isOldHidden: boolean,
): Record<keyof PasswordForm, ProfileTextKey | undefined> => ({
  oldPassword: isOldHidden ? undefined : mistakeIn(form.oldPassword),
  newPassword: mistakeIn(form.newPassword),
  confirmPassword: form.confirmPassword === form.newPassword ? undefined : 'confirmPasswordIsMatch',
});
