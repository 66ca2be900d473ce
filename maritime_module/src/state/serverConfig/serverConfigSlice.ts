/*
 * Keeps the carrier's configuration in the store and fills it from the actions of the loads, which
 * it knows only by the shared action types and not by importing the thunks. A successful load
 * replaces its part of the state as a whole instead of merging into it. A failed load is recorded
 * for the reference lists alone, as a flag beside their entries. The booking, application and FTL
 * settings arrive through plain actions instead.
 */
import { DYNAMIC_TEXTS, SERVICE_TYPE } from '@maritime/core/constants';
import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  backgroundImageLoaded,
  banksLoaded,
  cancelReasonsLoaded,
  dynamicTextsLoaded,
  footNotesLoaded,
  goodInsurancesLoaded,
  lclSettingsLoaded,
  mapStyleLoaded,
  REFERENCE_LIST_LOADS,
} from './actionTypes';
import type { LclDynamicText, LclFootNote, ReferenceEntries, ServerConfigState } from './types';

/**
 * One object serves all the lists: Immer copies what a reducer changes, so a flag raised on one
 * list doesn't show on the others.
 */
const NO_ENTRIES = { data: [], isError: false };

/**
 * The `false` of `who_payment_transaction_fee` is more than a default: `selectHasSettings` takes
 * it to mean that the settings haven't loaded, so another value here would stop
 * `useLoadMissingSettings` from loading them.
 */
const initialState: ServerConfigState = {
  additionalServices: NO_ENTRIES,
  handlingUnits: NO_ENTRIES,
  transportModes: NO_ENTRIES,
  ports: NO_ENTRIES,
  serviceTypes: NO_ENTRIES,
  commodities: NO_ENTRIES,
  FTLAppConfig: null,
  FTLSettings: null,
  bookingConfig: {},
  appConfig: null,
  veskSettings: {
    transaction_fee_vesk: 0,
    day_buffer_final_stop: 0,
    buff_depo_closing_time: 0,
    icon_trucking_vendor: [],
    day_buffer_payment_deadline: '0',
    who_payment_transaction_fee: false,
  },
  banks: [],
  disclaimers: [],
  goodInsurances: [],
  mapBackgroundImage: '',
  mapStyle: [],
  footNotes: { D2D: [], P2D: [] },
};

/**
 * Only the first item counts. Null at any step becomes undefined, as the optional fields of the
 * state expect.
 */
const firstText = (record?: LclDynamicText) => record?.textItems?.[0]?.textLocale ?? undefined;

const toFootNote = (record: LclDynamicText): LclFootNote => {
  const { text, urlText, urlLink } = firstText(record) ?? {};
  // Matches `<br/>` and `<br />`, so `a<br/>b` becomes two lines; a bare `<br>` stays in the text.
  const description = text?.replace(/<br ?\/>/g, '\n');
  return { key: record.textCode, title: record.text, description, urlText, urlLink };
};

/**
 * Makes a reducer that replaces one field, with a payload of that field's own type.
 */
const storeIn =
  <Field extends keyof ServerConfigState>(field: Field) =>
  (state: ServerConfigState, { payload }: PayloadAction<ServerConfigState[Field]>) => {
    state[field] = payload;
  };

/** The carrier's settings and reference lists. They are nobody's own, so signing out keeps them. */
export const serverConfigSlice = createSlice({
  name: 'serverConfig',
  initialState,
  reducers: {
    setBookingConfig: storeIn('bookingConfig'),
    setApplicationConfig: storeIn('appConfig'),
    setFTLSettings: storeIn('FTLSettings'),
  },
  extraReducers: (builder) => {
    for (const list of Object.keys(REFERENCE_LIST_LOADS) as (keyof ReferenceEntries)[]) {
      const load = REFERENCE_LIST_LOADS[list];
      builder
        .addCase(createAction<never[]>(`${load}/fulfilled`), (state, { payload }) => {
          // A new object with the flag down, so a success after a failure also clears the error.
          state[list] = { data: payload, isError: false };
        })
        .addCase(`${load}/rejected`, (state) => {
          state[list].isError = true;
        });
    }

    builder
      .addCase(banksLoaded, (state, { payload }) => {
        state.banks = payload;
      })
      .addCase(dynamicTextsLoaded, (state, { payload }) => {
        // Gives the first text, in the order of the reply, whose code is among those passed.
        const find = (...codes: unknown[]) =>
          payload.find(({ textCode }) => codes.includes(textCode));
        // This and the two fields below are written at each load, so a text that the new reply
        // lacks is cleared and doesn't linger.
        state.disclaimers = find(DYNAMIC_TEXTS.LCL_DISCLAMER)?.textItems ?? [];
        state.goodInsuranceDynamictext = firstText(
          find(DYNAMIC_TEXTS.GOODS_INSURANCE_POLICY_BP, DYNAMIC_TEXTS.GOODS_INSURANCE_POLICY_NONBP),
        );
        state.goodsDescriptionDynamicText = firstText(find(DYNAMIC_TEXTS.GOODS_DESCRIPTION));
      })
      .addCase(goodInsurancesLoaded, (state, { payload }) => {
        state.goodInsurances = payload;
      })
      .addCase(lclSettingsLoaded, (state, { payload }) => {
        // Not even the defaults stay.
        state.veskSettings = Object.fromEntries(
          payload.map(({ key, value }) => [
            key,
            key === 'transaction_fee_vesk' ? Number(value) : value,
          ]),
        );
      })
      .addCase(cancelReasonsLoaded, (state, { payload }) => {
        // Nothing here tells which booking the reasons are for: the thunk has already turned away
        // replies for one that was left.
        state.cancelReasons = payload;
      })
      .addCase(backgroundImageLoaded, (state, { payload }) => {
        // Undefined is stored as well, so a load that failed removes the picture instead of
        // keeping the initial value.
        state.mapBackgroundImage = payload;
      })
      .addCase(mapStyleLoaded, (state, { payload }) => {
        state.mapStyle = payload;
      })
      .addCase(footNotesLoaded, (state, { payload: { footNotes, serviceType } }) => {
        // The fallback has to match the one in `getFootNotesApi`, or notes would be filed under a
        // type that wasn't asked for. The notes of the other type stay.
        state.footNotes[serviceType || SERVICE_TYPE.D2D] = footNotes.map(toFootNote);
      });
  },
});

export const { setBookingConfig, setApplicationConfig, setFTLSettings } = serverConfigSlice.actions;
