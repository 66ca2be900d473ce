/*
 * Sets a Counter beside the texts of a RowBand. Props that aren't the counter's go to the band, so
 * disableInEditMode changes its background but doesn't lock the buttons; disabled does.
 */
import { Counter, type CounterProps } from './Counter';
import { RowBand } from './RowBand';
import type { VehicleRowProps } from './styles';

export const RowWithCounter = ({
  selectedAmount,
  descreaseAmount,
  inscreaseAmount,
  maximum,
  minimun,
  disabled,
  ...row
}: VehicleRowProps & CounterProps) => (
  <RowBand {...row}>
    <Counter
      selectedAmount={selectedAmount}
      descreaseAmount={descreaseAmount}
      inscreaseAmount={inscreaseAmount}
      maximum={maximum}
      minimun={minimun}
      disabled={disabled}
    />
  </RowBand>
);
