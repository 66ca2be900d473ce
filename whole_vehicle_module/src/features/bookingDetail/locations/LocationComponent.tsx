/*
 * Puts one stop of the booking together as a card: address, contact, note and the driver's proofs,
 * with a connector line up to the stop before. Whether the stop is completed comes from the store,
 * while the folding is state of the card itself. The two combine into isExpanded, which the
 * children follow in what they show.
 */
import { Icons } from '@common/icons/Icons';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { commonStyles } from '@common/ui/commonStyles';
import { spoken } from '@common/ui/spoken';
import { saveLocationThunk } from '@vehicle/booking/commands/stopCommands';
import { useIsInbound } from '@vehicle/booking/hooks/fields';
import { useCheckLocationBelongToUser, useLocationCompleted } from '@vehicle/booking/hooks/rules';
import { getStopLabel } from '@vehicle/ui/stopBadge';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AddressField } from './AddressField';
import { Footer } from './Footer';
import { Note } from './Note';
import { UserInfo } from './UserInfo';

/** One stop. A finished one is grey, and folds out to what the driver left there. */
export const LocationComponent = ({
  position,
  locationsSize,
}: {
  /**
   * 0 is the pickup; the dropoffs follow in order.
   */
  position: number;
  locationsSize: number;
}) => {
  const dispatch = useAppDispatch();
  const isInbound = useIsInbound();
  // Tells whether a dropoff belongs to this user; someone else's is left out below.
  const isOwn = useCheckLocationBelongToUser(position);
  const isCompleted = useLocationCompleted(position);
  const [isFoldedOut, setFoldedOut] = useState(false);
  const isPickup = position === 0;
  // Stands after all the hooks, since React needs them called in the same order on each render.
  // The pickup is shown to everyone.
  if (!isPickup && !isOwn) return null;

  // With four stops the badges read FR, 1, 2 and 3.
  const label = getStopLabel(position, locationsSize);
  // Derived rather than stored, so a stop that isn't completed can't appear folded out, whatever
  // the state holds.
  const isExpanded = isCompleted && isFoldedOut;
  // A stop ahead has nothing to fold, and without a handler its card doesn't react to a press.
  // Card and chevron share this handler; a press on the chevron goes to the inner Pressable alone,
  // so it doesn't toggle twice.
  const toggle = isCompleted ? () => setFoldedOut(!isExpanded) : undefined;
  return (
    <>
      {!isPickup && <View style={[styles.connector, isCompleted && styles.travelled]} />}
      {/* The card holds controls of its own, so a screen reader folds it by the chevron. */}
      <Pressable
        accessible={false}
        focusable={false}
        onPress={toggle}
        style={[commonStyles.locationContainer, isCompleted ? styles.finished : styles.ahead]}
        testID="rcv_locations"
      >
        <AddressField
          position={position}
          addressType={isPickup ? 'Pickup' : 'Dropoff'}
          label={label}
          locationCompleted={isCompleted}
          onSaveLocation={() => dispatch(saveLocationThunk(position))}
          isInbound={isInbound}
        />
        {isCompleted && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={spoken('moreInformation')}
            aria-expanded={isExpanded}
            onPress={toggle}
            style={styles.chevron}
            testID="btn_fold_location"
          >
            {!isExpanded && <Icons.ChevronDown />}
          </Pressable>
        )}
        {!isInbound && (
          <>
            <UserInfo position={position} hidePhone={isCompleted && !isExpanded} />
            <Note position={position} iconLabel={label} isExpanded={isExpanded} />
          </>
        )}
        <Footer position={position} isExpanded={isExpanded} />
      </Pressable>
    </>
  );
};

/**
 * The chevron is positioned absolutely, with a touch area of 44 by 44 that takes no room from the
 * address row. The connector is drawn above each visible stop except the pickup, and turns green
 * once that stop is completed.
 */
const styles = StyleSheet.create({
  connector: { width: 2, height: 18, marginLeft: 25, backgroundColor: Colors.grayBorder },
  travelled: { backgroundColor: Colors.greenSecondary },
  ahead: { backgroundColor: Colors.white, cursor: 'auto' },
  finished: { backgroundColor: Colors.greyThree },
  chevron: {
    position: 'absolute',
    top: 5,
    right: 0,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
