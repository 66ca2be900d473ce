import { Icons } from '@common/icons/Icons';
import { Image } from '@common/ui/Image';
import { responsiveHeight, responsiveWidth, SCREEN_WIDTH } from '@common/ui/sizes';
import { Text } from '@common/ui/Text';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { formatDate, formatHour, readDate } from '../../../../core/dates';
import type { VesselScheduleInfo } from '../../../../state/createBooking/types';
import { translate } from '../../../../translate';
import { MaritimeColors } from '../../../../ui/colors';
import { Images } from '../../../../ui/images';
import { dayOf } from './rules';

export const CARD_WIDTH = SCREEN_WIDTH * 0.24;

const SMALL = { size: 11, color: MaritimeColors.warmGreyThree, maxFontSizeMultiplier: 1.1 };

const Fact = ({ icon, text }: { icon: ReactNode; text: string }) => (
  <View style={styles.fact}>
    {icon}
    <Text {...SMALL} medium style={styles.value}>
      {text}
    </Text>
  </View>
);

type VesselCardProps = {
  sailing: VesselScheduleInfo;
  /** Who brings the cargo to the port needs the closing time, not the departure. */
  isD2D: boolean;
  isChosen: boolean;
  editable: boolean;
  onPress?: () => void;
  testID?: string;
};

export const VesselCard = ({ sailing, isD2D, isChosen, editable, ...press }: VesselCardProps) => {
  const closing = readDate(sailing?.closingDate);
  return (
    <Pressable
      {...press}
      accessibilityRole="button"
      aria-selected={isChosen}
      disabled={!editable}
      style={[styles.card, isChosen && styles.chosen, !editable && styles.locked]}
    >
      <Image source={Images.vesk} resizeMode="contain" style={styles.logo} />
      <Text medium size={14} maxFontSizeMultiplier={1.1} style={styles.name}>
        {[sailing?.vesselId, sailing?.voyageNumber].filter(Boolean).join(' ')}
      </Text>
      <Text {...SMALL}>{translate(isD2D ? 'departs' : 'closes')}</Text>
      <Fact
        icon={<Icons.FilledCalendarIcon />}
        text={formatDate(isD2D ? dayOf(sailing) : closing)}
      />
      <Fact
        icon={<Icons.FilledClockIcon width={9} />}
        text={formatHour(isD2D ? sailing?.scheduleTime : closing)}
      />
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
  fact: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  value: { flexShrink: 1 },
});
