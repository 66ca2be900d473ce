/*
 * Picks the full-screen modal to draw from the name held in the store, so a module shows or
 * replaces one by dispatching an action. Since there is one name, there is one modal at a time,
 * and closing means setting the name to the empty string, which falls through to nothing.
 */
import { somethingWentWrong } from '@common/i18n/translate';
import { toggleFullScreenView } from '@common/state/actions';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { ErrorHandler } from '@common/ui/ErrorHandler';
import { Image } from '@common/ui/Image';
import { Images } from '@common/ui/images';
import { LoadingFullScreen } from '@common/ui/LoadingFullScreen';
import { StyleSheet, View } from 'react-native';
import { BookingCancel } from './BookingCancel';
import { ContactSupport } from './ContactSupport';

/**
 * Absolutely positioned with a raised zIndex, so it covers the screen beneath instead of taking up
 * space in its layout.
 */
const Loading = () => (
  <View style={styles.cover} testID="loading-fullscreen">
    <LoadingFullScreen />
  </View>
);

/** The one full-screen modal that any module can put over every screen, by its name in the store. */
export const ModalCustomize = () => {
  const dispatch = useAppDispatch();
  const { viewModalName, errorMsg, modalProps } = useAppSelector(
    ({ setting }) => setting.fullScreenLayout,
  );
  const close = () => dispatch(toggleFullScreenView({ name: '' }));

  switch (viewModalName) {
    case 'LOADING':
      return <Loading />;
    // ERROR and LIMIT_COD use the same component. Their different keys make React mount a new one
    // when one replaces the other, so no state is carried over.
    case 'ERROR':
      return (
        <ErrorHandler key="ERROR" message={errorMsg || somethingWentWrong()} onClose={close} />
      );
    case 'LIMIT_COD':
      return (
        <ErrorHandler
          key="LIMIT_COD"
          message={errorMsg}
          icon={
            <Image source={Images.icPopUpLimitCodPop} resizeMode="contain" style={styles.limit} />
          }
          onClose={close}
        />
      );
    case 'SUPPORT_CONTACT':
      return <ContactSupport />;
    case 'BOOKING_CANCELED': {
      const id = modalProps?.bookingId;
      // Without an id there is nothing to load, so nothing is drawn. The key remounts the sheet
      // for another booking, which its load on mount relies on.
      return id === undefined ? null : <BookingCancel key={id} bookingId={id} />;
    }
    default:
      return null;
  }
};

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 10 },
  limit: { width: 66, height: 66 },
});
