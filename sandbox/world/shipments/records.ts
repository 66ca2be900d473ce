// A shipment as the services say it: whole for its own screens, short for the lists.

import { proofUrl } from '../booking/facts';
import { CUSTOMERS } from '../people';
import { contractBetween } from '../seaFreight';
import { bankOf, depotAt, depotPoint, insuranceOf } from './catalogue';
import {
  arrivalsOf,
  awaitsReview,
  billOf,
  hasReached,
  isFromDoor,
  isoOf,
  isPaid,
  isPayNow,
  numbersOf,
  routeOf,
  statusOf,
  voyageOf,
} from './facts';
import { ADMIN_FEE, loadingFee, loadsOf, roadKm, truckFor } from './pricing';
import { groupFrom, sailingOn, seaKm, timeText } from './sailings';
import { stagesOf } from './stages';
import type { End, Phase, Shipment } from './types';

const FLEET = 'Armada Pelabuhan Jaya';
const ETA_HOURS = 1;

/**
 * Chat needs a driver and closes once the goods are unloaded. The detail and the card both ask
 * here, so the two screens agree on it.
 */
const canChat = (shipment: Shipment) =>
  Boolean(shipment.truck.driver) && !hasReached(shipment, 'unloaded');

/**
 * The company is looked for only among the customer's own companies. A companyId that is not one
 * of theirs still goes out as an id, but with a null name, and an unknown customer gives null
 * names and contacts instead of an error.
 */
export const ownerOf = ({ customerId, companyId }: Shipment) => {
  const customer = CUSTOMERS.find(({ id }) => id === customerId);
  const company = customer?.companies.find(({ id }) => id === companyId);
  return {
    customerId,
    customerName: customer?.name ?? null,
    customerPhone: customer?.phone ?? null,
    customerEmail: customer?.email ?? null,
    companyId,
    companyName: company?.name ?? null,
  };
};

/**
 * Makes one end of the truck's drive from two phases, the one in which it arrives and the one in
 * which it leaves. The stop number does three jobs: it picks the stop's id, shifts the number of
 * the pictures, and, being 0 at the pickup, leaves out the driver's note there.
 */
const truckStop = (shipment: Shipment, stop: 0 | 1, arrives: Phase, leaves: Phase) => {
  const { reached, serial, order } = shipment;
  // Proofs hang on the leaving phase, so a stop that the truck has only arrived at shows no
  // signature or photos yet.
  const isDone = hasReached(shipment, leaves);
  // With serial 40 the pickup has goods-40.svg and the depot goods-41.svg, so the two stops do not
  // share a picture.
  const picture = (drawing: string) => ({ s3Key: `${drawing}-${serial + stop}.svg` });
  return {
    id: numbersOf(shipment).stopIds[stop],
    arrivedAt: isoOf(reached[arrives]),
    completedAt: isoOf(reached[leaves]),
    signature: isDone && order.requireSignature ? picture('signature') : null,
    proofPhotos: isDone ? [picture('goods'), picture('document')] : [],
    driverNote: isDone && stop ? 'Handed over at the gate, all packages dry.' : null,
  };
};

/**
 * A driver and a fleet exclude each other: isFleet decides which of the two is filled, and both
 * stay empty until there is a driver. A fleet keeps the person's id and phone but goes by the
 * fleet's name, and its vehicle is null.
 */
