/*
 * Works out whom a customer can reach about a booking, and by chat, text message or call.
 * `handleData` builds the main list and `handleOtherData` the group below it; both get a channel
 * name and its opening action from `chatOf`, and leave out actions that the user may not have. The
 * handlers do nothing until they are pressed. For a finished row `askChannel` then asks the host
 * whether the channel exists and how many messages are unread.
 */
import { env } from '@common/env';
import { onDialCall } from '@common/host/calls';
import { NativeFunction } from '@common/host/NativeFunction';
import { openRoute } from '@common/navigation/navigation';
import { openAddress } from '@common/platform/openAddress';
import { isIOS } from '@common/platform/os';
import { checkBpUser } from '@common/state/business';
import type { Id, RootState, UserInfo } from '@common/state/types';
import { isOpenForDriver } from './stopWalk';

type Missing = null | undefined;
type Party = { id?: Id | null; phone?: string | null };

type ContactStop = {
  has_signature?: boolean | null;
  signature_updated_at?: string | number | null;
  status?: string | null;
  recipient_id?: Id | null;
  recipient_phone?: string | null;
};

/** The fields that are read of a booking; the whole record goes to the host when a chat opens. */
export type ContactBooking = {
  id?: Id | null;
  company_id?: Id | null;
  customer_id?: Id | null;
  customer_phone?: string | null;
  locations?: readonly ContactStop[] | null;
  /** The stops whose recipient is the signed-in customer. */
  recipient_dropoffs?: readonly number[] | null;
  driver?: Party | null;
  fleet_partner?: (Party & { beta?: boolean | null }) | null;
};

export type ContactDialogSetting = {
  enableBusinessChatService?: boolean;
  enableBusinessCallService?: boolean;
  enableIndividualChatService?: boolean;
  enableIndividualCallService?: boolean;
  customerServicePhoneNumber?: string;
  businessServicePhoneNumber?: string;
  /** Chat and text messages with the recipients of the other stops. */
  enableNetWorkEffect?: boolean;
};

/** The name of a booking's chat channel. The host's chat names its channels in the same way. */
type ChatChannelId = string;

/** One party that can be reached. An absent action hides its button. */
export type ContactDialogRow = {
  channelId?: ChatChannelId;
  mainText: string;
  smallText?: string;
  onPressChat?: () => void;
  onPressSms?: () => void;
  onPressCall?: () => void;
  /** Chat only when its channel exists already, a text message otherwise. */
  shouldCheckIsExistedChannel?: boolean;
  isShowIconInfo?: boolean;
  tooltipMessage?: string;
  isFreshChat?: boolean;
};

/**
 * Keyed by channel name. The counts may be numbers or texts, which is why `hasUnread` knows "0" as
 * well.
 */
export type UnreadByChannel = Record<string, unknown>;
type Translate = (key: string) => string;

/**
 * Serves both as the support row's channel and as its key among the unread counts.
 */
const FRESH_CHAT = 'freshchat';

export const getUser = (state: RootState) => state.user;

/**
 * Null, undefined, an empty text, 0 and "0" all mean that there is no id.
 */
const isGiven = (id: Id | Missing): id is Id => !!id && String(id) !== '0';
/**
 * Makes ids comparable: 7 and "7" become the same text, and all forms of a missing id become "0".
 */
const idText = (id: Id | Missing) => (isGiven(id) ? String(id) : '0');

/**
 * An environment that isn't listed goes by its own name, such as dev3.
 */
const ENVIRONMENT_NAMES: Partial<Record<string, string>> = { prod: 'production', stg: 'staging' };

type ChannelIds = Partial<
  Record<'bookingId' | 'driverId' | 'fleetId' | 'recipientId' | 'bookerId' | 'userId', Id | null>
>;
type ChatType =
  'BOOKER_DRIVER' | 'BOOKER_FLEET' | 'RECIPIENT_DRIVER' | 'BOOKER_RECIPIENT' | 'RECIPIENT_BOOKER';

/**
 * The order of `ids` is part of the name, so changing it would lead to another channel. The last
 * two types share a kind because they are one chat seen from its two ends: booking 123, recipient
 * 21 and booker 7 end in "-recipient-customer-123-21-7" for both.
 */
