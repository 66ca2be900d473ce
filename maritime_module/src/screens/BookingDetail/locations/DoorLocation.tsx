/*
 * Renders the card of a door, either the pickup or the delivery, in one of two forms. Until the
 * stage is completed it shows everything and lets the customer edit the note; afterwards it is
 * read-only and folds. DoorLocation makes the choice and draws the progress line above.
 */
import type { LclBookingAddress, TruckingStop } from '@maritime/state/bookingDetail/types';
import { AddressField } from '@maritime/ui/booking/AddressField';
import { DriverUpload, DriverUploadImageThumbnail } from '../proofs/DriverUpload';
import { ElectronicPOD, EPODImageThumbnail } from '../proofs/ElectronicPOD';
import { Note } from './Note';
import { CardFooter, type Completion, LocationCard, ProgressLine, useFold } from './parts';
import { UserInfo } from './UserInfo';

type DoorProps = Completion & {
  addressType: 'Pickup' | 'Des';
  data: LclBookingAddress;
  /**
   * Asks for the line that joins this card to the one above. The pickup leaves it out, being first
   * in the chain.
   */
  progressIndicator?: boolean;
  onSaveNote: (note: string) => void;
  ftlLocationInfo?: TruckingStop | null;
  showEPOD?: boolean | null;
};

/**
 * With 62 and "812 34" it gives "+62 812 34". With neither it gives a plus and a blank, which
 * UserInfo hides because there is no digit in it.
 */
const phoneOf = ({ contactDialCode, contactPhone }: LclBookingAddress) =>
  `+${contactDialCode ?? ''} ${contactPhone ?? ''}`;

const InProgressDoorLocation = ({ addressType, data, onSaveNote, showEPOD }: DoorProps) => (
  <LocationCard testID={`door_${addressType}`}>
    <AddressField primaryAddress={data.address} addressType={addressType} />
    <UserInfo name={data.contactName} phone={phoneOf(data)} />
    <Note
      editable
      type={addressType}
      note={data.note}
      address={data.address}
      onSaveNote={onSaveNote}
    />
    {showEPOD && <ElectronicPOD />}
  </LocationCard>
);

/**
 * Folded, the card drops the phone and the note and shows the proofs as thumbnails in the footer.
 * Unfolded, the full proofs replace the thumbnails, so the two are not shown together.
 */
const CompleteLocation = ({
  addressType,
  data,
  completedAt,
  ftlLocationInfo,
  showEPOD,
}: DoorProps) => {
  const fold = useFold();
  const { isExpanded } = fold;
  return (
    <LocationCard isCompleted fold={fold} testID={`door_${addressType}`}>
      <AddressField primaryAddress={data.address} addressType={addressType} isCompleted />
      <UserInfo name={data.contactName} phone={phoneOf(data)} hidePhone={!isExpanded} />
      {isExpanded && (
        <>
          <Note type={addressType} note={data.note} />
          <DriverUpload location={ftlLocationInfo} />
          {showEPOD && <ElectronicPOD />}
        </>
      )}
      <CardFooter completedAt={completedAt}>
        {!isExpanded && <DriverUploadImageThumbnail location={ftlLocationInfo} />}
        {!isExpanded && showEPOD && <EPODImageThumbnail />}
      </CardFooter>
    </LocationCard>
  );
};

/**
 * The two forms are different components, so completing the stage mounts a new card: the fold
 * starts closed, and the editable note's own copy of the text is gone.
 */
export const DoorLocation = (door: DoorProps) => (
  <>
    <ProgressLine isCompleted={door.isCompleted} disable={!door.progressIndicator} />
    {door.isCompleted ? <CompleteLocation {...door} /> : <InProgressDoorLocation {...door} />}
  </>
);