const truckingOf = (shipment: Shipment) => {
  const { driver, isFleet } = shipment.truck;
  // Undefined when the load is more than the largest truck takes, 8 tons or 30 cubic metres. The
  // id and name of the vehicle type are then undefined too, hence the optional access below.
  const truck = truckFor(loadsOf(shipment.order.items));
  // Copied field by field so that the plate number stays out of it; that belongs to the vehicle.
  const person = driver && { id: driver.id, name: driver.name, phone: driver.phone };
  return {
    ftlId: numbersOf(shipment).ftlId,
    status: statusOf(shipment).ftlStatus,
    driver:
      person && !isFleet ? { ...person, imgObjectKey: `portrait-${shipment.serial}.svg` } : null,
    fleet: person && isFleet ? { ...person, name: FLEET, imageUrl: null } : null,
    vehicle:
      driver && !isFleet
        ? { licencePlate: driver.plate_number, truckMake: 'Kencana', mode: 'KD 110' }
        : null,
    vehicleType: { id: truck?.id, name: truck?.name },
    vehicleServiceType: { name: 'Truck', topViewIconUrl: '/pictures/truckAbove.svg' },
    locations: [
      truckStop(shipment, 0, 'atPickup', 'goingToDepot'),
      truckStop(shipment, 1, 'atDepot', 'unloaded'),
    ],
    settings: {
      chatEnable: canChat(shipment),
      sendingEtaPeriod: ETA_HOURS,
      timeToReviewChanges: 600,
    },
    reimbursements: shipment.claims.map(({ id, name, fees, isConfirmed }) => ({
      id,
      reimbursement_name: name,
      fees,
      isConfirmed,
    })),
    reviewTimeoutAt: isoOf(shipment.reviewEndsAt),
    isReimbursementConfirmed: shipment.isReviewed,
  };
};

/**
 * Until the goods are accepted the ship's keys are absent, not null, because spreading false adds
 * nothing. A reader has to test for the key before using it.
 */
const carrierOf = (shipment: Shipment) => {
  const { order, serial, phase } = shipment;
  const route = routeOf(order);
  // These are the voyage's times, and etb is taken from them. The arrival times of the ship and of
  // the goods come from the phases reached instead.
  const { closes, departs, berths } = voyageOf(shipment);
  // The day alone settles the ship: day 602 leaves 2 when divided by the four vessels, which gives
  // KM23, KM Mutiara Selatan, on voyage V602.
  const { vesselId, vesselName, voyageNumber } = sailingOn(route, order.sailingDay);
  // Asks for the phase itself, not for having reached it. The document is numbered serial + 2
  // because the two truck stops already use serial and serial + 1.
  const hasProof = order.hasElectronicPod && phase === 'delivered';
  return {
    bookingNumber: numbersOf(shipment).bookingNumber,
    status: statusOf(shipment).statusValue,
    closingTime: isoOf(closes),
    isVesselDeparted: hasReached(shipment, 'atSea'),
    electronicPodDocuments: hasProof ? [{ xPath: `document-${serial + 2}.svg` }] : [],
    // Which ship takes the goods is settled when they have been measured.
    ...(hasReached(shipment, 'goodsAccepted') && {
      vesselId,
      vesselName,
      voyageNumber,
      vesselDeparture: isoOf(departs),
      etb: isoOf(berths),
      vesselArrival: isoOf(shipment.reached.atDestinationPort),
      arriveFinalDestination: isoOf(shipment.reached.delivered),
      // Despite its name it is added to kilometres as it comes.
      totalnmile: seaKm(route),
    }),
  };
};

/**
 * The price and the terms of the order, as rows that the detail screen can show. The freight is
 * stored with the admin fee in it, so the fee is taken off before it gets a row of its own;
 * otherwise it would count twice.
 */
