import { BOOKING_FLOW } from '../../../core/navigation';
import { NO_SCHEDULES } from '../initialForm';
import { checkIsD2d } from '../rules/locations';
import { isRerouted, isSameGroup } from '../rules/sailings';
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
  delete form.previousScheduleForEditMode;
  if (form.flow === BOOKING_FLOW.CREATE) {
    if (!form.activeSchedules.length) form.activeSchedules = positionsOf(groups[0]);
    return;
  }
  const own = form.selectedSchedules;
  if (!own) return;
  const position = groups.findIndex((group) => isSameGroup(group, own));
  const found = groups[position];

  const isEdit = form.flow === BOOKING_FLOW.EDIT;
  if (isEdit && checkIsD2d(form.serviceType) && !isRerouted(form)) {
    // The truck is booked for these sailings, so no others are offered.
    const kept = { ...(found ?? own), index: 0 };
    form.previousScheduleForEditMode = groups[position - 1];
    form.shipSchedule = {
      isLoading: false,
      data: kept.schedules ?? [],
      vesselScheduleGroups: [kept],
    };
    form.activeSchedules = positionsOf(kept);
    return;
  }
  // A copy may go on any ship. A shipment that exists changes its ship only by the customer's word.
  const chosen = found ?? (form.bookedPorts ? undefined : groups[0]);
  form.activeSchedules = positionsOf(chosen, Number(chosen?.index) || 0);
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
