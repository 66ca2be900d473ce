/*
 * Draws two blocks of labelled facts for the band: one on the vessel, read from the actual
 * schedule, and one on carriage by land, with an optional remark. Both name the same operator, and
 * both build their lines from `Fact`.
 */
import { Icons } from '@common/icons/Icons';
import { useActualSchedule } from '@maritime/state/bookingDetail/hooks';
import { translate } from '@maritime/translate';
import { StyleSheet, View } from 'react-native';
import { BandText, commonStyle } from './parts';

const CARRIER = 'VESK';

/**
 * The value is nested in the label's text, so the two wrap as one paragraph. A missing value
 * leaves the label and its colon.
 */
const Fact = ({ label, value }: { label: string; value?: string | null }) => (
  <BandText medium>
    {`${label}: `}
    <BandText regular>{value}</BandText>
  </BandText>
);

export const VesselComponent = () => {
  // `join` writes null and undefined as nothing and `trim` drops the space left over: "A1" without
  // a voyage gives "A1", not "A1 ".
  const { vesselId, voyageNumber, vesselName } = useActualSchedule();
  return (
    <View style={commonStyle.block} testID="block_vessel">
      <Fact label={translate('operator')} value={CARRIER} />
      <Fact label={translate('shipID')} value={[vesselId, voyageNumber].join(' ').trim()} />
      <Fact label={translate('shipName')} value={vesselName} />
    </View>
  );
};

export const GroundBlock = ({ remark }: { remark?: string }) => (
  <View style={commonStyle.block} testID="block_ground">
    <Fact label={translate('operator')} value={CARRIER} />
    <View style={[commonStyle.passive, styles.service]}>
      <Icons.Truck />
      <BandText style={styles.name}>{translate('groundService')}</BandText>
    </View>
    {remark ? <BandText italic>{remark}</BandText> : null}
  </View>
);

const styles = StyleSheet.create({
  service: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1 },
});
