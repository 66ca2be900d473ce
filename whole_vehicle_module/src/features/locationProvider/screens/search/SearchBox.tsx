/*
 * Holds the address field and decides what the list beneath it shows. Typing runs through
 * onSearch, which stores the text with write and, if it is worth a lookup, marks it as awaited; an
 * effect then waits for a pause, asks for suggestions and passes them to the text searching
 * context. An empty box brings back the recently used places. Submitting goes to enterSearch
 * instead, and a newly selected location fills the box without starting a search.
 */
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
import { searchChanged } from '../../locationProviderSlice';
import { getAddressAutocomplete } from '../../search';
import { useCheckLocation } from '../../useCheckLocation';
import { getTrackedStop } from '../../useLocationProviderBack';
import { ErrorNotice } from '../ErrorNotice';
import { getSearchError } from '../locationErrors';
import { WaitingImage } from '../Waiting';
import { toNearPoint } from './nearPoint';
import { useTextSearchingValues } from './TextSearchingProvider';

/** The opening animation would stutter if the keyboard came up with it. */
const FOCUS_AFTER = isIOS ? 500 : 300;
/**
 * Milliseconds without a change before suggestions are requested, so that one request covers a
 * burst of typing.
 */
const SEARCH_AFTER = 750;
/**
 * Texts up to this length aren't looked up; the first that counts has 4 characters.
 */
const TOO_SHORT = 3;
/**
 * Limits for the height of the input, which grows with its text between them.
 */
const [LOWEST, HIGHEST] = [34, 66];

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
  const { updateAutocompletes } = useTextSearchingValues();
  const { enterSearch } = useCheckLocation();
  const dispatch = useAppDispatch();

  const input = useRef<TextInputInstance>(null);
  // A ref, as the position only matters when a request is built and needs no new render. It stays
  // undefined until the position is read, or for good if reading fails; suggestions are then
  // requested without it.
  const nearPoint = useRef<string>(undefined);
  /** Off after the box was filled: the next change only corrects what it was filled with. */
  const isTyping = useRef(true);
  const [text, setText] = useState(selectedLocation?.address ?? '');
  /** The text whose suggestions are awaited. */
  const [awaited, setAwaited] = useState<string | null>(null);
  const [textHeight, setTextHeight] = useState(0);

  // Keeps the ref and the state in step. Dropping the awaited text also cancels a search that
  // hasn't started, through the cleanup of the effect below, so a new text must be marked as
  // awaited after this call, not before.
  const write = (next: string) => {
    currentTextRef.current = next;
    setText(next);
    setAwaited(null);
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

  // Fills the box when a place is selected, also on mount. A selection without an address is
  // ignored, which is why clear empties the text itself.
  useEffect(() => {
    if (!selectedLocation?.address) return;
    isTyping.current = false;
    write(selectedLocation.address);
  }, [selectedLocation]);

  // The network check gets a callback that repeats the call with the same input, not with what the
  // box shows by then. Without an answer the present suggestions stay.
  const callGetAutocompleteApi = async (input: string) => {
    const { isLostConnection } = await checkNetworkToShowPopup(() => callGetAutocompleteApi(input));
    if (isLostConnection) return;
    const places = await dispatch(
      getAddressAutocomplete({
        input,
        currentLocation: nearPoint.current,
        isLCL: Boolean(lclData),
      }),
    ).unwrap();
    if (places) updateAutocompletes(places);
  };
  // Starts the search once the text has rested. The cleanup stops a waiting timer but not a
  // request under way.
  useEffect(() => {
    if (!awaited) return;
    const timer = setTimeout(async () => {
      await callGetAutocompleteApi(awaited);
      // The customer may have typed on during the request. Only the text that was searched is
      // cleared; a newer one stays awaited and keeps its waiting sign.
      setAwaited((latest) => (latest === awaited ? null : latest));
    }, SEARCH_AFTER);
    return () => clearTimeout(timer);
  }, [awaited]);

  // Here text is still the value before this change, as write only schedules the new one; the
  // comparison below relies on that. Say a selection filled in "Jalan Melati 5": changing it to
  // "Jalan Melati 52" extends it, so nothing is searched and the list stays. The next change, to
  // "Jalan Melati 521", counts as typing, hides the recent places and is looked up after the
  // pause.
  const onSearch = (next: string) => {
    // The place that is looked up meanwhile isn't wanted any more.
    dispatch(searchChanged());
    write(next);
    if (!next) {
      updateAutocompletes([]);
      showRecentlyList();
    } else {
      // Another address altogether, as when it is pasted, corrects nothing.
      if (!next.startsWith(text) && !text.startsWith(next)) isTyping.current = true;
      if (isTyping.current) hideRecentlyList();
      if (next.length <= TOO_SHORT) return;
      // A valid coordinate isn't searched as an address; old suggestions are removed so that they
      // don't stand under it.
      if (getValidCoordinate(next)) return updateAutocompletes([]);
      // While the map is shown, typing fetches no suggestions.
      if (!showMap && isTyping.current) setAwaited(next);
    }
    isTyping.current = true;
  };

  // Has the same minimum length as typing, but doesn't wait for a pause. The place that comes back
  // through the callback replaces the whole list as its single entry.
  const onEnterSearch = async (entered: string) => {
    if (entered.length <= TOO_SHORT) return;
    const { isLostConnection } = await checkNetworkToShowPopup(() => onEnterSearch(entered));
    if (isLostConnection) return;
    await enterSearch({ input: entered, callback: (place) => updateAutocompletes([place]) });
  };

  // Clearing goes through onSearch, so it does the same as deleting the text by hand: the awaited
  // search is dropped, the suggestions go and the recent places return.
  const clear = () => {
    updateSelectedLocation(null);
    onSearch('');
    CommonMoengage.trackOpenMapOrClearLocation({
      product: lclData ? 'LCL' : 'FTL',
      isClear: true,
      ...getTrackedStop(params),
    });
  };

  // A text 20 high gives an input of 34 with a top padding of (34 - 20) / 2 = 7, which centres it.
  // One of 80 is held at 66, where the padding would be negative and becomes 0. Before the first
  // layout the measured height is 0.
  const height = Math.min(Math.max(textHeight, LOWEST), HIGHEST);
  const error = getSearchError(selectedLocation, params);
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
            <Icons.X />
          </TouchableOpacity>
        )}
      </View>
      {error && <ErrorNotice error={error} />}
    </View>
  );
};

/**
 * The measuring text lies invisibly over the input's full width and takes no touches. It needs the
 * input's font size and family, or its lines would break elsewhere and the height would be wrong.
 */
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
