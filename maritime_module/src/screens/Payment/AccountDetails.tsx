/*
 * Shows the account a booking is to be paid into, with ways to copy and share it and instructions
 * that fold out below. What it shows comes from the payment state in the store; local state holds
 * just what is open. Once the payment is known, the share button gives way to the countdown that
 * calls `onReturn`, and the instructions disappear. Opening them starts a short timer that scrolls
 * them into view.
 */
import { env } from '@common/env';
import { shareText } from '@common/platform/share';
import { Button } from '@common/ui/Button';
import { MOENGAGE_EVT } from '@maritime/core/analytics';
import { MaritimeHostBridge } from '@maritime/core/MaritimeHostBridge';
import { useSelector } from '@maritime/state/hooks';
import { type PaymentDisplayInfo, usePaymentInfo } from '@maritime/state/payment/hooks';
import { selectInstructions, selectIsPaid } from '@maritime/state/payment/selectors';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { LayoutAnimation, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PaymentInfoItem } from './PaymentInfoItem';
import { PaymentInstruction } from './PaymentInstruction';
import { BackTooltip } from './tooltips';

/** Where testers need the gateway's reference to play the bank. */
const TESTING_ENVIRONMENTS = ['dev2', 'stg', 'test'];
/**
 * In milliseconds. The list first has to grow by the instructions, or there would be too little
 * below to scroll to.
 */
const SCROLL_DELAY = 50;

/**
 * Makes one line for each pair, such as `- Bank: ` followed by the bank's name.
 */
const share = (payment: PaymentDisplayInfo) => {
  const lines = [
    [translate('bank'), payment.bankName],
    [translate('virtualAccountNumber'), payment.virtualAccountNumber],
    [translate('amount'), payment.amount],
    [translate('paymentInfo'), payment.paymentInfo],
    [translate('customerName'), payment.customerName],
  ];
  // Reported before the sharing starts, so it counts presses and not finished shares.
  MaritimeHostBridge.trackMoengageEvent(MOENGAGE_EVT.SHARE_VA);
  shareText(lines.map(([label, value]) => `- ${label}: ${value}`).join('\n'));
};

/**
 * Given to the account number's row alone; copying the reference isn't reported.
 */
const reportCopy = () => MaritimeHostBridge.trackMoengageEvent(MOENGAGE_EVT.SELECT_COPY_VA);

/** The account to pay into. `onReturn` is called ten seconds after it has been paid. */
export const AccountDetails = ({ onReturn }: { onReturn: () => void }) => {
  const payment = usePaymentInfo();
  const isPaid = useSelector(selectIsPaid);
  const instructions = useSelector(selectInstructions);
  const { bottom } = useSafeAreaInsets();
  const [isOpen, setOpen] = useState(false);
  const [showsReference, setShowsReference] = useState(false);
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  // A ref, because a new height needs no new render; the scroll reads it when its time comes.
  const detailsHeight = useRef(0);

  const toggle = () => {
    // Checked at each press, on closing as well as on opening. Nothing sets it back, so the
    // reference stays until the screen is left.
    if (TESTING_ENVIRONMENTS.includes(env.env)) setShowsReference(true);
    // Animates the next layout change, so it has to come before the state is set.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setOpen(!isOpen);
  };
  useEffect(() => {
    if (!isOpen) return undefined;
    // The height is read when the timer fires, so a reference row added by the same press is
    // counted. If the details are 420 high, the list scrolls to 420, where the instructions begin.
    const timer = setTimeout(
      () => list.current?.scrollTo({ y: detailsHeight.current }),
      SCROLL_DELAY,
    );
    // Closing or leaving within the delay cancels the scroll.
    return () => clearTimeout(timer);
  }, [isOpen]);

  return (
    <ScrollView ref={list} contentContainerStyle={{ paddingBottom: bottom }}>
      <View
        style={styles.details}
        onLayout={({ nativeEvent }) => {
          // Runs again whenever the block changes size, for example when the share button makes
          // way for the countdown.
          detailsHeight.current = nativeEvent.layout.height;
        }}
      >
        <PaymentInfoItem label={translate('bank')} data={payment.bankName} testID="tv_bank" />
        <PaymentInfoItem label={translate('amount')} data={payment.amount} testID="tv_amount" />
        <PaymentInfoItem
          label={translate('virtualAccountNumber')}
          data={payment.virtualAccountNumber}
          copyEnable
          onCopy={reportCopy}
          testID="tv_account_number"
        />
        <PaymentInfoItem label={translate('customerName')} data={payment.customerName} />
        <PaymentInfoItem label={translate('paymentInfo')} data={payment.paymentInfo} />
        {showsReference && (
          <PaymentInfoItem label="Referal Number" data={payment.referalNumber} copyEnable />
        )}
        {isPaid ? (
          <BackTooltip onBack={onReturn} />
        ) : (
          <Button
            title={translate('share')}
            btnType="secondary"
            buttonStyle={styles.button}
            onPress={() => share(payment)}
          />
        )}
      </View>
      {!isPaid && (
        <View style={[styles.instructions, isOpen && styles.open]}>
          <Button
            title={translate(isOpen ? 'hidePaymentInstruction' : 'showPaymentInstruction')}
            btnType="secondary"
            aria-expanded={isOpen}
            buttonStyle={styles.button}
            onPress={toggle}
            testID="btn_payment_instructions"
          />
          {isOpen && <PaymentInstruction instruction={instructions} />}
        </View>
      )}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  details: { gap: 14, paddingTop: 16, paddingBottom: 6, paddingHorizontal: 16 },
  button: { minHeight: 48, borderRadius: 6 },
  instructions: { paddingTop: 10, paddingBottom: 16, paddingHorizontal: 16 },
  open: { backgroundColor: MaritimeColors.whiteSix },
});
