import { CommonMoengage } from '@common/analytics/moengage';
import { Icons } from '@common/icons/Icons';
import { isIOS } from '@common/platform/os';
import { readPosition } from '@common/platform/position';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { FONTS } from '@common/ui/fonts';
import { noOutline } from '@common/ui/Input';
import { spoken } from '@common/ui/spoken';
import { NormalText } from '@common/ui/Text';
import { getValidCoordinate } from '@vehicle/core/addressComponents';
import { checkNetworkToShowPopup } from '@vehicle/core/network';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { type RefObject, useEffect, useRef, useState } from 'react';
import {
  StyleSheet,
  TextInput,
  type TextInputInstance,
  TouchableOpacity,
  View,
} from 'react-native';
import { useLocationProviderScreenParams, useLocationProviderValues } from '../../LocationContext';
import { searchChanged, setEmptyPlaces } from '../../locationProviderSlice';
import { getAddressAutocomplete } from '../../search';
import type { PickedLocation } from '../../types';
import { useCheckLocation } from '../../useCheckLocation';
import { getTrackedStop } from '../../useLocationProviderBack';
import { ErrorNotice } from '../ErrorNotice';
import { getSearchError } from '../locationErrors';
import { WaitingImage } from '../Waiting';
import { toNearPoint } from './nearPoint';
import { useTextSearchingValues } from './TextSearchingProvider';

/** The opening animation would stutter if the keyboard came up with it. */
const FOCUS_AFTER = isIOS ? 500 : 300;
const SEARCH_AFTER = 750;
const TOO_SHORT = 3;
const [LOWEST, HIGHEST] = [34, 66];

const isTooShort = (text: string) => text.length <= TOO_SHORT || !text.trim();
/** While one goes on where the other ends, suggestions for one suit the other as well. */
const isAkin = (one: string, other: string) => one.startsWith(other) || other.startsWith(one);

/** The stop got a contact from the phone book: its place is the same. */
const isNewContact = (earlier: PickedLocation | null, place: PickedLocation) =>
  Boolean(place.recipientPhone) &&
  place.recipientPhone !== earlier?.recipientPhone &&
  place.address === earlier?.address;

type SearchBoxProps = {
  /** Always what the box shows, for those that search for the same. */
  currentTextRef: RefObject<string>;
  showRecentlyList: () => void;
  hideRecentlyList: () => void;
};

