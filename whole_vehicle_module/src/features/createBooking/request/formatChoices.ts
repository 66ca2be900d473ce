/*
 * Turns the form's stops, extras, reimbursements, badges and payment method into the snake_case
 * pieces of a request. Nothing here dispatches or sends: each formatter reads what it is given and
 * returns new data. Lists are read through getItems and cut down to what counts as chosen, by the
 * rules in extraRules. Stops have two shapes, one for pricing and one for booking, built on the
 * same field helpers. The isNormalEdit flag decides whether the ids of rows that are already saved
 * go along.
 */
import type { FtlTimeType } from '@common/booking/enums';
import { PAYMENT_TYPE, PROVIDER_PAYMENT } from '@common/booking/payment';
import type { Id } from '@common/state/types';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import type { PaymentMethodSetting } from '@vehicle/core/paymentMethod';
import {
  convertSelectedAmount,
  getAmount,
  getItems,
  getReimbursementPrice,
  getSelectedOption,
  isChosen,
  isPerLocation,
} from '../extras/extraRules';
import { getGroup, getTimeType, type VehicleState } from '../state/selectors';
import type { Badge, CustomReimbursement, ExtraRequirement, Keyed } from '../state/types';

// The pieces that the requests about a booking share. What is absent is left out of the JSON.

const formatStopFields = (stop: FirstStepLocation) => ({
  latitude: stop.latitude,
  longitude: stop.longitude,
  name: stop.address,
  description: stop.description,
  recipient_name: stop.recipientName,
  recipient_phone: stop.recipientPhone,
  is_payer: stop.isPayer,
  need_cod: stop.needCod,
  need_pod: stop.needPod,
  is_phone_mask: stop.isPhoneMask,
});

/**
 * The form can hold a note or a fee after its need was switched off, so each goes out only with
 * its own flag. A fee of 0 becomes undefined as well, even when cash is needed.
 */
const formatCodPod = ({
  needCod,
  needPod,
  codNote,
  podNote,
  codInvoiceFees,
}: FirstStepLocation) => ({
  cod_note: needCod ? codNote : undefined,
  pod_note: needPod ? podNote : undefined,
  cod_invoice_fees: (needCod && codInvoiceFees) || undefined,
});

/**
 * The amount is converted before it is tested, so an entry with 0 drops out. The entries that stay
 * are passed on unchanged, and a stop without a list gives undefined.
 */
const getChosenEntries = ({ extraRequirementLocations }: FirstStepLocation) =>
  extraRequirementLocations?.filter(({ selected_amount }) =>
    convertSelectedAmount(selected_amount),
  );

/** A stop as it is booked. */
export const formatLocation = (stop: FirstStepLocation, isNormalEdit = false) => {
  // Each entry is rebuilt from four fields, so a display field such as its name stays out of the
  // booking, whereas pricing sends the entries whole. The row id goes only with an edit, where it
  // names a row that exists.
  const entries = getChosenEntries(stop)?.map((entry) => ({
    id: isNormalEdit ? entry.id : undefined,
    extra_requirement_id: entry.extra_requirement_id,
    selected_amount: convertSelectedAmount(entry.selected_amount),
    unit_price: entry.unit_price,
  }));
  // Falsy ids are dropped here, and a list with no chosen entry becomes undefined instead of an
  // empty array. The pricing shape does neither.
  return {
    id: (isNormalEdit && stop.id) || undefined,
    ...formatStopFields(stop),
    contact_id: stop.contactId || undefined,
    address_components: stop.addressComponents?.map(({ long_name, short_name, types }) => ({
      long_name,
      short_name,
      types,
    })),
    ...formatCodPod(stop),
    extra_requirement_locations_attributes: entries?.length ? entries : undefined,
  };
};
export type LocationAttributes = ReturnType<typeof formatLocation>;

/** A stop as it is priced. */
export const handleFormatLocation = (stop: FirstStepLocation) => ({
  ...formatStopFields(stop),
  contact_id: stop.contactId,
  address_components: stop.addressComponents,
  ...formatCodPod(stop),
  extra_requirement_locations_attributes: getChosenEntries(stop),
});

/**
 * One row of the request. The pricing id and the level price are filled only for an extra chosen
 * from options, is_flat and position only for one with an amount.
 */
export type ExtraRequirementAttributes = {
  id?: Id;
  extra_requirement_id: Id;
  selected_amount: number;
  unit_price?: number | null;
  is_flat?: boolean | null;
  position?: number;
  extra_requirement_pricing_id?: Id;
  level_price?: Id | null;
};

