/*
 * Checks that two helpers share one Firebase app and database, and that logout resolves quietly
 * while nobody is signed in.
 */
import { getApps } from 'firebase/app';
import { createFirebaseHelper } from './FirebaseHelper';

test('two mounts of the root view share one app', async () => {
  const first = createFirebaseHelper();
  const second = createFirebaseHelper();
  expect(first.getInstance()).toBe(second.getInstance());
  expect(getApps()).toHaveLength(1);
  expect(first.databaseInstance).toBe(second.databaseInstance);
  await expect(first.logout()).resolves.toBeUndefined();
});
