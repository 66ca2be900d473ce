/*
 * Shows the signed-in customer's picture, name, contact details and referral code, and leads on to
 * the account options. The data comes from the host's user record, and nothing is edited here.
 * Among the detail rows only the referral code reacts to a press, which copies it.
 */
import { Icons } from '@common/icons/Icons';
import { PROFILE_STACK } from '@common/navigation/routes';
import { Avatar } from '@common/ui/Avatar';
import { copyAndTell } from '@common/ui/copyAndTell';
import { spoken } from '@common/ui/spoken';
import { NO_PICTURE } from '@common/utils/pictureOf';
import { useProfileNavigation } from '@profile/core/navigation';
import { useSignedInUser } from '@profile/state/hooks';
import { translate } from '@profile/translate';
import { Header } from '@profile/ui/Header';
import { ProfileButton } from '@profile/ui/ProfileButton';
import { Colors, commonStyles } from '@profile/ui/styles';
import { ScrollView, StyleSheet, View } from 'react-native';
import { DetailItem } from './DetailItem';

/**
 * Spreading splits the name by code points, so a first character such as an emoji is not cut in
 * half, as `name[0]` would do. 'Ana' gives 'A', and an empty or null name gives an empty string.
 * The avatar joins two of these, so 'Ana' and 'Putri' become 'AP'.
 */
const initialOf = (name?: string | null) => [...(name ?? '')][0] ?? '';

export const ProfileScreen = () => {
  // This is not the working copy that `editProfile` updates, so a saved change appears here only
  // once the host's record has changed too.
  const user = useSignedInUser();
  const { navigate } = useProfileNavigation();

  // A missing code is passed on as an empty string. `void` drops the promise, which the press
  // handler has no use for.
  const onCopyReferalCode = () => void copyAndTell(user.referral_code ?? '', translate('copied'));
  const onManageAccountPress = () => navigate(PROFILE_STACK.PROFILE_OPTIONS_SCREEN);

  return (
    <View style={commonStyles.screen}>
      <Header title={translate('profile')} />
      <ScrollView contentContainerStyle={styles.content}>
        <Avatar
          rounded
          size="large"
          uri={user.photo_url}
          disableImg={user.photo_url === NO_PICTURE}
          title={initialOf(user.first_name) + initialOf(user.last_name)}
          containerStyle={styles.avatar}
          testID="profile_avatar"
        />
        <DetailItem label={translate('name')} value={user.name} />
        {user.business_name ? (
          <DetailItem label={translate('business_name')} value={user.business_name} />
        ) : null}
        <DetailItem label={translate('email')} value={user.email} />
        <DetailItem label={translate('phone')} value={user.phone} />
        <DetailItem
          isAction
          label={translate('referral_code')}
          value={user.referral_code}
          hasBottomSeparator={false}
          rightIcon={<Icons.CopyIcon />}
          actionLabel={spoken('copy')}
          onActionPress={onCopyReferalCode}
        />
        <ProfileButton
          title={translate('manageYourAccount')}
          onPress={onManageAccountPress}
          containerStyle={styles.button}
        />
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  content: { paddingTop: 24, paddingBottom: 12 },
  avatar: { alignSelf: 'center', marginBottom: 12, backgroundColor: Colors.grayTwo },
  button: { marginTop: 16 },
});