const CHANNELS: Record<ChatType, { kind: string; ids: (keyof ChannelIds)[] }> = {
  BOOKER_DRIVER: { kind: '', ids: ['bookingId', 'driverId'] },
  BOOKER_FLEET: { kind: '-fleet-booking', ids: ['fleetId', 'bookingId'] },
  RECIPIENT_DRIVER: { kind: '-recipient-driver', ids: ['bookingId', 'recipientId', 'driverId'] },
  BOOKER_RECIPIENT: { kind: '-recipient-customer', ids: ['bookingId', 'recipientId', 'bookerId'] },
  RECIPIENT_BOOKER: { kind: '-recipient-customer', ids: ['bookingId', 'userId', 'bookerId'] },
};

export const getChannelId = ({
  contactChatType,
  ...given
}: ChannelIds & { contactChatType: string }): ChatChannelId | undefined => {
  // The type is any text at run time, and an unknown one finds nothing here despite the cast.
  const channel = CHANNELS[contactChatType as ChatType];
  if (!channel) return undefined;
  const ids = channel.ids.map((name) => given[name]);
  // One missing id leaves the channel without a name; joined without it, the name would be a
  // different one.
  if (!ids.every(isGiven)) return undefined;
  // With stg, fleet 9 and booking 123, BOOKER_FLEET gives "staging-fleet-booking-9-123". `kind`
  // brings its own leading hyphen, so the empty kind of BOOKER_DRIVER adds none.
  return [`${ENVIRONMENT_NAMES[env.env] ?? env.env}${channel.kind}`, ...ids].join('-');
};

/**
 * Gives -1 when no stop is open. The main list then finds no stop at that index, and the group
 * below leaves none out as the current one.
 */
const currentStopOf = (booking: ContactBooking) =>
  (booking.locations ?? []).findIndex(isOpenForDriver);

/**
 * The number is the index itself, so the second stop is destination 1.
 */
const stopName = (index: number, translate: Translate) =>
  index === 0 ? translate('pickup') : `${translate('destination')} ${index}`;

const call = (phone: string | Missing) => () => onDialCall(phone ?? '');

/**
 * The number is checked on pressing; without one nothing opens.
 */
const sendSms = (phone: string | Missing) => () => {
  if (phone) openAddress(`sms://${phone}`);
};

type Chat = { contactChatType: ChatType; isInbound: boolean; recipientId?: Id | null };

/** A row's channel with the action that opens it. */
const chatOf = (booking: ContactBooking, ids: ChannelIds, chat: Chat) => {
  const { contactChatType, isInbound } = chat;
  // `bookingId` comes last in the object, so it is the booking's own whatever `ids` holds.
  const channelId = getChannelId({ ...ids, contactChatType, bookingId: booking.id });
  const recipientId = chat.recipientId ?? undefined;
  const request = { channel: channelId, booking, isInbound, contactChatType, recipientId };
  // The action comes with every channel. Whether a row keeps it is up to the caller, which knows
  // the user's rights and the switches.
  return { channelId, onPressChat: () => NativeFunction.openChat(request) };
};

/**
 * A recipient has a channel of their own with the driver, named with their id. The booker's is
 * named by booking and driver alone.
 */
const driverChat = (booking: ContactBooking, driver: Party, isInbound: boolean, user: UserInfo) =>
  isInbound
    ? chatOf(
        booking,
        { recipientId: user.id, driverId: driver.id },
        { contactChatType: 'RECIPIENT_DRIVER', isInbound, recipientId: user.id },
      )
    : chatOf(booking, { driverId: driver.id }, { contactChatType: 'BOOKER_DRIVER', isInbound });

const supportRow = (
  setting: ContactDialogSetting,
  user: UserInfo,
  translate: Translate,
): ContactDialogRow | undefined => {
  const isBusiness = checkBpUser(user);
  const canChat = isBusiness
    ? setting.enableBusinessChatService
    : setting.enableIndividualChatService;
  const canCall = isBusiness
    ? setting.enableBusinessCallService
    : setting.enableIndividualCallService;
  // With both switches off there is no row at all, rather than one without buttons.
  if (!canChat && !canCall) return undefined;
  const phone = isBusiness
    ? setting.businessServicePhoneNumber
    : setting.customerServicePhoneNumber;
  // Support chat is a route of the app, not a channel that the host opens, so this row doesn't go
  // through `chatOf`. `isFreshChat` makes `askHost` fetch the support count.
  return {
    channelId: FRESH_CHAT,
    mainText: translate('karvellonSupport'),
    smallText: phone ?? '',
    onPressChat: canChat ? () => openRoute('fresh_chat') : undefined,
    onPressCall: canCall ? call(phone) : undefined,
    isFreshChat: true,
  };
};

