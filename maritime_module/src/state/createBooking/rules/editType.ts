import dayjs from 'dayjs';
import isEqual from 'lodash/isEqual';
import { SERVICE_TYPE } from '../../../core/constants';
import type { EditType, FormSnapshot } from '../types';

/** A major edit is one that the driver must accept. The first difference decides. */
export const getEditType = (booked: FormSnapshot, edited: FormSnapshot): EditType => {
  if (booked.serviceType === SERVICE_TYPE.P2D) return 'Minor';
  const differences: [isDifferent: boolean, type: EditType][] = [
    [!isEqual(booked.pickUpAddress?.location, edited.pickUpAddress?.location), 'Major'],
    [!isEqual(booked.destinationAddress?.location, edited.destinationAddress?.location), 'Minor'],
    [!dayjs(booked.pickupTimeSelected).isSame(edited.pickupTimeSelected, 'minute'), 'Major'],
    [booked.loadingServicesSelected !== edited.loadingServicesSelected, 'Major'],
    [booked.goodsInsurance !== edited.goodsInsurance, 'Minor'],
    [booked.vehicleTypeId !== edited.targetPrice?.data?.truckingData?.vehicleTypeId, 'Major'],
    [!isEqual(booked.pickupContact, edited.pickupContact), 'Minor'],
    [!isEqual(booked.destinationContact, edited.destinationContact), 'Minor'],
  ];
  return differences.find(([isDifferent]) => isDifferent)?.[1] ?? 'N/A';
};
