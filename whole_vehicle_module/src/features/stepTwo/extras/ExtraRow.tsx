/*
 * Renders one extra service as one of four kinds of row and turns presses into store changes.
 * ExtraRow reads the record, asks getRowKind for the kind and picks the component from ROWS, which
 * gets the same props whichever it is. Check boxes and counters write through changeExtraAmount; a
 * drop-down dispatches openOptions; a per-location row opens its own screen and writes when that
 * one confirms. The lock for edited bookings is worked out once in ExtraRow and reaches the rows
 * as flags and a replaced onPressRow.
 */
import { useAppNavigation } from '@common/navigation/navigation';
import { CREATE_STACK } from '@common/navigation/routes';
import { useAppDispatch } from '@common/state/store';
import type { Id } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { setDisabledEditType } from '@vehicle/core/editLock';
import { useCountryCode } from '@vehicle/features/createBooking/account/accountRules';
import {
  type BookingSize,
  getAmount,
  getPopup,
  getPriceForCheckBox,
  getPriceForRowPerLocation,
  getPriceForRowWithCounter,
  getRowKind,
  getSelectedOption,
  isChosen,
} from '@vehicle/features/createBooking/extras/extraRules';
import {
  checkNormalEdit,
  getIsPackage,
  getValueById,
  useVehicleSelector,
} from '@vehicle/features/createBooking/state/selectors';
import type { ExtraRequirement, ExtrasGroup } from '@vehicle/features/createBooking/state/types';
import { openExplanation } from '@vehicle/features/createBooking/steps/openExplanation';
import { translate } from '@vehicle/translate';
import {
  RowWithCheckBox,
  RowWithCounter,
  RowWithRightArrow,
  styles,
  type VehicleRowProps,
} from '@vehicle/ui/rows';
import { View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { changeExtraAmount, FULL_DAY_GROUP, getBookingSize, openOptions } from './changeExtra';
import type { ExtraPerLocationParams } from './ExtraPerLocation';
import { RowWithDropDown } from './RowWithDropDown';

type KindProps = {
  extra: ExtraRequirement;
  group: ExtrasGroup;
  /** What its price depends on, and how that is written. */
  pricing: BookingSize & { countryCode: string; hasTranslate: true };
  /** It is part of a booking that is edited, and has to stay as it is. */
  isLocked: boolean;
  /**
   * Outside an edit this is can_toggle; in an edit, the extra's permission to be edited.
   */
  isEditable: boolean;
  /** What rows of every kind have. Only a locked one has its own `onPressRow`, which says so. */
  row: VehicleRowProps;
};

const WrapRowCheckBox = ({ extra, group, pricing, isLocked, isEditable, row }: KindProps) => {
  const dispatch = useAppDispatch();
  const isChecked = isChosen(extra);
  // In the full-day group can_toggle has to hold as well. During an edit isEditable leaves it out,
  // so without this an extra with edit permission but no can_toggle could be changed there.
  const isFixed = !isEditable || (group === FULL_DAY_GROUP && !extra.can_toggle);
  // Not used on a locked row, where row.onPressRow comes first. Otherwise a press sends 0 for a
  // checked extra and 1 for an unchecked one.
  const toggle = () => dispatch(changeExtraAmount(group, extra.id, isChecked ? 0 : 1));
  const grey = isLocked ? Colors.grey_cecece : undefined;
  return (
    <RowWithCheckBox
      {...row}
      onPressRow={row.onPressRow ?? toggle}
      price={getPriceForCheckBox({ ...pricing, extra, checkBoxValue: getAmount(extra) })}
      isChecked={isChecked}
      disableCheckBox={isFixed}
      forceBgColor={grey}
      forceBorderColor={grey}
    />
  );
};

const WrapRowCounter = ({ extra, group, pricing, isEditable, row }: KindProps) => {
  const dispatch = useAppDispatch();
  const count = getAmount(extra);
  // Takes the new amount, not a step: at 2, plus sends 3 and minus sends 1.
  const change = (value: number) => dispatch(changeExtraAmount(group, extra.id, value));
  return (
    <RowWithCounter
      {...row}
      price={getPriceForRowWithCounter({ ...pricing, extra })}
      selectedAmount={count}
      maximum={extra.amount ?? 0}
      disabled={!isEditable}
      inscreaseAmount={() => change(count + 1)}
      descreaseAmount={() => change(count - 1)}
    />
  );
};

const WrapRowDropDown = ({ extra, group, row }: KindProps) => {
  const dispatch = useAppDispatch();
  // Without a selected option, label and value are undefined and the text is black.
  const option = getSelectedOption(extra);
  return (
    <RowWithDropDown
      {...row}
      dropdownLabel={option?.display_level_price}
      dropdownValue={option?.display_fees}
      // "None" has the id 0.
      dropDownTextColor={option?.id ? Colors.grassFive : Colors.black4F}
      onPressDropdown={() => dispatch(openOptions(group, extra.id))}
    />
  );
};

const WrapRowPerLocation = ({ extra, group, pricing, row }: KindProps) => {
  const dispatch = useAppDispatch();
  const { navigate } = useAppNavigation<{ ExtraPerLocation: ExtraPerLocationParams }>();
  // The two ids change names on the way: the record's own id travels as extra_requirement_id, and
  // its extra_requirement_id as masterId. ExtraPerLocation finds a stop's entry by either, so
  // swapping them would break that lookup.
  const open = () =>
    navigate(CREATE_STACK.EXTRA_PER_LOCATION, {
      extra: {
        extra_requirement_id: extra.id,
        masterId: extra.extra_requirement_id,
        name: extra.name,
        unit_price: extra.unit_price,
        amount: extra.amount,
        selected_amount: extra.selected_amount,
        allow_to_edit_when_customer_edit_booking: extra.allow_to_edit_when_customer_edit_booking,
        can_toggle: extra.can_toggle,
      },
      // The route param keeps this closure, so Confirm writes to the group and id that the row had
      // when it was pressed, with the total and the amounts per stop.
      onConfirm: (total, stops) => dispatch(changeExtraAmount(group, extra.id, total, stops)),
    });
  return (
    <RowWithRightArrow
      {...row}
      onPressRow={row.onPressRow ?? open}
      price={getPriceForRowPerLocation({ ...pricing, extra })}
      iconLabel={translate(isChosen(extra) ? 'selected' : 'none')}
    />
  );
};

/**
 * The keys must match what getRowKind returns, since its result indexes this table directly.
 */
const ROWS = {
  checkBox: WrapRowCheckBox,
  counter: WrapRowCounter,
  dropdown: WrapRowDropDown,
  perLocation: WrapRowPerLocation,
};

type ExtraRowProps = { id: Id; group: ExtrasGroup; hideUnderLine?: boolean };

/** One extra service. It reads its own record: a change to another leaves it alone. */
export const ExtraRow = ({ id, group, hideUnderLine = false }: ExtraRowProps) => {
  const dispatch = useAppDispatch();
  const extra = useVehicleSelector((vehicle) => getValueById(vehicle, id, group));
  // shallowEqual compares the fields, so a new object with equal values causes no render.
  const size = useVehicleSelector(getBookingSize, shallowEqual);
  const isPackage = useVehicleSelector(getIsPackage);
  const isEditing = useVehicleSelector(checkNormalEdit);
  const countryCode = useCountryCode();
  if (!extra) return null;

  const kind = getRowKind(extra, size.timeType);
  const Row = ROWS[kind];
  const isLocked = isEditing && !extra.allow_to_edit_when_customer_edit_booking;
  // A per-location extra looks up its popup without the package and the time type.
  const popup =
    kind === 'perLocation'
      ? getPopup(extra.popups)
      : getPopup(extra.popups, isPackage, size.timeType);
  // The || passes over an empty string as well as a missing value, so the popup's icon gets its
  // turn.
  const icon = extra.popup_icon_url || popup?.icon || '';
  const refuse = () => dispatch(setDisabledEditType(extra.name ?? ''));
  return (
    <View testID={`extra_${extra.name}`}>
      <Row
        extra={extra}
        group={group}
        pricing={{ ...size, countryCode, hasTranslate: true }}
        isLocked={isLocked}
        isEditable={isEditing ? !isLocked : Boolean(extra.can_toggle)}
        row={{
          title: extra.name ?? undefined,
          containerStyle: hideUnderLine ? undefined : styles.separate,
          onPressEyeIcon: popup && (() => dispatch(openExplanation({ ...popup, icon }))),
          ...(isLocked && { disableInEditMode: true, touchRow: true, onPressRow: refuse }),
        }}
      />
    </View>
  );
};
