/*
 * Draws the part of step two where the customer writes a note to the driver and a job number, and
 * attaches photos or files. The text lives in the createBooking slice and not in the components: a
 * change dispatches an action, the selector returns the new value, and the field shows it. Leaving
 * a field reports its current text to analytics. Attachments are drawn from the slots in the same
 * slice, one tile per slot, and FileAttachment gets the slot together with its position.
 */
import { useAppDispatch } from '@common/state/store';
import { VehicleMoengage } from '@vehicle/core/analytics';
import {
  setJobNumber,
  setNoteToDriver,
} from '@vehicle/features/createBooking/state/createBookingSlice';
import {
  useVehicleSelector,
  type VehicleState,
} from '@vehicle/features/createBooking/state/selectors';
import { translate } from '@vehicle/translate';
import {
  LeftTextBlock,
  RowWithNoteMultipleLine,
  RowWithNoteSingeLine,
  styles as rows,
} from '@vehicle/ui/rows';
import { StyleSheet, View } from 'react-native';
import { SectionHeader } from '../components/SectionHeader';
import { FileAttachment } from './FileAttachment';

/**
 * A note that was not set yet reads as an empty string, so the input has a string for its value
 * from the first render.
 */
const getNote = ({ createBooking }: VehicleState) => createBooking.note ?? '';
const getJobNumber = ({ createBooking }: VehicleState) => createBooking.job_order_number ?? '';
const getSlots = ({ createBooking }: VehicleState) => createBooking.itemAttachmentFiles;

const NoteToDriver = () => {
  const dispatch = useAppDispatch();
  const note = useVehicleSelector(getNote);
  return (
    <RowWithNoteMultipleLine
      title={translate('noteToDriver')}
      value={note}
      onChangeText={(text) => dispatch(setNoteToDriver(text))}
      onBlur={() => VehicleMoengage.trackingNoteToDriverUsed(note)}
      containerStyle={rows.separate}
      testID="edt_note"
    />
  );
};

/**
 * setJobNumber takes an object with a data field, whereas setNoteToDriver takes the bare text.
 */
const JobNumber = () => {
  const dispatch = useAppDispatch();
  const number = useVehicleSelector(getJobNumber);
  return (
    <RowWithNoteSingeLine
      title={translate('jobNumber')}
      value={number}
      onChangeText={(data) => dispatch(setJobNumber({ data }))}
      onBlur={() => VehicleMoengage.trackingJobNumber(number)}
      containerStyle={rows.separate}
      testID="edt_job"
    />
  );
};

const PhotosOrFiles = () => {
  const slots = useVehicleSelector(getSlots);
  return (
    <View style={rows.containerColumnDirection}>
      <LeftTextBlock title={translate('photosOrFiles')} />
      <View style={styles.tiles}>
        {slots?.map((slot, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a slot is its position
          <FileAttachment key={index} slot={slot} index={index} />
        ))}
      </View>
    </View>
  );
};

export const NoteAndAttachments = () => (
  <>
    <SectionHeader title={translate('noteAndAttachments')} />
    <View style={rows.wapper}>
      <NoteToDriver />
      <JobNumber />
      <PhotosOrFiles />
    </View>
  </>
);

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 10 },
});
