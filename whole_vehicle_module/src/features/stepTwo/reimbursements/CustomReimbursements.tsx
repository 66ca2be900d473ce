/*
 * Lists the entries of the custom_reimbursements group, each as a tick box, a counter or an amount
 * field, and stores what the customer enters. ReimbursementRow looks up the item, picks the kind
 * and gives it an onChange. The kinds keep no state of their own: they show the item from the
 * store and send the wanted value to changeReimbursement, which passes the change guard, works out
 * the price difference and dispatches, whereupon the row renders anew.
 */
import { useAppDispatch } from '@common/state/store';
import type { AppThunk, Id } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { formatPriceByCountryV2 } from '@vehicle/booking/formats';
import { VehicleMoengage } from '@vehicle/core/analytics';
import {
  getCountryCode,
  useCountryCode,
} from '@vehicle/features/createBooking/account/accountRules';
import {
  getAmount,
  getCapWarning,
  getReimbursementPrice,
  isChosen,
} from '@vehicle/features/createBooking/extras/extraRules';
import { onChangeCustomReimbursement } from '@vehicle/features/createBooking/state/createBookingSlice';
import {
  getCustomReimbursementById,
  getGroup,
  useVehicleSelector,
} from '@vehicle/features/createBooking/state/selectors';
import type { CustomReimbursement } from '@vehicle/features/createBooking/state/types';
import { showChangeBookingRequirementIfNeeded } from '@vehicle/features/createBooking/steps/changeGuard';
import { openExplanation } from '@vehicle/features/createBooking/steps/openExplanation';
import { translate } from '@vehicle/translate';
import {
  RowWithCheckBox,
  RowWithCounter,
  RowWithNoteSingeLine,
  styles,
  type VehicleRowProps,
} from '@vehicle/ui/rows';
import { View } from 'react-native';
import { nextAmountText, showAmount } from './typedAmount';

/** A count, or a typed text: that is reported when its field is left. */
export const changeReimbursement =
  (id: Id, value: number | string): AppThunk =>
  (dispatch, getState) => {
    const change = () => {
      const state = getState();
      const item = getCustomReimbursementById(state.vehicle, id);
      // An item that has left the store is neither reported nor changed.
      if (!item) return;
      const amount = getReimbursementPrice({ ...item, selected_amount: value });
      // Typing 120 can arrive as 1, 12 and 120. Reporting numbers only keeps such half-typed
      // amounts out of the analytics.
      if (typeof value === 'number') {
        const choice = { id, name: item.name, amount, quantity: value };
        VehicleMoengage.trackingReimbursementSelected({
          ...choice,
          country: getCountryCode(state),
        });
      }
      // The item still carries the old amount, as nothing has been dispatched yet. A price of 100
      // before and 250 after gives 150; taking the choice back gives a negative gap.
      const gapPrice = amount - getReimbursementPrice(item);
      dispatch(onChangeCustomReimbursement({ id, field: 'selected_amount', value, gapPrice }));
    };
    dispatch(showChangeBookingRequirementIfNeeded(change));
  };

type KindProps = {
  item: CustomReimbursement;
  country: string;
  row: VehicleRowProps;
  onChange: (value: number | string) => void;
};

/**
 * A price of 0 yields undefined, so the row is given no price text instead of a zero.
 */
const priceText = (item: CustomReimbursement, country: string) => {
  const price = getReimbursementPrice(item);
  return price ? formatPriceByCountryV2(price, country, false) : undefined;
};

/**
 * The amount serves as a yes or no here, so a press sends 0 or 1. The grey border is only for a
 * box that is neither ticked nor free to be toggled.
 */
const WrapRowCheckBox = ({ item, country, row, onChange }: KindProps) => {
  const isChecked = isChosen(item);
  return (
    <RowWithCheckBox
      {...row}
      price={priceText(item, country)}
      isChecked={isChecked}
      disableCheckBox={!item.can_toggle}
      forceBorderColor={item.can_toggle || isChecked ? undefined : Colors.grayBorder}
      onPressRow={() => onChange(isChecked ? 0 : 1)}
    />
  );
};

/**
 * The maximum never lies below the present count: with a unit of 3 and a stored count of 5 it is
 * 5. A missing unit counts as 0.
 */
const WrapRowCounter = ({ item, country, row, onChange }: KindProps) => {
  const count = getAmount(item);
  return (
    <RowWithCounter
      {...row}
      price={priceText(item, country)}
      selectedAmount={count}
      maximum={Math.max(item.unit ?? 0, count)}
      disabled={!item.can_toggle}
      inscreaseAmount={() => onChange(count + 1)}
      descreaseAmount={() => onChange(count - 1)}
    />
  );
};

const WrapRowTextField = ({ item, country, row, onChange }: KindProps) => {
  const text = showAmount(item, country);
  const type = (typed: string) => {
    const next = nextAmountText(typed, text, country);
    // If nextAmountText arrives at the text already shown, nothing is sent, and the change guard
    // is not called for a keystroke without effect.
    if (next !== text) onChange(next);
  };
  // Works from the item of the latest render, so the amount is the stored one and not the raw
  // typing. An empty field reports nothing.
  const report = () => {
    if (!text) return;
    const choice = { id: item.id, name: item.name, amount: getReimbursementPrice(item) };
    VehicleMoengage.trackingReimbursementSelected({ ...choice, quantity: 1, country });
  };
  return (
    <View style={styles.wapper}>
      <RowWithNoteSingeLine
        {...row}
        value={text}
        placeHolder={translate('enterAmount')}
        keyboardType="number-pad"
        maxCap={getCapWarning(item, country)}
        onChangeText={type}
        onBlur={report}
        testID="et_amount"
      />
    </View>
  );
};

const ReimbursementRow = ({ id }: { id: Id }) => {
  const dispatch = useAppDispatch();
  const country = useCountryCode();
  const item = useVehicleSelector((vehicle) => getCustomReimbursementById(vehicle, id));
  if (!item || item.hide_from_more_options) return null;

  const { popups, popup_icon_url } = item;
  // The icon comes after the spread so that the item's own icon wins over one inside popups.
  const explain = () => dispatch(openExplanation({ ...popups, icon: popup_icon_url ?? '' }));
  const props: KindProps = {
    item,
    country,
    row: {
      title: item.name ?? undefined,
      description: item.sub_text ?? undefined,
      onPressEyeIcon: popups ? explain : undefined,
      containerStyle: styles.separate,
    },
    onChange: (value) => dispatch(changeReimbursement(id, value)),
  };
  // Being allowed to enter an amount outranks the unit. Among the rest only a unit of exactly 1
  // makes a box; any other, a missing one included, makes a counter.
  if (item.allow_user_to_enter_amount) return <WrapRowTextField {...props} />;
  return item.unit === 1 ? <WrapRowCheckBox {...props} /> : <WrapRowCounter {...props} />;
};

/** What the company has defined for the vehicle type. */
export const CustomReimbursements = () => {
  const ids = useVehicleSelector((vehicle) => getGroup(vehicle, 'custom_reimbursements')?.ids);
  return ids?.map((id) => <ReimbursementRow key={id} id={id} />);
};
