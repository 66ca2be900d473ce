import { failureWords, isUnheard } from '@common/api/replies';
import { setForgotPasswordCallback } from '@common/state/actions';
import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { delay } from '@common/utils/delay';
import { ProfileHostBridge } from '@profile/core/ProfileHostBridge';
import { changePassword, getUserInfo } from '@profile/state/operations';
import type { UserReply } from '@profile/state/types';
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import type { PasswordForm } from './passwordRules';

/** Hands the customer to the host, and goes on with what waited for the sign-in. */
const finishForgotPassword =
  (reply: UserReply, leave: () => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    ProfileHostBridge.onUserChangedPasswordAfterForgot(reply);
    await delay(300);
    leave();
    const callback = getState().setting.forgotPasswordCallback;
    if (!callback) return;
    const employId = reply.object?.last_login_employ_id;
    callback(Boolean(employId) && employId !== '0');
    dispatch(setForgotPasswordCallback({}));
  };

type Result = { visible: boolean; failure?: string; reply?: UserReply };

export const usePasswordChange = (isForgotten: boolean) => {
  const dispatch = useAppDispatch();
  const screen = useNavigation();
  const [result, setResult] = useState<Result>({ visible: false });
  // Save works again only when a failure has been read.
  const stage = useRef<'typing' | 'sent' | 'done'>('typing');
  /** The password that the server has taken, although the customer is still here. */
  const inForce = useRef<string>(undefined);
  /** Its answer was lost, so it may be in force: whoever forgot hers has no field to say so. */
  const unheard = useRef<string>(undefined);

  const submit = async ({ oldPassword, newPassword }: PasswordForm) => {
    if (stage.current !== 'typing') return;
    stage.current = 'sent';

    if (inForce.current !== newPassword) {
      const change = (current: string) =>
        dispatch(changePassword({ oldPassword: current, newPassword }));
      let outcome = await change(inForce.current ?? oldPassword);
      if (changePassword.rejected.match(outcome) && unheard.current) {
        outcome = await change(unheard.current);
      }
      if (changePassword.rejected.match(outcome)) {
        if (isForgotten && isUnheard(outcome.payload ?? {})) unheard.current = newPassword;
        return setResult({ visible: true, failure: failureWords(outcome.payload) });
      }
      inForce.current = newPassword;
    }

    const info = await dispatch(getUserInfo());
    if (getUserInfo.fulfilled.match(info)) setResult({ visible: true, reply: info.payload || {} });
    // Only the forgotten password's road needs the reply.
    else
      setResult({ visible: true, failure: isForgotten ? failureWords(info.payload) : undefined });
  };

  const leave = () => {
    if (!screen.isFocused()) return;
    if (screen.canGoBack()) screen.goBack();
    else ProfileHostBridge.exitRN();
  };

  const close = () => {
    if (stage.current !== 'sent') return;
    stage.current = result.failure ? 'typing' : 'done';
    setResult({ ...result, visible: false });
    if (result.failure) return;
    if (isForgotten) void dispatch(finishForgotPassword(result.reply ?? {}, leave));
    else leave();
  };

  return { result, submit, close };
};
