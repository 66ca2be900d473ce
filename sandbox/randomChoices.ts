/*
 * Makes random changes to the extras, reimbursements and badges of step two by dispatching to the
 * form's store. The dice decide both whether a row is touched and what it gets. Rows are listed
 * from a state read before the dispatches, while the store changes underneath.
 */
import { getItems, getRowKind } from '@vehicle/features/createBooking/extras/extraRules';
import { onChangeExtraService } from '@vehicle/features/createBooking/state/createBookingSlice';
import {
  getGroup,
  getLocationsSelector,
  getTimeType,
} from '@vehicle/features/createBooking/state/selectors';
import {
  changeDays,
  changeExtraAmount,
  FULL_DAY_GROUP,
  openOptions,
} from '@vehicle/features/stepTwo/extras/changeExtra';
import { changeReimbursement } from '@vehicle/features/stepTwo/reimbursements/CustomReimbursements';
import type { Form } from './bookingForm';
import type { Dice } from './dice';

type Picker = { onConfirm: (id: unknown, gap: number, tracking: object) => void };

const changeExtras = ({ dispatch, getState }: Form, { below }: Dice) => {
  const { vehicle } = getState();
  for (const group of ['extra_requirements', FULL_DAY_GROUP] as const) {
    for (const extra of getItems(getGroup(vehicle, group))) {
      if (!extra.can_toggle || extra.hide_from_services_selection || !below(3)) continue;
      const kind = getRowKind(extra, getTimeType(vehicle));
      // The + 1 lets the full amount come up as well as zero: an amount of 3 gives 0 to 3, and a
      // missing one gives 0 or 1.
      const count = () => below((extra.amount ?? 1) + 1);
      if (kind === 'dropdown') {
        dispatch(openOptions(group, extra.id));
        // The state is read again because the picker is in the store only after openOptions; the
        // earlier `vehicle` would not show it. Confirming through its own callback takes the same
        // path as the customer's choice.
        const picker = getState().vehicle.app.layerFullScreen.childProps as Picker;
        picker.onConfirm(extra.pricings?.[below(extra.pricings.length)]?.id, 0, {});
      } else if (kind === 'perLocation') {
        const data = getLocationsSelector(vehicle).map(() => ({ selected_amount: count() }));
        // The total must agree with the counts per location: 2, 0 and 1 are sent as 3 along with
        // the three entries.
        const sum = data.reduce((total, stop) => total + stop.selected_amount, 0);
        dispatch(changeExtraAmount(group, extra.id, sum, { extraRequirementId: extra.id, data }));
      } else {
        dispatch(changeExtraAmount(group, extra.id, count()));
      }
      if (group === FULL_DAY_GROUP) dispatch(changeDays(below(3) ? 'inscrease' : 'descrease'));
    }
  }
};

/** Changes the rows of step two, as the customer does: any of them, to anything that they take. */
export const changeRows = (form: Form, dice: Dice) => {
  const { dispatch, getState } = form;
  const { vehicle } = getState();
  changeExtras(form, dice);
  for (const item of getItems(getGroup(vehicle, 'custom_reimbursements'))) {
    if (!dice.below(3)) continue;
    // Drawn even for rows that take no typed amount, so those use up a throw here too.
    const typed = dice.pick(['', '12', '150']);
    const value = item.allow_user_to_enter_amount ? typed : dice.below((item.unit ?? 1) + 1);
    dispatch(changeReimbursement(item.id, value));
  }
  for (const mainKey of ['vehicle_type_badges', 'company_badges'] as const) {
    for (const { id } of getItems(getGroup(vehicle, mainKey))) {
      const change = { mainKey, id, field: 'selected_amount', value: dice.below(2) } as const;
      if (dice.isOdd()) dispatch(onChangeExtraService(change));
    }
  }
};
