/*
 * Gives the rating popups their common frame: photo, name, an optional question and then whatever
 * the caller passes as children. The booking's status is read here, so callers hand over the full
 * name and need not shorten it.
 */
import { isStatusCompleted } from '@common/booking/statusGroups';
import { Image } from '@common/ui/Image';
import { Text } from '@common/ui/Text';
import { NO_PICTURE } from '@common/utils/pictureOf';
import { useBookingStatus } from '@vehicle/booking/hooks/fields';
import { firstNameOf } from '@vehicle/features/driverPreference/driverInfo';
import { ICON_BOTTOM_SHEET } from '@vehicle/ui/dialogs/PopupBadge';
import { PopupSheet } from '@vehicle/ui/dialogs/PopupSheet';
import { Images } from '@vehicle/ui/images';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

type DriverSheetProps = {
  name?: string | null;
  photoUrl?: string | null;
  question?: string;
  children: ReactNode;
};

/** A sheet under the driver's photo and name. Once the work is done, only the first name shows. */
export const DriverSheet = ({ name, photoUrl, question, children }: DriverSheetProps) => {
  const isDone = isStatusCompleted(useBookingStatus());
  // Just the NO_PICTURE marker is swapped for the avatar; a null or undefined photoUrl goes on to
  // Image unchanged.
  const uri = photoUrl === NO_PICTURE ? Images.noAvatar : photoUrl;
  // Without a question its row is left out, margin included. RateExperience relies on this once a
  // rating is stored.
  return (
    <PopupSheet icon={<Image source={{ uri }} style={styles.photo} />}>
      <View style={styles.content}>
        <Text size={22} medium accessibilityRole="header" style={styles.centred}>
          {isDone ? firstNameOf(name) : name}
        </Text>
        {question ? (
          <Text size={16} style={[styles.centred, styles.question]}>
            {question}
          </Text>
        ) : null}
        {children}
      </View>
    </PopupSheet>
  );
};

const styles = StyleSheet.create({
  photo: { width: ICON_BOTTOM_SHEET, height: ICON_BOTTOM_SHEET },
  content: { paddingTop: 44, paddingHorizontal: 20 },
  centred: { textAlign: 'center' },
  question: { marginTop: 6 },
});
