/*
 * Shows the card for the billing account and the booking's tag, or nothing when neither applies.
 * BillAndSubAccount decides from the store which of the two parts appear, and the title follows
 * from that. Account shows who is billed now and opens the layer for choosing another, handing it
 * the disableConfirm that came from the screen.
 */
import { checkBpUser } from '@common/state/business';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { Avatar } from '@common/ui/Avatar';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { useUser, useVehicleSelector } from '@vehicle/booking/hooks/store';
import { openLayer } from '@vehicle/core/appSlice';
import { BOOKING_MODE } from '@vehicle/core/enums';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import type { LayerProps } from '@vehicle/core/layers';
import { translate } from '@vehicle/translate';
import { CardHeader, CardWrapper } from '@vehicle/ui/Card';
import { Keyboard, StyleSheet, View } from 'react-native';
import { getAvatar } from '../accounts';
import { ChangeButton } from './ChangeButton';
import { SubAccount } from './SubAccount';

type BillAndSubAccountProps = Pick<LayerProps<LAYER_NAME.CHANGE_BILLING_ACCOUNT>, 'disableConfirm'>;

const KEYBOARD_MS = 300;

const Account = ({ disableConfirm }: BillAndSubAccountProps) => {
  const dispatch = useAppDispatch();
  const user = useUser();
  const { company } = user;
  // A company without a type is treated as the personal account, so the user's own email is shown
  // then.
  const isCompany = Boolean(company?.company_type_id);

  const open = () =>
    dispatch(
      openLayer({
        name: LAYER_NAME.CHANGE_BILLING_ACCOUNT,
        childProps: { disableConfirm },
        modalProps: { allowCollapse: false, allowCloseByPressBack: true },
      }),
    );
  const change = () => {
    Keyboard.dismiss();
    // dismiss only starts the hiding, and isVisible stays true until the keyboard is gone. The
    // layer then waits 300 ms, so that it does not open over a keyboard still on its way out; with
    // no keyboard it opens at once.
    if (Keyboard.isVisible()) setTimeout(open, KEYBOARD_MS);
    else open();
  };

  // For a user who does not pass checkBpUser, getAvatar is called without a company type, so that
  // a missing photo gives the placeholder and not an empty picture.
  return (
    <View style={styles.account}>
      <Avatar
        rounded
        size={44}
        source={checkBpUser(user) ? { uri: company?.photo_url } : getAvatar(user.photo_url)}
      />
      <View style={styles.names}>
        <NormalText medium size={16} numberOfLines={2}>
          {isCompany ? company?.name : translate('personal')}
        </NormalText>
        <NormalText size={13} color={Colors.dimGray} numberOfLines={1}>
          {isCompany ? company?.email : user.email}
        </NormalText>
      </View>
      <ChangeButton
        what={translate('billingAccount')}
        onPress={change}
        testID="btn_change_account"
      />
    </View>
  );
};

/** Who is billed, where there is a choice, and the booking's tag, where there are tags. */
export const BillAndSubAccount = ({ disableConfirm }: BillAndSubAccountProps) => {
  const hasTags = useVehicleSelector(({ subAccounts }) => subAccounts.ids.length > 0);
  const mode = useVehicleSelector(({ app }) => app.bookingMode);
  // One account leaves nothing to choose, so it takes at least two; a missing list counts as 0.
  const hasAccounts = useAppSelector(({ user }) => (user.employs?.length ?? 0) > 1);
  // In both edit modes the account stays fixed, however many the user has. The card can still
  // appear then, with only the tag in it.
  const canChange =
    hasAccounts && mode !== BOOKING_MODE.NORMAL_EDIT && mode !== BOOKING_MODE.CANCEL_TO_EDIT;
  if (!canChange && !hasTags) return null;

  return (
    <CardWrapper>
      <CardHeader title={translate(hasTags ? 'billingAndSubAccount' : 'billingAccount')} />
      {canChange && <Account disableConfirm={disableConfirm} />}
      {canChange && hasTags && <View style={styles.separator} />}
      {hasTags && <SubAccount />}
    </CardWrapper>
  );
};

const styles = StyleSheet.create({
  account: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 15 },
  names: { flex: 1, gap: 2 },
  separator: { height: 1, marginHorizontal: 15, backgroundColor: Colors.grayBorder },
});