const termsOf = (shipment: Shipment) => {
  const { order, account, charges } = shipment;
  // The bank fee, the claims and the total come from this one bill, so the rows and the sum belong
  // to the same state of the shipment.
  const bill = billOf(shipment);
  const loads = loadsOf(order.items);
  // Both are in seconds, while transitTimeEta is sent in milliseconds: two days are 172,800 here
  // and 172,800,000 there.
  const { departs, arrives } = voyageOf(shipment);
  // Without a truck the loading fee and the vehicle type are null and the distance is 0. With one,
  // a load too big for the list still pays the loading fee at factor 1, as loadingFee falls back
  // to that.
  const byTruck = isFromDoor(shipment);
  // Inside the map over the charges, isPaid is the charge's own flag and hides the imported
  // function of that name. It is turned into status 3 for paid or 2 for not, and is not sent
  // itself. Further down, isPaid is the function again.
  return {
    // Later charges have rows of their own.
    oceanLandFreightFee: order.freight - ADMIN_FEE,
    adminFee: ADMIN_FEE,
    extraLoadingServicesFee: byTruck ? loadingFee(loads) : null,
    onlinePaymentServiceFee: bill.bank,
    reimbursementFee: bill.claims,
    totalPrice: bill.total,
    totalPaid: shipment.paid,
    customerCurrency: 'Rp',
    isChangedOceanFee: false,
    additionalServices: charges.map(({ isPaid, ...charge }) => ({
      ...charge,
      status: isPaid ? 3 : 2,
    })),
    paymentStatus: isPaid(shipment) ? 'Paid' : 'Unpaid',
    paidAt: isoOf(shipment.paidAt),
    isPayNow: isPayNow(shipment),
    isExistedVirtualAccount: account !== null,
    currentVirtualAccountNumber: account?.number ?? null,
    currentPaymentAmount: account?.amount ?? null,
    currentPaymentInfo: account?.info ?? null,
    loadingServicesSelected: order.hasLoading,
    requireSignature: order.requireSignature,
    electronicPodSelected: order.hasElectronicPod,
    goodsInsuranceId: order.insuranceId,
    vehicleTypeId: byTruck ? truckFor(loads)?.id : null,
    distance: byTruck ? roadKm([order.pickup.location, depotPoint(order.pickup.port)]) : 0,
    transitTimeEta: (arrives - departs) * 1000,
    isChangedTimeLine: shipment.isChangedTimeLine,
  };
};

/**
 * Puts the whole shipment together from the parts above. The schedule is built from the order's
 * sailing day, and the sailing index goes along only as a label: day 600 gives voyages V600 and
 * V603 whatever the index.
 */
export const detailOf = (shipment: Shipment) => {
  const { order, reached } = shipment;
  const { pickup, destination } = order;
  // The same stop ids are given to the addresses here and to the truck's locations in truckingOf,
  // so the two can be matched by id.
  const { code, stopIds } = numbersOf(shipment);
  // The truck's status is taken out because truckingOf sends it as its own. The rest is spread
  // into the top level, so a field added to statusOf appears in the detail as well.
  const { ftlStatus: _, ...status } = statusOf(shipment);
  // No bank found means payment by invoice. The method is sent as JSON text, not as an object, so
  // a reader has to parse it.
  const bankInfo = bankOf(order.bankCode);
  return {
    id: shipment.id,
    code,
    countryCode: 'id',
    serviceType: order.serviceType,
    ...status,
    createdAt: isoOf(reached.draft),
    requestedAt: isoOf(reached.locating ?? reached.confirmed),
    canceledAt: isoOf(reached.canceled ?? reached.canceledToEdit),
    account: ownerOf(shipment),
    isCreateByBp: shipment.companyId !== null,
    isWaitingDriver: shipment.phase === 'locating',
    bookingMarkedAsFavorite: shipment.isBookmarked,
    pickupAddress: {
      id: stopIds[0],
      addressType: 'Pickup',
      ...pickup,
      depot: depotAt(pickup.port),
    },
    destinationAddresses: [{ id: stopIds[1], addressType: 'Destination', ...destination }],
    pickupDate: isoOf(order.pickupAt),
    items: order.items,
    schedule: groupFrom(routeOf(order), order.sailingDay, order.sailingIndex),
    vesselDeparture: isoOf(voyageOf(shipment).departs),
    contractDetailId: contractBetween(pickup.location, destination.location),
    goodsInsurance: insuranceOf(order.insuranceId) ?? null,
    paymentMethod: JSON.stringify({ method: bankInfo ? 'Virtual Account' : 'Invoice', bankInfo }),
    detail: termsOf(shipment),
    ftlRelation: isFromDoor(shipment) ? truckingOf(shipment) : null,
    providerRelation: carrierOf(shipment),
    stages: stagesOf(shipment),
  };
};

