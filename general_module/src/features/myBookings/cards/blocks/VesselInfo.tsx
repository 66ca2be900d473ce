/*
 * Lists the operator of a shipment and then either the ground service line or the ship's id and
 * name. With isGroundService set, info isn't read at all.
 */
import { Icons } from '@common/icons/Icons';
import { myBookingsTranslate as t } from '@general/translate';
import { View } from 'react-native';
import { CardText } from '../CardText';
import { blockStyles, InfoLine } from './parts';

/**
 * Label and value reach InfoLine as a list of children, which is never falsy, so the line stays
 * even when the value is missing.
 */
const Labelled = ({ label, value }: { label: string; value?: string }) => (
  <InfoLine medium>
    {label.concat(': ')}
    <CardText size={14}>{value}</CardText>
  </InfoLine>
);

type Props = { info?: { vesselInfo: string; vesselName: string }; isGroundService?: boolean };

export const VesselInfo = ({ info, isGroundService }: Props) => (
  <View style={blockStyles.block}>
    <View style={blockStyles.lines}>
      <Labelled label={t('operator')} value="VESK" />
      {isGroundService ? (
        <View style={[blockStyles.row, { gap: 10 }]}>
          <Icons.Truck />
          <InfoLine>{t('groundServices')}</InfoLine>
        </View>
      ) : (
        <>
          <Labelled label={t('shipID')} value={info?.vesselInfo} />
          <Labelled label={t('shipName')} value={info?.vesselName} />
        </>
      )}
    </View>
  </View>
);
