/*
 * Lays out the package step: header, scrolling cards, and a bar with Next that stays above the
 * keyboard. On opening it starts loading the lists and settings the cards draw on, and tracks the
 * keyboard. The refs to the card list and the header height are shared through context, so that
 * parts deep in a card can reach them without props. Next uses the same list ref to scroll to a
 * failing card, and to learn whether the screen is still there.
 */
import { useAppDispatch } from '@common/state/store';
import { ImagePicker } from '@common/ui/ImagePicker';
import { AboveKeyboard } from '@common/ui/KeyboardAwareScrollView';
import { useBookingNavigation } from '@maritime/core/navigation';
import { resetItemErrors } from '@maritime/state/createBooking/createBookingSlice';
import { useEditMode } from '@maritime/state/createBooking/hooks';
import { getPopupAreaBySectionThunk } from '@maritime/state/createBooking/operations';
import {
  useLoadAdditionalService,
  useLoadCommodities,
  useLoadHandlingUnits,
  useLoadMissingSettings,
} from '@maritime/state/serverConfig/hooks';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { HeaderBooking } from '@maritime/ui/HeaderBooking';
import { MainBtn } from '@maritime/ui/MainBtn';
import { useEffect, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ChoosePicker } from './attachments/ChoosePicker';
import { Cards } from './Cards';
import { INPUT_SPACING } from './fields/layout';
import { NextStepButton } from './NextStepButton';
import { type CardList, StepTwoContext } from './StepTwoContext';
import { useKeyboardTracking } from './useKeyboardTracking';

/**
 * Entering the step again sooner than this would let the pending reset wipe marks set on the new
 * screen.
 */
const CLEAR_ERRORS_AFTER_MS = 200;
/**
 * Added to the safe area at the bottom: an inset of 34 gives 46.
 */
const BAR_PADDING = 12;

/** The customer describes the cargo, a card for each package. */
export const BookingStepTwo = () => {
  const dispatch = useAppDispatch();
  const navigation = useBookingNavigation();
  const { bottom } = useSafeAreaInsets();
  const isEditing = useEditMode();
  const scrollRef = useRef<CardList>(null);
  const headerHeightRef = useRef(0);
  // One object for the life of the screen. A new one on each draw would redraw whatever reads the
  // context.
  const shared = useMemo(() => ({ scrollRef, headerHeightRef }), []);

  useLoadHandlingUnits();
  useLoadAdditionalService();
  useLoadCommodities();
  useLoadMissingSettings();
  useKeyboardTracking();
  useEffect(() => {
    // A rejected thunk still resolves its promise; unwrap turns that into a rejection the catch
    // can see. A failure is logged and the step stays usable.
    dispatch(getPopupAreaBySectionThunk())
      .unwrap()
      .catch((error) => console.warn('getPopupAreaBySectionThunk error:', error));
  }, [dispatch]);

  const goBack = () => {
    navigation.goBack();
    // Outlives the screen, whose marks stay while it slides away.
    setTimeout(() => dispatch(resetItemErrors()), CLEAR_ERRORS_AFTER_MS);
  };

  return (
    <StepTwoContext value={shared}>
      <View style={styles.screen}>
        <HeaderBooking
          step={2}
          onBack={goBack}
          onLayout={({ nativeEvent }) => {
            // Kept in a ref, so a new height causes no redraw; readers must take it when they need
            // it.
            headerHeightRef.current = nativeEvent.layout.height;
          }}
        />
        <Cards ref={scrollRef} />
        <AboveKeyboard>
          <View style={[styles.bar, { paddingBottom: BAR_PADDING + bottom }]}>
            {isEditing && (
              <MainBtn title={translate('back')} onPress={goBack} testID="btnBackStepTwo" />
            )}
            <NextStepButton scrollRef={scrollRef} />
          </View>
        </AboveKeyboard>
        <ChoosePicker />
        <ImagePicker />
      </View>
    </StepTwoContext>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MaritimeColors.white },
  bar: {
    flexDirection: 'row',
    paddingTop: BAR_PADDING,
    paddingHorizontal: INPUT_SPACING,
    borderTopWidth: 1,
    borderTopColor: MaritimeColors.whiteTwo,
    backgroundColor: MaritimeColors.white,
  },
});
