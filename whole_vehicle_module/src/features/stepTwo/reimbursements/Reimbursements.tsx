/*
 * Builds the section on reimbursements, which appears only while the booking's hasReimbursements
 * is set: a header, then the fixed kinds, then the custom ones. StaticReimbursements decides from
 * the account, the settings and the time type which fixed kinds are offered. StaticRow combines
 * the customer's choice with the default and stores the opposite on a press. Unlike the custom
 * ones, these rows send no price difference, only a yes or no.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { useIsBpUser } from '@common/state/business';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { VehicleMoengage } from '@vehicle/core/analytics';
import { useCountryCode } from '@vehicle/features/createBooking/account/accountRules';
import { setStaticReimbursements } from '@vehicle/features/createBooking/state/createBookingSlice';
import {
  getTimeType,
  getValueBySettingOrUser,
  hasReimbursementsPriced,
  useVehicleSelector,
  type VehicleState,
} from '@vehicle/features/createBooking/state/selectors';
import type { StaticReimbursement } from '@vehicle/features/createBooking/state/types';
import { showChangeBookingRequirementIfNeeded } from '@vehicle/features/createBooking/steps/changeGuard';
import {
  getVehiclePopup,
  openExplanation,
} from '@vehicle/features/createBooking/steps/openExplanation';
import { translate } from '@vehicle/translate';
import { RowWithCheckBox, styles } from '@vehicle/ui/rows';
import { SectionHeader } from '../components/SectionHeader';
import { CustomReimbursements } from './CustomReimbursements';

/**
 * The title is a key for translate and follows the language, while the reported name goes to the
 * analytics as it stands.
 */
const KINDS = {
  toll: { title: 'Tolls', reported: 'Tolls' },
  parking: { title: 'Parking', reported: 'Parking' },
  // The reports know it by this name, quotation mark included.
  waitingTime: { title: 'extraWaitTime', reported: 'Extra Wait Time"' },
} as const;

const getHasReimbursements = ({ createBooking }: VehicleState) => createBooking.hasReimbursements;
const hasCompanySettings = ({ createBooking }: VehicleState) =>
  Boolean(createBooking.extraServices?.company_settings);
const getVehicleSettings = ({ createBooking }: VehicleState) =>
  createBooking.extraServices?.vehicle_type_settings;

const StaticRow = ({ type, popupType }: { type: StaticReimbursement; popupType: string }) => {
  const dispatch = useAppDispatch();
  const country = useCountryCode();
  // The same kind is read three times: the customer's own choice, the default from the settings,
  // and whether the settings lock it.
  const choice = useVehicleSelector((state) => getValueBySettingOrUser(state, type, 'user'));
  const byDefault = useVehicleSelector((state) => getValueBySettingOrUser(state, type, 'setting'));
  const lock = useVehicleSelector((state) => getValueBySettingOrUser(state, type, 'lockSetting'));
  const popup = useVehicleSelector((state) => getVehiclePopup(state, popupType));

  // Only a choice of null or undefined gives way to the default. A customer who has unticked a
  // kind that is on by default has false here, and false stays; with || the tick would come back.
  const isChecked = Boolean(choice ?? byDefault);
  // Keeps the value of the render in which the row was pressed. Even if the guard runs it later,
  // it sets the opposite of what the customer saw. Only ticking is reported, not unticking.
  const toggle = () => {
    if (!isChecked) {
      const name = KINDS[type].reported;
      VehicleMoengage.trackingReimbursementSelected({ name, amount: 0, quantity: 1, country });
    }
    dispatch(setStaticReimbursements({ type, value: !isChecked }));
  };
  return (
    <RowWithCheckBox
      title={translate(KINDS[type].title)}
      isChecked={isChecked}
      disableCheckBox={Boolean(lock)}
      onPressEyeIcon={popup && (() => dispatch(openExplanation(popup)))}
      onPressRow={() => dispatch(showChangeBookingRequirementIfNeeded(toggle))}
      containerStyle={styles.separate}
    />
  );
};

/** Tolls, parking and waiting time: a company agrees to them, and learns the amounts later. */
const StaticReimbursements = () => {
  const isBusiness = useIsBpUser();
  const isOn = useAppSelector(hasReimbursementsPriced);
  const isSetUp = useVehicleSelector(hasCompanySettings);
  const enabled = useVehicleSelector(getVehicleSettings);
  const timeType = useVehicleSelector(getTimeType);
  // All four conditions must hold. The last one also assures the code below that the settings
  // exist. The check comes after the hooks, which must run on every render.
  if (!isBusiness || !isOn || !isSetUp || !enabled) return null;

  const isLongHaul = timeType === FTL_TIME_TYPE.LONG_HAUL;
  // Long haul leaves only waiting time, a full day only tolls and parking, and other time types
  // may show all three, each subject to its own setting. Waiting time on a long haul also has an
  // explanation of its own.
  const hasWaiting = enabled.enable_waiting_time && timeType !== FTL_TIME_TYPE.FULL_DAY;
  return (
    <>
      {!isLongHaul && enabled.enable_tolls ? <StaticRow type="toll" popupType="rb_tl" /> : null}
      {!isLongHaul && enabled.enable_parking ? (
        <StaticRow type="parking" popupType="rb_pk" />
      ) : null}
      {hasWaiting ? (
        <StaticRow type="waitingTime" popupType={isLongHaul ? 'vt_rb_wt_lh' : 'rb_wt'} />
      ) : null}
    </>
  );
};

/** What the customer agrees to pay back to the driver. */
export const Reimbursements = () => {
  const isShown = useVehicleSelector(getHasReimbursements);
  if (!isShown) return null;
  return (
    <>
      <SectionHeader title={translate('reimbursementsToDriver')} />
      <StaticReimbursements />
      <CustomReimbursements />
    </>
  );
};
