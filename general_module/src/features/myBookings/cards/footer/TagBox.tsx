/*
 * Draws the box that unfolds under the sub-account button: a check box for using a tag, a button
 * for an explanation and, if there is a tag, its name with a button to change it. Height, opacity
 * and spacing follow the `boxHeight` animated by the parent. The box keeps no state of its own,
 * and the tag is read from the booking record. Adding and changing both lead to the selection
 * screen, while removing dispatches `deleteSubAccount`; what is shown here changes once a new
 * record comes in.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { CheckBox } from '@common/ui/CheckBox';
import { Colors } from '@common/ui/colors';
import { InfoButton } from '@common/ui/InfoButton';
import { Text } from '@common/ui/Text';
import { closeLayer, openLayer } from '@general/core/appSlice';
import { LAYER_NAME } from '@general/core/layers';
import { MY_BOOKING_STACK, useGeneralNavigation } from '@general/core/navigation';
import { myBookingsTranslate as t, translate } from '@general/translate';
import { Pressable, StyleSheet, TouchableOpacity, View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { KEY_VIEW, type KeyView } from '../../constants';
import { deleteSubAccount } from '../../state/operations';
import type { BookingCardRecord } from '../../types';
import { AnimatedTagUserIcon } from './animatedIcons';
import { type BoxHeight, EARLY, EXPAND_HEIGHT } from './boxHeight';

/**
 * The stops are 0, 40, 120 and 200, each paired with an opacity below. The content stays faint up
 * to 120, at 0.2, and gains the rest in the last two fifths: at 160 it has reached 0.6. Both lists
 * must keep the same length.
 */
const FADE = [0, EXPAND_HEIGHT / 5, (EXPAND_HEIGHT * 3) / 5, EXPAND_HEIGHT];

type Props = {
  item: BookingCardRecord;
  keyView?: KeyView;
  boxHeight: BoxHeight;
  /**
   * Beside a batch button the box is wider than the button above it, so its upper left corner lies
   * free and is rounded.
   */
  isHalf: boolean;
  /**
   * While closed, the mounted box is hidden from screen readers, which wouldn't notice a height of
   * 0.
   */
  isOpen: boolean;
};

export const TagBox = ({ item: booking, keyView, boxHeight, isHalf, isOpen }: Props) => {
  const dispatch = useAppDispatch();
  const navigation = useGeneralNavigation();
  const tag = booking.sub_account_tag;
  // `maxHeight` is a ceiling and not a height, so a box with little content stops growing at its
  // own size before 200 is reached; `overflow: 'hidden'` cuts off what doesn't fit yet. The
  // padding has to go back to 0 as well, or it would hold the box open under a `maxHeight` of 0.
  // It is already at its full 10 at a height of 40.
  const opened = useAnimatedStyle(() => ({
    maxHeight: boxHeight.get(),
    opacity: interpolate(boxHeight.get(), FADE, [0, 0.1, 0.2, 1]),
    marginTop: interpolate(boxHeight.get(), EARLY, [0, 0.9, 1]),
    padding: interpolate(boxHeight.get(), EARLY, [0, 10, 10]),
  }));

  // Passes the whole booking, and `keyView` as it came, possibly undefined; the fallback to
  // `ON_GOING` applies only to the removal below.
  const selectTag = () =>
    navigation.navigate(MY_BOOKING_STACK.SELECT_SUB_ACCOUNT_TAG_SCREEN, { booking, keyView });
  // Ticking the box sets nothing by itself: without a tag it opens the selection, and only a tag
  // chosen there can make it checked. With a tag the same tap removes it.
  const onCheck = () =>
    tag
      ? dispatch(deleteSubAccount({ booking, keyView: keyView ?? KEY_VIEW.ON_GOING }))
      : selectTag();
  const onBack = () => dispatch(closeLayer());
  // The layer has to be closed explicitly, since going to the selection screen doesn't do it:
  // `selectTag` is also used by the box itself, where no layer is open.
  const onSelect = () => {
    onBack();
    selectTag();
  };
  // Both callbacks travel with the action, so the layer can close itself or go on to the selection
  // without being told which booking it is about.
  const onPressInfo = () =>
    dispatch(
      openLayer({
        name: LAYER_NAME.SUB_ACCOUNT_TAG_INFO,
        modalProps: { backDropColor: 'rgba(0,0,0, 0.8)' },
        childProps: { onBack, onSelect },
      }),
    );

  return (
    // A finger that misses the box's controls doesn't open the booking.
    <Pressable accessible={false} aria-hidden={!isOpen} focusable={false}>
      <Animated.View style={[styles.box, isHalf && styles.besideBatch, opened]} testID="tagBox">
        <View style={styles.row}>
          <Text size={14} color={Colors.text} style={styles.label}>
            {t('useSubAccountTag')}
          </Text>
          <InfoButton
            icon={<Icons.QuestionIcon />}
            hitSlop={22}
            onPress={onPressInfo}
            testID="tagInfo"
          />
          <CheckBox
            iconRight
            checked={!!tag}
            onPress={onCheck}
            accessibilityLabel={t('useSubAccountTag')}
            containerStyle={styles.check}
            testID="tagCheck"
          />
        </View>
        {tag && (
          <View style={[styles.row, styles.tag]}>
            <AnimatedTagUserIcon width={13} height={16} fill={Colors.grey94} />
            <Text size={14} color={Colors.text} style={styles.name}>
              {tag.sub_account_name}
            </Text>
            <TouchableOpacity
              accessibilityRole="button"
              hitSlop={8}
              onPress={selectTag}
              style={styles.change}
              testID="tagChange"
            >
              <Text size={12} color={Colors.text}>
                {translate('change')}
              </Text>
            </TouchableOpacity>
          </View>
        )}
      </Animated.View>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  box: {
    overflow: 'hidden',
    borderBottomLeftRadius: 6,
    borderBottomRightRadius: 6,
    backgroundColor: Colors.white,
  },
  besideBatch: { borderTopLeftRadius: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  label: { flexShrink: 1 },
  check: { marginLeft: 'auto', paddingVertical: 3 },
  tag: { marginTop: 15 },
  name: { flex: 1 },
  change: {
    marginLeft: 7,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: Colors.gray1,
  },
});
