/*
 * Lets the customer put a sub-account tag on the booking, swap it or take it off. The tag lives in
 * the store and this section keeps no state of its own: the checkbox, the tag row and the change
 * button follow from `getTag`. Choosing happens on `SubAccountScreen`, which three ways lead to:
 * the empty checkbox, the change button and the second button of the explanation layer.
 */
import { Icons } from '@common/icons/Icons';
import { useAppNavigation } from '@common/navigation/navigation';
import { CREATE_STACK } from '@common/navigation/routes';
import { useAppDispatch } from '@common/state/store';
import { CheckBox } from '@common/ui/CheckBox';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { selectSubAccount } from '@vehicle/features/createBooking/state/createBookingSlice';
import { getTag } from '@vehicle/features/createBooking/state/selectors';
import type { SubAccountParams } from '@vehicle/features/subAccounts/SubAccountScreen';
import { translate } from '@vehicle/translate';
import { StyleSheet, View } from 'react-native';
import { ChangeButton } from './ChangeButton';
import { QuestionButton } from './QuestionButton';

/** The tag by which the customer finds the booking among those for her own clients. */
export const SubAccount = () => {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation<{ SubAccountScreen: SubAccountParams }>();
  const tag = useVehicleSelector(getTag);

  // The route name tells the list screen which step it was opened from.
  const openList = () =>
    navigation.navigate('SubAccountScreen', { navigationFrom: CREATE_STACK.BOOKING_STEP_THREE });
  // `openList` travels along as the action of the layer's second button, so a customer can go from
  // the explanation straight to the list.
  const explain = () =>
    dispatch(
      openLayer({ name: LAYER_NAME.SUB_ACCOUNT_TAG, childProps: { onPressSecondBtn: openList } }),
    );

  // Pressing the checkbox does not tick it. With a tag, the press clears the tag in the store;
  // without one, it opens the list, and the box stays empty until a tag has been stored.
  return (
    <View style={styles.section}>
      <NormalText size={13} color={Colors.dimGray}>
        {translate('addATagToManage')}
      </NormalText>
      <View style={styles.row}>
        <View style={[styles.row, styles.fill]}>
          <NormalText size={15} style={styles.shrink}>
            {translate('useSubAccountTag')}
          </NormalText>
          <QuestionButton onPress={explain} />
        </View>
        <CheckBox
          checked={Boolean(tag)}
          iconRight
          accessibilityLabel={translate('useSubAccountTag')}
          onPress={tag ? () => dispatch(selectSubAccount(undefined)) : openList}
          testID="checkbox_tag"
        />
      </View>
      {tag && (
        <View style={[styles.row, styles.tag]}>
          <Icons.TagUser />
          <NormalText medium size={15} numberOfLines={1} style={styles.fill} testID="txt_tag_name">
            {tag.name}
          </NormalText>
          <ChangeButton
            what={translate('subAccountTag')}
            onPress={openList}
            testID="btn_change_tag"
          />
        </View>
      )}
    </View>
  );
};

/**
 * `fill` on the name pushes the change button to the end of the row, and a long name is cut to one
 * line instead of displacing it.
 */
const styles = StyleSheet.create({
  section: { gap: 10, padding: 15 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1 },
  shrink: { flexShrink: 1 },
  tag: { marginTop: 5 },
});
