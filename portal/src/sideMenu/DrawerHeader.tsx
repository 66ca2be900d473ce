/*
 * Draws the coloured top of the side menu: picture, name and the buttons that suit the user's
 * state. A signed-in user gets the profile button and the account switch, a guest gets the login
 * button. Whether the accounts are showing is kept by the parent; this component only displays
 * that state and asks for a change through `onToggleAccounts`.
 */
import { Icons } from '@common/icons/Icons';
import { openRoute } from '@common/navigation/navigation';
import { Modules, PROFILE_STACK } from '@common/navigation/routes';
import { checkBpUser, useIsGuest } from '@common/state/business';
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { MOENGAGE_EVT } from '../core/constants';
import { PortalHostBridge } from '../core/PortalHostBridge';
import { Portrait } from '../core/Portrait';
import { isLoggedUser } from '../core/utils';
import { useUser } from '../state/hooks';
import { translate } from '../translate';

// Left out, `stack` and `options` would come from the launch values, with the token of that time.
const PROFILE = { screen: PROFILE_STACK.PROFILE_SCREEN, stack: undefined, options: undefined };

/**
 * `closeDrawer` serves two paths: the profile button calls it directly, while the login button
 * hands it to the host's popup.
 */
type DrawerHeaderProps = {
  showsAccounts: boolean;
  onToggleAccounts: () => void;
  closeDrawer: () => void;
};

/** Who is signed in, and for whom the booking will be. */
export const DrawerHeader = ({
  showsAccounts,
  onToggleAccounts,
  closeDrawer,
}: DrawerHeaderProps) => {
  const user = useUser();
  const { top } = useSafeAreaInsets();
  const isBusiness = checkBpUser(user);
  // Signed in and guest are two separate checks, not one negated. Should neither hold, only the
  // picture and the name appear, without buttons.
  const isSignedIn = isLoggedUser(user);
  const isGuest = useIsGuest();
  // A business user is shown with the company's name and photo, others with their own. The company
  // can be missing, which is why `owner` is read with `?.` below.
  const owner = isBusiness ? user.company : user;

  // The drawer is told to close before the profile opens, so that it isn't left open beneath the
  // new screen.
  const viewProfile = () => {
    PortalHostBridge.trackMoengageEvent(MOENGAGE_EVT.SELECT_VIEW_PROFILE);
    closeDrawer();
    openRoute(Modules.USER_PROFILE_MODULE, PROFILE);
  };

  // The inline `paddingTop` replaces the 16 of `styles.header` at the top only. With a safe area
  // inset of 47 it comes to 67, which keeps the picture clear of the status bar while the colour
  // still reaches the screen's edge.
  return (
    <View style={[styles.header, { paddingTop: top + 20 }]}>
      <View style={styles.owner}>
        <View style={styles.ring}>
          <Portrait address={owner?.photo_url} size={52} />
        </View>
        <Text
          medium
          size={19}
          color={Colors.white}
          numberOfLines={2}
          accessibilityRole="header"
          style={styles.name}
          testID="txt_customer_name"
        >
          {isGuest ? translate('welcome') : owner?.name}
        </Text>
      </View>
      {isSignedIn && (
        <View style={styles.actions}>
          <Touchable
            onPress={viewProfile}
            hitSlop={4}
            style={[styles.pill, styles.outlined]}
            testID="btn_view_profile"
          >
            <Text medium size={14} color={Colors.white}>
              {translate('viewProfile')}
            </Text>
          </Touchable>
          <Touchable
            onPress={onToggleAccounts}
            aria-expanded={showsAccounts}
            hitSlop={4}
            style={[styles.pill, styles.filled, styles.chip]}
            testID="sme_label_layout"
          >
            <Text medium size={14} color={Colors.greenSecondary}>
              {translate(isBusiness ? 'business' : 'personal')}
            </Text>
            <Icons.GreenArrowDownIcon rotation={showsAccounts ? 180 : 0} />
          </Touchable>
        </View>
      )}
      {isGuest && (
        <Touchable
          onPress={() => PortalHostBridge.showLoginPopupFromLeftMenu('', closeDrawer)}
          style={[styles.pill, styles.filled, styles.login]}
          testID="btn_signin_up"
        >
          <Text medium size={15} color={Colors.greenSecondary}>
            {translate('login')}
          </Text>
        </Touchable>
      )}
    </View>
  );
};

/**
 * The ring is round because its radius is half its outer size: the portrait's 52 plus a border of
 * 2 on both sides makes 56, and half of that is 28. Change the portrait's size and the radius has
 * to follow.
 */
const styles = StyleSheet.create({
  header: { gap: 16, padding: 16, backgroundColor: Colors.greenSecondary },
  owner: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  ring: {
    borderWidth: 2,
    borderRadius: 28,
    borderColor: Colors.white,
    backgroundColor: Colors.white,
  },
  name: { flex: 1 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 36,
    paddingHorizontal: 14,
    borderRadius: 22,
  },
  outlined: { borderWidth: 1, borderColor: Colors.white },
  filled: { backgroundColor: Colors.white },
  chip: { gap: 6, paddingRight: 8 },
  login: { minHeight: 44 },
});
