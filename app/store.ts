/*
 * Builds the Redux store from the modules' reducers, the user and the settings, and starts the
 * modules' sagas. Of the middleware added here, `requestHeaders` sees an action first and
 * `unstoredAnswers` last, right around the reducers whose errors it catches. Importing this
 * creates the store and hands it to the common module and the HTTP client.
 */
import { Axios } from '@common/api/httpClient';
import { customMiddleware } from '@common/state/customMiddleware';
import { persistence } from '@common/state/persistence';
import { setStore } from '@common/state/store';
import type { AppStore } from '@common/state/types';
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { persistReducer, persistStore } from 'redux-persist';
import createSagaMiddleware from 'redux-saga';
import { all, spawn } from 'redux-saga/effects';
import { moduleHandler } from './registry';
import { forgetCustomer } from './session';
import { requestHeaders } from './state/requestHeaders';
import { settingReducer } from './state/settingSlice';
import { unstoredAnswers } from './state/unstoredAnswers';
import { userReducer } from './state/userSlice';

export const createRootStore = (): AppStore => {
  const workflows = createSagaMiddleware();
  const store = configureStore({
    reducer: combineReducers({
      ...moduleHandler.getReducers(),
      user: userReducer,
      setting: persistReducer(persistence('setting', 'mapStyles'), settingReducer),
    }),
    // State holds functions: the retries of popups, for example.
    middleware: (standard) =>
      standard({ immutableCheck: false, serializableCheck: false }).concat(
        requestHeaders,
        forgetCustomer,
        workflows,
        customMiddleware,
        unstoredAnswers,
      ),
    devTools: false,
  });

  // The saga middleware can run a workflow only once the store has been created with it. `spawn`
  // detaches the workflows, so one that fails doesn't cancel the others.
  workflows.run(function* () {
    yield all(moduleHandler.getSagas().map((workflow) => spawn(workflow)));
  });
  return store;
};

/** The one store. It stands before any launch value is read, and outlives the root view. */
export const rootStore = createRootStore();
setStore(rootStore);
Axios.setStore(rootStore);

/**
 * Starts reading the kept map styles back; that ends later, so the first state may still lack
 * them.
 */
export const persistor = persistStore(rootStore);
