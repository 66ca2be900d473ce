/*
 * Draws the toll, parking and custom receipts of a stop as photo sections. Each kind reads its own
 * images by the stop's position and relies on ExpandablePhotoSection to draw nothing when there
 * are none. Custom items get a section apiece under their own name.
 */
import { useVehicleSelector } from '@vehicle/booking/hooks/store';
import {
  getCustomReimbursementsByLocationId,
  getParkingPhotosByLocationId,
  getTollPhotosByLocationId,
} from '@vehicle/booking/state/getters';
import { translate } from '@vehicle/translate';
import { ExpandablePhotoSection } from './ExpandablePhotoSection';
import type { ProofProps } from './shared';

type AtStop = { position: number };

const Toll = ({ position }: AtStop) => {
  const images = useVehicleSelector((vehicle) => getTollPhotosByLocationId(vehicle, position));
  return <ExpandablePhotoSection title={translate('Tolls')} images={images} />;
};

const Parking = ({ position }: AtStop) => {
  const images = useVehicleSelector((vehicle) => getParkingPhotosByLocationId(vehicle, position));
  return <ExpandablePhotoSection title={translate('Parking')} images={images} />;
};

const CustomReimbursements = ({ position }: AtStop) => {
  const items = useVehicleSelector((vehicle) =>
    getCustomReimbursementsByLocationId(vehicle, position),
  );
  // sort works in place, so it gets a copy and the getter's array keeps its order. An item without
  // a position counts as 0: positions 2, null, 1 come out as null, 1, 2.
  return [...items]
    .sort((one, other) => (one.position ?? 0) - (other.position ?? 0))
    .map(
      ({ vehicle_type_reimbursement_id: type, reimbursement_name: name, photo_urls: images }) => (
        <ExpandablePhotoSection key={type} title={name ?? ''} images={images ?? []} />
      ),
    );
};

/** The receipts of what the driver paid at a stop. */
export const ReimbursementPhotos = ({ position, locationCompleted, isExpanded }: ProofProps) => {
  // A stop still ahead shows its receipts whether folded or not. Returning here also keeps the
  // selectors of the three parts from running.
  if (locationCompleted && !isExpanded) return null;
  return (
    <>
      <Toll position={position} />
      <Parking position={position} />
      <CustomReimbursements position={position} />
    </>
  );
};
