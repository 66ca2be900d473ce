/*
 * Draws the bar at the top of the first step, with a menu or back control on the left, tabs or a
 * step title in the middle and support on the right. Which tab is active belongs to the parent,
 * which passes the value and its setter down. The booking mode, the tab setting and the unread
 * count come from the store. The mode and the front page setting decide together whether the left
 * control opens the drawer or leaves the step.
 */
import { Icons } from '@common/icons/Icons';
import { openRoute, useAppNavigation } from '@common/navigation/navigation';
import { Modules } from '@common/navigation/routes';
import { toggleFullScreenView } from '@common/state/actions';
import { globalVariableService } from '@common/state/globalVariables';
import { getStore, useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Header } from '@common/ui/Header';
import { spoken } from '@common/ui/spoken';
import { NormalText } from '@common/ui/Text';
import { Touchable } from '@common/ui/Touchable';
import { setBookingMode } from '@vehicle/core/appSlice';
import { BOOKING_MODE, type BookingMode } from '@vehicle/core/enums';
import { translate } from '@vehicle/translate';
import { HEADER_HEIGHT, HEADER_LINE } from '@vehicle/ui/layout';
import { SupportIcon } from '@vehicle/ui/SupportIcon';
import { StyleSheet, View } from 'react-native';

/** Where the front page is the way back, there is no side menu. */
const hasSideMenu = (mode: BookingMode) =>
  !globalVariableService.getIsTurnOnFP() && mode !== BOOKING_MODE.NORMAL_EDIT;

type TabProps = { title: string; isActive: boolean; onPress: () => void; testID: string };
/**
 * The active tab differs in weight, colour and border, none of which a screen reader tells, so the
 * selected state carries it there.
 */
const Tab = ({ title, isActive, onPress, testID }: TabProps) => (
  <Touchable
    accessibilityRole="tab"
    accessibilityState={{ selected: isActive }}
    onPress={onPress}
    style={[styles.tab, isActive && styles.activeTab]}
    testID={testID}
  >
    <NormalText
      size={14}
      medium={isActive}
      color={isActive ? Colors.greenSecondary : Colors.lightBlack}
      numberOfLines={1}
      adjustsFontSizeToFit
    >
      {title}
    </NormalText>
  </Touchable>
);

type FirstStepHeaderProps = {
  showWebView: boolean;
  setShowWebView: (isShown: boolean) => void;
};

/**
 * Both tabs go by the one flag, so exactly one of them is selected. Pressing the active tab sets
 * the value it already has.
 */
const TabHeader = ({ showWebView, setShowWebView }: FirstStepHeaderProps) => (
  <View style={styles.tabs} accessibilityRole="tablist">
    <Tab
      title={translate('textBookingVehicle')}
      isActive={!showWebView}
      onPress={() => setShowWebView(false)}
      testID="tab_book_vehicle"
    />
    <Tab
      title={translate('textSendCargo')}
      isActive={showWebView}
      onPress={() => setShowWebView(true)}
      testID="tab_send_cargo"
    />
  </View>
);

/**
 * Being accessible, the view is a single element to a screen reader, which speaks the step and the
 * title together.
 */
const StepHeader = ({ isEditing }: { isEditing: boolean }) => (
  <View accessible accessibilityRole="header">
    <NormalText size={13} color={Colors.gray1} style={styles.centred} {...HEADER_LINE}>
      {translate('textCurrentStepWithValue', { value: '1/3' })}
    </NormalText>
    <NormalText size={18} color={Colors.lightBlack} style={styles.centred} {...HEADER_LINE}>
      {translate(isEditing ? 'editBooking' : 'textNewBookingTitle')}
    </NormalText>
  </View>
);

export const FirstStepHeader = ({ showWebView, setShowWebView }: FirstStepHeaderProps) => {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const mode = useAppSelector(({ vehicle }) => vehicle.app.bookingMode);
  const hasTabs = useAppSelector(({ setting }) =>
    Boolean(setting.serverConfig.enable_send_cargo_tab),
  );
  // The count may be missing or a string: Number(undefined) is NaN, which is not above 0, so
  // nothing is marked as unread.
  const hasUnread = useAppSelector(({ setting }) => Number(setting.freshChatUnreadMessage) > 0);
  // An edit gets the step title even where the tabs are switched on, and FirstStepWebView draws no
  // page during an edit either.
  const isEditing = mode === BOOKING_MODE.NORMAL_EDIT;

  // Reads the mode at the press: the phone's back button keeps the first closure.
  const onBackPress = () => {
    const { bookingMode } = getStore().getState().vehicle.app;
    // Opening the drawer does not leave the step, so the press ends here and the mode stays: a
    // duplicate is still a duplicate when the drawer closes.
    if (hasSideMenu(bookingMode)) return navigation.openDrawer();
    // A duplicate gets this far only with the front page on, because without it the drawer has
    // opened instead. An edit gets here under either setting and goes back to the screen it came
    // from.
    if (bookingMode === BOOKING_MODE.DUPLICATE) openRoute(Modules.PORTAL_MODULE);
    else navigation.goBack();
    // The mode outlives this screen in the store. Left as it was, it would still say edit or
    // duplicate after the customer has gone back.
    dispatch(setBookingMode(BOOKING_MODE.CREATE));
  };
  const onCSPress = () => dispatch(toggleFullScreenView({ name: 'SUPPORT_CONTACT' }));

  return (
    <View style={styles.aboveContent}>
      <Header
        containerStyle={styles.bar}
        titleContainerStyle={styles.titleContainer}
        leftIcon={
          hasSideMenu(mode) ? (
            <View accessibilityLabel={spoken('menu')}>
              <Icons.MenuIcon fillColor={Colors.lightBlack} testID="btn_drawer" />
            </View>
          ) : undefined
        }
        onBackPress={onBackPress}
        renderTitle={
          hasTabs && !isEditing ? (
            <TabHeader showWebView={showWebView} setShowWebView={setShowWebView} />
          ) : (
            <StepHeader isEditing={isEditing} />
          )
        }
        RightIcon={<SupportIcon hasUnread={hasUnread} />}
        onRightIconPress={onCSPress}
      />
    </View>
  );
};

/**
 * An inactive tab has a transparent border as wide as the active one's, so switching recolours the
 * border without resizing the content.
 */
const styles = StyleSheet.create({
  aboveContent: { zIndex: 99 },
  bar: { height: HEADER_HEIGHT, borderBottomWidth: 0 },
  titleContainer: { paddingVertical: 0 },
  centred: { textAlign: 'center' },
  tabs: {
    flexDirection: 'row',
    alignSelf: 'stretch',
    padding: 2,
    borderRadius: 4,
    backgroundColor: Colors.whiteFour,
  },
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 36,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 4,
  },
  activeTab: { borderColor: Colors.greenSecondary, backgroundColor: Colors.grassTen },
});
