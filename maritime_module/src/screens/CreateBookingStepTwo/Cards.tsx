import { useAppDispatch } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { KeyboardAwareScrollView } from '@common/ui/KeyboardAwareScrollView';
import { SCREEN_HEIGHT } from '@common/ui/sizes';
import { useEditFields } from '@maritime/state/bookingDetail/editHooks';
import { addGoodItem } from '@maritime/state/createBooking/createBookingSlice';
import { selectItemCount } from '@maritime/state/createBooking/selectors';
import { useSelector } from '@maritime/state/hooks';
import { selectVeskSettings } from '@maritime/state/serverConfig/selectors';
import { CargoSummary } from '@maritime/ui/booking/CargoSummary';
import { MaritimeColors } from '@maritime/ui/colors';
import range from 'lodash/range';
import sum from 'lodash/sum';
import { type ComponentRef, type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AddNewButton } from './AddNewButton';
import { CARD_MARGIN } from './fields/layout';
import { GoodItem } from './GoodItem';
import type { CardList } from './StepTwoContext';
import { useTimers } from './useTimers';

const SCROLL_AFTER_MS = 300;
/** Between a focused field and the keyboard: the bar with Next, and the field's message. */
const ROOM_FOR_BAR = 110;
/** No more than the header, the bar and the shortest card take together. */
const CARD_AND_BARS = 760;

const countItems: AppThunk<number> = (_, getState) => selectItemCount(getState().maritime);

const addPackage: AppThunk = (dispatch, getState) => {
  const settings = selectVeskSettings(getState().maritime);
  dispatch(
    addGoodItem({
      defaultCommodity: settings.default_commodity,
      defaultTypeUnit: settings.default_package_unit,
    }),
  );
};

/** All cards are drawn, however many: a field marks its error only while it is. */
export const Cards = ({ ref }: { ref: Ref<CardList> }) => {
  const dispatch = useAppDispatch();
  const later = useTimers();
  const count = useSelector(selectItemCount);
  const editData = useEditFields();
  const list = useRef<ComponentRef<typeof KeyboardAwareScrollView>>(null);
  // Heights, not places: a browser doesn't tell of a card that has only moved.
  const summaryHeight = useRef(0);
  const cardHeights = useRef<(number | undefined)[]>([]);

  const scrollToIndex: CardList['scrollToIndex'] = (target) => {
    const attempt = () => {
      const { index, animated } = target;
      if (index >= dispatch(countItems)) return;
      const heights = range(index + 1).map((position) => cardHeights.current[position]);
      if (heights.includes(undefined)) return later(attempt, SCROLL_AFTER_MS);
      list.current?.scrollTo({ y: summaryHeight.current + sum(heights.slice(0, -1)), animated });
    };
    attempt();
  };
  useImperativeHandle(ref, () => ({ scrollToIndex }));

  const scrollToEnd = () => {
    const index = dispatch(countItems) - 1;
    later(() => scrollToIndex({ index, animated: true }), SCROLL_AFTER_MS);
  };
  const add = () => {
    dispatch(addPackage);
    scrollToEnd();
  };

  const isSeveral = count > 1;
  return (
    <KeyboardAwareScrollView
      ref={list}
      bottomOffset={ROOM_FOR_BAR}
      // Next hides the keyboard while it scrolls to a card.
      disableScrollOnKeyboardHide
      showsVerticalScrollIndicator={false}
      style={styles.list}
      testID="packageList"
    >
      <View
        onLayout={({ nativeEvent }) => {
          summaryHeight.current = nativeEvent.layout.height;
        }}
      >
        {isSeveral && <CargoSummary step={2} />}
      </View>
      {range(count).map((index) => (
        <View
          key={index}
          onLayout={({ nativeEvent: { layout } }) => {
            // A browser gives no height to what lies under another screen.
            if (layout.height) cardHeights.current[index] = layout.height;
          }}
          testID={`packageRow_${index}`}
        >
          <GoodItem
            index={index}
            canDelete={isSeveral}
            scrollToEnd={scrollToEnd}
            editData={editData}
          />
        </View>
      ))}
      <View style={[styles.footer, isSeveral && styles.roomToScroll]}>
        <AddNewButton onPress={add} />
      </View>
    </KeyboardAwareScrollView>
  );
};

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: MaritimeColors.whiteSix },
  footer: { paddingBottom: CARD_MARGIN },
  // The commodity list opens where its field is with the card at the top: the last card, too.
  roomToScroll: { minHeight: Math.max(0, SCREEN_HEIGHT - CARD_AND_BARS) },
});