type HandleData = {
  booking?: ContactBooking | null;
  isInbound: boolean;
  setting: ContactDialogSetting;
  user: UserInfo;
  showFleetAndDriver: boolean;
  translate: Translate;
};

/**
 * Companies are compared first. Where both have company 5, any user of it counts as the booker,
 * whoever the customer is. Where neither has one, both read "0" and the customer's id decides. If
 * only one side has a company, the answer is no.
 */
const isBookerOf = (booking: ContactBooking, user: UserInfo) => {
  const userCompany = idText(user.company?.id);
  const bookingCompany = idText(booking.company_id);
  if (userCompany !== bookingCompany) return false;
  return (
    bookingCompany !== '0' || (isGiven(user.id) && idText(booking.customer_id) === idText(user.id))
  );
};

/** A recipient whom none of the stops names may call, but not chat. */
const isListedRecipient = (booking: ContactBooking, user: UserInfo) =>
  (booking.recipient_dropoffs ?? []).some((index) => {
    // `recipient_dropoffs` holds indexes into `locations`, and a record without stops matches
    // nobody.
    const stop = booking.locations?.[index];
    return !!stop && stop.recipient_phone === user.phone;
  });

/** The rows of the main list. */
export const handleData = async ({
  booking,
  isInbound,
  setting,
  user,
  showFleetAndDriver,
  translate,
}: HandleData): Promise<ContactDialogRow[]> => {
  if (!booking) return [];
  const { driver, fleet_partner: fleet } = booking;
  const isBooker = isBookerOf(booking, user);
  // The limit on chatting holds for inbound bookings only.
  const mayChat = !isInbound || isListedRecipient(booking, user);
  const rows: ContactDialogRow[] = [];

  const stopIndex = currentStopOf(booking);
  const stop = booking.locations?.[stopIndex];
  // The current stop's recipient is offered to the booker, unless that is the booker's own phone.
  // `showFleetAndDriver` narrows the list to driver and fleet partner, so it also rules out the
  // booker's row and support below.
  if (
    !showFleetAndDriver &&
    !isInbound &&
    isBooker &&
    stop &&
    stop.recipient_phone !== user.phone
  ) {
    rows.push({
      ...chatOf(
        booking,
        { recipientId: stop.recipient_id, bookerId: user.id },
        { contactChatType: 'BOOKER_RECIPIENT', isInbound, recipientId: stop.recipient_id },
      ),
      mainText: stopName(stopIndex, translate),
      onPressCall: stop.recipient_phone ? call(stop.recipient_phone) : undefined,
      onPressSms: sendSms(stop.recipient_phone),
      shouldCheckIsExistedChannel: true,
    });
  }

  // The recipient's end of the chat: the signed-in user is the recipient, and the booker's id
  // comes from the booking.
  if (!showFleetAndDriver && isInbound && !isBooker) {
    const { channelId, onPressChat } = chatOf(
      booking,
      { userId: user.id, bookerId: booking.customer_id },
      { contactChatType: 'RECIPIENT_BOOKER', isInbound, recipientId: user.id },
    );
    rows.push({
      channelId,
      mainText: translate('booker'),
      onPressChat: mayChat ? onPressChat : undefined,
      onPressCall: call(booking.customer_phone),
    });
  }

  // On an outbound booking the driver appears here only with `showFleetAndDriver`; otherwise
  // `handleOtherData` has the row.
  if (driver && (isInbound || showFleetAndDriver)) {
    const { channelId, onPressChat } = driverChat(booking, driver, isInbound, user);
    rows.push({
      channelId,
      mainText: translate('driver'),
      onPressChat: mayChat ? onPressChat : undefined,
      onPressCall: call(driver.phone),
    });
  }

  // Without a driver, only a partner with `beta` is listed. With a driver any partner is, but chat
  // still needs `beta`.
  if (fleet && (isBooker || showFleetAndDriver) && (fleet.beta || driver)) {
    const { channelId, onPressChat } = chatOf(
      booking,
      { fleetId: fleet.id },
      { contactChatType: 'BOOKER_FLEET', isInbound },
    );
    rows.push({
      channelId,
      mainText: translate('fleetPartner'),
      onPressChat: fleet.beta && mayChat ? onPressChat : undefined,
      onPressCall: call(fleet.phone),
      isShowIconInfo: true,
      tooltipMessage: translate('useThisToChatWithTheDispatcherOfTheTruckingCompany'),
    });
  }

  // Support goes last, after all parties of the booking.
  const support = showFleetAndDriver ? undefined : supportRow(setting, user, translate);
  return support ? [...rows, support] : rows;
};

