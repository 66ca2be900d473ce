/*
 * Lets the user move an existing booking to another bank. Taps change a local selection; the
 * button closes the popup first and then, if the bank really differs, dispatches a thunk that
 * sends the change behind the full-screen loading. Since the thunk belongs to the store, the
 * request goes on after the popup is gone.
 */
import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { SheetScrollView } from '@common/ui/SheetScrollView';
import { useFirstPress } from '@common/utils/useFirstPress';
import { PAY_METHOD } from '@maritime/core/constants';
import { endLoading, openLoading } from '@maritime/core/fullScreen';
import type { LayerProps } from '@maritime/core/layers';
import { usePaymentMethod } from '@maritime/state/bookingDetail/hooks';
import { updatePaymentMethod } from '@maritime/state/bookingDetail/operations';
import { formatBankName } from '@maritime/state/driver/selectors';
import { useBankList, useLoadBankList } from '@maritime/state/serverConfig/hooks';
import type { VaBank } from '@maritime/state/serverConfig/types';
import { translate } from '@maritime/translate';
import { NextStepButton } from '@maritime/ui/NextStepButton';
import { CLOSING_MS, Sheet, TitleBand } from '@maritime/ui/Sheet';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PaymentItem } from './PaymentItem';

/**
 * The request carries the whole bank record as JSON text, not just its code. Awaiting the update
 * keeps the loading up until the answer has been handled.
 */
const changeBank =
  (bankInfo: VaBank): AppThunk =>
  async (dispatch) => {
    dispatch(openLoading());
    await dispatch(
      updatePaymentMethod(JSON.stringify({ method: PAY_METHOD.bankTransfer, bankInfo })),
    );
    dispatch(endLoading());
  };

/** Changes the bank of a booking that exists. */
export const PaymentMethodDetail = ({ onClose }: LayerProps<'selectPayMethodDetail'>) => {
  const dispatch = useAppDispatch();
  useLoadBankList();
  const banks = useBankList();
  const current = usePaymentMethod();
  // Starts at the booking's present bank, so the button is enabled at once; a booking without one
  // has it disabled until a bank is tapped.
  const [selected, setSelected] = useState(current);

  // The button can still be pressed while the sheet slides out, hence a guard that is given the
  // sheet's closing time.
  const press = useFirstPress(CLOSING_MS);
  const confirm = () =>
    press(() => {
      onClose();
      const bank = banks.find(({ bankCode }) => bankCode === selected);
      // The popup closes without a request when the bank is unchanged, or when its code isn't in
      // the list, for example because the list is still empty.
      if (bank && selected !== current) dispatch(changeBank(bank));
    });

  return (
    <Sheet>
      <TitleBand title={translate('payUsing')} />
      <SheetScrollView style={styles.list}>
        <View style={styles.fixed}>
          <PaymentItem label={translate('virtualAccount')} isChecked />
        </View>
        <View style={styles.banks}>
          {banks.map((bank) => (
            <PaymentItem
              key={bank.bankCode}
              label={formatBankName(bank)}
              isChecked={bank.bankCode === selected}
              onPress={() => setSelected(bank.bankCode)}
            />
          ))}
        </View>
      </SheetScrollView>
      <NextStepButton
        title="Continue"
        disabled={!selected}
        containerStyle={styles.footer}
        onPressNextStep={confirm}
      />
    </Sheet>
  );
};

/**
 * The virtual account row takes no touches: it serves as a marked heading, with the banks indented
 * by 32 below it.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  fixed: { pointerEvents: 'none' },
  banks: { marginLeft: 32 },
  footer: { marginHorizontal: 20, marginVertical: 16 },
});
