/*
 * Shows a note from the server settings while the chosen route has a fixed price. Its room is kept
 * in a shared height from the map values, which is opened and closed here along with the note.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { Image } from '@common/ui/Image';
import { NormalText } from '@common/ui/Text';
import { Images } from '@vehicle/ui/images';
import { DIVIDER_HEIGHT, TALLY_HEIGHT } from '@vehicle/ui/layout';
import { useMapValues } from '@vehicle/ui/MapValueProvider';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { withTiming } from 'react-native-reanimated';
import { Strip } from './Strip';

/** What the server says of routes with a fixed price. */
export const ServiceNote = () => {
  const { serviceNoteHeightValue } = useMapValues();
  // Either is enough: long haul chosen as the time type, or addresses that the store has marked as
  // valid for it.
  const isFixedPrice = useAppSelector(
    ({ vehicle: { firstStep } }) =>
      firstStep.timeTypeSelected?.type === FTL_TIME_TYPE.LONG_HAUL ||
      firstStep.longHaulAddressValid,
  );
  // Any missing level of the settings gives undefined, and then neither the note nor its room
  // appears.
  const text = useAppSelector(
    ({ setting }) => setting.serverConfig.dynamic_texts?.service_notes_fpr?.text,
  );
  const isShown = isFixedPrice && Boolean(text);

  // The target equals the strip's top padding plus the height of the note in the styles, so these
  // have to change together.
  useEffect(() => {
    serviceNoteHeightValue.set(withTiming(isShown ? TALLY_HEIGHT + DIVIDER_HEIGHT : 0));
  }, [isShown]);

  // Stands after the effect, so the height also returns to 0 when nothing is drawn any more.
  if (!isShown) return null;
  return (
    <Strip heightValue={serviceNoteHeightValue} style={styles.strip}>
      <View style={styles.note}>
        <Image
          source={Images.infoWhiteIcon}
          tintColor={Colors.greenSecondary}
          style={styles.icon}
        />
        {/* Two lines fill the strip, whose height the panel counts on. */}
        <NormalText
          size={14}
          numberOfLines={2}
          maxFontSizeMultiplier={1}
          style={styles.text}
          testID="tv_service_note"
        >
          {text}
        </NormalText>
      </View>
    </Strip>
  );
};

const styles = StyleSheet.create({
  strip: { paddingTop: DIVIDER_HEIGHT, overflow: 'hidden' },
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    height: TALLY_HEIGHT,
    paddingHorizontal: 20,
    borderRadius: 6,
    backgroundColor: Colors.greyThree,
  },
  icon: { width: 16, height: 16 },
  text: { flex: 1 },
});
