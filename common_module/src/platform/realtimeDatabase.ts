import { env } from '@common/env';
import { getApp, getApps, initializeApp } from 'firebase/app';
import { getDatabase, onValue, ref } from 'firebase/database';

/** The realtime client's one app, made when it is first needed. */
export const realtimeApp = () =>
  getApps().length > 0 ? getApp() : initializeApp(env.FIREBASE_CONFIG);

export const realtimeDatabase = () => getDatabase(realtimeApp());

/** Features listen through `realtime/listen`, which checks the path and loads this file late. */
export const watchNode = (
  node: string,
  onChange: (value: unknown) => void,
  onError: (error: unknown) => void,
) => onValue(ref(realtimeDatabase(), node), (snapshot) => onChange(snapshot.val()), onError);
