/*
 * Offers chat and phone support in a sheet, with the number, the opening text and the buttons all
 * derived from settings in the store. Which buttons appear depends on the support ways allowed for
 * the customer and on there being a number at all. Either button first clears the full-screen view
 * and then starts the call or the chat, so the sheet doesn't stay over what opens next.
 */
import { AppHostBridge } from '@app/AppHostBridge';
import { onDialCall } from '@common/host/calls';
import { commonTranslate } from '@common/i18n/translate';
import { openRoute } from '@common/navigation/navigation';
import { Modules } from '@common/navigation/routes';
import { toggleFullScreenView } from '@common/state/actions';
import { useIsBpUser } from '@common/state/business';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { getSupportWays } from '@common/state/support';
import type { RootState } from '@common/state/types';
import { Button } from '@common/ui/Button';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { Images } from '@common/ui/images';
import { Text } from '@common/ui/Text';
import { StyleSheet, View } from 'react-native';
import { ModalSheet } from './ModalSheet';

const translate = (key: string) => commonTranslate(Modules.CUSTOMER_APP, key);

/**
 * Ignores case, so "ID" equals "id". Null and undefined both compare as undefined, which makes two
 * missing codes equal.
 */
const isSameCountry = (one?: string | null, other?: string | null) =>
  one?.toLowerCase() === other?.toLowerCase();

/** The number of the customer's country, else the first one there is. */
const selectSupportPhone = ({ setting: { serverConfig } }: RootState) => {
  // With numbers for "id" and "th", "TH" picks the second, while "PH" matches none and falls back
  // to the first. A missing or empty list gives undefined, and then no buttons are shown.
  const { customer_service_phone_numbers: phones, current_country_code: here } = serverConfig;
  return phones?.find((phone) => isSameCountry(phone?.country_code, here)) ?? phones?.[0];
};

/**
 * One Thai code among the three is enough, so a Thai customer is recognised even while the loaded
 * settings are those of another country.
 */
const selectIsThai = ({ setting, user }: RootState) =>
  [setting.currentCountryCode, setting.serverConfig.current_country_code, user.country_code].some(
    (code) => isSameCountry(code, 'th'),
  );

/** How the customer reaches our support: by chat or by phone, whichever is open to them. */
export const ContactSupport = () => {
  const dispatch = useAppDispatch();
  const isBusiness = useIsBpUser();
  const phone = useAppSelector(selectSupportPhone);
  const isThai = useAppSelector(selectIsThai);
  const settings = useAppSelector(({ setting }) => setting.serverConfig);
  const unread = useAppSelector(({ setting }) => setting.freshChatUnreadMessage);

  // The same settings can allow different ways for business and personal users, hence the second
  // argument.
  const { canChat, canCall } = getSupportWays(settings, isBusiness);

  const close = () => dispatch(toggleFullScreenView({ name: '' }));
  // The dialler is asked for 300 ms after the sheet is told to close. The number comes from this
  // render, so the delay can't change which one is called.
  const call = () => {
    close();
    setTimeout(() => onDialCall(phone?.phone_number ?? undefined), 300);
  };
  // Where the settings ask for frequent questions, chat begins on a screen of this application.
  // Otherwise the host opens its own live chat.
  const chat = () => {
    close();
    if (settings.show_customer_faqs) openRoute('fresh_chat');
    else AppHostBridge.openHotlineLiveChat();
  };

  // Shared by the visible title and the accessibility label. With 3 unread messages a screen
  // reader gets the label followed by ", 3", and with none just the label.
  const chatLabel = translate('textChat');
  // A number is required even for chat: without one the whole expression is falsy and ModalSheet
  // leaves out the button row. The same happens when neither way is open.
  const buttons = phone && (canCall || canChat) && (
    <>
      {canCall && (
        <Button
          btnType="secondary"
          size="md"
          title={translate('textCall')}
          onPress={call}
          containerStyle={styles.button}
          testID="btn_call_support"
        />
      )}
      {canChat && (
        <Button
          btnType="primary"
          size="md"
          title={
            unread ? (
              <View style={styles.label}>
                <Text h5 medium color={Colors.white}>
                  {chatLabel}
                </Text>
                <View style={styles.badge}>
                  <Text h7 medium color={Colors.white}>
                    {unread}
                  </Text>
                </View>
              </View>
            ) : (
              chatLabel
            )
          }
          accessibilityLabel={unread ? `${chatLabel}, ${unread}` : chatLabel}
          onPress={chat}
          containerStyle={styles.button}
          testID="btn_chat_support"
        />
      )}
    </>
  );

  return (
    <ModalSheet
      allowCloseByPressBack
      onClose={close}
      icon={<Image source={Images.contactCSIcon} resizeMode="contain" style={styles.icon} />}
      title={translate('textContactSupportTitle')}
      subtitle={translate(
        isThai ? 'textContactSupportDescriptionTH' : 'textContactSupportDescription',
      )}
      buttons={buttons}
      testID="contact_support"
    />
  );
};

const styles = StyleSheet.create({
  icon: { width: 40, height: 40 },
  button: { flex: 1 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  badge: {
    minWidth: 20,
    alignItems: 'center',
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: Colors.tomato,
  },
});
