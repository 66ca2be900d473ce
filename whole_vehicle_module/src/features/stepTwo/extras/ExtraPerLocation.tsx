/*
 * Lets the customer set the amount of one extra for each stop and hands the result back to whoever
 * opened the screen. The extra and the onConfirm callback come as route params; the stops come
 * from the store. Edits go to local entries, which line up with the stops by position, and reach
 * the caller on Confirm as a total plus the entries themselves. Cancel simply goes back, and the
 * entries are lost with the screen.
 */
import { useAppNavigation } from '@common/navigation/navigation';
import type { Id } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { Header } from '@common/ui/Header';
import { ScreenWrapper } from '@common/ui/ScreenWrapper';
import { NormalText } from '@common/ui/Text';
import { isSameId } from '@common/utils/isSameId';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { formatPriceByCountryV2 } from '@vehicle/booking/formats';
import { BOOKING_MODE } from '@vehicle/core/enums';
import type { FirstStepLocation } from '@vehicle/core/firstStepTypes';
import { useCountryCode } from '@vehicle/features/createBooking/account/accountRules';
import {
  getLocationsSelector,
  useVehicleSelector,
  type VehicleState,
} from '@vehicle/features/createBooking/state/selectors';
import type { ExtraRequirement } from '@vehicle/features/createBooking/state/types';
import { useDisplayFullAddress } from '@vehicle/features/createBooking/stops/displayAddress';
import { translate } from '@vehicle/translate';
import { AddressAndIcon } from '@vehicle/ui/AddressAndIcon';
import { CancelAndConfirmButton } from '@vehicle/ui/CancelAndConfirmButton';
import { EditModeLabel } from '@vehicle/ui/EditModeLabel';
import { RowWithCheckBox, RowWithCounter } from '@vehicle/ui/rows';
import { getIconStyle, getStopLabel } from '@vehicle/ui/stopBadge';
import sumBy from 'lodash/sumBy';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Spacing } from '../components/Bottom';
import type { StopAmounts } from './changeExtra';

type Extra = Pick<
  ExtraRequirement,
  | 'name'
  | 'unit_price'
  | 'amount'
  | 'selected_amount'
  | 'allow_to_edit_when_customer_edit_booking'
  | 'can_toggle'
> & {
  /** The extra's id in the form, and the one that it has in every company. */
  extra_requirement_id: Id;
  masterId?: Id | null;
};

export type ExtraPerLocationParams = {
  extra: Extra;
  /**
   * total is the sum over the stops, and stops carries the entry of each.
   */
  onConfirm: (total: number, stops: StopAmounts) => void;
};

/**
 * Covers both edit modes. In either, the extra's permission for edited bookings decides isAllowed
 * below; outside them can_toggle does.
 */
const changesBooking = ({ app }: VehicleState) =>
  app.bookingMode === BOOKING_MODE.NORMAL_EDIT || app.bookingMode === BOOKING_MODE.CANCEL_TO_EDIT;

/**
 * Either id is enough to find the stop's entry. The spread makes a new object, so the one in the
 * store stays untouched, and a stop without an entry starts as { selected_amount: 0 }.
 */
const copyEntry = (stop: FirstStepLocation, extra: Extra) => {
  const entry = stop.extraRequirementLocations?.find(
    ({ extra_requirement_id, masterId }) =>
      isSameId(extra_requirement_id, extra.extra_requirement_id) ||
      isSameId(masterId, extra.masterId),
  );
  return { ...entry, selected_amount: entry?.selected_amount ?? 0 };
};

type StopProps = {
  extra: Extra;
  position: number;
  stops: number;
  count: number;
  onChange: (count: number) => void;
};

