/*
 * Chooses what stands at the foot of a card: a driver, a depot, a vessel, the assigning notice or
 * nothing. `Info` branches on the name of the service type first; D2D and P2D have components of
 * their own, and of the rest those with `is_ltl` show nothing and the others go the FTL way. The
 * two LCL components share `Voyage` while `isLclStatusInProgress` holds. For FTL the decision lies
 * in `driverBlockOf` and `showsAssigning`, and the code here fits the driver's name to it.
 */
import { HEADER_STATUS } from '@common/booking/enums';
import { FTL_STATUS } from '../../enums';
import { getDriverAndFleetInfo } from '../../rules/cardData';
import { isLclStatusInProgress } from '../../rules/predicates';
import type { BookingCardRecord } from '../../types';
import { Assigning } from '../blocks/Assigning';
import { DepotInfo } from '../blocks/DepotInfo';
import { DriverInfo } from '../blocks/DriverInfo';
import { VesselInfo } from '../blocks/VesselInfo';
import { type CardContext, driverBlockOf, showsAssigning } from '../rules';

type Props = CardContext & { item: BookingCardRecord; bgColor?: string; hasSpace?: boolean };

/** From the goods' acceptance on, both kinds of shipment show the same. */
const Voyage = ({ item: { status_id: status, vessel_info: vessel } }: Props) =>
  status === HEADER_STATUS.GOING_TO_DESTINATION || status === HEADER_STATUS.COMPLETED ? (
    <VesselInfo isGroundService />
  ) : (
    <VesselInfo
      info={{
        vesselInfo: `${vessel?.id ?? ''} ${vessel?.voyage_number ?? ''}`,
        vesselName: vessel?.name ?? '',
      }}
    />
  );

/**
 * A confirmed booking shows its depot; one neither confirmed nor in progress shows nothing.
 */
const P2dFooterOnLCLBooking = ({ item }: Props) => {
  if (isLclStatusInProgress(item.status_id)) return <Voyage item={item} />;
  if (item.status_id !== HEADER_STATUS.CONFIRMED) return null;
  // A booking without a depot gets here too: the block is still drawn, with its three fields
  // undefined.
  const { name, contact_name, contact_phone } = item.lcl_depot ?? {};
  return <DepotInfo info={{ firstText: name, secondText: contact_name, phone: contact_phone }} />;
};

/**
 * The driver block is the last resort: a status that is neither assigning nor in progress ends
 * there, a cancelled one included, though with call and chat disabled.
 */
const D2dFooterOnLCLBooking = ({ item, bgColor }: Props) => {
  if (item.status_id === HEADER_STATUS.ASSIGNING) return <Assigning />;
  if (isLclStatusInProgress(item.status_id)) return <Voyage item={item} />;
  return (
    <DriverInfo
      info={getDriverAndFleetInfo(item)}
      lclId={item.lcl_booking_id}
      ftlId={item.id}
      disableCallandChat={
        item.ftl_status === FTL_STATUS.delivery_completed ||
        item.status_id === HEADER_STATUS.CANCELED
      }
      disableChat={!item.chat_enable}
      mediaChatEnable={item.media_chat_enable}
      veskNumber={item.vesk_number}
      borderBadgeColor={bgColor}
    />
  );
};

const FTLFooterBooking = ({ item, bgColor, hasSpace, ...context }: Props) => {
  const block = driverBlockOf(item, context);
  // Having no driver block to show isn't yet an empty foot, as the booking may still be waiting
  // for a driver.
  if (!block) return showsAssigning(item) ? <Assigning hasSpace={hasSpace} /> : null;

  // The two rules about the name are used up here; the rest goes to `DriverInfo` as it is.
  const { hasFullName, needsName, ...contact } = block;
  const info = getDriverAndFleetInfo(item);
  const name = info?.driverName.trim() ?? '';
  // From ' First Last ' the trimmed name is 'First Last', and without `hasFullName` it is cut to
  // 'First'. Without the trim, a leading space would make the first piece empty, and with
  // `needsName` the whole block would vanish below.
  const driverName = hasFullName ? name : (name.split(' ')[0] ?? '');
  if (needsName && !driverName) return null;
  return (
    <DriverInfo
      {...contact}
      info={info && { ...info, driverName }}
      ftlId={item.id}
      mediaChatEnable={item.media_chat_enable}
      borderBadgeColor={bgColor}
      hasSpace={hasSpace}
    />
  );
};

/** The one block that fits the booking's kind and state. */
export const Info = (props: Props) => {
  const kind = props.item.service_type?.name;
  if (kind === 'D2D') return <D2dFooterOnLCLBooking {...props} />;
  if (kind === 'P2D') return <P2dFooterOnLCLBooking {...props} />;
  return props.item.is_ltl ? null : <FTLFooterBooking {...props} />;
};