/** The rows of the group that opens below the main list: the driver and the other stops. */
export const handleOtherData = async ({
  booking,
  user,
  translate,
  setting,
}: Pick<HandleData, 'booking' | 'user' | 'translate' | 'setting'>): Promise<ContactDialogRow[]> => {
  if (!booking) return [];
  const { driver } = booking;
  // Governs writing to the other stops. Calling them needs just a phone number.
  const canWrite = !!setting.enableNetWorkEffect;
  const currentStop = currentStopOf(booking);
  const rows: ContactDialogRow[] = [];

  // `false` picks the booker's channel with the driver, as this group has no inbound form.
  if (driver) {
    rows.push({
      ...driverChat(booking, driver, false, user),
      mainText: translate('driver'),
      onPressCall: call(driver.phone),
    });
  }
  booking.locations?.forEach(({ recipient_id: recipientId, recipient_phone: phone }, index) => {
    // The current stop belongs to the main list, and nobody needs a row for their own phone.
    if (index === currentStop || phone === user.phone) return;
    const { channelId, onPressChat } = chatOf(
      booking,
      { recipientId, bookerId: booking.customer_id },
      { contactChatType: 'BOOKER_RECIPIENT', isInbound: false, recipientId },
    );
    rows.push({
      channelId,
      mainText: stopName(index, translate),
      onPressChat: canWrite ? onPressChat : undefined,
      onPressSms: canWrite && phone ? sendSms(phone) : undefined,
      onPressCall: phone ? call(phone) : undefined,
      shouldCheckIsExistedChannel: true,
    });
  });
  return rows;
};

/**
 * `||` also passes over a count of 0, so the fallback answers then. The text "0" is not empty and
 * is given back as it is.
 */
export const getUnreadMessage = (
  map: UnreadByChannel | Missing,
  key: string | Missing,
  fallback: unknown,
) => (key && map?.[key]) || fallback;

/** Whether a count deserves a badge. */
export const hasUnread = (count: unknown) => !!count && count !== '0';

export type ChannelState = { unread: unknown; isExisted: boolean };

const askHost = async (row: ContactDialogRow, map: UnreadByChannel): Promise<ChannelState> => {
  const { channelId = '', isFreshChat, shouldCheckIsExistedChannel } = row;
  if (isFreshChat) {
    // The host is asked even when the map has a count, but a count in the map that isn't 0 wins.
    const count = await NativeFunction.getCSUnreadMessageCount();
    return { unread: getUnreadMessage(map, FRESH_CHAT, count), isExisted: true };
  }
  // Rows that don't ask for the check count as having their channel.
  let isExisted = true;
  if (shouldCheckIsExistedChannel) {
    // An iPhone's counts name all channels that exist, those without unread messages too.
    isExisted = isIOS ? channelId in map : await NativeFunction.checkChannelExisted(channelId);
  }
  // A channel that doesn't exist is not asked about and counts 0.
  const count = isExisted ? await NativeFunction.getUnreadMessageByChannel(channelId) : 0;
  return { unread: getUnreadMessage(map, channelId, count), isExisted };
};

/** What the host says of a row's channel. When it fails, there is no channel and no badge. */
export const askChannel = (row: ContactDialogRow, map: UnreadByChannel | Missing) =>
  askHost(row, map ?? {}).catch((): ChannelState => ({ unread: 0, isExisted: false }));
