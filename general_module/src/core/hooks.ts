import { selectCompanyId } from '@common/state/business';
import { useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { createSelector } from '@reduxjs/toolkit';
import { shallowEqual } from 'react-redux';

export type GeneralState = RootState['general'];

export const useRootSelector = <Value>(selector: (state: RootState) => Value, shallow = false) =>
  useAppSelector(selector, shallow ? shallowEqual : undefined);

/** For selectors that take the module's own branch. */
export const useGeneralSelector = <Value>(selector: (state: GeneralState) => Value) =>
  useAppSelector((state) => selector(state.general));

/** A new record with equal members draws nothing again. */
export const useShallowSelector = <Value>(selector: (state: GeneralState) => Value) =>
  useAppSelector((state) => selector(state.general), shallowEqual);

export const selectUser = ({ user }: RootState) => user;

/** The language of the request headers. */
const selectLanguage = ({ setting }: RootState) => setting.appHeader['Accept-Language'];

/** The customer's business accounts, by the character codes of their names. */
export const selectBpAccounts = createSelector([({ user }: RootState) => user.employs], (employs) =>
  (employs ?? [])
    .filter((employ) => employ?.company?.id && !(Number(employ.company.id) < 1))
    .sort((one, other) => {
      const [a, b] = [one.company?.name ?? '', other.company?.name ?? ''];
      return Number(a > b) - Number(a < b);
    }),
);

export const useUser = () => useAppSelector(selectUser);
export const useLanguage = () => useAppSelector(selectLanguage);
export const useCompany = () => useAppSelector(selectCompanyId);
export const useBpAccounts = () => useAppSelector(selectBpAccounts);
