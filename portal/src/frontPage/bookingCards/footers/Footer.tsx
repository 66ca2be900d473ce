/*
 * Draws the footer of a booking card. chooseFooter turns the booking into the name of one block,
 * and the switch renders the matching component. Missing vessel, depot and id values become empty
 * strings on the way, so the blocks get plain strings and can leave out a line that has no text.
 */
import type { RecentBookingRecord } from '@portal/core/types';
import { joined } from '@portal/core/utils';
import { Assigning } from './Assigning';
import { DriverInfo } from './DriverInfo';
import { chooseFooter, getDriverAndFleetInfo } from './footerRules';
import { DepotContact, Ground, Vessel } from './seaFooters';

type FooterProps = { item: RecentBookingRecord; refreshing: boolean; bgColor: string };

export const Footer = ({ item, refreshing, bgColor }: FooterProps) => {
  const choice = chooseFooter(item);
  const { vessel_info: vessel, lcl_depot: depot } = item;

  switch (choice?.block) {
    case 'assigning':
      return <Assigning />;
    case 'ground':
      return <Ground />;
    case 'vessel':
      return (
        <Vessel
          info={{
            vesselInfo: joined([vessel?.id, vessel?.voyage_number]),
            vesselName: vessel?.name ?? '',
          }}
        />
      );
    case 'depot':
      // The choice of this block rests on service and status alone, so the depot record can still
      // be absent here.
      return depot ? (
        <DepotContact
          info={{
            firstText: depot.name ?? '',
            secondText: depot.contact_name ?? '',
            phone: depot.contact_phone ?? '',
          }}
        />
      ) : null;
    case 'driver':
      return (
        <DriverInfo
          {...choice.reach}
          info={getDriverAndFleetInfo(item)}
          ftlId={String(item.id ?? '')}
          lclId={item.lcl_booking_id}
          veskNumber={item.vesk_number}
          mediaChatEnable={Boolean(item.media_chat_enable)}
          refreshing={refreshing}
          bubbleBorderColor={bgColor}
        />
      );
    // Reached when chooseFooter returns undefined, as for a canceled sea booking; the card then
    // has no footer.
    default:
      return null;
  }
};
