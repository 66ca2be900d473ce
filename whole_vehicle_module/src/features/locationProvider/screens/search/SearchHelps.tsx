/*
 * Forms the foot of the result list, with an option to fetch more suggestions and one to pin the
 * address on the map. The first reads the device position, then repeats the search for the current
 * text near that point and replaces the suggestions in the shared context. The second only
 * switches the screen to the map. Both report to analytics, the first just for bookings without
 * lclData.
 */
import { CommonMoengage } from '@common/analytics/moengage';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { checkNetworkToShowPopup } from '@vehicle/core/network';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { type RefObject, useState } from 'react';
import { type ImageRequireSource, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useLocationProviderScreenParams, useLocationProviderValues } from '../../LocationContext';
import { getAddressAutocomplete, getDevicePosition } from '../../search';
import { getTrackedStop } from '../../useLocationProviderBack';
import { WaitingImage } from '../Waiting';
import { toNearPoint } from './nearPoint';
import { useTextSearchingValues } from './TextSearchingProvider';

/**
 * Leave isWaiting out for an option that acts at once; it then counts as false.
 */
type OptionProps = {
  icon: ImageRequireSource;
  isWaiting?: boolean;
  text: string;
  onPress: () => void;
  testID: string;
};

const Option = ({ icon, isWaiting = false, text, onPress, testID }: OptionProps) => (
  <TouchableOpacity
    onPress={onPress}
    accessibilityRole="button"
    style={styles.option}
    testID={testID}
  >
    <WaitingImage
      isWaiting={isWaiting}
      source={icon}
      tintColor={Colors.lightBlack}
      resizeMode="contain"
      style={styles.optionIcon}
    />
    <NormalText size={12} color={Colors.lightBlack80Opacity} style={styles.optionText}>
      {text}
    </NormalText>
  </TouchableOpacity>
);

/**
 * The text comes as a ref, so this component needn't render on each keystroke and still reads the
 * latest text on a press.
 */
type SearchHelpsProps = { canShowMore: boolean; currentTextRef: RefObject<string> };

/** Ways on for a customer whose address isn't in the list. */
export const SearchHelps = ({ canShowMore, currentTextRef }: SearchHelpsProps) => {
  const params = useLocationProviderScreenParams();
  const { lclData, toggleShowMap } = useLocationProviderValues();
  const { updateAutocompletes } = useTextSearchingValues();
  const dispatch = useAppDispatch();
  // More results need the server's setting as well as the flag in the location provider's state.
  // The list adds a third condition with canShowMore.
  const hasMore = useAppSelector(
    ({ setting, vehicle }) =>
      Boolean(setting.serverConfig.show_more_autocomplete_result) &&
      vehicle.locationProvider.showMoreHelp,
  );

  // Covers only the reading of the position; the request for suggestions that follows carries its
  // own isLoading flag.
  const [isLocating, setLocating] = useState(false);

  const onShowMorePress = async () => {
    const { isLostConnection } = await checkNetworkToShowPopup(onShowMorePress);
    if (isLostConnection) return;
    // Read once, after the network check, so that analytics and the request use the same text even
    // if the box changes during the wait.
    const input = currentTextRef.current;
    if (!lclData) CommonMoengage.trackGetGoogleResults({ value: input, ...getTrackedStop(params) });
    setLocating(true);
    const answer = await dispatch(getDevicePosition()).unwrap();
    // Comes before the check of the answer, so that the waiting sign ends in both cases.
    setLocating(false);
    // Typed on meanwhile: there will be other suggestions.
    if (!answer) return;
    const places = await dispatch(
      getAddressAutocomplete({
        input,
        currentLocation: toNearPoint(answer.position),
        isShowMore: true,
        isLoading: true,
        isLCL: Boolean(lclData),
      }),
    ).unwrap();
    if (places) updateAutocompletes(places);
  };

  // The map covers bookings with and without lclData alike; only the product name sent to
  // analytics differs.
  const openPinMap = () => {
    toggleShowMap(true);
    CommonMoengage.trackOpenMapOrClearLocation({
      product: lclData ? 'LCL' : 'FTL',
      isClear: false,
      ...getTrackedStop(params),
    });
  };

  // The divider belongs to the first option and goes with it. Pinning on the map is offered in any
  // case, even when the list is empty.
  return (
    <View style={styles.helps}>
      <NormalText medium size={14} color={Colors.lightBlack} style={styles.heading}>
        {translate('textDontSeeYourAddress')}
      </NormalText>
      {canShowMore && hasMore && (
        <>
          <Option
            icon={Images.helpShowMoreIcon}
            isWaiting={isLocating}
            text={translate('showMoreAddressResult')}
            onPress={onShowMorePress}
            testID="btn_show_more_results"
          />
          <View style={styles.divider} />
        </>
      )}
      <Option
        icon={Images.chooseFromMapIcon}
        text={translate('textPinYouAddressOnMap')}
        onPress={openPinMap}
        testID="btn_pin_on_map"
      />
    </View>
  );
};

/**
 * The block grows to fill the footer, so that its white background reaches the bottom under a
 * short list.
 */
const styles = StyleSheet.create({
  helps: { flexGrow: 1, paddingTop: 14, backgroundColor: Colors.white },
  heading: { paddingHorizontal: 12, paddingBottom: 4 },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: 12,
    paddingVertical: 8,
    gap: 10,
  },
  optionIcon: { width: 16, height: 16 },
  optionText: { flex: 1 },
  divider: { height: 1, marginHorizontal: 12, backgroundColor: Colors.whiteFive },
});
