/*
 * Draws the animated band for a booking that waits for a driver, with texts chosen by the
 * booking's status.
 */
import { Colors } from '@common/ui/colors';
import { LocatingBand } from '@common/ui/LocatingBand';
import { useStatusId } from '@maritime/state/bookingDetail/hooks';
import { translate } from '@maritime/translate';
import { memo } from 'react';
import { locatingTextsOf } from './rules';

const RING_COLOR = '#6fcaca';
/**
 * One minute, passed to the band as its duration.
 */
const RING_MS = 60_000;

export const LocatingDriverAnimation = memo(function LocatingDriverAnimation() {
  // Uses the booking's own status id, not the header's; null gets the default texts.
  const [title, description] = locatingTextsOf(useStatusId());
  return (
    <LocatingBand
      title={translate(title)}
      description={translate(description)}
      background={Colors.tealBlue}
      activeColor={RING_COLOR}
      duration={RING_MS}
    />
  );
});