export const SearchBox = ({
  currentTextRef,
  showRecentlyList,
  hideRecentlyList,
}: SearchBoxProps) => {
  const params = useLocationProviderScreenParams();
  const { selectedLocation, updateSelectedLocation, showMap, lclData } =
    useLocationProviderValues();
  const { autocompletes, updateAutocompletes } = useTextSearchingValues();
  const { enterSearch } = useCheckLocation();
  const dispatch = useAppDispatch();

  const input = useRef<TextInputInstance>(null);
  const nearPoint = useRef<string>(undefined);
  /** Off after the box was filled: the next change only corrects what it was filled with. */
  const isTyping = useRef(true);
  const lastSelected = useRef<PickedLocation | null>(null);
  /** What the suggestions were searched for. */
  const searchedText = useRef('');
  const [text, setText] = useState(selectedLocation?.address ?? '');
  /** The text whose suggestions are awaited, and how long the customer may still type on. */
  const [awaited, setAwaited] = useState<{ text: string; pause: number } | null>(null);
  const [textHeight, setTextHeight] = useState(0);

  const write = (next: string) => {
    currentTextRef.current = next;
    setText(next);
    setAwaited(null);
  };
  const clearSuggestions = () => {
    if (autocompletes.length) updateAutocompletes([]);
    dispatch(setEmptyPlaces(false));
  };

  useEffect(() => {
    const timer = setTimeout(() => input.current?.focus(), FOCUS_AFTER);
    readPosition().then(
      (position) => {
        nearPoint.current = toNearPoint(position);
      },
      () => undefined,
    );
    return () => clearTimeout(timer);
  }, []);

  useEffect(() => {
    const earlier = lastSelected.current;
    lastSelected.current = selectedLocation;
    if (!selectedLocation?.address || isNewContact(earlier, selectedLocation)) return;
    isTyping.current = false;
    searchedText.current = selectedLocation.address;
    write(selectedLocation.address);
  }, [selectedLocation]);

  const callGetAutocompleteApi = async (wanted: string) => {
    const { isLostConnection } = await checkNetworkToShowPopup(() =>
      setAwaited({ text: wanted, pause: 0 }),
    );
    if (isLostConnection || currentTextRef.current !== wanted) return;
    const places = await dispatch(
      getAddressAutocomplete({
        input: wanted,
        currentLocation: nearPoint.current,
        isLCL: Boolean(lclData),
      }),
    ).unwrap();
    if (!places || currentTextRef.current !== wanted) return;
    searchedText.current = wanted;
    updateAutocompletes(places);
  };
  useEffect(() => {
    if (!awaited) return;
    const timer = setTimeout(async () => {
      await callGetAutocompleteApi(awaited.text);
      setAwaited((latest) => (latest === awaited ? null : latest));
    }, awaited.pause);
    return () => clearTimeout(timer);
  }, [awaited]);

  const onSearch = (next: string) => {
    // Answers to the earlier text come too late.
    dispatch(searchChanged());
    write(next);
    if (!next) {
      clearSuggestions();
      showRecentlyList();
      isTyping.current = true;
      return;
    }
    if (!isAkin(next, searchedText.current)) {
      clearSuggestions();
      // Another address altogether, as when it is pasted, corrects nothing.
      isTyping.current = true;
    }
    if (isTyping.current) hideRecentlyList();
    if (isTooShort(next)) return;
    if (getValidCoordinate(next)) return clearSuggestions();
    if (!showMap && isTyping.current) setAwaited({ text: next, pause: SEARCH_AFTER });
    isTyping.current = true;
  };

  const onEnterSearch = async (entered: string) => {
    if (isTooShort(entered)) return;
    const { isLostConnection } = await checkNetworkToShowPopup(() => onEnterSearch(entered));
    if (isLostConnection) return;
    await enterSearch({ input: entered, callback: (place) => updateAutocompletes([place]) });
  };

  const clear = () => {
    updateSelectedLocation(null);
    onSearch('');
    CommonMoengage.trackOpenMapOrClearLocation({
      product: lclData ? 'LCL' : 'FTL',
      isClear: true,
      ...getTrackedStop(params),
    });
  };

  const height = Math.min(Math.max(textHeight, LOWEST), HIGHEST);
  // Another text has nothing to do with what is wrong with the chosen place.
  const isChosen = text === selectedLocation?.address;
  const error = isChosen ? getSearchError(selectedLocation, params) : undefined;
  const font = { fontFamily: text ? FONTS.REGULAR : FONTS.ITALIC };
  return (
    <View style={styles.box}>
      <View style={[styles.row, error && styles.wrong]}>
        <WaitingImage
          isWaiting={awaited !== null}
          source={Images.locationSearchIcon}
          tintColor={lclData && Colors.grassFive}
          resizeMode="contain"
          style={styles.icon}
        />
        <View style={styles.field}>
          <NormalText
            size={16}
            numberOfLines={3}
            aria-hidden
            onLayout={({ nativeEvent }) => setTextHeight(nativeEvent.layout.height)}
            style={[styles.measure, font]}
          >
            {text || translate('searchAddress')}
          </NormalText>
          <TextInput
            ref={input}
            value={text}
            onChangeText={onSearch}
            onSubmitEditing={({ nativeEvent }) => onEnterSearch(nativeEvent.text)}
            multiline
            submitBehavior="blurAndSubmit"
            blurOnSubmit
            returnKeyType="done"
            autoCorrect={false}
            placeholder={translate('searchAddress')}
            placeholderTextColor={Colors.graySix}
            accessibilityLabel={translate('searchAddress')}
            cursorColor={Colors.grassFive}
            selectionColor={Colors.grassFive}
            style={[
              styles.input,
              font,
              { height, paddingTop: Math.max((height - textHeight) / 2, 0) },
            ]}
            testID="et_search"
          />
        </View>
        {text !== '' && (
          <TouchableOpacity
            onPress={clear}
            hitSlop={20}
            accessibilityRole="button"
            accessibilityLabel={spoken('clear')}
            style={styles.clear}
            testID="select_address_clear"
          >
            <Icons.X width={12} height={12} color={Colors.gray1} />
          </TouchableOpacity>
        )}
      </View>
      {error && <ErrorNotice error={error} />}
    </View>
  );
};

const styles = StyleSheet.create({
  box: { borderBottomWidth: 1, borderBottomColor: Colors.grayBorder },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 46, paddingVertical: 6 },
  wrong: { backgroundColor: Colors.red_f04433_opacity },
  icon: { width: 38, height: 20 },
  field: { flex: 1 },
  measure: { position: 'absolute', left: 0, right: 0, opacity: 0, pointerEvents: 'none' },
  input: {
    padding: 0,
    fontSize: 16,
    color: Colors.lightBlack,
    textAlignVertical: 'top',
    ...noOutline,
  },
  clear: { alignItems: 'center', justifyContent: 'center', width: 40, height: 34 },
});
