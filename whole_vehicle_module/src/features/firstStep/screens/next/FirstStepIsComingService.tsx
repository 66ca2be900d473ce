/*
 * Shows a notice over the screen that a service is not yet available, with the service's inactive
 * icon and a text. Whether it is open, and for which service, is held in the store's
 * comingServicePopup. A tap outside the card and the back action share one close function, which
 * changes the store; the modal follows from there.
 */
import { COUNTRY_CODE } from '@common/booking/enums';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { AppModal } from '@common/ui/AppModal';
import { Colors } from '@common/ui/colors';
import { IconBadge } from '@common/ui/IconBadge';
import { Image } from '@common/ui/Image';
import { shadowStyle } from '@common/ui/sizes';
import { spoken } from '@common/ui/spoken';
import { NormalText } from '@common/ui/Text';
import { useLinger } from '@common/utils/useLinger';
import type { ServiceType } from '@vehicle/core/firstStepTypes';
import { toggleComingServicePopup } from '@vehicle/features/createBooking/state/firstStepSlice';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { useBackToClose } from '@vehicle/ui/useBackToClose';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

const Notice = ({ service, onClose }: { service?: ServiceType; onClose: () => void }) => {
  // The insets are added to fixed paddings, so a top inset of 47 gives 179. The notice is centred
  // in what is left, and a long text shrinks the card and scrolls inside it.
  const { top, bottom } = useSafeAreaInsets();
  const country = useAppSelector(({ vehicle }) => vehicle.firstStep.serviceSetting?.country_code);
  // Both the country and the service name are lower-cased, so the case in which the server writes
  // them makes no difference. The constant compared with the country has to be lower case for this
  // to match. Without a country or a service the general description is used.
  const isMotorbike =
    country?.toLowerCase() === COUNTRY_CODE.ID && service?.name?.toLowerCase() === 'motor';
  // The closing area fills the screen and comes first, so the badge and the card lie above it. A
  // tap on the card therefore doesn't close the notice.
  return (
    <View style={[styles.screen, { paddingTop: top + 132, paddingBottom: bottom + 100 }]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={spoken('close')}
        onPress={onClose}
        style={StyleSheet.absoluteFill}
        testID="coming_service_outside"
      />
      <IconBadge style={shadowStyle.ELEVATION_4}>
        <Image
          source={{ uri: service?.inactive_icon_url }}
          defaultSource={Images.karvellonIcon}
          resizeMode="contain"
          style={styles.icon}
        />
      </IconBadge>
      <View style={styles.card} testID="coming_service">
        <ScrollView bounces={false} overScrollMode="never" style={styles.texts}>
          <NormalText size={19} color={Colors.sunflowerYellowTwo} style={styles.text}>
            {translate('textNotYetAvailable')}
          </NormalText>
          <NormalText size={15} color={Colors.white} style={[styles.text, styles.description]}>
            {translate(
              isMotorbike
                ? 'textNotYetAvailableDescriptionForMotor'
                : 'textNotYetAvailableDescription',
            )}
          </NormalText>
        </ScrollView>
      </View>
    </View>
  );
};

/** A service that is announced, but can't be booked yet. */
export const FirstStepIsComingService = () => {
  const dispatch = useAppDispatch();
  const popup = useAppSelector(({ vehicle }) => vehicle.firstStep.comingServicePopup);
  // Once the popup is hidden, the notice is drawn from the lingering value and not from the store.
  // That way its icon and texts don't vanish before the modal has faded.
  const drawn = useLinger(popup.visible ? popup : undefined);
  const close = () => dispatch(toggleComingServicePopup({ visible: false }));
  // Going back is taken over only while the popup is visible; at other times it must keep its
  // usual effect.
  useBackToClose(popup.visible, close);
  return (
    <AppModal
      visible={popup.visible}
      isFadedAnimation
      useDefaultBackdrop={false}
      contentContainerStyle={styles.fill}
    >
      {drawn && <Notice service={drawn.data} onClose={close} />}
    </AppModal>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  screen: { flex: 1, justifyContent: 'center', paddingHorizontal: 20 },
  icon: { width: 40, height: 40 },
  card: {
    flexShrink: 1,
    paddingTop: 48,
    paddingBottom: 10,
    paddingHorizontal: 20,
    borderRadius: 12,
    backgroundColor: Colors.grassFive,
  },
  texts: { flexGrow: 0, flexShrink: 1 },
  text: { textAlign: 'center' },
  description: { marginTop: 10, marginBottom: 6 },
});
