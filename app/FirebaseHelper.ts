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

const setUp = () => {
  try {
    createFirebaseHelper().getInstance();
  } catch (error) {
    console.warn('The realtime database is not set up', error);
  }
};

// The client is big, and the first screen goes first. A listener that comes sooner loads it itself.
const AFTER_START = 5000;

/** Sets the realtime database up once the start is over. */
export const FirebaseHelper = () => {
  useEffect(() => {
    const timer = setTimeout(setUp, AFTER_START);
    return () => clearTimeout(timer);
  }, []);
  return null;
};
