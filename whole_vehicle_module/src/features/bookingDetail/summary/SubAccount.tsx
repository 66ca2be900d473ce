/*
 * Lets the customer file the booking under a tag, change the tag or remove it. The card keeps no
 * state of its own: whether the box is ticked follows from the tag on the booking. Ticking it
 * therefore only opens the screen to choose from, and the tick appears when the booking has its
 * tag. Unticking dispatches the removal.
 */
import { Icons } from '@common/icons/Icons';
import { useAppNavigation } from '@common/navigation/navigation';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { CheckBox } from '@common/ui/CheckBox';
import { Colors } from '@common/ui/colors';
import { InfoButton } from '@common/ui/InfoButton';
import { NormalText } from '@common/ui/Text';
import { useBookingField } from '@vehicle/booking/hooks/fields';
import { ROOT_STACK, type TrackingScreens } from '@vehicle/booking/routes';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { deleteSubAccount } from '@vehicle/features/subAccounts/operations';
import { translate } from '@vehicle/translate';
import { CardHeader } from '@vehicle/ui/Card';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { styles as card } from '../cardStyles';
import { selectHasTags } from '../selectors';

/** Under which of the account's tags the booking is filed. */
export const SubAccount = () => {
  const dispatch = useAppDispatch();
  const { navigate } = useAppNavigation<TrackingScreens>();
  const hasTags = useAppSelector(selectHasTags);
  const tag = useBookingField('sub_account_tag');
  // An account without tags has nothing to choose from, so it gets no card, even if the booking
  // carries a tag.
  if (!hasTags) return null;

  // Goes by the id, so a tag object without one counts as untagged.
  const isTagged = Boolean(tag?.sub_account_id);
  // Shared by the checkbox, the "change" link and the second button of the explanation.
  const choose = () => navigate(ROOT_STACK.SUB_ACCOUNT_SCREEN);
  // The explanation layer receives `choose` as its callback, so the customer can go from there
  // straight to the choice.
  const explain = () =>
    dispatch(
      openLayer({ name: LAYER_NAME.SUB_ACCOUNT_TAG, childProps: { onPressSecondBtn: choose } }),
    );

  return (
    <View style={card.container}>
      <CardHeader title={translate('subAccountTag')} />
      <View style={styles.content}>
        <View style={[card.rowCtn, styles.row]}>
          <NormalText style={[card.smallTxt, styles.label]}>
            {translate('useSubAccountTag')}
          </NormalText>
          <InfoButton
            icon={<Icons.QuestionIcon />}
            hitSlop={22}
            onPress={explain}
            testID="btn_tag_info"
          />
          <CheckBox
            iconRight
            checked={isTagged}
            accessibilityLabel={translate('useSubAccountTag')}
            onPress={() => (isTagged ? dispatch(deleteSubAccount()) : choose())}
            containerStyle={styles.box}
            testID="checkbox_tag"
          />
        </View>
        {isTagged && (
          <View style={[card.rowCtn, styles.row]}>
            <Icons.TagUser />
            <NormalText medium numberOfLines={1} style={[card.smallTxt, styles.name]}>
              {tag?.sub_account_name}
            </NormalText>
            <TouchableOpacity accessibilityRole="button" hitSlop={10} onPress={choose}>
              <NormalText medium color={Colors.forest} style={card.smallTxt}>
                {translate('change')}
              </NormalText>
            </TouchableOpacity>
          </View>
        )}
      </View>
    </View>
  );
};

/**
 * The automatic margin pushes the checkbox to the far end of its row. In the row below, the name
 * takes the free width and is cut to one line, which keeps "change" at the end.
 */
const styles = StyleSheet.create({
  content: { padding: 15, gap: 15 },
  row: { gap: 8 },
  label: { flexShrink: 1 },
  box: { marginLeft: 'auto' },
  name: { flex: 1 },
});
