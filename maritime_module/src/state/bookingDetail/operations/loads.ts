import { unreadableAnswer } from '@common/api/replies';
import { forceReloadBookings } from '@common/state/actions';
import type { Id } from '@common/state/types';
import { createShared } from '@common/state/underWay';
import { getRoadDistance } from '@maritime/core/routeInfo';
import { checkIsD2d } from '@maritime/state/createBooking/rules/locations';
import { getDynamicTexts, getImageFromAWSPathApi } from '@maritime/state/serverConfig/api';
import type { TextItem } from '@maritime/state/serverConfig/types';
import * as TYPE from '../actionTypes';
import * as api from '../api';
import { isPaid } from '../rules/progress';
import type { DepotInstruction, LclBookingDetail, ReceivedBooking, StoredImage } from '../types';
import { createLoad, latestChange } from './bookingThunks';

const details = createShared<ReceivedBooking>();

export const getBookingDetail = createLoad<ReceivedBooking>(
  TYPE.FETCH_BOOKING_DETAIL,
  async (_, { booking, dispatch }) => {
    const asked = { bookingId: booking.id, bookingNumber: booking.providerRelation?.bookingNumber };
    const subject = asked.bookingId || asked.bookingNumber;
    if (!subject) throw 'Empty id';
    const read = async (): Promise<ReceivedBooking> => {
      const isUnchanged = latestChange.watch();
      const found = await api.findBooking(asked);
      return isUnchanged() ? found : read();
    };
    const detail = await details.newest(read, subject);
    // Without a status the page would be empty.
    if (!detail.statusValue) throw unreadableAnswer();
    // My bookings would go on asking for the money.
    const wasUnpaid = Boolean(booking.statusValue) && !isPaid(booking);
    if (wasUnpaid && isPaid(detail)) dispatch(forceReloadBookings());
    return detail;
  },
  '',
);

export const parseDriverUploadImage = createLoad<StoredImage[]>(
  TYPE.PARSE_DRIVER_IMAGES,
  async (_, { booking }) => {
    const stops = booking.ftlRelation?.locations;
    if (!stops?.length) throw 'Location is empty';
    const images = stops
      .slice(0, 2)
      .flatMap((stop) => [stop?.signature, ...(stop?.proofPhotos ?? [])])
      .flatMap((image) =>
        image?.s3Key && !image.imageUrl ? { ...image, s3Key: image.s3Key } : [],
      );
    if (!images.length) return [];
    const addresses = await getImageFromAWSPathApi(images.map(({ s3Key }) => s3Key));
    return images.map((image, index) => ({ ...image, imageUrl: addresses?.[index]?.value }));
  },
);

export const parseElectronicPODImage = createLoad<StoredImage[]>(
  TYPE.PARSE_ELECTRONIC_POD_IMAGES,
  async (_, { booking }) => {
    const documents = booking.providerRelation?.electronicPodDocuments;
    if (!documents?.length) throw 'EPOD is empty';
    const keys = documents.flatMap((one) => (one?.xPath && !one.uri ? one.xPath : []));
    if (!keys.length) return [];
    const addresses = await getImageFromAWSPathApi(keys);
    return (addresses ?? []).map((one) => ({ s3Key: one?.key, imageUrl: one?.value }));
  },
);

const seaDistance = async (booking: LclBookingDetail) => {
  const told = Number(booking.providerRelation?.totalnmile);
  if (told) return told;
  const from = booking.pickupAddress?.port?.unPortId;
  const to = booking.destinationAddresses?.[0]?.port?.unPortId;
  if (!from || !to) throw 'Empty data';
  return (await api.estimatePortsDistanceApi(from, to))?.data?.distance;
};

const inlandDistance = ({ destinationAddresses }: LclBookingDetail) => {
  const { location, port } = destinationAddresses?.[0] ?? {};
  return location && port?.location ? getRoadDistance(port.location, location) : 0;
};

/** The whole way: by truck, by sea and by truck again. */
const calculateDistance = async (booking: LclBookingDetail) => {
  const legs = await Promise.all([
    seaDistance(booking),
    checkIsD2d(booking.serviceType) ? booking.detail?.distance : 0,
    inlandDistance(booking),
  ]);
  return legs.reduce<number>((sum, leg) => sum + (Number(leg) || 0), 0);
};

export const estimatePortsDistance = createLoad<number>(
  TYPE.ESTIMATE_PORTS_DISTANCE,
  async (_, { booking }) => Math.ceil(await calculateDistance(booking)),
);

export const getBreakingTimeByDepot = createLoad<TextItem[] | undefined, string>(
  TYPE.GET_BREAKING_TIME_BY_DEPOT,
  async (code) => (await getDynamicTexts([code]))?.data?.[0]?.textItems ?? undefined,
);

export const getDepotInstruction = createLoad<DepotInstruction, Id>(
  TYPE.GET_DEPOT_INSTRUCTION,
  async (cyId, { dispatch, isOpen }) => {
    const depot = (await api.getDepotInstructionApi(cyId))?.data;
    const key = Array.isArray(depot?.xPathInstructions) && depot.xPathInstructions[0];
    if (!key) throw 'Failed to load depot instructions';
    const file = (await getImageFromAWSPathApi([key]))?.[0];
    // That load is for whichever booking is open when it starts.
    if (depot?.breakTimeTextCode && isOpen())
      dispatch(getBreakingTimeByDepot(depot.breakTimeTextCode));
    return { instructionFileName: file?.key, instructionDownloadUrl: file?.value };
  },
);
