/*
 * Lists the claims of one stop under its address. The stop is picked from the store by its
 * position, and each kind of claim passes through Claims, which turns an item into a RefundItem
 * and its check box into a toggleClaim dispatch. The kinds differ in the describe function they
 * give, which supplies the label and the type of the dispute. Waiting time is shown apart, without
 * a check box.
 */
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import type { Dispute } from '@vehicle/booking/state/types';
import type { ReimbursementItem } from '@vehicle/core/types';
import { translate } from '@vehicle/translate';
import { AddressAndIcon } from '@vehicle/ui/AddressAndIcon';
import { getIconStyle, getStopLabel } from '@vehicle/ui/stopBadge';
import { StyleSheet, View } from 'react-native';
import { toggleClaim } from '../toggleClaim';
import { claimRow, type OpenPhotos, RefundItem } from './RefundItem';
import { usePrice } from './usePrice';

/**
 * The type and field travel with the dispute, while name is just the label on screen.
 */
type Claim = Pick<Dispute, 'type' | 'field'> & { name: string };

type ClaimsProps = {
  items?: ReimbursementItem[] | null;
  position: number;
  onOpenPhotos: OpenPhotos;
};

const Claims = ({
  items,
  position,
  onOpenPhotos,
  describe,
}: ClaimsProps & { describe: (item: ReimbursementItem) => Claim }) => {
  const dispatch = useAppDispatch();
  return items?.map((item, index) => {
    // Taking name out leaves exactly the part that toggleClaim is given.
    const { name, ...claim } = describe(item);
    return (
      <RefundItem
        key={item.id ?? index}
        name={name}
        item={item}
        isPredefined={claim.type === 'predefined'}
        onDispute={() => dispatch(toggleClaim(item, claim, position))}
        onOpenPhotos={onOpenPhotos}
      />
    );
  });
};

const Tolls = (props: ClaimsProps) => (
  <Claims {...props} describe={() => ({ type: 'tolls', name: translate('Tolls') })} />
);

const Parking = (props: ClaimsProps) => (
  <Claims {...props} describe={() => ({ type: 'parking', name: translate('Parking') })} />
);

/**
 * A claim whose can_dispute is false or missing is sent as "predefined". The reimbursement name
 * serves twice: as the field that identifies the claim in the dispute and as the label.
 */
const Custom = (props: ClaimsProps) => (
  <Claims
    {...props}
    describe={({ can_dispute, reimbursement_name: field }) => ({
      type: can_dispute ? 'custom' : 'predefined',
      field,
      name: field ?? '',
    })}
  />
);

/**
 * The caller passes the first entry of the list, which relies on readClaims having merged the
 * waiting at a stop into one.
 */
const WaitingTime = ({ entry }: { entry?: ReimbursementItem }) => {
  const price = usePrice();
  // The loose comparison catches both null and undefined. Fees of 0 get past it and show the title
  // without a price.
  if (entry?.fees == null) return null;
  const minutes = `${entry.waiting_time_minutes ?? 0} ${translate('min').toLowerCase()}`;
  return (
    <View style={styles.waiting}>
      <NormalText size={14}>{translate('extraWaitTime')}</NormalText>
      {Boolean(entry.fees) && (
        <NormalText size={15} medium>
          {`${price.withSign(entry.fees)} (${minutes})`}
        </NormalText>
      )}
    </View>
  );
};

type LocationSectionProps = { position: number; stopCount: number; onOpenPhotos: OpenPhotos };

/** What the driver claims at one stop. */
export const LocationSection = ({ stopCount, ...claims }: LocationSectionProps) => {
  const { position } = claims;
  const stop = useVehicleSelector(
    ({ booking }) => booking.reimbursement?.location_reimbursements[position],
  );
  const { name, tolls, parking, waiting_time, custom } = stop ?? {};
  // A stop without a single claim gets no section, not even its address. Missing and empty lists
  // count alike.
  if (![tolls, parking, waiting_time, custom].some((items) => items?.length)) return null;
  return (
    <View style={styles.section}>
      <AddressAndIcon
        {...getIconStyle({ label: getStopLabel(position, stopCount) })}
        address={name ?? ''}
        showTwoLine
        containerStyle={styles.address}
      />
      <Tolls {...claims} items={tolls} />
      <Parking {...claims} items={parking} />
      <WaitingTime entry={waiting_time?.[0]} />
      <Custom {...claims} items={custom} />
    </View>
  );
};

/**
 * The address and waiting rows borrow claimRow to line up with the claims; the keys after the
 * spread override it, so their order matters.
 */
const styles = StyleSheet.create({
  section: { marginBottom: 10, paddingHorizontal: 15, backgroundColor: Colors.white },
  address: { ...claimRow, gap: 0, alignItems: 'flex-start' },
  waiting: { ...claimRow, flexDirection: 'column', alignItems: 'flex-start', gap: 4 },
});
