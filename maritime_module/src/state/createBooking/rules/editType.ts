/*
 * Classifies an edit by comparing the booked form with the edited one, check by check. The order
 * is part of the rule, because a later difference is not looked at once an earlier one is found.
 */
import { SERVICE_TYPE } from '@maritime/core/constants';
import dayjs from 'dayjs';
import isEqual from 'lodash/isEqual';
import type { EditType, FormSnapshot } from '../types';

/** The first difference decides. A major edit is one that the driver must accept. */
export const getEditType = (booked: FormSnapshot, edited: FormSnapshot): EditType => {
  // Holds even when nothing has changed.
  if (booked.serviceType === SERVICE_TYPE.P2D) return 'Minor';
  if (!isEqual(booked.pickUpAddress?.location, edited.pickUpAddress?.location)) return 'Major';
  // Hides later major changes: a new destination together with a new pickup day is Minor.
  if (!isEqual(booked.destinationAddress?.location, edited.destinationAddress?.location)) {
    return 'Minor';
  }
  if (!dayjs(booked.pickupTimeSelected).isSame(edited.pickupTimeSelected, 'minute')) return 'Major';
  if (booked.loadingServicesSelected !== edited.loadingServicesSelected) return 'Major';
  if (booked.goodsInsurance !== edited.goodsInsurance) return 'Minor';
  // The booked type lies on the snapshot itself, the edited one in the new quote. If that quote is
  // missing, a booked type counts as changed.
  if (booked.vehicleTypeId !== edited.targetPrice?.data?.truckingData?.vehicleTypeId) {
    return 'Major';
  }
  if (!isEqual(booked.pickupContact, edited.pickupContact)) return 'Minor';
  return isEqual(booked.destinationContact, edited.destinationContact) ? 'N/A' : 'Minor';
};
