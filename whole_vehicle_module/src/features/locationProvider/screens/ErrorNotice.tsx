/*
 * Shows the error of the chosen place as a row with an icon and its text. Errors marked
 * isExplained also get a button, which dispatches explainError with the selected place from the
 * picker's context and the screen's params. The error itself comes from the parent, so the row
 * keeps no state and decides nothing about validity.
 */
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { NormalText } from '@common/ui/Text';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import {
  Keyboard,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { useLocationProviderScreenParams, useLocationProviderValues } from '../LocationContext';
import { explainError, type LocationError } from './locationErrors';

type ErrorNoticeProps = { error: LocationError; style?: StyleProp<ViewStyle> };

/** What is wrong with the chosen place, in a line. */
export const ErrorNotice = ({ error, style }: ErrorNoticeProps) => {
  const params = useLocationProviderScreenParams();
  const { selectedLocation } = useLocationProviderValues();
  const dispatch = useAppDispatch();

  // The keyboard goes first, so that it doesn't cover the explanation. If the place has been
  // cleared by then, nothing is dispatched, as there is nothing to explain.
  const onMore = () => {
    Keyboard.dismiss();
    if (selectedLocation) dispatch(explainError(selectedLocation, params));
  };

  return (
    <View style={[styles.row, style]} accessibilityLiveRegion="polite">
      <Image source={Images.errorIcon} style={styles.icon} testID="img_error" />
      <NormalText size={16} color={Colors.red_f44336} style={styles.text}>
        {error.text}
      </NormalText>
      {error.isExplained && (
        <TouchableOpacity
          onPress={onMore}
          accessibilityRole="button"
          hitSlop={10}
          style={styles.more}
          testID="btn_more_info"
        >
          <NormalText size={12} color={Colors.lightBlack}>
            {translate('moreInfo')}
          </NormalText>
        </TouchableOpacity>
      )}
    </View>
  );
};

/**
 * The text takes the width that icon and button leave, so a long error wraps instead of pushing
 * the button out of the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: 12,
    paddingVertical: 8,
    gap: 10,
    backgroundColor: Colors.white,
  },
  icon: { width: 15, height: 15 },
  text: { flex: 1 },
  more: {
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.grayBorder,
    backgroundColor: Colors.white,
  },
});
