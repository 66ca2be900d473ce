import * as Application from 'expo-application';
import * as Device from 'expo-device';

/** What the device says of itself and of the application. Read when asked: tests replace it. */
export const device = {
  bundleId: () => Application.applicationId ?? '',
  appName: () => Application.applicationName ?? '',
  version: () => Application.nativeApplicationVersion ?? '',
  buildNumber: () => Application.nativeBuildVersion ?? '',
  systemVersion: () => Device.osVersion ?? '',
  deviceId: () => Device.modelId ?? '',
};
