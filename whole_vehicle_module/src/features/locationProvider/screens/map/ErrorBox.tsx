/*
 * Shows the map's error for the selected location in one of two spots. The container renders it
 * over the map with `forLazy` and the address bar renders it below without, and each error appears
 * in just one of them.
 */
import { Colors } from '@common/ui/colors';
import { StyleSheet } from 'react-native';
import { useLocationProviderScreenParams, useLocationProviderValues } from '../../LocationContext';
import { ErrorNotice } from '../ErrorNotice';
import { getMapError } from '../locationErrors';

type ErrorBoxProps = {
  /** The map is being moved. */
  isHidden: boolean;
  /** Lies over the map's upper edge, and tells what is missing in the address. */
  forLazy?: boolean;
};

export const ErrorBox = ({ isHidden, forLazy = false }: ErrorBoxProps) => {
  const params = useLocationProviderScreenParams();
  const { selectedLocation } = useLocationProviderValues();
  const error = getMapError(selectedLocation, params);
  // Without an error `isAboveMap` is undefined, which equals neither true nor false, so both boxes
  // stay empty.
  if (isHidden || error?.isAboveMap !== forLazy) return null;
  return <ErrorNotice error={error} style={forLazy ? styles.above : styles.below} />;
};

const styles = StyleSheet.create({
  above: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    borderBottomWidth: 1,
    borderBottomColor: Colors.red_f44336,
  },
  below: { borderTopWidth: 1, borderTopColor: Colors.red_f44336 },
});
