/*
 * Reads the carrier's configuration out of the module's state. The plain selectors return what is
 * stored, so their references change only when the slice writes. Those that build a new object or
 * array use `createSelector`, which keeps the result until an input changes and so spares
 * components needless renders. Where a setting is missing, a fallback is returned in its place, as
 * with the limits of a package.
 */
import type { ServiceType } from '@maritime/core/constants';
import { splitAtLink } from '@maritime/core/utils';
import { createSelector } from '@reduxjs/toolkit';
import type { MaritimeState } from '../hooks';
import type { LclFootNote } from './types';

type State = MaritimeState;

export const selectHandlingUnits = ({ serverConfig }: State) => serverConfig.handlingUnits.data;
export const selectCommodities = ({ serverConfig }: State) => serverConfig.commodities.data;
export const selectAdditionalServices = ({ serverConfig }: State) =>
  serverConfig.additionalServices.data;
export const selectTransportModes = ({ serverConfig }: State) => serverConfig.transportModes.data;
export const selectPorts = ({ serverConfig }: State) => serverConfig.ports.data;
export const selectServiceTypes = ({ serverConfig }: State) => serverConfig.serviceTypes.data;
export const selectBanks = ({ serverConfig }: State) => serverConfig.banks;
export const selectGoodInsurances = ({ serverConfig }: State) => serverConfig.goodInsurances;
export const selectVeskSettings = ({ serverConfig }: State) => serverConfig.veskSettings;
export const selectMapStyle = ({ serverConfig }: State) => serverConfig.mapStyle;
export const selectBackgroundImage = ({ serverConfig }: State) => serverConfig.mapBackgroundImage;
export const selectCancelReasons = ({ serverConfig }: State) => serverConfig.cancelReasons;
export const selectGoodsDescription = ({ serverConfig }: State) =>
  serverConfig.goodsDescriptionDynamicText;

/** Once they have loaded, this one is a text, or absent. */
export const selectHasSettings = ({ serverConfig }: State) =>
  serverConfig.veskSettings.who_payment_transaction_fee !== false;

/**
 * The setting is text, so it is compared and not tested for truth: `'false'` would count as true.
 * Before the settings have loaded it is absent, which gives false.
 */
export const selectEPODEnable = ({ serverConfig }: State) =>
  serverConfig.veskSettings.enable_electronic_pod_feature === 'true';

/**
 * One shared array, because a new `[]` at each call would be a new reference and make
 * `useSelector` render again.
 */
const NO_FOOT_NOTES: LclFootNote[] = [];

/**
 * Without a service type there are no notes. The load differs here: it falls back to D2D, so notes
 * loaded without a type are found only by passing the D2D type.
 */
export const selectFootNotes = ({ serverConfig }: State, serviceType?: ServiceType | null) =>
  (serviceType && serverConfig.footNotes[serviceType]) || NO_FOOT_NOTES;

/**
 * The input is undefined until the texts have loaded, or if none has a policy's code, so
 * `splitAtLink` has to accept that.
 */
export const selectInsurancePolicy = createSelector(
  [({ serverConfig }: State) => serverConfig.goodInsuranceDynamictext],
  splitAtLink,
);

/** The policies of step three, each with whether the customer has ticked it. */
export const selectDisclaimers = createSelector(
  [
    ({ serverConfig }: State) => serverConfig.disclaimers,
    ({ createBooking }: State) => createBooking.checkedPolicies,
  ],
  (disclaimers, checked) =>
    disclaimers.map((item, position) => ({
      ...item?.textLocale,
      isSelected: Boolean(checked?.[position]),
      isError: false,
    })),
);

export const selectTransactionFee = ({ serverConfig }: State) =>
  serverConfig.veskSettings.transaction_fee_vesk;

/**
 * Written after the spread of the weight's limits, so it replaces whatever `MinWeightOfItem` says.
 */
const LEAST_WEIGHT = 0.0001;
const NO_LIMIT = 9_999_999;

/** The limits that the settings give a package. Step two's fields have their own. */
export const selectDimensionConfig = createSelector(
  [({ serverConfig }: State) => serverConfig.appConfig],
  (config) => {
    // `||` also catches zero and NaN, which `??` would let through. A `MaxLengthOfItem` of `'120'`
    // gives 120, while `'0'`, `'abc'` or no entry gives 9,999,999.
    const limits = (name: string) => ({
      minValue: Number(config?.[`Min${name}`]?.value) || 0,
      maxValue: Number(config?.[`Max${name}`]?.value) || NO_LIMIT,
    });
    return {
      length: limits('LengthOfItem'),
      width: limits('WidthOfItem'),
      height: limits('HeightOfItem'),
      unitQuantity: limits('UnitQuantity'),
      weight: { ...limits('WeightOfItem'), minValue: LEAST_WEIGHT },
    };
  },
);
