import type { Id } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import { BOOKING_FLOW } from '@maritime/core/navigation';
import { NO_SCHEDULES } from '../initialForm';
import { checkIsD2d } from '../rules/locations';
import { isSameGroup, positionsOf } from '../rules/sailings';
import type { BookingForm, ShipScheduleResult, VesselScheduleGroup } from '../types';

export const forgetPorts = (form: BookingForm) => {
  form.departPort = null;
  form.berthingPort = null;
  form.departDepot = null;
};

const chooseSailings = (form: BookingForm, groups: VesselScheduleGroup[]) => {
  const own = form.selectedSchedules;
  // A booking that could not be loaded leaves its duplicate to be filled in like a new one.
  const isBlank = form.flow === BOOKING_FLOW.DUPLICATE && !own && !form.booked;
  if (form.flow === BOOKING_FLOW.CREATE || isBlank) {
    if (!form.activeSchedules.length) form.activeSchedules = positionsOf(groups[0]);
    return;
  }
  if (!own) return;
  const position = groups.findIndex((group) => isSameGroup(group, own));
  const offer = form.shipSchedule;
  if (form.flow === BOOKING_FLOW.EDIT) {
    form.previousScheduleForEditMode = groups[position - 1];
    // The truck is booked for these sailings, so no others are offered.
    if (checkIsD2d(form.serviceType)) Object.assign(offer, { data: [], vesselScheduleGroups: [] });
    // Sailings that are closed to new bookings stay open to a shipment that is booked on them.
    if (!offer.vesselScheduleGroups[position]) {
      const index = offer.data.length;
      offer.data = [...offer.data, ...(own.schedules ?? [])];
      offer.vesselScheduleGroups = [...offer.vesselScheduleGroups, { ...own, index }];
      form.activeSchedules = positionsOf(own, index);
      return;
    }
  }
  // A shipment that was withdrawn for an edit changes its ship only by the customer's word.
  const chosen = groups[position] ?? (form.booked ? undefined : groups[0]);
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
  const ports = [reply.departPort?.portId, reply.berthingPort?.portId];
  const isOther = (booked: Id | null | undefined, end: number) =>
    booked && ports[end] && !isSameId(booked, ports[end]);
  // The ship of an edited shipment doesn't call at other ports: the customer chooses one that does.
  if (form.booked) {
    form.selectedSchedules = form.booked.ports.some(isOther) ? undefined : form.booked.sailings;
    form.previousScheduleForEditMode = undefined;
  }
  chooseSailings(form, groups);
};
