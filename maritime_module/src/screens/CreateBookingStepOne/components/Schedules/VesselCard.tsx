/*
 * Draws one sailing as a card with the logo, the voyage and its key date and hour. It holds no
 * state, and the caller says whether it is chosen or locked. Its width is exported because the
 * list that scrolls the cards counts its steps with it.
 */
import { Image } from '@common/ui/Image';
import { responsiveHeight, responsiveWidth, SCREEN_WIDTH } from '@common/ui/sizes';
import { Text } from '@common/ui/Text';
import type { VesselScheduleInfo } from '@maritime/state/createBooking/types';
import { MaritimeColors } from '@maritime/ui/colors';
import { Images } from '@maritime/ui/images';
import { DateAndHour, keyMomentOf, voyageOf } from '@maritime/ui/sailing';
import { Pressable, StyleSheet } from 'react-native';

/**
 * A share of the screen, so that about four cards fit side by side: 88.8 points on a screen 370
 * wide.
 */
export const CARD_WIDTH = SCREEN_WIDTH * 0.24;

const SMALL = { size: 11, color: MaritimeColors.warmGreyThree, maxFontSizeMultiplier: 1.1 };

type VesselCardProps = {
  sailing: VesselScheduleInfo;
  isD2D: boolean;
  isChosen: boolean;
  editable: boolean;
  onPress?: () => void;
  testID?: string;
};

export const VesselCard = ({ sailing, isD2D, isChosen, editable, ...press }: VesselCardProps) => {
  // The label gets a line of its own; whatever else keyMomentOf returns goes on to DateAndHour as
  // its props, so the two have to agree on their names.
  const { label, ...moment } = keyMomentOf(sailing, isD2D);
  // Of two styles the later wins, so a card both chosen and locked looks locked, though it still
  // reports itself as selected.
  return (
    <Pressable
      {...press}
      accessibilityRole="button"
      accessibilityState={{ selected: isChosen }}
      aria-pressed={isChosen}
      disabled={!editable}
      style={[styles.card, isChosen && styles.chosen, !editable && styles.locked]}
    >
      <Image source={Images.vesk} resizeMode="contain" style={styles.logo} />
      <Text medium size={14} maxFontSizeMultiplier={1.1} style={styles.name}>
        {voyageOf(sailing)}
      </Text>
      <Text {...SMALL}>{label}</Text>
      <DateAndHour {...moment} textProps={SMALL} />
    </Pressable>
  );
};

const styles = StyleSheet.create({
  card: {
    width: CARD_WIDTH,
    paddingVertical: 5,
    paddingLeft: responsiveWidth(6),
    paddingRight: 1,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MaritimeColors.whiteFive,
    backgroundColor: MaritimeColors.white,
  },
  chosen: { borderColor: '#40ae29', backgroundColor: 'rgb(246,251,245)' },
  locked: { borderColor: MaritimeColors.warmGrey, backgroundColor: MaritimeColors.whiteFour },
  logo: { width: responsiveWidth(26), height: responsiveHeight(18) },
  name: { flexGrow: 1, marginVertical: 2 },
});
