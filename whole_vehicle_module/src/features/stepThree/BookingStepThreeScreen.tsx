/*
 * Puts together the last step of a booking: a scrolling list of cards with the Confirm bar above
 * the keyboard. useConfirm joins the two, as it reaches the contacts form through a ref and gives
 * back the handlers for the bar and the form and the disableConfirm that is passed to the account
 * card. When the form finds a block incomplete, bringIntoView scrolls to it. EventWatcher sits
 * inside the list and acts on it through the same ref.
 */
import { AppFlyerUtils } from '@common/analytics/appsflyer';
import { FirebaseTracker } from '@common/analytics/firebaseTracker';
import { PINPOINT_EVENT } from '@common/analytics/pinpoint';
import { useAppDispatch } from '@common/state/store';
import { AboveKeyboard, KeyboardAwareScrollView } from '@common/ui/KeyboardAwareScrollView';
import { ScreenWrapper } from '@common/ui/ScreenWrapper';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { setScrollToTopStep3 } from '@vehicle/core/appSlice';
import { HeaderScreen } from '@vehicle/ui/HeaderScreen';
import { type ComponentRef, type RefObject, useEffect, useRef } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { checkOpenPanelEvent } from '../createBooking/reports/stepReports';
import { Bottom, Spacing } from '../stepTwo/components/Bottom';
import { BillAndSubAccount } from './components/BillAndSubAccount';
import { LocationReview } from './components/LocationReview';
import { UpdatePhoneNumber } from './components/UpdatePhoneNumber';
import { SecondTapGuard } from './confirm/SecondTapGuard';
import { useConfirm } from './confirm/useConfirm';
import { ContactsForm, type ContactsFormHandle } from './contacts/ContactsForm';
import type { Block } from './contacts/LocationBlocks';
import { PriceBreakDown } from './price/PriceBreakDown';

type List = ComponentRef<typeof KeyboardAwareScrollView>;

/** The bar, and some air between it and the field that is typed in. */
const ABOVE_BAR = 90;
const GAP = 15;

/** Draws nothing: reports that the step has been reached, and shows its top when asked to. */
const EventWatcher = ({ list }: { list: RefObject<List | null> }) => {
  const dispatch = useAppDispatch();
  const isAsked = useVehicleSelector(({ app }) => app.scrollToTopStep3);
  // The empty dependency list makes these reports go out once for each mount, not at every render.
  useEffect(() => {
    AppFlyerUtils.trackBooking3ConfirmShowsUp();
    FirebaseTracker.trackingStep2ToStep3Success();
    dispatch(checkOpenPanelEvent(PINPOINT_EVENT.STEP_2_TO_STEP_3_SUCCESS));
  }, []);
  // The flag is put back after the scroll. If it stayed true, a second request would change
  // nothing and this effect would not run again.
  useEffect(() => {
    if (!isAsked) return;
    list.current?.scrollTo({ y: 0, animated: false });
    dispatch(setScrollToTopStep3(false));
  }, [isAsked]);
  return null;
};

/** What will be booked, at what price and for whom; and Confirm. */
export const BookingStepThreeScreen = () => {
  const list = useRef<List>(null);
  // Blocks are measured against this view, so it has to exist natively. Android may flatten a view
  // that only does layout, which collapsable={false} below prevents.
  const cards = useRef<ComponentRef<typeof View>>(null);
  const contacts = useRef<ContactsFormHandle>(null);
  // The ref is still empty in the first render, because ContactsForm fills it when it mounts. It
  // can be read only later, as when Confirm is pressed.
  const { onConfirm, onSubmitForm, disableConfirm } = useConfirm(contacts);
  const bringIntoView = (block: Block) => {
    if (!cards.current) return;
    // EventWatcher draws nothing, so the cards begin at the top of the content and a top within
    // them is also a scroll offset. A block at 400 scrolls to 385, which leaves GAP above it.
    block.measureLayout(cards.current, (_left, top) => list.current?.scrollTo({ y: top - GAP }));
  };
  return (
    <ScreenWrapper>
      <HeaderScreen hasTranslate title="summary" subTitle="step3" />
      <Spacing />
      <KeyboardAwareScrollView
        ref={list}
        bottomOffset={ABOVE_BAR}
        // A browser takes any scroll for a drag, also the one that shows a field that was tapped.
        onScrollBeginDrag={Keyboard.dismiss}
        showsVerticalScrollIndicator={false}
        testID="step_three"
      >
        <EventWatcher list={list} />
        <View ref={cards} collapsable={false} style={styles.cards}>
          <UpdatePhoneNumber />
          <LocationReview />
          <PriceBreakDown />
          <ContactsForm ref={contacts} onSubmitForm={onSubmitForm} onIncomplete={bringIntoView} />
          <BillAndSubAccount disableConfirm={disableConfirm} />
        </View>
      </KeyboardAwareScrollView>
      <AboveKeyboard>
        <Bottom hideTally title="confirmBooking" onPress={onConfirm} testID="btn_confirm_booking" />
        <SecondTapGuard />
      </AboveKeyboard>
    </ScreenWrapper>
  );
};

const styles = StyleSheet.create({ cards: { paddingTop: GAP, paddingHorizontal: 10 } });
