/*
 * Offers the account actions: editing the profile, changing the password, signing out and, if the
 * server's settings allow it, deleting the account. Signing out is confirmed in a dialog before
 * `signOutAndLeave` is dispatched. Deleting is folded away at the bottom, and the server is asked
 * first whether it is possible: a rejection opens `ErrorDialog`, and anything else opens the
 * deletion screen. This screen's state decides when either dialog is visible.
 */
import { Icons } from '@common/icons/Icons';
import { PROFILE_STACK } from '@common/navigation/routes';
import { useAppDispatch } from '@common/state/store';
import { Accordion } from '@common/ui/Accordion';
import { DialogV1 } from '@common/ui/DialogV1';
import { Text } from '@common/ui/Text';
import { useProfileNavigation } from '@profile/core/navigation';
import { ProfileHostBridge } from '@profile/core/ProfileHostBridge';
import { useCanDeleteAccount, useUser } from '@profile/state/hooks';
import { checkCouldDeleteProfile } from '@profile/state/operations';
import { translate } from '@profile/translate';
import { Header } from '@profile/ui/Header';
import { Colors, commonStyles } from '@profile/ui/styles';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { ErrorDialog } from './ErrorDialog';
import { signOutAndLeave } from './signOut';
import { TouchableItem } from './TouchableItem';

/**
 * Used when a rejection brings no message. It is a single line, so `ErrorDialog` shows it as a
 * title with no description.
 */
const CANNOT_DELETE = 'You can not delete account at the moment.';

const MoreBlock = ({ onDeletePress }: { onDeletePress: () => void }) => {
  // The row only sets this to false, so the section opens once and stays open for as long as the
  // block is mounted.
  const [isMoreCollapse, setMoreCollapse] = useState(true);
  // The chevron turns to its new angle over time, while its fill and the separator change at once.
  const turn = useAnimatedStyle(() => ({
    transform: [{ rotate: withTiming(isMoreCollapse ? '0deg' : '180deg') }],
  }));
  return (
    <View style={styles.group}>
      <TouchableItem
        label={translate('more')}
        hasBottomSeparator={!isMoreCollapse}
        onPress={() => setMoreCollapse(false)}
        iconRight={
          <Animated.View style={turn}>
            <Icons.ChevronDown fill={isMoreCollapse ? Colors.gray : 'transparent'} />
          </Animated.View>
        }
      />
      <Accordion collapsed={isMoreCollapse}>
        <TouchableItem
          label={translate('deleteAccount')}
          labelColor={Colors.tomato}
          iconRight={<Icons.ChevronRight />}
          onPress={onDeletePress}
        />
      </Accordion>
    </View>
  );
};

export const ProfileOptionsScreen = () => {
  const dispatch = useAppDispatch();
  const { navigate } = useProfileNavigation();
  const { name } = useUser();
  // Deleting is all that `MoreBlock` holds, so without permission the whole block is left out.
  const canDelete = useCanDeleteAccount();
  const [isConfirming, setConfirming] = useState(false);
  // Closing the dialog keeps the message, so the text does not vanish while the dialog is still
  // going away.
  const [error, setError] = useState({ visible: false, message: '' });

  // The dialog is closed first, so it does not stay over the screen while the sign-out runs. The
  // promise is not awaited because nothing here depends on its end.
  const logOut = () => {
    setConfirming(false);
    void dispatch(signOutAndLeave());
  };

  // The choice is tracked before the check, so attempts that end in a rejection are counted as
  // well.
  const askToDelete = async () => {
    ProfileHostBridge.trackMoEngageSelectDeleteAccount();
    const outcome = await dispatch(checkCouldDeleteProfile());
    // The dispatch does not throw when the check fails, so the outcome decides between the error
    // and the next screen.
    if (checkCouldDeleteProfile.rejected.match(outcome)) {
      // The rejection's own message goes first; an empty one falls back as well, because of `||`.
      setError({ visible: true, message: outcome.payload?.message || CANNOT_DELETE });
    } else {
      navigate(PROFILE_STACK.DELETE_ACCOUNT_SCREEN);
    }
  };

  return (
    <View style={commonStyles.screen}>
      <Header title={translate('manageYourAccount')} />
      <ScrollView contentContainerStyle={styles.content}>
        <Text h4 medium color={Colors.black} style={styles.name}>
          {name}
        </Text>
        <View style={styles.group}>
          <TouchableItem
            hasBottomSeparator
            label={translate('editProfile')}
            iconRight={<Icons.ChevronRight />}
            onPress={() => navigate(PROFILE_STACK.EDIT_PROFILE_SCREEN)}
          />
          <TouchableItem
            label={translate('changePassword')}
            iconRight={<Icons.ChevronRight />}
            onPress={() => navigate(PROFILE_STACK.CHANGE_PASSWORD_SCREEN)}
          />
        </View>
        <View style={styles.group}>
          <TouchableItem
            label={translate('signout')}
            iconRight={<Icons.EnterLocation />}
            onPress={() => setConfirming(true)}
          />
        </View>
        {canDelete && <MoreBlock onDeletePress={askToDelete} />}
      </ScrollView>
      <DialogV1
        isVisible={isConfirming}
        description={translate('areYouSure')}
        leftButtonTitle={translate('cancel')}
        onLeftBtnPress={() => setConfirming(false)}
        rightButtonTitle={translate('logout')}
        onRightBtnPress={logOut}
      />
      <ErrorDialog {...error} onBackPress={() => setError({ ...error, visible: false })} />
    </View>
  );
};

const styles = StyleSheet.create({
  content: { padding: 16, gap: 16 },
  name: { textAlign: 'center', marginVertical: 12 },
  group: { borderWidth: 1, borderColor: Colors.grayThree, borderRadius: 8, overflow: 'hidden' },
});
