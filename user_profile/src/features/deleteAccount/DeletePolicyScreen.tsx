/*
 * Second and last step of deleting an account: the customer reads the conditions, agrees, and
 * confirms with her password. One popup state moves from password to deleted, so the two popups
 * are never open together. A successful request leads to a fixed farewell: notice, logout, word to
 * the host, and a reset to the portal. The reasons arrive as route parameters and are sent
 * together with the password.
 */
import { resetRoutes } from '@common/navigation/navigation';
import { Modules } from '@common/navigation/routes';
import { logoutAction } from '@common/state/actions';
import { useAppDispatch } from '@common/state/store';
import { CheckBox } from '@common/ui/CheckBox';
import { Text } from '@common/ui/Text';
import { delay } from '@common/utils/delay';
import { type ProfileScreens, useProfileNavigation } from '@profile/core/navigation';
import { ProfileHostBridge } from '@profile/core/ProfileHostBridge';
import { deleteAccount } from '@profile/state/operations';
import { translate } from '@profile/translate';
import { Header } from '@profile/ui/Header';
import { ProfileButton } from '@profile/ui/ProfileButton';
import { Colors, commonStyles } from '@profile/ui/styles';
import { Tooltip, useTooltip } from '@profile/ui/Tooltip';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Conditions } from './Conditions';
import { AccountDeletedPopup, PasswordInputPopup } from './popups';

/**
 * Compared with the rejection's message, so it has to be a string and not a number.
 */
const WRONG_PASSWORD = '401';

export const DeletePolicyScreen = ({
  route,
}: NativeStackScreenProps<ProfileScreens, 'DeletePolicyScreen'>) => {
  const dispatch = useAppDispatch();
  const { goBack } = useProfileNavigation();
  const [hasAgreed, setAgreed] = useState(false);
  const [popup, setPopup] = useState<'password' | 'deleted'>();
  const [password, setPassword] = useState('');
  const [isWrong, setWrong] = useState(false);
  const [tooltip, showTooltip] = useTooltip();
  // A second request would be refused, as if the account were still there.
  const request = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Stops a request that is still waiting out its delay. One that has already been sent runs on to
  // its outcome.
  const close = () => {
    clearTimeout(request.current);
    setPopup(undefined);
  };

  // The password is cleared whatever the outcome, which also disables the popup's button until
  // something is typed again.
  const remove = async () => {
    const outcome = await dispatch(deleteAccount({ ...route.params.userDeleteData, password }));
    setPassword('');

    // A wrong password keeps the popup open with its error, for another try. After any other
    // failure the popup has to go first, because the tooltip belongs to the screen beneath the
    // modal.
    if (deleteAccount.rejected.match(outcome)) {
      const isWrongPassword = outcome.payload?.message === WRONG_PASSWORD;
      setWrong(isWrongPassword);
      if (isWrongPassword) return;
      setPopup(undefined);
      return showTooltip(translate('deleteAccoutError'));
    }

    // The account is gone from here on. The notice stays for five seconds and can't be dismissed
    // by the customer, and the host is told 100 ms after the logout has been dispatched.
    setPopup('deleted');
    await delay(5000);
    setPopup(undefined);
    dispatch(logoutAction());
    await delay(100);
    ProfileHostBridge.onAccountDeleted();
    // There is no way back to the deleted account's screens.
    resetRoutes({ name: Modules.PORTAL_MODULE });
  };

  // Presses at 0 and 300 ms send one request, at 800 ms. It carries the password as it stood at
  // the last press, since the timer keeps that render's function.
  const submit = () => {
    clearTimeout(request.current);
    request.current = setTimeout(remove, 500);
  };

  // The error speaks of the password that was sent, so it goes as soon as a new one is begun.
  const type = (text: string) => {
    setWrong(false);
    setPassword(text);
  };

  return (
    <View style={commonStyles.screen}>
      <Header title={translate('deleteAccount')} />
      <Text h4 medium color={Colors.black} style={styles.title}>
        {translate('readCarefully')}
      </Text>
      <Conditions />
      <CheckBox
        title={translate('yesPermanentlyDeleteAccount')}
        checked={hasAgreed}
        onPress={() => setAgreed(!hasAgreed)}
        containerStyle={styles.agreement}
      />
      <View style={commonStyles.footer}>
        <ProfileButton
          look="red"
          title={translate('continue')}
          disabled={!hasAgreed}
          onPress={() => setPopup('password')}
        />
        <ProfileButton look="framed" title={translate('back')} onPress={goBack} />
      </View>
      <PasswordInputPopup
        visible={popup === 'password'}
        title={translate('enterYourPassword')}
        passwordValue={password}
        error={isWrong ? translate('incorrectPassword') : undefined}
        onChangeText={type}
        onClose={close}
        onSubmit={submit}
      />
      <AccountDeletedPopup visible={popup === 'deleted'} />
      <Tooltip {...tooltip} />
    </View>
  );
};

const styles = StyleSheet.create({
  title: { textAlign: 'center', padding: 16 },
  agreement: {
    paddingHorizontal: 16,
    paddingTop: 12,
    borderTopWidth: 1,
    borderTopColor: Colors.grayThree,
  },
});
