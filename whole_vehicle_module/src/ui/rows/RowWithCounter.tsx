import { Counter, type CounterProps } from './Counter';
import { LeftTextBlock } from './LeftTextBlock';
import { RowBand } from './RowBand';
import type { VehicleRowProps } from './styles';

export const RowWithCounter = ({
  title,
  price,
  description,
  onPressEyeIcon,
  selectedAmount,
  descreaseAmount,
  inscreaseAmount,
  maximum,
  minimun,
  disabled,
  ...band
}: VehicleRowProps & CounterProps) => (
  <RowBand {...band}>
    <LeftTextBlock
      title={title}
      price={price}
      description={description}
      onPressEyeIcon={onPressEyeIcon}
    />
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
