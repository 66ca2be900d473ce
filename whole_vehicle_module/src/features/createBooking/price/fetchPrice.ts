/*
 * Loads the price of the booking as chosen, and checks discount codes. Both go through
 * `createLoad`: `ask` builds the request from the state, and `take` shapes the reply that is
 * stored. A price also gets flags on its way in, which say what the price card shows, worked out
 * from the wallets, the kind of customer and the amounts in the reply.
 */
import { checkBpUser, selectCompanyId } from '@common/state/business';
import type { ApiError, RootState } from '@common/state/types';
import { translate } from '@vehicle/translate';
import { checkingDiscountApi, fetchDistanceFeeV2Api } from '../api';
import { buildPricingRequest } from '../request/priceRequest';
import { createLoad } from '../state/createLoad';
import { LOADS } from '../state/outcomes';
import { checkNormalEdit, getLocationsSelector } from '../state/selectors';
import type { PriceRecord } from '../state/types';
import { hasCodOrPod } from '../stops/stops';

/** What an edited booking has taken from the wallet can be spent on it again. */
const hasCredit = ({ user, vehicle }: RootState) => {
  const { wallets } = vehicle.createBooking;
  // Outside an edit this is undefined, and `Number(undefined)` is NaN, so `||` falls through to
  // the wallet. The same happens when the edited booking used 0.
  const edited = checkNormalEdit(vehicle) ? vehicle.booking.detail : undefined;
  const amount = checkBpUser(user)
    ? Number(edited?.cashback_credit_used) || wallets?.cashbackAmount
    : Number(edited?.credit_amount) || wallets?.creditAmount;
  return (amount ?? 0) > 0;
};

/**
 * Amounts may come as text: "0.0" counts as nothing, "12.5" as something. Missing ones become NaN
 * and count as nothing; a negative amount counts.
 */
const isAny = (...amounts: unknown[]) => amounts.some((amount) => Number(amount));

/** Which parts of the price card have something to show. */
const withFlags = (price: PriceRecord, state: RootState): PriceRecord => {
  const { user, setting, vehicle } = state;
  const isBusiness = checkBpUser(user);
  // A company needs both post-payment and a balance. An edited booking that already used cashback
  // keeps the switch regardless, so that it can still be turned off.
  const hasBusinessCredit =
    (Boolean(setting.serverConfig.allow_post_payment) && isBusiness && hasCredit(state)) ||
    (checkNormalEdit(vehicle) && isAny(price.cashback_credit_used));
  const hasOwnCredit = !isBusiness && hasCredit(state);
  const showSubtotal =
    Boolean(price.discount_id && isAny(price.discount_amount)) ||
    Boolean(price.custom_reimbursements_info?.length) ||
    isAny(
      price.credit_amount,
      price.business_credit_amount,
      price.company_type_discount,
      price.surcharges_adjustments,
      price.round_trip_discount_amount,
    );
  return {
    ...price,
    showSubtotal,
    showUseCredit: isBusiness ? hasBusinessCredit : hasOwnCredit,
    showReimbursement:
      showSubtotal || hasBusinessCredit || hasOwnCredit || isAny(price.vendor_tipping_amount),
    hasCODorPOD: hasCodOrPod(getLocationsSelector(vehicle)),
  };
};

/** Asks what the choices cost. `useCredit` also holds for a request that overtakes this one. */
export const fetchDistanceFeeV2 = createLoad(LOADS.price, {
  ask: async (state) => {
    const reply = await fetchDistanceFeeV2Api(buildPricingRequest(state), {
      'X-Visitor-Id': state.vehicle.app.visitorId,
    });
    const price = reply?.object;
    // It would read as a price of 0.
    if (!price || !Object.keys(price).length) {
      throw { message: translate('textErrorSomethingWentWrong') } satisfies ApiError;
    }
    return { ...reply, object: price };
  },
  // Uses the state at the time of the reply, so wallets that arrived while the price was on its
  // way are counted.
  take: (reply, { getState }) => ({ ...reply, object: withFlags(reply.object, getState()) }),
});

/** Asks whether a code is valid here. The price is not asked for. */
export const checkingDiscount = createLoad(LOADS.discount, {
  ask: ({ vehicle }, { argument }) =>
    checkingDiscountApi({
      code: argument.code.toLowerCase(),
      locations_attributes: getLocationsSelector(vehicle).map(({ latitude, longitude }) => ({
        latitude,
        longitude,
      })),
      service_type_id: vehicle.firstStep.serviceSelected?.id,
      area_id: vehicle.firstStep.serviceSetting?.area_id,
      country_code: vehicle.firstStep.serviceSetting?.country_code,
    }),
  // The account is the one that asked. Had the customer switched accounts meanwhile, the present
  // state would tie the code to the wrong one.
  take: (reply, { argument, asked }) => ({
    ...reply,
    discountCode: argument.code,
    userId: asked.user.id ?? undefined,
    companyId: selectCompanyId(asked),
  }),
});
