/*
 * Asks for notification permission on mount, records in the store whether it is blocked, and draws
 * a bar linking to the system settings while that flag is set. The flag is written from two
 * places: the answer to the popup can set or clear it, and a check on each return to the app can
 * clear it. Because it lives in the store, a view that draws nothing can still make a bar
 * elsewhere appear or vanish.
 */
import { commonTranslate } from '@common/i18n/translate';
import { Modules } from '@common/navigation/routes';
import { openAppSettings } from '@common/platform/openAddress';
import { setDidBlockedNotificationPermissionPopup } from '@common/state/actions';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import {
  checkNotificationPermission,
  PERMISSION_REQUEST_ACTIONS,
  showNotificationPermissionPopup,
} from '@common/utils/notificationPermission';
import { useAppChange } from '@common/utils/useAppChange';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from './colors';
import { Image } from './Image';
import { Images } from './images';
import { SizedBox } from './SizedBox';
import { NormalText } from './Text';

const translate = (key: string) => commonTranslate(Modules.WHOLE_VEHICLE_MODULE, key);

type Props = {
  /** The booking that is shown is over: nobody needs to be asked. */
  isCancelledOrCompleted?: boolean;
  /** Only there is the bar drawn; elsewhere this view asks and keeps watch. */
  isOnNotificationCenter?: boolean;
};

/** Asks once for notifications, and leads to the system settings while they are blocked. */
export const NotificationReminderBar = ({
  isCancelledOrCompleted = false,
  isOnNotificationCenter = false,
}: Props) => {
  const dispatch = useAppDispatch();
  const isBlocked = useAppSelector(({ setting }) => setting.didBlockedNotification);
  const wasAsked = useAppSelector(({ setting }) => setting.didShowNotificationPermissionPopup);

  // The empty dependency list means one run per mount, with the values of the first render. A
  // booking that ends while this is mounted does not trigger or undo anything here.
  useEffect(() => {
    if (isCancelledOrCompleted) return;
    showNotificationPermissionPopup(dispatch, wasAsked)
      .then((answer) => {
        // An answer that is neither blocked nor granted leaves the stored flag as it was, so an
        // undecided user does not get the bar because of it.
        if (answer.isBlocked || answer.isGranted) {
          dispatch(setDidBlockedNotificationPermissionPopup(answer.isBlocked));
        }
      })
      .catch((error) => console.warn('The device did not tell about notifications', error));
  }, []);

  useAppChange({
    onActiveCallback: async () => {
      // A failed check becomes undefined, which matches no action, so the bar stays as it is
      // instead of the rejection escaping.
      const answer = await checkNotificationPermission().catch(() => undefined);
      // This path clears the flag but does not set it: a permission withdrawn in the settings
      // shows up through the effect of a later mount.
      if (answer === PERMISSION_REQUEST_ACTIONS.GOOD_TO_GO) {
        dispatch(setDidBlockedNotificationPermissionPopup(false));
      }
    },
  });

  // Must stay below the hooks, both because React needs them in the same order on every render and
  // because the asking has to happen where no bar is drawn.
  if (!isOnNotificationCenter || !isBlocked) return null;
  return (
    <View style={styles.bar}>
      <Image source={Images.notificationReminderIcon} style={styles.icon} />
      <SizedBox width={8} />
      <NormalText size={14} color={Colors.blackTwo} style={styles.text}>
        {translate('toReceiveImportantUpdates')}
        <NormalText
          bold
          size={14}
          color={Colors.green_3EB549}
          style={styles.link}
          accessibilityRole="link"
          onPress={openAppSettings}
        >
          {translate('turnOnNotifications')}
        </NormalText>
      </NormalText>
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderWidth: 1,
    borderColor: Colors.sunflowerYellowTwo,
    backgroundColor: Colors.yellow_FFF8CC,
  },
  icon: { width: 24, height: 24 },
  text: { flex: 1, lineHeight: 20 },
  link: { textDecorationLine: 'underline' },
});
