/*
 * Picks the block under the booking's status and draws it. A rule turns the booking into a block
 * name, a table turns the name into a component, and a booking without a name gets nothing. The
 * depot, vessel and ground blocks share a band that ends in the live map button.
 */
import { useDepartureDepot, useFromBooking } from '@maritime/state/bookingDetail/hooks';
import { GroundBlock, VesselComponent } from '@maritime/ui/band/carrier';
import { DepotBlock } from '@maritime/ui/band/DepotBlock';
import { commonStyle } from '@maritime/ui/band/parts';
import { type ComponentType, memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { DriverInfo } from './DriverInfo';
import { LiveMapButton } from './LiveMapButton';
import { LocatingDriverAnimation } from './LocatingDriverAnimation';
import { type StatusBlock, statusBlockOf } from './rules';

const Band = ({ children }: { children: ReactNode }) => (
  <View style={commonStyle.container}>
    {children}
    <LiveMapButton />
  </View>
);

/**
 * Without a departure depot the whole band goes, live map button included.
 */
const DepotContact = () =>
  useDepartureDepot() ? (
    <Band>
      <DepotBlock />
    </Band>
  ) : null;

const VesselInfo = () => (
  <Band>
    <VesselComponent />
  </Band>
);

const GroundService = () => (
  <Band>
    <GroundBlock />
  </Band>
);

/**
 * `Record` makes the compiler demand a component for each name in `StatusBlock`, so a new name
 * can't be forgotten here.
 */
const BLOCKS: Record<StatusBlock, ComponentType> = {
  locating: LocatingDriverAnimation,
  driver: DriverInfo,
  depot: DepotContact,
  vessel: VesselInfo,
  ground: GroundService,
};

/** Who holds the goods now, and what the customer can do about it. */
export const HeaderStatusInfo = memo(function HeaderStatusInfo() {
  const name = useFromBooking(statusBlockOf);
  const Block = name && BLOCKS[name];
  return Block ? <Block /> : null;
});
