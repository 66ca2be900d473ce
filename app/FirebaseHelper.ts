import { realtimeApp, realtimeDatabase } from '@common/platform/realtimeDatabase';
import type { FirebaseApp } from 'firebase/app';
import {
  initializeAuth,
  inMemoryPersistence,
  onAuthStateChanged,
  signInWithCustomToken,
  signOut,
  type User,
} from 'firebase/auth';
import { useEffect } from 'react';

/** The realtime database with its own sign-in. All of them share one app. */
export const createFirebaseHelper = () => {
  const app = realtimeApp();
  const auth = initializeAuth(app, { persistence: inMemoryPersistence });
  let user: User | null = null;
  let instance: FirebaseApp | undefined;

  return {
    databaseInstance: realtimeDatabase(),
    getInstance: () => {
      if (!instance) {
        instance = app;
        onAuthStateChanged(auth, (changed) => {
          user = changed;
        });
      }
      return instance;
    },
    loginWithCustomToken: async (token: string) => {
      try {
        return await signInWithCustomToken(auth, token);
      } catch (error) {
        console.log('error ', error);
      }
    },
    logout: async () => {
      if (user) await signOut(auth);
    },
  };
};

/** Sets the realtime database up once the first screen stands. */
export const FirebaseHelper = () => {
  useEffect(() => {
    try {
      createFirebaseHelper().getInstance();
    } catch (error) {
      console.warn('The realtime database is not set up', error);
    }
  }, []);
  return null;
};
