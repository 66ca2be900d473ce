/*
 * Chooses the background of step one and passes the drag callbacks on to the map; the picture has
 * no use for them.
 */
import { useAppDispatch } from '@common/state/store';
import { Image } from '@common/ui/Image';
import { useSelector } from '@maritime/state/hooks';
import { fetchBackgroundImage } from '@maritime/state/serverConfig/operations';
import { selectBackgroundImage } from '@maritime/state/serverConfig/selectors';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { RouteMap, type RouteMapProps } from './RouteMap';

/** What lies behind the sheet: the route's map, or else the server's picture. */
export const MapWrapper = ({ renderMap, ...drags }: RouteMapProps & { renderMap: boolean }) => {
  const dispatch = useAppDispatch();
  const uri = useSelector(selectBackgroundImage);
  // Runs on mount even while the map is shown, since the map can be switched off later and the
  // picture is needed then.
  useEffect(() => {
    dispatch(fetchBackgroundImage());
  }, [dispatch]);

  return renderMap ? (
    <RouteMap {...drags} />
  ) : (
    <Image source={{ uri }} caching="immutable" style={StyleSheet.absoluteFill} />
  );
};
