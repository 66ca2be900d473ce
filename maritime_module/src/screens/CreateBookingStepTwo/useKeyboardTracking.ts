import { useAppDispatch } from '@common/state/store';
import { setKeyboardAttr } from '@maritime/state/app/appSlice';
import { useEffect } from 'react';
import { Keyboard } from 'react-native';

/** Tells the commodity list how much room the keyboard leaves it. */
export const useKeyboardTracking = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    let lastHeight = 0;
    const report = (height: number, endPointY = 0) => {
      if (height === lastHeight) return;
      lastHeight = height;
      dispatch(setKeyboardAttr({ height, endPointY }));
    };
    const listeners = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates: end }) =>
        report(end.height, end.screenY),
      ),
      // On iOS a hidden keyboard still has its height.
      Keyboard.addListener('keyboardDidHide', (event) => report(0, event?.endCoordinates?.screenY)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
      // The keyboard goes with the screen, and nobody is left to hear of it.
      report(0);
    };
  }, [dispatch]);
};
