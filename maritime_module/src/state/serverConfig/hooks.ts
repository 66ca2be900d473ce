/*
 * Gives components the carrier's configuration: one group of hooks reads it through the selectors,
 * another starts its loads from effects. The load hooks return nothing, so a screen pairs one with
 * the reading hook, which gives the entries once the slice has stored them. Reference lists, banks
 * and settings are asked for only if the state lacks them, while the dynamic texts and the FTL
 * configuration are asked for at every mount.
 */
import { useAppDispatch } from '@common/state/store';
import type { AppThunk, RootState } from '@common/state/types';
import type { ServiceType } from '@maritime/core/constants';
import { showError } from '@maritime/core/fullScreen';
import { shouldUpdateData } from '@maritime/core/utils';
import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import { useEffect } from 'react';
import { type MaritimeState, useSelector, useSelectorApp } from '../hooks';
import {
  fetchAdditionalServices,
  fetchCommodities,
  fetchDynamicTextSetting,
  fetchFTLConfig,
  fetchHandlingUnits,
  fetchLCLSettings,
  fetchPorts,
  fetchServiceTypes,
  fetchTransportModes,
  getBankList,
} from './operations';
import * as read from './selectors';
import type { ReferenceEntries } from './types';

export { useCountryCode as useCountry } from '@maritime/state/app/hooks';

/**
 * The hooks in this group start no load. A component that uses one alone sees whatever the state
 * holds, which is an empty list if no load has filled it.
 */
export const useHandlingUnits = () => useSelector(read.selectHandlingUnits);
export const useCommodities = () => useSelector(read.selectCommodities);
export const useAdditionalServices = () => useSelector(read.selectAdditionalServices);
export const useTransportModes = () => useSelector(read.selectTransportModes);
export const useServiceTypes = () => useSelector(read.selectServiceTypes);
export const useGetPorts = () => useSelector(read.selectPorts);
export const useBankList = () => useSelector(read.selectBanks);
export const useGoodInsurances = () => useSelector(read.selectGoodInsurances);
export const useGoodInsurancesDynamicText = () => useSelector(read.selectInsurancePolicy);
export const useDisclaimers = () => useSelector(read.selectDisclaimers);
export const useMapStyle = () => useSelector(read.selectMapStyle);
export const useEPODEnable = () => useSelector(read.selectEPODEnable);
export const useVeskSettings = () => useSelector(read.selectVeskSettings);
export const useTransactionFeeVesk = () => useSelector(read.selectTransactionFee);
export const useDimensionConfig = () => useSelector(read.selectDimensionConfig);
/**
 * The inner selector is new at every render, which does no harm as long as `selectFootNotes`
 * returns the same reference for the same state.
 */
export const useFootNotes = (serviceType?: ServiceType | null) =>
  useSelector((state) => read.selectFootNotes(state, serviceType));

/**
 * This can be true while the list's own hook still returns entries, because a failed reload leaves
 * the earlier ones in place.
 */
const useHasFailed = (list: keyof ReferenceEntries) =>
  useSelector(({ serverConfig }) => serverConfig[list].isError);

export const useHandlingUnitsError = () => useHasFailed('handlingUnits');
export const useCommoditiesError = () => useHasFailed('commodities');
export const useAdditionalServicesError = () => useHasFailed('additionalServices');
export const useTransportModesError = () => useHasFailed('transportModes');
export const useServiceTypesError = () => useHasFailed('serviceTypes');
export const useGetPortsError = () => useHasFailed('ports');

const selectUser = ({ user }: RootState) => user;

/** The app's customer, not the module's copy. */
export const useUser = () => useSelectorApp(selectUser);

/** Starts the load when the screen mounts, unless the list has entries by then. */
const useLoadWhileEmpty = (
  selectList: (state: MaritimeState) => unknown,
  load: () => ThunkAction<unknown, RootState, undefined, UnknownAction>,
) => {
  const dispatch = useAppDispatch();
  // `selectList` and `load` are dependencies, so pass functions that are defined outside the
  // component. One made during render would run the effect again after each render.
  useEffect(() => {
    // The check sits in a thunk so that it reads the state when the effect runs, not when the
    // component rendered, and so that the component doesn't subscribe to the list.
    dispatch((_, getState) => {
      if (shouldUpdateData(selectList(getState().maritime))) dispatch(load());
    });
  }, [dispatch, selectList, load]);
};

const loadBanks = (): AppThunk<Promise<void>> => async (dispatch) => {
  const outcome = await dispatch(getBankList());
  // The dispatch resolves with the rejected action instead of throwing, so a failure has to be
  // matched here; a `catch` would not see it.
  if (getBankList.rejected.match(outcome)) {
    dispatch(showError(outcome.payload, 'Failed to get bank list'));
  }
};

export const useLoadHandlingUnits = () =>
  useLoadWhileEmpty(read.selectHandlingUnits, fetchHandlingUnits);
export const useLoadCommodities = () => useLoadWhileEmpty(read.selectCommodities, fetchCommodities);
export const useLoadAdditionalService = () =>
  useLoadWhileEmpty(read.selectAdditionalServices, fetchAdditionalServices);
export const useLoadPorts = () => useLoadWhileEmpty(read.selectPorts, fetchPorts);
export const useLoadServiceTypes = () =>
  useLoadWhileEmpty(read.selectServiceTypes, fetchServiceTypes);
export const useLoadTransportModes = () =>
  useLoadWhileEmpty(read.selectTransportModes, fetchTransportModes);
/**
 * Goes through `loadBanks` so that a failure is shown to the customer. The reference lists above
 * only log theirs and raise `isError`.
 */
export const useLoadBankList = () => useLoadWhileEmpty(read.selectBanks, loadBanks);

/** Without them a total lacks the bank's fee, and a pickup the depot's hours. */
export const useLoadMissingSettings = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    // The settings are an object with defaults, not a list, so whether they have loaded is told by
    // one of their values instead of by entries.
    dispatch((_, getState) => {
      if (!read.selectHasSettings(getState().maritime)) dispatch(fetchLCLSettings());
    });
  }, [dispatch]);
};

/** Loads the dynamic texts, at every mount. The foot notes' list loads its own. */
export const useLoadFootNotes = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    // A reload also fetches the insurance policy that fits the present user, since the operation
    // picks its code by the kind of user.
    dispatch(fetchDynamicTextSetting());
  }, [dispatch]);
};

export const useLoadFTLConfig = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    // The outcome isn't looked at: the thunk logs a failure, and no message is shown.
    dispatch(fetchFTLConfig());
  }, [dispatch]);
};
