/*
 * Shows a tick box for each disclaimer and lets the parent, through `ref`, ask whether all of them
 * are ticked. The ticks live in the store as `isSelected`; the component itself keeps just the
 * touched flags, one per policy and in the same order. A press marks its box as touched and
 * dispatches the whole list of ticks with one of them flipped.
 */
import { useAppDispatch } from '@common/state/store';
import { splitAtLink } from '@maritime/core/utils';
import { setDynamicTextPolicy } from '@maritime/state/createBooking/createBookingSlice';
import { useDisclaimers } from '@maritime/state/serverConfig/hooks';
import type { TextLocale } from '@maritime/state/serverConfig/types';
import { LinkedText } from '@maritime/ui/LinkedText';
import { useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { fields } from '../components/fields';
import { PolicyBox } from '../components/PolicyBox';
import { type BlockProps, SECTION_MARGIN, SECTION_PADDING } from '../components/Section';

const PolicyText = ({ policy }: { policy: TextLocale }) => (
  <LinkedText size={14} parts={splitAtLink(policy)} style={fields.fill} />
);

type PoliciesProps = {
  policies: TextLocale[];
  checked: boolean[];
  touched: boolean[];
  onTogglePolicy: (position: number) => void;
};

const Policies = ({ policies, checked, touched, onTogglePolicy }: PoliciesProps) => (
  <View style={styles.list}>
    {policies.map((policy, position) => (
      <PolicyBox
        // biome-ignore lint/suspicious/noArrayIndexKey: a policy is known by its position alone
        key={position}
        size={22}
        title={<PolicyText policy={policy} />}
        label={policy.text ?? ''}
        checked={Boolean(checked[position])}
        isMarked={Boolean(touched[position])}
        onPress={() => onTogglePolicy(position)}
        testID={`cb_policy_${position}`}
      />
    ))}
  </View>
);

/** What the customer agrees to by booking. */
export const PoliciesSection = ({ ref }: BlockProps) => {
  const dispatch = useAppDispatch();
  const policies = useDisclaimers();
  const checked = policies.map(({ isSelected }) => isSelected);
  const [touched, setTouched] = useState<boolean[]>([]);
  // Setting state during render makes React render again at once, before the children. The lengths
  // then agree, so it doesn't loop: when three policies arrive, `[]` becomes `[false, false,
  // false]`.
  if (touched.length !== policies.length) setTouched(policies.map(() => false));

  const checkedAll = () => {
    setTouched(policies.map(() => true));
    // `every` is true for an empty list, so validation passes when there are no policies, though
    // nothing is drawn.
    return checked.every(Boolean);
  };
  useImperativeHandle(ref, () => ({ validate: checkedAll }));

  const onTogglePolicy = (position: number) => {
    setTouched(touched.map((flag, at) => flag || at === position));
    // With ticks `[true, false, false]` and position 1 this sends `[true, true, false]`.
    dispatch(setDynamicTextPolicy(checked.map((flag, at) => (at === position ? !flag : flag))));
  };

  // Has to stay below the hooks, which must run in the same order on each render.
  if (!policies.length) return null;
  return (
    <Policies
      policies={policies}
      checked={checked}
      touched={touched}
      onTogglePolicy={onTogglePolicy}
    />
  );
};

const styles = StyleSheet.create({
  list: { gap: 4, paddingHorizontal: SECTION_MARGIN + SECTION_PADDING },
});
