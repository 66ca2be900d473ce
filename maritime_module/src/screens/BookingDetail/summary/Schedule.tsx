/*
 * Draws the schedule card of the summary tab, with either the vessel that takes the cargo or the
 * sailings that are still possible. The vessel id in the store makes the choice, so the card
 * switches by itself once an id arrives. An empty id counts as none.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { LAYER_NAME } from '@maritime/core/layers';
import { openLayer } from '@maritime/state/app/appSlice';
import { useActualVesselId } from '@maritime/state/bookingDetail/hooks';
import { translate } from '@maritime/translate';
import { InfoButton } from '@maritime/ui/InfoButton';
import { ActualSchedule } from './ActualSchedule';
import { PendingSchedules } from './PendingSchedules';
import { TitledCard } from './TitledCard';

export const Schedule = () => {
  const dispatch = useAppDispatch();
  const vesselId = useActualVesselId();
  const title = translate('schedule');
  // The explanation isn't drawn here: its name is put in the app's state. The title is also handed
  // to the button, to say what the explanation is about.
  const explain = () =>
    dispatch(openLayer({ name: LAYER_NAME.SCHEDULE_EXPLANATION, modalProps: {} }));
  return (
    <TitledCard
      title={title}
      button={<InfoButton about={title} icon={<Icons.InfoOutlineIcon />} onPress={explain} />}
      testID="shipment_schedule"
    >
      {vesselId ? <ActualSchedule /> : <PendingSchedules />}
    </TitledCard>
  );
};
