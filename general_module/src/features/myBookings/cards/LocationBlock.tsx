/*
 * Draws the pickup and the drop-off of a booking card as two stacked sections, each with a
 * labelled circle, a name and an optional time. LocationBlock decides which sections exist, and
 * the stop it hands to each picks the colours from COLORS and the test ids. A pickup with a
 * drop-off below it also gets a dashed line, which hangs out of its own section to reach the next
 * circle.
 */
import { Colors } from '@common/ui/colors';
import { DashedLine } from '@common/ui/DashedLine';
import { keepDateWhole, lineLimit } from '@common/ui/largeText';
import { NormalText } from '@common/ui/Text';
import { myBookingsTranslate as t } from '@general/translate';
import { StyleSheet, View } from 'react-native';
import type { CardRow } from '../types';
import { CardText } from './CardText';

const CIRCLE = 25;
const COLORS = {
  pickup: { circle: Colors.aquaBlue, label: Colors.white },
  dropoff: { circle: Colors.yellowChat, label: Colors.text },
};

type SectionProps = {
  stop: keyof typeof COLORS;
  label: string | number;
  data: CardRow;
  shouldHideTime?: boolean;
  showDashLine?: boolean;
};

const LocationSection = ({ stop, label, data, shouldHideTime, showDashLine }: SectionProps) => {
  const color = COLORS[stop];
  // The word 'hidden' comes in the time field itself. Such a line is still laid out, at opacity 0
  // and hidden from screen readers, so the card keeps its height.
  const isHidden = data.time === 'hidden';
  return (
    <View style={showDashLine && styles.joined}>
      {showDashLine && (
        <View style={styles.dashes}>
          <DashedLine.Vertical
            height="100%"
            width={1}
            x1={0.5}
            x2={0.5}
            color={Colors.white}
            strokeDasharray="2, 4"
          />
        </View>
      )}
      <View style={styles.row}>
        <View style={[styles.circle, { backgroundColor: color.circle }]}>
          <NormalText medium size={8.5} color={color.label} allowFontScaling={false}>
            {label}
          </NormalText>
        </View>
        <CardText medium size={15} numberOfLines={1} style={styles.name} testID={`${stop}Address`}>
          {data.name}
        </CardText>
      </View>
      {data.time && !shouldHideTime ? (
        <CardText
          size={13}
          numberOfLines={lineLimit(2)}
          aria-hidden={isHidden}
          style={[styles.time, isHidden && styles.invisible]}
          testID={`${stop}Time`}
        >
          {keepDateWhole(data.time)}
        </CardText>
      ) : null}
    </View>
  );
};

type Props = {
  pickupLocation?: CardRow;
  desLocation?: CardRow;
  shouldHideTime?: boolean;
  isInboundCard?: boolean;
};

/**
 * shouldHideTime reaches only the drop-off, so a pickup time stays whatever the flag. An empty or
 * zero iconLabel falls back to the translated 'TO'.
 */
export const LocationBlock = (props: Props) => {
  const { pickupLocation, desLocation, shouldHideTime, isInboundCard } = props;
  return (
    <View style={[styles.band, isInboundCard && styles.stretched]}>
      {pickupLocation && (
        <LocationSection
          stop="pickup"
          label={t('FR')}
          data={pickupLocation}
          showDashLine={!!desLocation}
        />
      )}
      {desLocation && (
        <LocationSection
          stop="dropoff"
          label={desLocation.iconLabel || t('TO')}
          data={desLocation}
          shouldHideTime={shouldHideTime}
        />
      )}
    </View>
  );
};

/**
 * The dashes sit at (25 - 1) / 2 = 12 and are 1 wide, so they run through the circle's centre at
 * 12.5. They start behind their own circle, which is drawn after them, and end 20 below the
 * section, under the next circle. A change of CIRCLE moves the line sideways, but not its ends or
 * the time's left margin of 36.
 */
const styles = StyleSheet.create({
  band: { padding: 10, backgroundColor: Colors.socialApple005 },
  stretched: { flexGrow: 1 },
  joined: { paddingBottom: 10 },
  dashes: { position: 'absolute', top: 20, bottom: -20, left: (CIRCLE - 1) / 2, width: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  circle: {
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
    borderWidth: 1.25,
    borderColor: Colors.white,
    alignItems: 'center',
    justifyContent: 'center',
  },
  name: { flex: 1 },
  time: { marginTop: 4, marginLeft: 36 },
  invisible: { opacity: 0 },
});
