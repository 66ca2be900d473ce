/*
 * Ties each application identifier to an environment. One table per platform holds rows of key,
 * identifier and environment name. A lookup searches the running platform's table alone and falls
 * back to test when no row matches, while the exported record joins the keys and identifiers of
 * both tables.
 */
import type { EnvironmentName } from '@common/env';
import { deploymentIdentifiers } from './settings';

const { karvellonProduction, quelvantropeProduction, karvellonIosBase, quelvantropeIosBase } =
  deploymentIdentifiers;

type Row = readonly [key: string, identifier: string, environment: EnvironmentName];

/**
 * For number 2 on IOS the row is DEV2_IOS_ENV, the base with .dev2 after it, and dev2. The const
 * assertion keeps the numbers literal, so the third field is checked as a known environment name.
 */
const development = (platform: 'ANDROID' | 'IOS', base: string): Row[] =>
  ([2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13] as const).map((number) => [
    `DEV${number}_${platform}_ENV`,
    `${base}.dev${number}`,
    `dev${number}`,
  ]);

const ANDROID: Row[] = [
  ['PROD_KVLN_ANDROID_ENV', karvellonProduction, 'prod'],
  ['PROD_QUELVANTROPE_ANDROID_ENV', quelvantropeProduction, 'prod'],
  ['STG_KVLN_ANDROID_ENV', `${karvellonProduction}.test`, 'stg'],
  ['STG_QUELVANTROPE_ANDROID_ENV', `${quelvantropeProduction}.test`, 'stg'],
  ['TEST_KVLN_ANDROID_ENV', `${karvellonProduction}.newtest`, 'test'],
  ['TEST_QUELVANTROPE_ANDROID_ENV', `${quelvantropeProduction}.newtest`, 'test'],
  ['DEV_ANDROID_ENV', `${karvellonProduction}.dev`, 'dev'],
  ...development('ANDROID', karvellonProduction),
];

/**
 * The production rows use the same identifiers as ANDROID, the others build on the iOS bases. The
 * ending .test stands for test here, but for stg in ANDROID.
 */
const IOS: Row[] = [
  ['PROD_KVLN_IOS_ENV', karvellonProduction, 'prod'],
  ['PROD_QUELVANTROPE_IOS_ENV', quelvantropeProduction, 'prod'],
  ['STG_KVLN_IOS_ENV', `${karvellonIosBase}.staging`, 'stg'],
  ['STG_QUELVANTROPE_IOS_ENV', `${quelvantropeIosBase}.staging`, 'stg'],
  ['TEST_KVLN_IOS_ENV', `${karvellonIosBase}.test`, 'test'],
  ['TEST_QUELVANTROPE_IOS_ENV', `${quelvantropeIosBase}.test`, 'test'],
  ['DEV_IOS_ENV', `${karvellonIosBase}.dev`, 'dev'],
  ...development('IOS', karvellonIosBase),
];

/** Every application identifier that has an environment of its own. */
export const ENVS: Record<string, string> = Object.fromEntries(
  [...ANDROID, ...IOS].map(([key, identifier]) => [key, identifier]),
);

/** The same ending can mean another environment on the other platform. */
export const environmentOf = (identifier: string, onIOS: boolean): EnvironmentName =>
  (onIOS ? IOS : ANDROID).find(([, own]) => own === identifier.trim())?.[2] ?? 'test';
