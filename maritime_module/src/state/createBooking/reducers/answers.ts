import type { ServerPopup } from '@common/state/types';
import type { ActionReducerMapBuilder } from '@reduxjs/toolkit';
import * as TYPE from '../actionTypes';
import { initialForm } from '../initialForm';
import type {
  BookingForm,
  ExtraServicesResult,
  LclTargetPrice,
  PickupTimeResult,
  ShipScheduleResult,
} from '../types';
import { forgetPorts, takeSailings } from './sailings';

type Outcome<Result, Argument> = {
  type: string;
  payload: Result;
  meta: { requestId: string; arg: Argument };
};

type Reactions<Result, Argument> = {
  pending?: (form: BookingForm, argument: Argument) => void;
  fulfilled?: (form: BookingForm, result: Result) => void;
  rejected?: (form: BookingForm) => void;
};

const awaitWindowsAndPrice = (form: BookingForm) => {
  form.pickupTime.isLoading = true;
  form.targetPrice.isLoading = true;
};

/** What a door pickup has left behind is neither waited for, nor sent, nor charged. */
const forgetTruck = (form: BookingForm) => {
  form.pickupTime = initialForm.pickupTime;
  form.pickupTimeSelected = '';
  form.loadingServicesSelected = false;
  form.requireSignature = initialForm.requireSignature;
  form.scheduleInfoValid = undefined;
};

/** What the form does with the server's answers, as long as it still waits for them. */
export const addAnswers = (builder: ActionReducerMapBuilder<BookingForm>) => {
  const follow = <Result = unknown, Argument = unknown>(
    type: string,
    reactions: Reactions<Result, Argument>,
  ) => {
    type Action = Outcome<Result, Argument>;
    builder.addCase<string, Action>(`${type}/pending`, (form, { meta }) => {
      form.requests[type] = meta.requestId;
      reactions.pending?.(form, meta.arg);
    });
    for (const end of ['fulfilled', 'rejected'] as const) {
      builder.addCase<string, Action>(`${type}/${end}`, (form, { meta, payload }) => {
        if (form.requests[type] !== meta.requestId) return;
        delete form.requests[type];
        reactions[end]?.(form, payload);
      });
    }
  };

  follow<ShipScheduleResult | undefined>(TYPE.FETCH_SHIP_SCHEDULE, {
    pending: (form) => {
      form.shipSchedule.isLoading = true;
      delete form.shipSchedule.hasFailed;
      forgetPorts(form);
    },
    fulfilled: takeSailings,
    rejected: (form) => {
      form.shipSchedule.isLoading = false;
      form.shipSchedule.hasFailed = true;
    },
  });

  follow<{ data?: ServerPopup[] | null } | null>(TYPE.GET_AREA_POPUPS, {
    fulfilled: (form, reply) => {
      form.popupAreaBySection = Array.isArray(reply?.data) ? reply.data : [];
    },
    rejected: (form) => {
      form.popupAreaBySection = [];
    },
  });

  // Its operation gives the draft to the form.
  follow(TYPE.CREATE_BOOKING, {});

  follow<unknown, { isD2d: boolean }>(TYPE.INIT_STEP_THREE, {
    pending: (form, { isD2d }) => {
      // Whatever is still on its way was asked for other cargo or another route.
      delete form.requests[TYPE.FETCH_EXTRA_SERVICES];
      delete form.requests[TYPE.FETCH_PICKUP_TIME];
      delete form.requests[TYPE.FETCH_TARGET_PRICE];
      if (!isD2d) forgetTruck(form);
    },
  });

  // When one of these three fails its flags stay set: no earlier price is shown.
  follow<ExtraServicesResult>(TYPE.FETCH_EXTRA_SERVICES, {
    pending: awaitWindowsAndPrice,
    fulfilled: (form, { extraServices }) => {
      form.extraServices = extraServices ?? [];
    },
  });

  follow<PickupTimeResult>(TYPE.FETCH_PICKUP_TIME, {
    pending: awaitWindowsAndPrice,
    fulfilled: (form, { pickupTime, pickupTimeSelected, scheduleInfoValid }) => {
      form.scheduleInfoValid = scheduleInfoValid;
      form.pickupTime.isLoading = false;
      form.pickupTime.time = pickupTime;
      form.pickupTimeSelected = pickupTimeSelected;
    },
  });

  follow<LclTargetPrice, { isLoading?: boolean }>(TYPE.FETCH_TARGET_PRICE, {
    pending: (form, { isLoading }) => {
      if (isLoading) form.targetPrice = { isLoading: true, data: null };
    },
    fulfilled: (form, data) => {
      form.targetPrice = { isLoading: false, data };
    },
  });

  follow(TYPE.CONFIRM_BOOKING, {
    // The next shipment must neither overwrite this one nor pay its charges again.
    fulfilled: (form) => {
      form.isBooked = true;
      form.draftBooking = null;
      form.additionalServices = [];
    },
  });
};
