import { isRecord } from '@common/api/replies';
import { NativeFunction } from '@common/host/NativeFunction';
import { tellHost } from '@common/platform/hostModules';
import { isIOS } from '@common/platform/os';
import { switchAccountAction } from '@common/state/actions';
import { createAppThunk } from '@common/state/store';
import type { Id, UserInfo } from '@common/state/types';
import { isSameId } from '@common/utils/isSameId';
import { withBearer } from './launchProps';

type Answer = (answer: unknown) => void;

const call = (operation: string, ...args: unknown[]) => tellHost('HostBridge', operation, ...args);

/** What the app shell asks of the host. Answers come later, as JSON text or as records. */
export const AppHostBridge = {
  exitRN: () => call('exitRN'),
  getUserInfo: (answer: Answer) => call('getUserInfo', answer),
  getAllSettings: (answer: Answer) => call('getAllSettings', answer),
  getCachedServiceType: (answer: Answer) => call('getCachedServiceType', answer),
  getCachedGeocode: (answer: Answer) => call('getCachedGeocode', answer),
  openHotlineLiveChat: () => call('openHotlineLiveChat'),
  initFrontPageCompleted: () => {
    if (!isIOS) call('initFrontPageCompleted');
  },
  showLoginScreen: NativeFunction.showLoginScreen,
  generateHeaderForApi: (answer: Answer) => {
    if (!isIOS) call('generateHeaderForApi', answer);
  },
};

/** iOS gives the record, bare or under `user`; Android gives JSON text. */
export const getUserInfoByPlatform = (answer: unknown): unknown => {
  if (isIOS) return (isRecord(answer) && answer.user) || answer;
  try {
    return JSON.parse(answer as string);
  } catch {
    return answer;
  }
};

export type CompanySwitch = { company_id?: Id | null; token: string };

/** The signed-in customer acts for another company, or as a private person. */
export const switchCompany = createAppThunk(
  'USER/SWITCH_COMPANY',
  ({ company_id, token }: CompanySwitch, { getState, dispatch, rejectWithValue }) => {
    const { user } = getState();
    const id = Number(company_id ?? 0);
    const employer = user.employs?.find(({ company }) => isSameId(company?.id, id));
    if (id !== 0 && !employer) {
      // Also what is no number: it must not fall back to the personal account.
      console.log('The customer does not belong to this company');
      return rejectWithValue({ message: 'Unknown company' });
    }

    const company = id === 0 ? null : { ...employer?.company, id };
    dispatch(switchAccountAction({ company_id }));
    return { ...user, company, access_token: withBearer(token) } satisfies UserInfo;
  },
);
