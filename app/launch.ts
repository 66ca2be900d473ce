import { answer, shown } from '@common/api/read';
import { i18nInstance } from '@common/i18n/translate';
import { Modules } from '@common/navigation/routes';
import { isIOS } from '@common/platform/os';
import { redrawViews } from '@common/platform/redraw';
import {
  logoutAction,
  setAppHeader,
  updateAppCountryCode,
  updateAppCurrentAreaId,
} from '@common/state/actions';
import { readHeader, readSettings } from '@common/state/answers';
import { globalVariableService } from '@common/state/globalVariables';
import { getStore } from '@common/state/store';
import type { AppHeader, AppThunk } from '@common/state/types';
import { services as servicesOfArea } from '@vehicle/core/services';
import { setServiceList } from '@vehicle/features/createBooking/state/firstStepSlice';
import { useEffect } from 'react';
import { AppHostBridge } from './AppHostBridge';
import { firstRoute, type Launch, readRecord, withBearer } from './launchProps';
import { latestAccount, parseUserToken } from './session';
import { setInitData } from './state/settingSlice';

/** Nobody hears the host while no view stands: headers without a token tell of a sign-out since. */
const followSignOut =
  (header?: AppHeader): AppThunk =>
  (dispatch, getState) => {
    const isSignedOut = header?.['Accept-Language'] && !header.Authorization;
    if (isSignedOut && getState().user.id) dispatch(logoutAction());
  };

/** Gives requests their headers, once, before the first screen can ask for anything. */
export const installHeader =
  ({ header }: Launch): AppThunk =>
  (dispatch, getState) => {
    dispatch(followSignOut(header));
    // Android's host is asked for them below. Until it answers, a signed-in customer keeps her token:
    // the first screen's requests would be refused, and she would be asked to sign in.
    const token = header || isIOS ? header?.Authorization : getState().user.access_token;
    dispatch(setAppHeader({ ...header, Authorization: withBearer(token) }));
    if (header) return;
    const readToken = () => getState().setting.appHeader.Authorization;
    const { user } = getState();
    const kept = readToken();
    const isSameAccount = latestAccount.watch();
    AppHostBridge.generateHeaderForApi((answer) => {
      const given = readHeader(readRecord(answer));
      // Whom the host has named meanwhile is signed in, whatever this answer leaves out. And one who
      // came to change a forgotten password needs the token that came with her.
      const isUntouched = getState().user === user && readToken() === kept;
      if (isUntouched) dispatch(followSignOut(given));
      const { Authorization, ...others } = given ?? {};
      const token = withBearer(Authorization);
      // Another account's requests must not go out in the name of the former one. Nor does the token
      // that was kept outlive an answer without any.
      const isUpToDate = isSameAccount() && (token || isUntouched);
      dispatch(setAppHeader({ ...others, ...(isUpToDate && { Authorization: token }) }));
    });
  };

const readApplied = () => `${i18nInstance.language} ${globalVariableService.getIsTurnOnFP()}`;

/** The language and the front-page switch, for all code that runs outside the store. */
export const applyLaunch = (launch: Launch) => {
  const before = readApplied();
  const language = launch.header?.['Accept-Language'] || 'en';
  if (firstRoute(launch) !== Modules.USER_PROFILE_MODULE) {
    globalVariableService.setIsTurnOnFP(Boolean(launch.setting.turn_on_front_page));
    globalVariableService.setAppLanguage(language.toLowerCase());
  }
  if (i18nInstance.language !== language) i18nInstance.changeLanguage(language);
  if (readApplied() !== before) redrawViews();
};

/** What the host answered. When nothing in it can be read, what is known has to stay. */
const readAnswer = <Answer extends object>(answer: unknown) => {
  const record = readRecord<Answer>(answer);
  return record && Object.keys(record).length > 0 ? record : undefined;
};

const readServices = answer('cached services', shown(servicesOfArea));
const loadServiceType = () =>
  AppHostBridge.getCachedServiceType((answer) => {
    const services = readServices(readAnswer(answer));
    if (!services) return;
    const { dispatch } = getStore();
    dispatch(updateAppCurrentAreaId(services.area_id));
    dispatch(updateAppCountryCode(services.country_code));
    dispatch(setServiceList(services));
  });

const loadSettings = (launch: Launch) =>
  AppHostBridge.getAllSettings((answer) => {
    const { dispatch, getState } = getStore();
    const serverConfig = readSettings(readAnswer(answer)) ?? getState().setting.serverConfig;
    const isPortalFirst = firstRoute(launch) === Modules.PORTAL_MODULE;
    dispatch(
      setInitData({ serverConfig, frontPage: isPortalFirst ? launch.setting.front_page : null }),
    );
  });

/** An answer from before a sign-out or a new account would undo that: the host is asked anew. */
const askForUser = () => {
  const isSameAccount = latestAccount.watch();
  AppHostBridge.getUserInfo((answer) => (isSameAccount() ? parseUserToken(answer) : askForUser()));
};

/** Follows the host for as long as the root view stands. `drawing` is new whenever that is drawn. */
export const useLaunch = (launch: Launch, drawing: unknown) => {
  // At every drawing of the root view: the host may have new launch values, or another customer.
  useEffect(() => {
    applyLaunch(launch);
    askForUser();
  }, [launch, drawing]);

  useEffect(() => {
    console.log(`======== PUSHED FROM NATIVE: ${firstRoute(launch)} =======`);
    loadServiceType();
    loadSettings(launch);
    return () => console.log(`======== REMOVED FROM NATIVE: ${firstRoute(launch)} =======`);
  }, []);
};
