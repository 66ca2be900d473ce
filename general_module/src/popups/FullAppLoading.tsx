/*
 * Draws a loading layer for as long as the store says the app is loading.
 */
import { useAppSelector } from '@common/state/store';
import { selectIsAppLoading } from '../core/appSlice';
import { LoadingLayer } from '../ui/Placeholder';

export const FullAppLoading = () =>
  useAppSelector(selectIsAppLoading) ? <LoadingLayer testID="general_loading" /> : null;
