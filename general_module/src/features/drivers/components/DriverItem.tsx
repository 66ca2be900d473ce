/*
 * Turns a favourite, a banned driver or a search result into a card with one control at its right.
 * The view, the approval status and the online state are first reduced to isActive, which sets the
 * card's colour and helps to choose the control. That is a checkbox in selection mode, a status
 * pill for an inactive driver, or else the icon button of the view. Selection and removal are left
 * to the parent's callbacks.
 */
import { CheckBox } from '@common/ui/CheckBox';
import { Colors } from '@common/ui/colors';
import { translate } from '@general/translate';
import { StyleSheet } from 'react-native';
import { useIsOnline } from '../hooks';
import { firstNameOf, getDriverStatus, isFleet } from '../rules';
import { PREFERENCE_VIEW, type PreferenceDriver, type PreferenceView } from '../types';
import { DriverCard, IconButton, StatusPill } from './DriverCard';
import { BanDriverIcon, BlankHeartIcon, GreenHeartIcon } from './LocalIcons';

type DriverItemProps = {
  data: PreferenceDriver;
  type: PreferenceView;
  isSelectionMode: boolean;
  isSelected: boolean;
  onActionPress: (driver: PreferenceDriver) => void;
  onItemLongPress: () => void;
  onSelectItem: (driver: PreferenceDriver) => void;
};

/**
 * The label says what a press does, the icon how the driver stands now: a favourite has the green
 * heart and the label unfavorite.
 */
const ACTIONS = {
  ON_SEARCH: { label: 'favorite', icon: <BlankHeartIcon /> },
  FAVORITE: { label: 'unfavorite', icon: <GreenHeartIcon /> },
  BANNED: { label: 'unbanned', icon: <BanDriverIcon isBanned /> },
} as const;

export const DriverItem = (props: DriverItemProps) => {
  const { data, type, isSelectionMode, isSelected } = props;
  const isFound = type === PREFERENCE_VIEW.ON_SEARCH;
  const isFavourite = type === PREFERENCE_VIEW.FAVORITE;
  const ofFleet = isFleet(data);
  const status = getDriverStatus(data.approve_status, type);
  // The hook has to run on every render, so the second argument tells it whether the answer
  // matters. It doesn't for a fleet, a search result or a driver with a status.
  const isOnline = useIsOnline(data.id, !status && !ofFleet && !isFound);
  // Just a plain true counts as online. While isOnline is undefined, a driver without a status is
  // grey and has the offline pill.
  const isActive = isFound || ofFleet || (!status && isOnline === true);

  const name = firstNameOf(data);
  const fleetTitle = isFavourite
    ? data.fleet_partner_name
    : translate('fleetPartnerName', { value: name });
  const title = ofFleet ? fleetTitle : name;
  const act = () => props.onActionPress(data);

  const control = () => {
    if (isSelectionMode && !isFound) {
      return (
        <CheckBox
          checked={isSelected}
          accessibilityLabel={title ?? name}
          checkedColor={Colors.forest}
          forceBorderColor={isActive ? Colors.white : undefined}
          onPress={() => props.onSelectItem(data)}
          containerStyle={styles.box}
          testID="cb_driver"
        />
      );
    }
    // The pill does what the icon would do, so a resigned or offline driver can still be taken off
    // the list.
    if (!isActive) return <StatusPill status={status} onPress={act} />;
    const { label, icon } = ACTIONS[type];
    return (
      <IconButton label={translate(label)} onPress={act} testID="btn_driver_action">
        {icon}
      </IconButton>
    );
  };

  // Joining an empty array gives an empty string, which || passes over in favour of the fleet's
  // name; ?? would keep the blank.
  return (
    <DriverCard
      driver={data}
      isActive={isActive}
      title={title}
      hasRating={ofFleet && !isFavourite}
      second={data.preferences_info?.service_type_names?.join(', ')}
      third={data.preferences_info?.vehicle_type_names?.join(', ') || data.fleet_partner_name}
      onLongPress={isSelectionMode || isFound ? undefined : props.onItemLongPress}
    >
      {control()}
    </DriverCard>
  );
};

const styles = StyleSheet.create({ box: { minHeight: 44, paddingLeft: 11 } });
