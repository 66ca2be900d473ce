/*
 * Lists the accounts of the signed-in user and lets one be picked. A press on a row changes only
 * the sheet's own state; nothing is switched before Save. Saving the current account just closes
 * the sheet. Another one first goes through showChangeBookingRequirementIfNeeded, which is handed
 * proceed as the step to take, and proceed closes the sheet and starts the switch.
 */
import { useAppDispatch } from '@common/state/store';
import { switchAccount } from '@common/state/switchAccount';
import type { Company, UserInfo } from '@common/state/types';
import { Avatar } from '@common/ui/Avatar';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { lineLimit } from '@common/ui/largeText';
import { RadioButton } from '@common/ui/RadioButton';
import { SheetScrollView } from '@common/ui/SheetScrollView';
import { SCREEN_HEIGHT } from '@common/ui/sizes';
import { NormalText } from '@common/ui/Text';
import { useFirstPress } from '@common/utils/useFirstPress';
import { useUser } from '@vehicle/booking/hooks/store';
import type { LAYER_NAME } from '@vehicle/core/layerNames';
import type { LayerProps } from '@vehicle/core/layers';
import { showChangeBookingRequirementIfNeeded } from '@vehicle/features/createBooking/steps/changeGuard';
import { translate } from '@vehicle/translate';
import { Button } from '@vehicle/ui/Button';
import { ListSheet } from '@vehicle/ui/dialogs/ListSheet';
import { Images } from '@vehicle/ui/images';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getAccountKey, getAvatar } from '../accounts';

/** The sheet has gone before the host takes over. */
const SWITCH_DELAY = 500;

/**
 * A company with a type gets the mark, which has no text of its own and so carries the company's
 * name as its label. An entry without a company, or whose company has no type, reads as personal.
 * The invited address stands in where the company has no email.
 */
const Account = ({ company, invited_email }: NonNullable<UserInfo['employs']>[number]) => (
  <View style={styles.account}>
    <Avatar rounded size={52} source={getAvatar(company?.photo_url, company?.company_type_id)} />
    <View style={styles.names}>
      {company?.company_type_id ? (
        <Image
          source={Images.bpServicesIcon}
          accessibilityLabel={company.name ?? undefined}
          resizeMode="contain"
          style={styles.mark}
        />
      ) : (
        <NormalText medium size={16}>
          {translate('personal')}
        </NormalText>
      )}
      <NormalText size={14} color={Colors.dimGray} numberOfLines={lineLimit(1)}>
        {company?.email || invited_email}
      </NormalText>
    </View>
  </View>
);

/** The account that is billed is the one that is signed in: choosing another signs in to that. */
export const ChangeBillAccount = ({
  disableConfirm,
  onClose,
}: LayerProps<LAYER_NAME.CHANGE_BILLING_ACCOUNT>) => {
  const dispatch = useAppDispatch();
  const user = useUser();
  // Uses the same 500 ms that switchAccount is given as its delay.
  const press = useFirstPress(SWITCH_DELAY);
  // Starts on the account in use. It can be null or undefined, for an entry without a company.
  const [selected, setSelected] = useState<Company | null | undefined>(user.company);
  // Compares keys and not objects, since the company of a list entry and user.company need not be
  // the same object. The user is part of the key call on both sides, so an entry without a company
  // can be compared too.
  const isSelected = (company?: Company | null) =>
    getAccountKey(company, user) === getAccountKey(selected, user);

  // Closes before it dispatches, and passes the delay on so that the switch waits for the sheet.
  // No company is sent as id 0. The result of the dispatch goes to disableConfirm.
  const proceed = () => {
    onClose();
    disableConfirm(dispatch(switchAccount(selected?.id || 0, 'FTL step 3', SWITCH_DELAY)));
  };
  // Compares the selection with the account in use at the time of the press. The sheet stays open
  // in the second case until proceed closes it.
  const save = () => {
    if (isSelected(user.company)) onClose();
    else dispatch(showChangeBookingRequirementIfNeeded(proceed));
  };

  return (
    <ListSheet title={translate('changeBillAcount')}>
      <SheetScrollView style={styles.list}>
        {user.employs?.map((entry, index) => (
          <RadioButton
            key={getAccountKey(entry.company, user)}
            checked={isSelected(entry.company)}
            size={20}
            title={<Account {...entry} />}
            onPress={() => setSelected(entry.company)}
            containerStyle={[
              styles.row,
              index > 0 && styles.separated,
              isSelected(entry.company) && styles.selected,
            ]}
            testID="radioButton"
          />
        ))}
      </SheetScrollView>
      <Button
        title={translate('save')}
        onPress={() => press(save)}
        containerStyle={styles.save}
        testID="btn_save"
      />
    </ListSheet>
  );
};

/**
 * The list takes the height of its rows up to 60% of the screen and scrolls beyond that: 480 on a
 * screen of 800. It may also shrink, which leaves room for the Save button below it.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0, flexShrink: 1, maxHeight: SCREEN_HEIGHT * 0.6 },
  // The mark stands at the row's end.
  row: { flexDirection: 'row-reverse', gap: 10, paddingVertical: 12, paddingHorizontal: 15 },
  separated: { borderTopWidth: 1, borderTopColor: Colors.grayBorder },
  selected: { backgroundColor: Colors.whiteSix },
  account: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  names: { flex: 1, gap: 4 },
  mark: { width: 20, height: 16 },
  save: {
    minHeight: 40,
    marginTop: 15,
    marginHorizontal: 15,
    marginBottom: 30,
    paddingVertical: 0,
    borderWidth: 1,
    borderColor: Colors.gray1,
  },
});
