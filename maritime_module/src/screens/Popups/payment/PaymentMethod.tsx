/*
 * Shows one page of the payment choice for a booking being created and stores the pick. The store
 * keeps a single text for both pages: the invoice method or else a bank code. Both pages report to
 * the same select function, which dispatches the value and then closes the popup. Switching
 * between pages is left to the parent, through onOpenLayer and onBack.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { Image } from '@common/ui/Image';
import { SheetScrollView } from '@common/ui/SheetScrollView';
import { Touchable } from '@common/ui/Touchable';
import { PAY_METHOD } from '@maritime/core/constants';
import { setPayMethod } from '@maritime/state/createBooking/createBookingSlice';
import { usePaymentMethod } from '@maritime/state/createBooking/hooks';
import { formatBankName } from '@maritime/state/driver/selectors';
import { useBankList, useLoadBankList } from '@maritime/state/serverConfig/hooks';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { NextStepButton } from '@maritime/ui/NextStepButton';
import { Sheet, TitleBand } from '@maritime/ui/Sheet';
import { StyleSheet } from 'react-native';
import { PaymentItem } from './PaymentItem';

/** Long enough to see the new choice marked. */
const CLOSE_DELAY = 100;

type MethodOptionProps = {
  paymentMethod?: string | null;
  /**
   * Opening the banks stores nothing: a virtual account counts as chosen once a bank is picked.
   */
  openVirtualAccount?: () => void;
  onSelectMethod: (method: string) => void;
};

/**
 * Any stored value other than invoice is taken for a bank code and marks the virtual account row.
 * The Boolean test is needed for a booking with no method yet: null differs from invoice too, and
 * would mark the row.
 */
const MethodOption = ({ paymentMethod, openVirtualAccount, onSelectMethod }: MethodOptionProps) => (
  <>
    <PaymentItem
      label={translate('invoice')}
      isChecked={paymentMethod === PAY_METHOD.invoice}
      onPress={() => onSelectMethod(PAY_METHOD.invoice)}
    />
    <PaymentItem
      label={translate('virtualAccount')}
      isChecked={Boolean(paymentMethod) && paymentMethod !== PAY_METHOD.invoice}
      rightIcon={<Icons.ArrowRightIcon width={10} height={14} />}
      onPress={openVirtualAccount}
    />
  </>
);

type BankListProps = { paymentMethod?: string | null; onSelectBank: (bankCode: string) => void };

const BankList = ({ paymentMethod, onSelectBank }: BankListProps) => {
  // Called here and not in PaymentMethod, so a method page by itself doesn't ask for the banks.
  useLoadBankList();
  const banks = useBankList();
  return banks.map((bank) => (
    <PaymentItem
      key={bank.bankCode}
      label={formatBankName(bank)}
      isChecked={bank.bankCode === paymentMethod}
      rightIcon={<Image source={{ uri: bank.logoURL }} resizeMode="contain" style={styles.logo} />}
      onPress={() => onSelectBank(bank.bankCode)}
    />
  ));
};

/**
 * The allowBack and onBack props matter on the bank page alone, onOpenLayer on the method page
 * alone.
 */
type PaymentMethodProps = {
  type: 'MethodType' | 'Bank';
  onClose: () => void;
  allowBack?: boolean;
  onBack?: () => void;
  onOpenLayer?: () => void;
};

/** One page of the choice: invoice or virtual account, or else the banks. */
export const PaymentMethod = ({
  type,
  onClose,
  allowBack,
  onBack,
  onOpenLayer,
}: PaymentMethodProps) => {
  const dispatch = useAppDispatch();
  const paymentMethod = usePaymentMethod();
  const isMethodPage = type === 'MethodType';

  const select = (value: string) => {
    // A press on the row already chosen does nothing at all: no dispatch, and the popup stays
    // open. An empty bank code is ignored likewise, as it would wipe the method.
    if (!value || value === paymentMethod) return;
    dispatch(setPayMethod(value));
    // Comes after the dispatch, so that the hook returns the new value and the row is redrawn
    // before the popup goes.
    setTimeout(onClose, CLOSE_DELAY);
  };

  // There are two ways back: the arrow in the title band returns to the methods through onBack,
  // while the bottom button, although titled "back", calls onClose and leaves the popup.
  return (
    <Sheet>
      <TitleBand title={translate(isMethodPage ? 'selectPaymentMethod' : 'virtualAccount')}>
        {!isMethodPage && allowBack && (
          <Touchable
            testID="btn_back_to_methods"
            accessibilityLabel={translate('selectPaymentMethod')}
            hitSlop={12}
            onPress={onBack}
          >
            <Icons.BackIcon />
          </Touchable>
        )}
      </TitleBand>
      <SheetScrollView style={styles.list}>
        {isMethodPage ? (
          <MethodOption
            paymentMethod={paymentMethod}
            openVirtualAccount={onOpenLayer}
            onSelectMethod={select}
          />
        ) : (
          <BankList paymentMethod={paymentMethod} onSelectBank={select} />
        )}
      </SheetScrollView>
      <NextStepButton
        title={translate('back')}
        containerStyle={styles.footer}
        buttonStyle={styles.back}
        titleStyle={styles.backTitle}
        onPressNextStep={onClose}
      />
    </Sheet>
  );
};

const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  logo: { width: 70, height: 40 },
  footer: { marginHorizontal: 20, marginVertical: 16 },
  back: {
    borderWidth: 1,
    borderColor: MaritimeColors.warmGrey,
    backgroundColor: MaritimeColors.white,
  },
  backTitle: { color: MaritimeColors.defaultColor },
});
