/*
 * Covers the first step with a panel when the store's isShowPickupOSA flag is set, and offers ways
 * out of it. One button opens the location provider for the pickup, the other a web view with the
 * service map of the pickup's country. The panel keeps no state of its own: it goes away when the
 * flag in the store does.
 */
import { openRoute } from '@common/navigation/navigation';
import { Modules } from '@common/navigation/routes';
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { SCREEN_WIDTH, shadowStyle } from '@common/ui/sizes';
import { NormalText } from '@common/ui/Text';
import { PICKUP_KEY } from '@vehicle/features/createBooking/state/firstStepSlice';
import { getMapLinkUrl } from '@vehicle/features/createBooking/stops/mapLink';
import { translate } from '@vehicle/translate';
import { Button } from '@vehicle/ui/Button';
import { Images } from '@vehicle/ui/images';
import { MAP_Z_INDEX } from '@vehicle/ui/layout';
import { ScrollView, StyleSheet, View } from 'react-native';

/**
 * Both openers stand outside the component, as they need nothing from a render: the route and its
 * parameters are all they pass on.
 */
const enterPickup = () =>
  openRoute(Modules.LOCATION_PROVIDER, {
    locationKey: PICKUP_KEY,
    from: 'FTL_FIRST_STEP',
    locationIndex: -1,
  });

/**
 * The country comes in as an argument, so the caller has to make sure there is one before it
 * offers the map.
 */
const openMap = (countryCode: string) =>
  openRoute(Modules.WEB_VIEW, {
    title: translate('mapOfService'),
    uri: getMapLinkUrl({ isPickup: true, countryCode }),
  });

/** Stands in place of the pickers while nobody can come to the pickup. */
export const PickOSAIndicator = () => {
  const isShown = useAppSelector(({ vehicle }) => vehicle.firstStep.isShowPickupOSA);
  // Gives false when the pickup lies outside the supported countries, and the country code
  // otherwise. The map button is drawn only for a usable code, and that same check narrows the
  // type to a string for openMap.
  const country = useAppSelector(
    ({ vehicle: { firstStep } }) =>
      !firstStep.pickupLocation.isOutSideCountryErr && firstStep.pickupLocation.countryCode,
  );
  // This return comes after both selectors, because hooks must run in the same order whether the
  // panel is shown or not.
  if (!isShown) return null;
  return (
    <View style={styles.panel} testID="pickup_osa">
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
        <Image source={Images.redOSAIcon} resizeMode="contain" style={styles.icon} />
        <NormalText medium size={22} accessibilityRole="header" style={styles.title}>
          {translate('osa')}
        </NormalText>
        <NormalText size={16} style={styles.text}>
          {translate('textOSAIndicatorMsg')}
        </NormalText>
        <Button
          title={translate('btnEnterPickup')}
          onPress={enterPickup}
          containerStyle={styles.enter}
          textStyle={styles.enterText}
          testID="btn_enter_pickup"
        />
        {country && (
          <Button
            title={translate('mapOfService')}
            onPress={() => openMap(country)}
            containerStyle={styles.map}
            textStyle={styles.mapText}
            testID="btn_map_of_service"
          />
        )}
      </ScrollView>
    </View>
  );
};

/**
 * The content grows to the panel's height, so short text sits in the middle and long or enlarged
 * text scrolls. The panel is inset by 10 on each side: on a screen 390 wide it measures 370, and
 * the enter button of 350 leaves 10 free on either side.
 */
const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    top: 20,
    bottom: 20,
    left: 10,
    right: 10,
    zIndex: MAP_Z_INDEX.OVERLAY + 2,
    borderRadius: 5,
    backgroundColor: Colors.white,
    ...shadowStyle.ELEVATION_4,
  },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 20 },
  icon: { width: 120, height: 120 },
  title: { marginTop: 20, marginBottom: 8, textAlign: 'center' },
  text: { marginHorizontal: 40, textAlign: 'center' },
  enter: {
    width: SCREEN_WIDTH - 40,
    minHeight: 48,
    marginVertical: 20,
    borderRadius: 6,
    backgroundColor: Colors.grassTwo,
  },
  enterText: { color: Colors.white },
  map: { paddingHorizontal: 15, borderWidth: 1, borderColor: Colors.grayBorder },
  mapText: { fontSize: 12 },
});
