/*
 * Shows a recent driver with buttons to favour or ban him. Whether he must be online depends on
 * wentFrom: in a booking flow an offline driver turns grey and has a status pill in place of the
 * buttons, elsewhere he stays green. The callbacks get the whole driver, and the screen dispatches
 * the change.
 */
import { translate } from '@general/translate';
import { useIsOnline } from '../hooks';
import { isBookingFlow } from '../operations';
import { capitalizeFirstLetter, firstNameOf, getDriverStatus, isFleet } from '../rules';
import type { PreferenceDriver } from '../types';
import { DriverCard, IconButton, StatusPill } from './DriverCard';
import { BanDriverIcon, BlankHeartIcon } from './LocalIcons';

type RecentDriverItemProps = {
  data: PreferenceDriver;
  wentFrom?: string | null;
  onHeartIconPress: (driver: PreferenceDriver) => void;
  onBanPress: (driver: PreferenceDriver) => void;
};

/**
 * The colour brings its own leading space and brackets, so a brand without a colour has nothing
 * trailing. With neither, the result is an empty string and the card leaves the line out.
 */
const vehicleOf = ({ current_vehicle }: PreferenceDriver) => {
  const { vehicle_brand_name, vehicle_color } = current_vehicle?.vehicle_attributes ?? {};
  const colour = vehicle_color ? ` (${capitalizeFirstLetter(vehicle_color)})` : '';
  return (vehicle_brand_name ?? '') + colour;
};

export const RecentDriverItem = (props: RecentDriverItemProps) => {
  const { data, wentFrom, onHeartIconPress, onBanPress } = props;
  // Only a booking needs a driver who is there now.
  const mustBeOnline = isBookingFlow(wentFrom);
  const isOnline = useIsOnline(data.id, mustBeOnline);
  // In a booking flow the row stays hidden until the online state is known, so it doesn't show as
  // offline first. This holds for fleets too. The return must stay below the hook, which has to
  // run on every render.
  if (mustBeOnline && isOnline === undefined) return null;

  const ofFleet = isFleet(data);
  // A fleet counts as active whatever its online state, and outside a booking flow so does
  // everyone else.
  const isActive = ofFleet || !mustBeOnline || isOnline === true;
  const name = firstNameOf(data);
  return (
    <DriverCard
      driver={data}
      isActive={isActive}
      title={ofFleet ? translate('fleetPartnerName', { value: name }) : name}
      hasRating={ofFleet}
      second={data.current_vehicle?.vehicle_type_name}
      third={ofFleet ? data.fleet_partner_name : vehicleOf(data)}
    >
      {isActive ? (
        <>
          <IconButton
            label={translate('favorite')}
            onPress={() => onHeartIconPress(data)}
            testID="btn_favorite"
          >
            <BlankHeartIcon />
          </IconButton>
          <IconButton label={translate('ban')} onPress={() => onBanPress(data)} testID="btn_ban">
            <BanDriverIcon />
          </IconButton>
        </>
      ) : (
        <StatusPill status={getDriverStatus(data.approve_status)} />
      )}
    </DriverCard>
  );
};
