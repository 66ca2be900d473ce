import type { Id } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import dayjs from 'dayjs';
import isEqual from 'lodash/isEqual';
import { SERVICE_TYPE } from '../../../core/constants';
import type { EditType, FormSnapshot } from '../types';

const isOtherId = (one?: Id | null, other?: Id | null) =>
  (one ?? other) != null && !isSameId(one, other);

/** A major edit is one that the driver must accept, whatever else it changes. */
export const getEditType = (booked: FormSnapshot, edited: FormSnapshot): EditType => {
  if (booked.serviceType === SERVICE_TYPE.P2D) return 'Minor';
  const isMajor =
    !isEqual(booked.pickUpAddress?.location, edited.pickUpAddress?.location) ||
    !dayjs(booked.pickupTimeSelected).isSame(edited.pickupTimeSelected, 'minute') ||
    booked.loadingServicesSelected !== edited.loadingServicesSelected ||
    isOtherId(booked.vehicleTypeId, edited.targetPrice?.data?.truckingData?.vehicleTypeId);
  if (isMajor) return 'Major';
  const isMinor =
    !isEqual(booked.destinationAddress?.location, edited.destinationAddress?.location) ||
    isOtherId(booked.goodsInsurance, edited.goodsInsurance) ||
    !isEqual(booked.pickupContact, edited.pickupContact) ||
    !isEqual(booked.destinationContact, edited.destinationContact);
  return isMinor ? 'Minor' : 'N/A';
};
