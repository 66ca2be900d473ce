import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { BookingDetailParams, MaritimeLaunchProps } from './core/navigation';
import { convertJSON } from './core/utils';
import { convertDataFromNative, initData } from './initData';
import { Stack } from './Stack';

const SET_UP_DELAY = 100;

type NavigationProps = { nativeData: MaritimeLaunchProps; onSetupCompleted: () => void };

/** Sets the module up, once, and then shows its screens. Later launch values change nothing. */
export const Navigation = ({ nativeData, onSetupCompleted }: NavigationProps) => {
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
  const [opening] = useState(nativeData);
  const [isSetUp, setIsSetUp] = useState(false);

  // Never cancelled: the loading view must come down even if the module is left meanwhile.
  const completeInitialSetup = () =>
    setTimeout(() => {
      onSetupCompleted();
      setIsSetUp(true);
    }, SET_UP_DELAY);
  const setUp = useEffectEvent(() => initData(opening, dispatch, completeInitialSetup));
  useEffect(() => setUp(), []);

  const { navigationConfig } = convertDataFromNative(opening);
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      {isSetUp && (
        <Stack
          initialScreenName={navigationConfig?.stack}
          initialScreenProps={convertJSON<BookingDetailParams>(navigationConfig?.options)}
          // Only our own lists say so, and they hand over a record.
          isOnGoingBooking={typeof opening.booking === 'object' && !!opening.booking?.isOnGoing}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Colors.white } });
