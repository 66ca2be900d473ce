/*
 * Starts the crash reporter as soon as it is imported, and on iOS adds tags about the device.
 */
import { env } from '@common/env';
import { crashReporter } from '@common/platform/crashReporter';
import { device } from '@common/platform/device';
import { isIOS } from '@common/platform/os';

export const releaseName = (build: string, onIOS: boolean) => {
  const release = `${device.bundleId()}@${device.version()}`;
  return onIOS && !(Number(build) > 0) ? release : `${release}+${build}`;
};

const build = device.buildNumber();
crashReporter.start({
  dsn: env.DNS_SENTRY,
  environment: env.env,
  release: releaseName(build, isIOS),
  dist: build,
});

if (isIOS) {
  crashReporter.setTag('platform', 'iOS');
  crashReporter.setTag('iosVersion', device.systemVersion());
  crashReporter.setTag('deviceId', device.deviceId());
}