const Stop = ({ extra, position, stops, count, onChange }: StopProps) => {
  const address = useDisplayFullAddress(position);
  const country = useCountryCode();
  // An amount above 1 gives a counter, otherwise a check box that switches between 0 and 1. An
  // extra that can't be toggled narrows the counter to the range 1 to 1 and disables it.
  const { amount, can_toggle } = extra;
  // With a unit price of 20, a count of 3 gives 60. A count of 0 shows a dash instead of a price,
  // and a missing unit price counts as 0, which a ticked check box shows as free.
  const price = count * (extra.unit_price ?? 0);
  const written = count ? formatPriceByCountryV2(price, country, false) : '-';
  const badge = getIconStyle({ label: getStopLabel(position, stops) });
  const row = { wrapperStyle: styles.choice, containerStyle: styles.choiceContent };
  return (
    <View style={[styles.stop, position % 2 === 0 && styles.shaded]} testID={`stop_${position}`}>
      <AddressAndIcon showTwoLine address={address} {...badge} />
      {amount && amount > 1 ? (
        <RowWithCounter
          {...row}
          price={written}
          selectedAmount={count}
          maximum={can_toggle ? amount : 1}
          minimun={can_toggle ? 0 : 1}
          disabled={!can_toggle}
          inscreaseAmount={() => onChange(count + 1)}
          descreaseAmount={() => onChange(count - 1)}
        />
      ) : (
        <RowWithCheckBox
          {...row}
          accessibilityLabel={address}
          price={count && !price ? translate('free') : written}
          isChecked={count > 0}
          disableCheckBox={!can_toggle}
          onPressRow={() => onChange(count ? 0 : 1)}
        />
      )}
    </View>
  );
};

/** How much of one extra each stop of a long haul gets. Nothing is stored before Confirm. */
export const ExtraPerLocation = () => {
  const { extra, onConfirm } = useRoute<RouteProp<{ route: ExtraPerLocationParams }>>().params;
  const { goBack } = useAppNavigation();
  const stops = useVehicleSelector(getLocationsSelector);
  const isChange = useVehicleSelector(changesBooking);
  // The initializer runs once, on mount. Later changes to the stops in the store do not reach the
  // entries, and the count below falls back to 0 for a position that has none.
  const [entries, setEntries] = useState(() => stops.map((stop) => copyEntry(stop, extra)));
  const hasLeft = useRef(false);

  const isAllowed = isChange ? extra.allow_to_edit_when_customer_edit_booking : extra.can_toggle;
  // Replaces one entry and keeps the rest. Working from the previous array keeps changes to two
  // stops in one batch from undoing each other.
  const setCount = (position: number, selected_amount: number) =>
    setEntries((all) =>
      all.map((entry, at) => (at === position ? { ...entry, selected_amount } : entry)),
    );
  const confirm = () => {
    // A second press before the screen has gone would otherwise call onConfirm and goBack twice,
    // and could leave one screen too many. The ref changes at once, whereas state would wait for a
    // render.
    if (!isAllowed || !extra.can_toggle || hasLeft.current) return;
    hasLeft.current = true;
    onConfirm(sumBy(entries, 'selected_amount'), {
      extraRequirementId: extra.extra_requirement_id,
      data: entries,
      masterId: extra.masterId,
    });
    goBack();
  };

  return (
    <ScreenWrapper>
      <Header
        renderTitle={
          <NormalText size={18} numberOfLines={1} accessibilityRole="header">
            {translate('perLocation', { text: extra.name ?? '' })}
          </NormalText>
        }
      />
      <View>
        <Spacing />
        <EditModeLabel />
      </View>
      <ScrollView>
        {stops.map(({ key }, position) => (
          <Stop
            key={key}
            extra={extra}
            position={position}
            stops={stops.length}
            count={entries[position]?.selected_amount ?? 0}
            onChange={(count) => setCount(position, count)}
          />
        ))}
      </ScrollView>
      <CancelAndConfirmButton onBack={goBack} onSubmit={confirm} disableSubmit={!isAllowed} />
    </ScreenWrapper>
  );
};

const styles = StyleSheet.create({
  stop: { paddingTop: 15, paddingHorizontal: 20 },
  shaded: { backgroundColor: Colors.paleGrey },
  // In line with the address.
  choice: { paddingHorizontal: 0, marginLeft: 34, backgroundColor: 'transparent' },
  choiceContent: { paddingTop: 10 },
});
