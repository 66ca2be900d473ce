import isEqual from 'lodash/isEqual';
import { BOOKING_FLOW } from '../../../core/navigation';
import { NO_SCHEDULES } from '../initialForm';
import { checkIsD2d } from '../rules/locations';
import type { BookingForm, ShipScheduleResult, VesselScheduleGroup } from '../types';

/** Where a group's sailings stand in the list, when its first one stands at `first`. */
export const positionsOf = (group?: VesselScheduleGroup | null, first = 0) =>
  (group?.schedules ?? []).map((_, offset) => first + offset);

export const forgetPorts = (form: BookingForm) => {
  form.departPort = null;
  form.berthingPort = null;
  form.departDepot = null;
};

const chooseSailings = (form: BookingForm, groups: VesselScheduleGroup[]) => {
  if (form.flow === BOOKING_FLOW.CREATE) {
    if (!form.activeSchedules.length) form.activeSchedules = positionsOf(groups[0]);
    return;
  }
  const own = form.selectedSchedules;
  if (!own) return;
  const position = groups.findIndex((group) => isEqual(group?.schedules?.[0], own.schedules?.[0]));
  const found = groups[position];

  if (form.flow !== BOOKING_FLOW.EDIT) {
    form.activeSchedules = positionsOf(found ?? groups[0], Number(found?.index) || 0);
    return;
  }
  form.previousScheduleForEditMode = groups[position - 1];
  if (checkIsD2d(form.serviceType)) {
    // The truck is booked for these sailings, so no others are offered.
    form.shipSchedule = {
      isLoading: false,
      data: own.schedules ?? [],
      vesselScheduleGroups: [{ ...own, index: 0 }],
    };
    form.activeSchedules = positionsOf(own);
  } else {
    form.activeSchedules = positionsOf(found ?? groups[0], Math.max(position, 0));
  }
};

export const takeSailings = (form: BookingForm, reply?: ShipScheduleResult | null) => {
  if (!reply) {
    form.shipSchedule = NO_SCHEDULES;
    forgetPorts(form);
    return;
  }
  const groups = reply.vesselScheduleGroups ?? [];
  form.shipSchedule = {
    isLoading: false,
    data: reply.vesselScheduleInfos ?? [],
    vesselScheduleGroups: groups,
  };
  form.departPort = reply.departPort;
  form.berthingPort = reply.berthingPort;
  form.departDepot = reply.departDepot;
  form.contractDetailId = reply.contractDetailId;
  form.isOuterCity = reply.isOuterCity;
  form.outerCityPortAreaId = reply.outerCityPortAreaId;
  chooseSailings(form, groups);
};
