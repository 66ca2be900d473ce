/*
 * First step of deleting an account: it collects the reasons and hands them to the next screen,
 * deleting nothing itself. Listed reasons are held as ids and the free text separately, and the
 * two meet in goOn, which reports readable names for tracking and passes ids as route parameters.
 * The reasons come from the store and are fetched if they aren't there yet.
 */
import { PROFILE_STACK } from '@common/navigation/routes';
import { useAppDispatch } from '@common/state/store';
import type { Id } from '@common/state/types';
import { Input } from '@common/ui/Input';
import { KeyboardAwareScrollView } from '@common/ui/KeyboardAwareScrollView';
import { Text } from '@common/ui/Text';
import { isSameId } from '@common/utils/isSameId';
import { useProfileNavigation } from '@profile/core/navigation';
import { ProfileHostBridge } from '@profile/core/ProfileHostBridge';
import { useDeleteReasonList } from '@profile/state/hooks';
import { getDeleteReasonList } from '@profile/state/operations';
import type { DeleteReason } from '@profile/state/types';
import { translate } from '@profile/translate';
import { Header } from '@profile/ui/Header';
import { ProfileButton } from '@profile/ui/ProfileButton';
import { Colors, commonStyles } from '@profile/ui/styles';
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ReasonCheckbox, ReasonCheckboxList } from './ReasonCheckboxList';

export const DeleteAccountScreen = () => {
  const dispatch = useAppDispatch();
  const { navigate, goBack } = useProfileNavigation();
  const reasons = useDeleteReasonList();
  const [selected, setSelected] = useState<Id[]>([]);
  const [hasOther, setHasOther] = useState(false);
  const [text, setText] = useState('');
  const list = useRef<ComponentRef<typeof KeyboardAwareScrollView>>(null);
  // Unticking the box leaves the text in state but takes it out of use. Type "too costly" and
  // untick: this becomes empty, and ticking again brings the words back.
  const otherReason = hasOther ? text : '';

  // An empty list counts as loaded. A failed request that leaves the list unset changes no
  // dependency, so this effect doesn't ask again while the screen stays mounted.
  useEffect(() => {
    if (!reasons) void dispatch(getDeleteReasonList());
  }, [reasons, dispatch]);

  // With [3, 5] selected, pressing 5 gives [3] and pressing 7 gives [3, 5, 7]. The updater form
  // works from the latest list, even if two presses come before a render.
  const toggle = ({ id }: DeleteReason) =>
    setSelected((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]));

  // The button leading here is disabled until a reason is selected or the other text is filled in;
  // ticking the other box alone isn't enough.
  const goOn = () => {
    // An id may find no reason, and a reason may have no name. Such gaps, and an empty free text,
    // are filtered out of the tracked names, while the ids themselves still go on in full.
    const names = selected.map((id) => reasons?.find((one) => isSameId(one.id, id))?.name);
    ProfileHostBridge.trackMoEngageSelectDeleteReason(
      [...names, otherReason].filter((name): name is string => Boolean(name)),
    );
    // The shape follows the request's fields, and the next screen adds the password to it. The
    // free text's key is left out when there is none.
    const userDeleteData = {
      delete_reason_ids: selected,
      ...(otherReason && { other_reason: otherReason }),
    };
    navigate(PROFILE_STACK.DELETE_POLICY_SCREEN, { userDeleteData });
  };

  return (
    <View style={commonStyles.screen}>
      <Header title={translate('deleteAccount')} />
      <View style={styles.heading}>
        <Text h4 medium color={Colors.black} style={commonStyles.centred}>
          {translate('sorryToSeeYouGo')}
        </Text>
        <Text h7 style={commonStyles.centred}>
          {translate('whyYouDecideToLeave')}
        </Text>
      </View>
      <KeyboardAwareScrollView ref={list} contentContainerStyle={styles.reasons}>
        <ReasonCheckboxList data={reasons} selectedList={selected} onItemPress={toggle} />
        <ReasonCheckbox
          title={translate('others')}
          checked={hasOther}
          onPress={() => setHasOther(!hasOther)}
        />
        {hasOther && (
          // On a short screen it appears below the edge.
          <View onLayout={() => list.current?.scrollToEnd()}>
            <Input
              multiline
              numberOfLines={3}
              maxLength={120}
              accessibilityLabel={translate('others')}
              value={text}
              onChangeText={setText}
              inputStyle={styles.other}
            />
          </View>
        )}
      </KeyboardAwareScrollView>
      <View style={commonStyles.footer}>
        <ProfileButton
          look="red"
          title={translate('continue')}
          disabled={!selected.length && !otherReason}
          onPress={goOn}
        />
        <ProfileButton look="framed" title={translate('back')} onPress={goBack} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  heading: { padding: 16, paddingBottom: 8, gap: 4 },
  reasons: { paddingHorizontal: 16, paddingBottom: 8 },
  other: { height: 80 },
});
