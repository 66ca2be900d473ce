/*
 * Reads the filter from the store and derives whether no search is running.
 */
import { isNoSearch } from '../state/api';
import { useMyBookings } from '../state/selectors';

export const useFilter = () => {
  const filter = useMyBookings((state) => state.filter);
  return { filter, isNoSearching: isNoSearch(filter) };
};
