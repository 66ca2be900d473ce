import { useLinger } from '@common/utils/useLinger';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/**
 * Lies over Confirm for half a second after the step has opened: the button takes the place of the
 * former step's Next, whose second tap must not book.
 */
export const SecondTapGuard = () => {
  const isFocused = useIsFocused();
  const [isOpen, setIsOpen] = useState(false);
  useEffect(() => setIsOpen(isFocused), [isFocused]);
  const isNew = useLinger(isOpen ? undefined : true);
  return isNew ? <View collapsable={false} style={StyleSheet.absoluteFill} /> : null;
};
