/*
 * Checks which environment an application identifier selects, which fields each environment's
 * record carries, and how a release is named. The expected values are written out beside the
 * inputs, so a change in the tables shows as a failed row. Importing releaseName also starts the
 * crash reporter, as its module does that on loading.
 */
import type { EnvironmentName } from '@common/env';
import { device } from '@common/platform/device';
import { releaseName } from '../crashReporting';
import { ENVS, environmentOf } from './identifiers';
import { environmentRecord } from './records';
import { deploymentIdentifiers } from './settings';

const { karvellonProduction, quelvantropeProduction, karvellonIosBase } = deploymentIdentifiers;

describe('the application identifier selects the environment', () => {
  // One suffix can select different environments: .staging after the same base gives stg on iOS
  // but test on Android. White space around an identifier is ignored, letter case is not, and an
  // empty identifier gives test.
  test.each([
    ['android', karvellonProduction, 'prod'],
    ['ios', quelvantropeProduction, 'prod'],
    ['android', `${karvellonProduction}.test`, 'stg'],
    ['ios', `${karvellonIosBase}.test`, 'test'],
    ['ios', `${karvellonIosBase}.staging`, 'stg'],
    ['android', `${karvellonIosBase}.staging`, 'test'],
    ['android', `${quelvantropeProduction}.newtest`, 'test'],
    ['android', ` ${karvellonProduction}.dev7\n`, 'dev7'],
    ['android', karvellonProduction.toUpperCase(), 'test'],
    ['ios', '', 'test'],
  ])('%s %j: %s', (platform, identifier, expected) => {
    expect(environmentOf(identifier, platform === 'ios')).toBe(expected);
  });

  // Both platforms share one table, hence 38. Two identifiers that became equal would fall into
  // one key and lower the count.
  test('each platform has 19', () => expect(Object.keys(ENVS)).toHaveLength(38));
});

describe('environment records', () => {
  const some = ['TALLY_SERVICE_V1', 'PLACES_SERVICE_V2'];
  const openPanel = ['OPENPANEL_ID', 'SEC_OPENPANEL', 'OPENPANEL_API'];
  const brandKeys = ['CP_QUELVANTROPE_ANDROID_KEY', 'CP_QUELVANTROPE_IOS_KEY'];
  // Fields that a record may lack. Only these are compared below, so a new optional field goes
  // unchecked until it is listed here.
  const optional = [
    ...['CATALOG_V1', 'DNS_SENTRY', ...some, 'PLACES_SERVICE_V1', ...openPanel, 'VERSION'],
    ...[...brandKeys, 'APP_VERSION_KVLN_IOS', 'SOURCE_MAP_RELEASE_ID'],
  ];
  const catalog = ['CATALOG_V1', 'DNS_SENTRY'];
  const full = [...catalog, ...some, 'PLACES_SERVICE_V1', ...openPanel, ...brandKeys];

  test.each<[EnvironmentName, string[]]>([
    ['dev', ['VERSION']],
    ['dev2', [...catalog, ...some, 'PLACES_SERVICE_V1', ...openPanel, 'VERSION']],
    ['dev3', [...catalog, ...some, 'VERSION']],
    ['dev11', [...catalog, ...some, 'PLACES_SERVICE_V1', 'VERSION']],
    ['dev13', [...catalog, 'VERSION']],
    ['test', full],
    ['stg', [...full, 'APP_VERSION_KVLN_IOS']],
    ['prod', [...full, 'APP_VERSION_KVLN_IOS', 'SOURCE_MAP_RELEASE_ID']],
  ])('%s carries its own fields and no defaults', (name, expected) => {
    const record = environmentRecord(name);
    // Asks whether the key is there, not whether it has a value, so a default filled in as
    // undefined would also fail. Sorting both sides makes the order irrelevant.
    expect(optional.filter((field) => field in record).sort()).toEqual([...expected].sort());
    expect(record.FIREBASE_DATABASE_ROOT).toBe(name === 'prod' ? 'production' : 'staging');
    expect(record.EX_API).toBe(record.ROOT_API);
    // Checked both ways: the root of dev2 must end in /dev2, and that of stg must not end in /stg.
    expect(record.ROOT_API.endsWith(`/${name}`)).toBe(name.startsWith('dev'));
  });
});

test('a release names the build, on iOS only a real one', () => {
  jest.spyOn(device, 'bundleId').mockReturnValue('app');
  jest.spyOn(device, 'version').mockReturnValue('2.1');
  const releases = [releaseName('7', true), releaseName('0', true), releaseName('x', true)];
  expect(releases).toEqual(['app@2.1+7', 'app@2.1', 'app@2.1']);
  // Android keeps any build as it stands, so an empty one leaves a bare plus at the end.
  expect([releaseName('7', false), releaseName('', false)]).toEqual(['app@2.1+7', 'app@2.1+']);
});
