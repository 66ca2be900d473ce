import { isIOS } from '@common/platform/os';
import { TabScrollContainer } from '@common/ui/TabScrollContainer';
import { MaritimeColors } from '@maritime/ui/colors';
import type { ComponentProps } from 'react';
import { RefreshControl } from 'react-native';

/** The list springs back before the reload is begun. */
const REFRESH_DELAY = 100;

type Props = ComponentProps<typeof TabScrollContainer> & {
  onRefresh: () => void;
  /** How much of the list's top is covered: Android draws its arrow below that. */
  coveredHeight?: number;
};

/** A pull reloads in silence: no spinner stays. */
export const RefreshScrollView = ({ onRefresh, coveredHeight, ...settings }: Props) => (
  <TabScrollContainer
    {...settings}
    refreshControl={
      <RefreshControl
        refreshing={false}
        colors={[MaritimeColors.grass]}
        progressViewOffset={isIOS ? undefined : coveredHeight}
        onRefresh={() => void setTimeout(onRefresh, REFRESH_DELAY)}
      />
    }
  />
);
