import { SCREEN_WIDTH } from '@common/ui/sizes';
import { AppSkeleton } from './AppSkeleton';

/** The outline of a driver block, while a driver is being found. */
export const Assigning = ({ hasSpace }: { hasSpace?: boolean }) => (
  <AppSkeleton
    containerWidth={SCREEN_WIDTH - 40}
    viewBoxWidth={320}
    viewBoxHeight={hasSpace ? 64 : 74}
  >
    <AppSkeleton.Text x={0} y={20} width={198} height={14} />
    <AppSkeleton.Avatar x={0} y={42} width={14} height={14} />
    <AppSkeleton.Text x={27} y={42} width={108} height={14} />
    <AppSkeleton.Avatar x={230} y={20} width={34} height={34} />
    <AppSkeleton.Avatar x={282} y={20} width={34} height={34} />
  </AppSkeleton>
);
