/*
 * Draws a route's fare as sections along a dashed vertical line. `getSections` gives each route
 * its stops, already labelled and marked as free or not; `RouteFare` then draws a price row for
 * each section and a `Row` for each stop. Positions run on across the sections, so they also serve
 * as React keys.
 */
import { TYPE_ROUTE } from '@common/booking/payment';
import { Colors } from '@common/ui/colors';
import { DashedLine } from '@common/ui/DashedLine';
import { FONTS } from '@common/ui/fonts';
import { NormalText } from '@common/ui/Text';
import { translate } from '@vehicle/translate';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { CircleFromIconOrTo } from '../CircleFromIconOrTo';
import type { Amount, Amounts } from './amounts';
import { AmountRow } from './PriceRows';
import { GiftIcon, OutSideIcon, TagIcon } from './priceImages';

type Route = { type?: string | null; name?: string | null; fee?: Amount; details?: unknown };
type RouteDetails = { routes?: Route[] | null; free_inside_zone_stops?: boolean | number | null };

export const isOutside = ({ type }: Route) => type === TYPE_ROUTE.TYPE_OUTSIDE;

/**
 * Anything but an array counts as no stops: the section keeps its price row and uses up no
 * numbers.
 */
const stopsOf = ({ details }: Route): (string | null)[] => (Array.isArray(details) ? details : []);

/** The sections of the way, with the stops numbered on from one to the next. */
const getSections = ({ routes, free_inside_zone_stops }: RouteDetails) => {
  // The total is needed before the first label is made, because it decides between numbers and
  // `TO`.
  const count = routes?.flatMap(stopsOf).length ?? 0;
  let passed = 0;
  return (routes ?? []).map((route) => ({
    route,
    stops: stopsOf(route).map((text) => {
      // Position 0 is the start and gets `FR`. Two stops in all read `FR`, `TO`; two sections of
      // two stops read `FR`, `1` and then `2`, `3`.
      const position = passed++;
      const label = count > 2 ? String(position) : 'TO';
      // The start is never marked free, nor is a stop of an outside section. A number in
      // `free_inside_zone_stops` acts as a switch, not a limit: 1 and 5 mark the same stops, 0
      // marks none.
      const isFree = Boolean(position && free_inside_zone_stops) && !isOutside(route);
      return { position, text, label: position ? label : 'FR', isFree };
    }),
  }));
};

type RowProps = { label: string; text: string | null; isFree: boolean };

/**
 * The label also picks the colours, so `FR` alone gets the azure circle. A stop that isn't free
 * keeps an empty end view of the same minimum width, which holds the addresses in line.
 */
const Row = ({ label, text, isFree }: RowProps) => (
  <View style={styles.stop}>
    <DashedLine.Horizontal width={14} height={2} color={Colors.grayBorder} />
    <CircleFromIconOrTo
      iconLabel={label}
      iconBgColor={label === 'FR' ? Colors.azure : Colors.sunflowerYellow}
      labelColor={label === 'FR' ? Colors.white : Colors.lightBlack}
      iconTestID="txt_route_stop"
    />
    <NormalText size={14} numberOfLines={2} style={styles.address}>
      {text}
    </NormalText>
    {isFree ? (
      <View accessible accessibilityLabel={translate('free')} style={styles.end}>
        <GiftIcon />
        <NormalText size={14}>{0}</NormalText>
      </View>
    ) : (
      <View style={styles.end} />
    )}
  </View>
);

type RouteFareProps = { details?: RouteDetails | null; amounts: Amounts };

/** The fare of a long haul: zone after zone, each with its price and its stops. */
export const RouteFare = ({ details, amounts }: RouteFareProps) => {
  if (!details?.routes?.length) return null;
  // The first section shows the start text in place of its fee, even if it has one. The line comes
  // before the sections so that they are drawn over it.
  return (
    <View>
      <View style={styles.line}>
        <DashedLine.Vertical width={2} height="100%" color={Colors.grayBorder} />
      </View>
      {getSections(details).map(({ route, stops }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the way may pass a zone twice
        <Fragment key={index}>
          <AmountRow
            leftTxt={isOutside(route) ? translate('outSideStop') : route.name || ' '}
            leftTextStyle={styles.zone}
            leftIcon={
              <View style={styles.icon}>{isOutside(route) ? <OutSideIcon /> : <TagIcon />}</View>
            }
            leftIconPosition="left"
            rightTxt={index ? amounts.plain(route.fee) : translate('start')}
            rightTestID="tv_price"
          />
          {stops.map(({ position, ...stop }) => (
            <Row key={position} {...stop} />
          ))}
        </Fragment>
      ))}
    </View>
  );
};

/**
 * The icons' white ground interrupts the line behind them. The line spans 10 to 12 from the left,
 * and the stops begin at 11, so their short dashes meet its middle.
 */
const styles = StyleSheet.create({
  line: { position: 'absolute', top: 20, bottom: 18, left: 10, width: 2 },
  zone: { fontFamily: FONTS.MEDIUM },
  icon: { marginVertical: -2, backgroundColor: Colors.white },
  stop: { flexDirection: 'row', alignItems: 'center', minHeight: 36, marginTop: 6, marginLeft: 11 },
  address: { flex: 1, marginHorizontal: 8 },
  end: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 5,
    minWidth: 42,
    minHeight: 30,
  },
});
