/*
 * Draws the booking's stops in order as LocationComponents and, unless the booking is inbound, the
 * edit, cancel and rating controls below them.
 */
import { useFromBooking, useIsInbound, useLocationByIds } from '@vehicle/booking/hooks/fields';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { EditCancelBtn } from '../summary/EditCancelBtn';
import { RateExperience } from '../summary/RateExperience';
import { LocationComponent } from './LocationComponent';

export const LocationTab = memo(() => {
  // The selector yields a boolean, so its result stays the same when one locations array replaces
  // another.
  const hasLocations = useFromBooking(({ locations }) => Boolean(locations));
  const ids = useLocationByIds();
  const isInbound = useIsInbound();
  if (!hasLocations) return null;
  return (
    <>
      <View style={styles.stops}>
        {ids.map((id, position) => (
          <LocationComponent key={id ?? position} position={position} locationsSize={ids.length} />
        ))}
      </View>
      {!isInbound && (
        <>
          <EditCancelBtn />
          <RateExperience />
        </>
      )}
    </>
  );
});

const styles = StyleSheet.create({ stops: { paddingHorizontal: 10, paddingBottom: 15 } });
