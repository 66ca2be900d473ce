/*
 * Shows the card provider's page in a web view, under a header that offers support and a way out.
 * usePaymentLoad supplies the purpose, the payment and any failure, and the purpose also tells
 * where leaving leads. Closing doesn't leave directly: it opens a question, and that layer gets
 * the function that leaves. The layer is closed again when this screen goes away.
 */
import { isSafeForCards } from '@common/api/addresses';
import { Icons } from '@common/icons/Icons';
import { WebView } from '@common/platform/WebView';
import { toggleFullScreenView } from '@common/state/actions';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Header } from '@common/ui/Header';
import { ScreenWrapper } from '@common/ui/ScreenWrapper';
import { spoken } from '@common/ui/spoken';
import { useGoToBookingDetail } from '@vehicle/booking/hooks/useGoToBookingDetail';
import { closeLayerNamed, openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { translate } from '@vehicle/translate';
import { LoadFailure } from '@vehicle/ui/LoadFailure';
import { SupportIcon } from '@vehicle/ui/SupportIcon';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePaymentLoad } from './usePaymentLoad';

/**
 * Given to the header as its back action, so that going back does nothing and the close icon,
 * which asks first, is the way to cancel.
 */
const stay = () => {};

/** The card provider's page. Its outcome comes as the payment's status, never from the page. */
export const Payment2c2pScreen = () => {
  const dispatch = useAppDispatch();
  const { purpose, payment, failure, retry } = usePaymentLoad();
  const { goToBookingDetail: onLeave } = useGoToBookingDetail(purpose);

  // Only opens the layer. onLeave travels in childProps, so the payment page stays until the layer
  // calls it.
  const askToCancel = () =>
    dispatch(
      openLayer({
        name: LAYER_NAME.CANCEL_2C2P_PAYMENT,
        childProps: { onLeave },
        modalProps: { allowCollapse: false },
      }),
    );
  // A payment that has ended can't be cancelled any more.
  useEffect(() => () => void dispatch(closeLayerNamed(LAYER_NAME.CANCEL_2C2P_PAYMENT)), []);

  // A failure and the web view exclude each other, and with neither a purpose nor a failure the
  // header stands alone. The payment's host is loaded only if isSafeForCards accepts it; otherwise
  // the view gets an empty address, so keep that test when changing the source.
  return (
    <ScreenWrapper>
      <Header
        title={translate('completeYourPayment')}
        titleStyle={styles.title}
        leftIcon={
          <View accessibilityLabel={spoken('close')}>
            <Icons.X fill={Colors.lightBlack} />
          </View>
        }
        onLeftIconPress={askToCancel}
        onBackPress={stay}
        RightIcon={
          <View testID="top_bar_contact_layout">
            <SupportIcon hasUnread={false} />
          </View>
        }
        onRightIconPress={() => dispatch(toggleFullScreenView({ name: 'SUPPORT_CONTACT' }))}
      />
      {failure && <LoadFailure failure={failure} onRetry={retry} retryTestID="btn_retry_payment" />}
      {purpose && !failure && (
        <WebView
          source={{ uri: isSafeForCards(payment?.host) ? payment.host : '' }}
          showsVerticalScrollIndicator={false}
          testID="card_page"
        />
      )}
    </ScreenWrapper>
  );
};

const styles = StyleSheet.create({ title: { color: Colors.black } });
