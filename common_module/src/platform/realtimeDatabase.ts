import { env } from '@common/env';
import { getApp, getApps, initializeApp } from 'firebase/app';
import { getDatabase } from 'firebase/database';

/** The realtime client's one app, made when it is first needed. */
export const realtimeApp = () =>
  getApps().length > 0 ? getApp() : initializeApp(env.FIREBASE_CONFIG);

export const realtimeDatabase = () => getDatabase(realtimeApp());
