import { BOOKING_FLOW } from '../../../core/navigation';
import { NO_SCHEDULES } from '../initialForm';
import { checkIsD2d } from '../rules/locations';
import { isRerouted, isSameGroup, isSameSailing, keptRoute, positionsOf } from '../rules/sailings';
import type {
  BookingForm,
  ShipScheduleResult,
  VesselScheduleGroup,
  VesselScheduleInfo,
} from '../types';

export const forgetPorts = (form: BookingForm) => {
  form.departPort = null;
  form.berthingPort = null;
  form.departDepot = null;
};

const isClosed = ({ data }: BookingForm['shipSchedule'], sailing: VesselScheduleInfo) =>
  !data.some((open) => isSameSailing(open, sailing));

/** Sailings that are closed to new bookings stay on offer to the shipment that is booked on them. */
const addClosed = (offer: BookingForm['shipSchedule'], own: VesselScheduleGroup) => {
  const closed = own.schedules?.filter((sailing) => isClosed(offer, sailing)) ?? [];
  offer.data = [...closed, ...offer.data];
  offer.closedAmount = closed.length;
  const later = offer.vesselScheduleGroups.map((group) => ({
    ...group,
    index: Number(group.index) + closed.length,
  }));
  offer.vesselScheduleGroups = [{ ...own, index: 0 }, ...later];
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

  const isKept = form.flow === BOOKING_FLOW.EDIT && !isRerouted(form);
  if (isKept && checkIsD2d(form.serviceType)) {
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
  const [first] = own.schedules ?? [];
  if (isKept && first && isClosed(form.shipSchedule, first)) {
    addClosed(form.shipSchedule, own);
    form.activeSchedules = positionsOf(own);
    return;
  }
  // A copy may go on any ship. A shipment that exists changes its ship only by the customer's word.
  const chosen = found ?? (form.bookedRoute ? undefined : groups[0]);
  form.activeSchedules = positionsOf(chosen, Number(chosen?.index) || 0);
};

export const takeSailings = (form: BookingForm, answer?: ShipScheduleResult | null) => {
  const reply: ShipScheduleResult | undefined = answer ?? keptRoute(form);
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
