/*
 * Draws the error sheet for a place and carries out what its buttons offer. The request is turned
 * into a kind, and the kind's entry in OSA_KINDS gives the icon, the texts and the buttons. The
 * handlers then branch on the same kind: they close the sheet, open another route or dispatch a
 * thunk that reads the first step's state. Where the place goes after closing is left to the
 * `close` that the parent passes in.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { openRoute } from '@common/navigation/navigation';
import { CREATE_STACK, Modules } from '@common/navigation/routes';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import type { AppThunk } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { IconBadge } from '@common/ui/IconBadge';
import { Image } from '@common/ui/Image';
import { shadowStyle } from '@common/ui/sizes';
import { NormalText } from '@common/ui/Text';
import type { OsaModalRequest } from '@vehicle/core/types';
import { setTimeTypeSelected } from '@vehicle/features/createBooking/state/firstStepSlice';
import { leaveStepOne } from '@vehicle/features/createBooking/steps/openStepTwo';
import { getMapLinkUrl } from '@vehicle/features/createBooking/stops/mapLink';
import { reChoosePickupTime } from '@vehicle/features/createBooking/time/datePicker';
import {
  getMinPickupTime,
  getQuickPickupTime,
  isValidBookingTime,
} from '@vehicle/features/createBooking/time/pickupTime';
import { translate } from '@vehicle/translate';
import { Button } from '@vehicle/ui/Button';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { kindOf, OSA_KINDS } from './osaKinds';

const { SCHEDULE } = FTL_TIME_TYPE;
/** The sheet has to go before the time chooser comes. */
const CHOOSER_DELAY = 300;

type BottomErrorContentProps = {
  /**
   * Comes from the parent, which may go on passing it for a while after the sheet has begun to
   * hide.
   */
  request: OsaModalRequest;
  /** With `isPlaceReturned` the place goes back to the screen that opened the address picker. */
  close: (isPlaceReturned?: boolean) => void;
  /** Only on the address picker. */
  showMap?: boolean;
  /**
   * Its absence also removes the map link for an address that is not recognised, as there is no
   * map to switch to.
   */
  toggleShowMap?: (isShown: boolean) => void;
};

/** Schedules a quick choice at the time that it stands for. Otherwise a time has to be chosen. */
const changeToSchedule =
  (onChange: () => void): AppThunk =>
  (dispatch, getState) => {
    // Both are read when the button is pressed, not when the sheet was drawn.
    const { vehicleSelected, timeTypeSelected } = getState().vehicle.firstStep;
    // Without a vehicle or a time type `onChange` isn't called either, so the sheet stays open.
    if (!vehicleSelected || !timeTypeSelected) return;
    // At 08:00 a quick choice of 60 minutes gives 09:00. If that is not before the earliest pickup
    // for a scheduled booking, it is stored as an ISO string and no chooser opens.
    const time = getQuickPickupTime(timeTypeSelected.quickChoice);
    if (isValidBookingTime(time.getTime(), getMinPickupTime(SCHEDULE, vehicleSelected.settings))) {
      const pickupTime = time.toISOString();
      dispatch(setTimeTypeSelected({ type: SCHEDULE, displayType: SCHEDULE, pickupTime }));
    } else {
      // The time type stays as it was until the customer has chosen; here the chooser is merely
      // asked for.
      setTimeout(() => dispatch(reChoosePickupTime(SCHEDULE)), CHOOSER_DELAY);
    }
    // Runs in both cases and before the delayed chooser, so the sheet closes and the place is
    // handed over without waiting for a time.
    onChange();
  };

/** Takes up Next where the sheet has interrupted it. */
const goOn: AppThunk = (dispatch, getState) =>
  void dispatch(leaveStepOne(getState().vehicle.firstStep));

const openFullDayPage: AppThunk = (_dispatch, getState) => {
  // The vehicle's own link wins over the general one. An empty link counts as none, and without
  // either the press does nothing.
  const { setting, vehicle } = getState();
  const uri =
    vehicle.firstStep.vehicleSelected?.full_day_megazone_blog_link ||
    setting.serverConfig.full_day_megazone_blog_link;
  if (uri) openRoute(Modules.WEB_VIEW, { uri, title: translate('outSideFullDayRadius') });
};

