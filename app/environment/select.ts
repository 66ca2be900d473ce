/*
 * Selects the environment as soon as it is imported, from the bundle identifier and the platform.
 */
import { selectEnvironment } from '@common/env';
import { device } from '@common/platform/device';
import { isIOS } from '@common/platform/os';
import { environmentOf } from './identifiers';
import { environmentRecord } from './records';

selectEnvironment(environmentRecord(environmentOf(device.bundleId(), isIOS)));
