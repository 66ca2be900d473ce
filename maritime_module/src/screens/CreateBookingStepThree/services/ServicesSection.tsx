/*
 * Groups the extra services and the goods insurance in one card, and tells the parent through
 * `ref` whether the insurance policy is settled. Choice and acceptance live in the store; only the
 * error mark is local. While the price loads, a veil with a spinner covers the card.
 */
import { useAppDispatch } from '@common/state/store';
import { spoken } from '@common/ui/spoken';
import { setCheckedInsurancePolicy } from '@maritime/state/createBooking/createBookingSlice';
import { useGoodInsurance } from '@maritime/state/createBooking/hooks';
import { selectInsuranceStatus, selectTargetPrice } from '@maritime/state/createBooking/selectors';
import { useSelector } from '@maritime/state/hooks';
import { useGoodInsurancesDynamicText } from '@maritime/state/serverConfig/hooks';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { LinkedText, plainTextOf } from '@maritime/ui/LinkedText';
import { useImperativeHandle, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { fields } from '../components/fields';
import { PolicyBox } from '../components/PolicyBox';
import { type BlockProps, SECTION_PADDING, Section } from '../components/Section';
import { CheckboxGroups } from './CheckboxGroups';
import { GoodsInsurance } from './GoodsInsurance';

export const ServicesSection = ({ ref }: BlockProps) => {
  const dispatch = useAppDispatch();
  const isPriceLoading = useSelector(selectTargetPrice).isLoading;
  // Until an insurance is known its fee is undefined, not null, so the policy is shown and has to
  // be accepted.
  const insurance = useGoodInsurance();
  const policy = useGoodInsurancesDynamicText();
  // The store keeps the acceptance as a number, which `togglePolicy` writes as 0 or 1.
  const isAccepted = useSelector(selectInsuranceStatus) > 0;
  const [hasError, setHasError] = useState(false);
  // The choice without a fee is to go without cover: there is no policy to accept.
  const hasPolicy = insurance?.fee !== null;

  useImperativeHandle(ref, () => ({
    validate: () => {
      // Going without cover passes at once, whatever acceptance the store still holds.
      if (!hasPolicy) return true;
      setHasError(!isAccepted);
      return isAccepted;
    },
  }));

  const togglePolicy = () => {
    // `isAccepted` is the value before the press. Removing the tick therefore marks the box at
    // once, and setting it clears the mark.
    setHasError(isAccepted);
    dispatch(setCheckedInsurancePolicy(isAccepted ? 0 : 1));
  };

  // The veil comes last in the card and so lies on top, where it takes the touches meant for the
  // rows: services can't be changed until the price is there.
  return (
    <Section title={translate('services')} style={styles.card} testID="section_services">
      <CheckboxGroups />
      <View style={styles.insurance}>
        <GoodsInsurance selectedInsurance={insurance} />
        {hasPolicy && (
          <PolicyBox
            size={20}
            title={<LinkedText size={14} parts={policy} style={fields.fill} />}
            label={plainTextOf(policy)}
            checked={isAccepted}
            isMarked={hasError}
            onPress={togglePolicy}
            testID="cb_insurance_policy"
          />
        )}
      </View>
      {isPriceLoading && (
        <View style={styles.waiting} testID="services_loading">
          <ActivityIndicator
            size="large"
            color={MaritimeColors.grass}
            accessibilityLabel={spoken('loading')}
          />
        </View>
      )}
    </Section>
  );
};

/**
 * The card gives up its own padding so that the lines between the rows reach its edges. The rows
 * and the insurance block each bring `SECTION_PADDING` instead.
 */
const styles = StyleSheet.create({
  card: { padding: 0 },
  insurance: { gap: 6, padding: SECTION_PADDING },
  waiting: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.1)',
  },
});
