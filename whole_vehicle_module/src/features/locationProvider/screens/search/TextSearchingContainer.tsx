/*
 * Loads the recent places into the location context when the panel mounts, and picks what the
 * panel holds: text search alone, the port tab, or text search inside the provider tabs. The
 * choice rests on the sea-freight data in the context.
 */
import { useAppDispatch } from '@common/state/store';
import { showCreationNetWorkerErrorModal } from '@vehicle/core/appSlice';
import { useEffect } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLocationProviderValues } from '../../LocationContext';
import { getRecentlyLocations } from '../../recentPlaces';
import { EditLabel } from '../port/EditLabel';
import { PortTab } from '../port/PortTab';
import { ProviderTab } from '../port/ProviderTab';
import { TextSearching } from './TextSearching';

const Content = () => {
  const { lclData } = useLocationProviderValues();
  // A picker without sea-freight data and one for a destination end here alike: ports are offered
  // for a pickup only.
  if (!lclData?.isPickup) return <TextSearching />;
  // An edited pickup keeps its kind, port or address, so there are no tabs to switch.
  if (lclData.flow === 'edit') return lclData.isShowPort ? <PortTab /> : <TextSearching />;
  return (
    <ProviderTab>
      <TextSearching />
    </ProviderTab>
  );
};

/** The lower panel of the picker: places by their text, or ports. */
export const TextSearchingContainer = ({ contentHeight }: { contentHeight: number }) => {
  const { lclData, updateRecentlyList } = useLocationProviderValues();
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();

  const fetchRecentlyLocations = async () => {
    const places = await dispatch(getRecentlyLocations()).unwrap();
    // A null answer empties the list before the modal is shown.
    updateRecentlyList(places ?? []);
    if (!places) dispatch(showCreationNetWorkerErrorModal(fetchRecentlyLocations));
  };
  useEffect(() => {
    fetchRecentlyLocations();
  }, []);

  return (
    <View style={{ height: contentHeight, paddingBottom: bottom }}>
      {lclData?.editData && <EditLabel isPickup={lclData.isPickup} isPort={lclData.isShowPort} />}
      <Content />
    </View>
  );
};
