import { env } from '@common/env';
import { now } from '@common/utils/now';
import { getApp, getApps, initializeApp } from 'firebase/app';
import { forceWebSockets, getDatabase, goOffline, goOnline, onValue, ref } from 'firebase/database';
import { AppState } from 'react-native';
import { onNetworkReturn } from './networkReturn';

/** After so long in the background the line may be dead without knowing it. */
const LONG_ABSENCE_MS = 30_000;

/** Left alone, the client waits up to five minutes: only a browser tells it that there is a network. */
const reconnect = () => {
  if (getApps().length === 0) return;
  const database = realtimeDatabase();
  goOffline(database);
  goOnline(database);
};

let isWatched = false;
const watchLine = () => {
  if (isWatched) return;
  isWatched = true;

  // After a cut a browser would fall back to polling, which is slower and reconnects no sooner.
  forceWebSockets();
  onNetworkReturn(reconnect);

  let leftAt: number | undefined;
  AppState.addEventListener('change', (state) => {
    if (state !== 'active') leftAt ??= now();
    else if (leftAt) {
      if (now() - leftAt > LONG_ABSENCE_MS) reconnect();
      leftAt = undefined;
    }
  });
};

const createApp = () => {
  watchLine();
  return initializeApp(env.FIREBASE_CONFIG);
};

/** The realtime client's one app, made when it is first needed. */
export const realtimeApp = () => (getApps().length > 0 ? getApp() : createApp());

export const realtimeDatabase = () => getDatabase(realtimeApp());

/** Features listen through `realtime/listen`, which checks the path and loads this file late. */
export const watchNode = (
  node: string,
  onChange: (value: unknown) => void,
  onError: (error: unknown) => void,
) => onValue(ref(realtimeDatabase(), node), (snapshot) => onChange(snapshot.val()), onError);
