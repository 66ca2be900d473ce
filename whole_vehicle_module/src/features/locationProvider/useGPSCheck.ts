import { useAppChange } from '@common/utils/useAppChange';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { useEffect, useState } from 'react';

/** Whether the device can be located. The customer may switch that while the app is away. */
export const useGPSCheck = () => {
  const [isGPSEnabled, setIsGPSEnabled] = useState(false);
  const check = () => {
    VehicleNativeFunction.isGPSEnabled().then(setIsGPSEnabled);
  };
  useEffect(check, []);
  useAppChange({ onActiveCallback: check });
  return { isGPSEnabled };
};