/**
 * Follows what detailOf returns, so a field changed there changes this type too.
 */
export type ShipmentDetail = ReturnType<typeof detailOf>;

/**
 * A pickup at the port may have no address, and the port's name then takes its place. The
 * coordinates are laid flat beside the name.
 */
const cardStop = ({ address, port, location }: End) => ({
  name: address ?? port.portName,
  ...location,
});

/** For My bookings and the front page, which the core service serves. Times are seconds. */
export const cardOf = (shipment: Shipment) => {
  const { order, reached, truck } = shipment;
  // The card's id is that of the trucking and is null without a truck. The shipment's own id
  // travels as lcl_booking_id, which is the one to look a booking up by.
  const { ftlId, bookingNumber } = numbersOf(shipment);
  const { headerStatusId, ftlStatus } = statusOf(shipment);
  const { closes } = voyageOf(shipment);
  const { vesselId, voyageNumber, vesselName } = sailingOn(routeOf(order), order.sailingDay);
  const { cyName, picName, picPhoneNumber } = depotAt(order.pickup.port);
  const byTruck = isFromDoor(shipment);
  // Only what a driver and a fleet partner have in common; each adds its own name and picture
  // below.
  const person = truck.driver && { id: truck.driver.id, phone: truck.driver.phone };
  // Null for a fleet, which also empties the vehicle, so a fleet's plate number is not shown on
  // the card.
  const driver = truck.isFleet ? null : truck.driver;
  // Unlike in the detail, times go out as they are kept, with no isoOf. The final arrival is the
  // exception: it is text on the clock of the destination's port, with several times joined by a
  // dash.
  return {
    id: byTruck ? ftlId : null,
    lcl_booking_id: shipment.id,
    vesk_number: bookingNumber,
    customer_id: shipment.customerId,
    company_id: shipment.companyId,
    country_code: 'ID',
    currency: 'Rp',
    service_type: { name: order.serviceType },
    status: ftlStatus,
    ftl_status: byTruck ? ftlStatus : null,
    status_id: headerStatusId,
    is_changed_timeline: shipment.isChangedTimeLine,
    is_paid: isPaid(shipment),
    is_pay_now: isPayNow(shipment),
    need_confirmation: awaitsReview(shipment),
    reimbursements_timeout_at: shipment.reviewEndsAt,
    total_fees: billOf(shipment).total,
    display_total_fees: billOf(shipment).total,
    remaining_payment: billOf(shipment).due,
    marked_as_favorite: shipment.isBookmarked,
    created_at: reached.draft,
    pickup_time: order.pickupAt,
    closing_time: closes,
    completed_at: reached.delivered ?? null,
    canceled_at: reached.canceled ?? reached.canceledToEdit ?? null,
    arrive_final_destination: arrivalsOf(shipment)
      .map((time) => timeText(order.destination.port, time))
      .join(' - '),
    locations: [
      {
        ...cardStop(order.pickup),
        arrived_at: reached.atPickup ?? null,
        signature_updated_at: reached.goingToDepot ?? null,
      },
      cardStop(order.destination),
    ],
    vessel_info: { id: vesselId, voyage_number: voyageNumber, name: vesselName },
    lcl_depot: { name: cyName, contact_name: picName, contact_phone: picPhoneNumber },
    driver: driver && {
      ...person,
      name: driver.name,
      driver_image_url: proofUrl('portrait', shipment.serial),
    },
    fleet_partner: truck.isFleet ? { ...person, name: FLEET, photo_url: null } : null,
    vehicle: driver && { plate_number: driver.plate_number },
    vehicle_type: byTruck ? { name: truckFor(loadsOf(order.items))?.name } : null,
    chat_enable: canChat(shipment),
  };
};