export const BottomErrorContent = ({
  request,
  close,
  showMap = false,
  toggleShowMap,
}: BottomErrorContentProps) => {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  // Fills the `value` slot of the description. A missing radius becomes an empty text, not the
  // word "undefined".
  const radius = useAppSelector(
    ({ setting }) => setting.serverConfig.full_day_megazone_main_radius,
  );
  const { location, locationKey, locationIndex, isPickup, isLCL } = request;
  const kind = kindOf(request);
  const look = OSA_KINDS[kind];

  // The kind must have a link, and three cases drop it: an LCL request, an unrecognised address
  // where the map is already shown or can't be, and a place outside the country. The `in` check
  // also lets TypeScript accept `look.link` further down.
  const hasLink =
    !isLCL &&
    'link' in look &&
    !(kind === 'notRecognised' && (showMap || !toggleShowMap)) &&
    !(kind === 'outsideArea' && request.isOutSideCountryErr);

  // The first two kinds close the sheet. The pages opened by the others leave the request visible
  // in the store, so the sheet is there again when the customer comes back.
  const onOSAMapService = () => {
    switch (kind) {
      case 'timeType':
        // The address picker needs to know which stop it is changing. Without a place or its key
        // the press just closes the sheet.
        if (location && locationKey) {
          openRoute(Modules.LOCATION_PROVIDER, {
            location,
            locationKey,
            from: 'FTL_FIRST_STEP',
            locationIndex,
          });
        }
        // Closed without `true`: the refused place must not go back to the screen before.
        return close();
      case 'notRecognised':
        toggleShowMap?.(true);
        return close();
      case 'fullDayRadius':
        return dispatch(openFullDayPage);
      default:
        // In practice this is the outside area, as the extended area has no link. The request's
        // country goes before that of the place.
        return openRoute(Modules.WEB_VIEW, {
          uri: getMapLinkUrl({
            countryCode: request.countryCode || location?.countryCode,
            isPickup,
          }),
          title: translate('mapOfService'),
        });
    }
  };

  const onBack = () => {
    // An LCL request closes even if its kind is the time type, because the schedule change works
    // on the first step's vehicle and time.
    if (isLCL || kind !== 'timeType') return close();
    // `true` hands the place back, since it can be used once the booking is scheduled.
    dispatch(changeToSchedule(() => close(true)));
  };

  const onProceed = () => {
    // Goes first, so that the sheet is hidden before another screen or dialog opens.
    close();
    // No place means that the sheet came up on Next and not on choosing an address, so Next is
    // what continues.
    if (!location) return dispatch(goOn);
    // A copy, so the place held in the store isn't marked. The mark travels with it to the first
    // step.
    const data = { ...location, isSkipCheckExtService: true };
    openRoute(Modules.CREATION_STACK, {
      stack: CREATE_STACK.FIRST_STEP_SCREEN,
      firstStepParams: { geoLocation: { data, key: locationKey ?? '' } },
    });
  };

  // Decides the looks too: Back is filled when it stands alone, and plain beside a filled Proceed.
  const canProceed = 'canProceed' in look;
  return (
    <View style={styles.shrink} testID="location_error">
      <IconBadge style={shadowStyle.ELEVATION_4}>
        <Image source={look.icon} resizeMode="contain" style={styles.icon} />
      </IconBadge>
      <ScrollView
        alwaysBounceVertical={false}
        style={styles.sheet}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + 30 }]}
      >
        <NormalText medium size={22} accessibilityRole="header" style={styles.text}>
          {translate(look.title)}
        </NormalText>
        <NormalText size={16} style={[styles.text, styles.description]}>
          {translate(look.text, { value: String(radius ?? '') })}
        </NormalText>
        {hasLink && (
          <Button
            title={translate(look.link)}
            onPress={onOSAMapService}
            containerStyle={[styles.button, styles.plain, styles.link]}
            textStyle={styles.plainText}
            testID="btn_location_error_link"
          />
        )}
        <View style={styles.buttons}>
          <Button
            title={translate(look.back)}
            onPress={onBack}
            containerStyle={[styles.button, styles.fill, canProceed ? styles.plain : styles.filled]}
            textStyle={canProceed ? styles.plainText : styles.filledText}
            testID="btn_location_error_back"
          />
          {canProceed && (
            <Button
              title={translate('proceed')}
              onPress={onProceed}
              containerStyle={[styles.button, styles.fill, styles.filled]}
              textStyle={styles.filledText}
              testID="btn_location_error_proceed"
            />
          )}
        </View>
      </ScrollView>
    </View>
  );
};

/**
 * `shrink` with `flexGrow: 0` makes the sheet as tall as its content, and lets it scroll when the
 * screen is too low for that.
 */
const styles = StyleSheet.create({
  shrink: { flexShrink: 1 },
  icon: { width: 40, height: 40 },
  sheet: {
    flexGrow: 0,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: Colors.white,
  },
  content: { paddingTop: 48, paddingHorizontal: 20 },
  text: { textAlign: 'center' },
  description: { marginTop: 20 },
  buttons: { flexDirection: 'row', gap: 20, marginTop: 20 },
  button: { minHeight: 50, borderRadius: 3 },
  fill: { flex: 1 },
  link: { marginTop: 20 },
  plain: { borderWidth: 1, borderColor: Colors.grayBorder, backgroundColor: Colors.white },
  plainText: { color: Colors.lightBlack },
  filled: { backgroundColor: Colors.grassTwo },
  filledText: { color: Colors.white },
});
