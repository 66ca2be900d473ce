import { LoadingLayer } from '@general/ui/Placeholder';
import type { KeyView } from '../constants';
import { useMyBookings } from '../state/selectors';

/** Covers a list while the tag of one of its cards is being changed. */
export const FullListLoading = ({ keyView }: { keyView: KeyView }) =>
  useMyBookings((state) => state.fullListLoading[keyView]) ? (
    <LoadingLayer testID="full_list_loading" />
  ) : null;