/** The chosen extras of a list. Those that are chosen for each stop travel with the stops. */
export const handleFormatExtraRequirement = (
  list: Keyed<ExtraRequirement> | undefined,
  timeType: FtlTimeType | undefined,
  isNormalEdit = false,
) =>
  getItems(list).flatMap((extra): ExtraRequirementAttributes[] => {
    // formatLocation already sends these inside each stop, so listing them here would name the
    // same extra twice. The time type has a say in which extras they are.
    if (isPerLocation(extra, timeType)) return [];
    const ids = {
      id: isNormalEdit ? extra.editExtraId : undefined,
      extra_requirement_id: extra.id,
    };
    // An extra that is priced by options but has none falls through to the amount rules below.
    if (extra.pricing_method === 'by_options' && extra.pricings?.length) {
      const option = getSelectedOption(extra);
      // "None" has the id 0.
      if (!option?.id) return [];
      // The option's own fee becomes the unit price and the amount is fixed at 1: option 4 with
      // fees of 40 goes out as amount 1, unit_price 40.
      const { id: extra_requirement_pricing_id, fees: unit_price, level_price } = option;
      return [
        { ...ids, selected_amount: 1, extra_requirement_pricing_id, unit_price, level_price },
      ];
    }
    // An untouched default counts as chosen and goes out with the amount 1; one that was set to 0
    // is left out.
    if (!isChosen(extra)) return [];
    const { is_flat, position, unit_price } = extra;
    const selected_amount = getAmount(extra);
    return [{ ...ids, selected_amount, is_flat, position: position || undefined, unit_price }];
  });

/** The chosen extras of both groups. */
export const formatAllExtras = (vehicle: VehicleState, isNormalEdit = false) =>
  (['extra_requirements', 'extra_requirements_negative_position'] as const).flatMap((group) =>
    handleFormatExtraRequirement(getGroup(vehicle, group), getTimeType(vehicle), isNormalEdit),
  );

export type ReimbursementAttributes = {
  unit: number;
  amount?: number | null;
  vehicle_type_reimbursement_id: Id;
};

/**
 * Reimbursements come in two kinds, a sum that the customer types and a fixed amount that is
 * counted in units. Those not chosen are dropped before either rule applies.
 */
export const handleReimbursement = (list: Keyed<CustomReimbursement> | undefined) =>
  getItems(list)
    .filter(isChosen)
    .flatMap((item): ReimbursementAttributes[] => {
      const { id: vehicle_type_reimbursement_id, unit } = item;
      // The typed sum is the whole amount, so the unit has to stay 1: a typed 12,500 goes out as 1
      // unit of 12,500.
      if (item.allow_user_to_enter_amount) {
        return [{ unit: 1, amount: getReimbursementPrice(item), vehicle_type_reimbursement_id }];
      }
      // Without a unit of at least 1 there is nothing to count, and the item is left out.
      if (!unit || unit < 1) return [];
      // Only a unit above 1 lets the customer's count through: 3 chosen gives unit 3, with amount
      // still the price of one. A unit of exactly 1 is sent as 1 whatever count the item holds.
      const units = unit > 1 ? getAmount(item) : 1;
      return [{ unit: units, amount: item.amount, vehicle_type_reimbursement_id }];
    });

/**
 * The relation type says which of the two badge lists the id belongs to.
 */
export type BadgeAttributes = {
  badgeable_relation_id: Id;
  selected_amount: number;
  badgeable_relation_type: 'CompanyBadge' | 'VehicleTypeBadge';
};

/** A default badge that the customer has cleared is listed, with 0. */
export const formatBadge = (
  list: Keyed<Badge> | undefined,
  type: BadgeAttributes['badgeable_relation_type'],
): BadgeAttributes[] =>
  getItems(list)
    .filter((badge) => isChosen(badge) || badge.check_by_default)
    .map((badge) => ({
      badgeable_relation_id: badge.id,
      selected_amount: getAmount(badge),
      badgeable_relation_type: type,
    }));

/** The vehicle type's badges, then the company's. */
export const formatAllBadges = (vehicle: VehicleState) => [
  ...formatBadge(getGroup(vehicle, 'vehicle_type_badges'), 'VehicleTypeBadge'),
  ...formatBadge(getGroup(vehicle, 'company_badges'), 'CompanyBadge'),
];

/** The gateway's settings go back as they came: the fee is worked out from them. */
export const formatPayment = (method: PaymentMethodSetting) => {
  const { id, providerName, bankName, bankCode, settings } = method;
  // Any provider other than this one is sent as a virtual account. The attributes below are filled
  // in the same way for both types, and a method without settings simply leaves its fee fields
  // out.
  const isCard = providerName === PROVIDER_PAYMENT.PROVIDER_2C2P;
  return {
    payment_type: isCard ? PAYMENT_TYPE.online_payment_2c2p : PAYMENT_TYPE.virtual_account,
    virtual_account_attributes: {
      provider: providerName?.toUpperCase(),
      bank_name: bankName,
      bank_code: bankCode,
      expiry_time: settings?.expireTime,
      minimum_amount: settings?.minimumAmountValue,
      payment_service_setting_fee: settings?.serviceFeeValue,
      expiry_time_before_pickup: settings?.expireTimeBeforePickup,
      payment_service_setting_fee_type: settings?.serviceFeeType,
      payment_service_setting_min_fee: settings?.minChargeValueForPercentType,
      payment_service_setting_max_fee: settings?.maxChargeValueForPercentType,
      charge_payment_service_fee: settings?.allowChargeFee,
      payment_method_setting_uuid: id,
    },
  };
};
export type PaymentAttributes = ReturnType<typeof formatPayment>;

/** An empty list is not sent. */
export const unlessEmpty = <Item>(items: Item[]) => (items.length ? items : undefined);
