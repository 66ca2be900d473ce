/*
 * Opens the vehicle module's popups one at a time from a field of small buttons. While loading, it
 * puts a sample booking and a selected service into the root store, since popups may read from
 * there as well as from the props they are given. Each button dispatches its openLayer request,
 * and LayerFullScreen, mounted once below the buttons, draws what the store then holds. The
 * requests reuse a few shared prop objects, and most callbacks only log to the console.
 */
import '@app/texts';
import { rootStore } from '@app/store';
import { setStore } from '@common/state/store';
import type { ServerPopup } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '@common/ui/sizes';
import { backend } from '@sandbox/browser/address';
import { aBooking } from '@sandbox/world/bookings';
import { DRIVERS } from '@sandbox/world/people';
import { placesIn } from '@sandbox/world/places';
import { SERVICES } from '@sandbox/world/vehicles';
import { withClientFields } from '@vehicle/booking/state/clientFields';
import { getBookingDetail } from '@vehicle/booking/state/getBookingDetail';
import { openLayer } from '@vehicle/core/appSlice';
import type { ServiceType } from '@vehicle/core/firstStepTypes';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import type { OpenLayerRequest } from '@vehicle/core/layers';
import type { VehicleBookingRecord } from '@vehicle/core/types';
import { setServiceSelected } from '@vehicle/features/createBooking/state/firstStepSlice';
import { LayerFullScreen } from '@vehicle/popups/LayerFullScreen';
import { translate } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { Provider } from 'react-redux';

// Shares the store with code that takes it from the shared state module instead of the Provider.
// It is done before the dispatches below, so that anything they set off can already find it.
setStore(rootStore);

/**
 * Six places give the indexes 0 to 5, so the recipient drop-offs 3 and 5 below both fall inside
 * the route. Fewer places would leave them pointing past its end.
 */
const places = placesIn('TH').slice(0, 6);
/**
 * In seconds, while the date picker further down works with Date objects and milliseconds.
 */
const now = Math.round(Date.now() / 1000);
/**
 * The driver is looked up by country and is undefined if no sample driver is Thai. The cast goes
 * through unknown because the sample's type and the record type are not directly convertible.
 */
const made = aBooking({
  market: 'TH',
  status: 'driver_accept_booking',
  driver: DRIVERS.find(({ country_code }) => country_code === 'TH'),
  places,
  now,
  recipient_dropoffs: [3, 5],
}) as unknown as VehicleBookingRecord;
/**
 * Puts the sandbox backend in front of an icon path. Nothing is added between the two, so any
 * slash has to be part of one of them.
 */
const picture = (path?: string | null) => backend + path;
/**
 * A copy with only the icon address replaced; made itself stays untouched. It is used twice: the
 * store gets it through withClientFields, and the popup for a newly assigned driver gets it
 * directly.
 */
const booking = {
  ...made,
  service_type: {
    ...made.service_type,
    active_icon_url: picture(made.service_type?.active_icon_url),
  },
};
// Dispatches the thunk's fulfilled action by hand, so the reducers act as if the detail had been
// fetched while no request is sent. The last argument stands for what the thunk would have been
// called with.
rootStore.dispatch(
  getBookingDetail.fulfilled({ object: withClientFields(booking, true) }, '', {
    bookingId: 1,
    isInbound: true,
  }),
);
/**
 * There has to be at least one sample service: reading the icon of a missing one just below would
 * throw and keep the page from loading.
 */
const service = SERVICES[0] as unknown as ServiceType;
// Carries two popups told apart by popup_type. Within the second, st_sbe_content occurs twice,
// once under the title and once under the subtitle, so the items make sense only in their given
// order and cannot be looked up by type alone. The link text has to occur word for word in its
// content; its parentheses would form a group if it were used unescaped as a regular expression.
rootStore.dispatch(
  setServiceSelected({
    ...service,
    active_icon_url: picture(service.active_icon_url),
    popups: [
      {
        popup_type: 'st_pe',
        icon: '',
        popup_items: [
          { item_type: 'st_pe_title', content: 'Good for furniture' },
          { item_type: 'st_pe_content', content: 'A closed box keeps the rain out.' },
          { item_type: 'st_pe_vt_vd_title', content: 'Maximum load' },
          { item_type: 'st_pe_size_text', content: '200 x 130 x 120 cm' },
          { item_type: 'st_pe_weight_text', content: '720 kg' },
        ],
      },
      {
        popup_type: 'st_sbe_pop',
        icon: '',
        popup_items: [
          { item_type: 'st_sbe_title', content: 'Saver' },
          { item_type: 'st_sbe_content', content: 'Up to 30% less.' },
          { item_type: 'st_sbe_subtitle', content: 'How it works' },
          { item_type: 'st_sbe_content', content: 'Your driver may carry another booking, too.' },
          {
            item_type: 'st_sbe_link',
            content: 'Read how Saver (beta) works.',
            link_text: 'Saver (beta)',
            link_url: 'https://example.com/saver',
          },
        ],
      },
    ],
  }),
);

/**
 * Handed directly to the eye popup as a prop, unlike the service's popups above, which go through
 * the store. The link text "here" occurs just once in the content, so there is no doubt which word
 * becomes the link.
 */
const popup: ServerPopup = {
  icon: 'missing.png',
  popup_items: [
    { item_type: 'es_pe_title', content: 'Helper' },
    {
      item_type: 'es_pe_content',
      content: 'Someone who carries with the driver. Read more here.',
      link_text: 'here',
      link_url: 'https://example.com/helper',
    },
  ],
};

/**
 * Makes a callback that logs a fixed word and ignores its arguments: done('file') gives a function
 * that prints "file" whenever the popup calls it.
 */
const done = (what: string) => () => console.log(what);
/**
 * This and inPlace are spread into modalProps, alone or together. They set different keys, so
 * their order does not matter: both together give allowCollapse false and turnOnAnimated false.
 */
const still = { allowCollapse: false };
const inPlace = { turnOnAnimated: false };
/**
 * Shared by the demand and the special adjustment popups, which can then be compared on the same
 * content.
 */
const explained = {
  subTitle: 'Many customers are booking now. The price follows demand.',
  mainIcon: Images.icPricePopup,
  firstTitleBtn: translate('moreInfo'),
  firstBtnContainerStyle: { borderWidth: 1, borderColor: Colors.gray1 },
  onPressFirstBtn: done('more'),
};
/**
 * Given to both versions of the small tooltip, so they open at the same spot with the same
 * message. Closing only logs, so this callback itself does not take the layer away.
 */
const tooltip = {
  position: { top: 200, left: 100 },
  message: translate('creditAvailableValue', { value: '฿ 1,500' }),
  closeToolTip: done('tooltip closed'),
};
/**
 * Named like the prop it fills, so the driver popups below can pass it in shorthand.
 */
const driverName = 'Somchai';

/** Every popup that is drawn, as its openers ask for it. */
const REQUESTS: OpenLayerRequest[] = [
  { name: LAYER_NAME.TIMELINE, modalProps: { showFullScreen: true } },
  { name: LAYER_NAME.DRIVER_IN_TRANSIT },
  { name: LAYER_NAME.NEW_DRIVER_ASSIGNED, childProps: { booking } },
  {
    name: LAYER_NAME.DRIVER_IMAGE_PREVIEW,
    childProps: { url: '' },
  },
  { name: LAYER_NAME.SETTLEMENT_POPUP, modalProps: { ...still, ...inPlace } },
  { name: LAYER_NAME.MINI_TOOLTIP, childProps: tooltip },
  { name: LAYER_NAME.MINI_TOOLTIP_V2, childProps: tooltip },
  { name: LAYER_NAME.DEMAND_ADJUSTMENT, childProps: explained },
  { name: LAYER_NAME.SPECIAL_ADJUSTMENT, childProps: explained },
  { name: LAYER_NAME.SORT_SUB_ACCOUNT_TAG },
  { name: LAYER_NAME.SUB_ACCOUNT_TAG, childProps: { onPressSecondBtn: done('tag') } },
  {
    name: LAYER_NAME.COULD_NOT_ASSIGN_YOUR_BOOKING,
    modalProps: still,
    childProps: { popupType: 'booking_cancel_retry_later_time' },
  },
  { name: LAYER_NAME.CANCELED_BOOKING, modalProps: still },
  { name: LAYER_NAME.DRIVER_ASSIGNED, childProps: { title: translate('bookingAssigned') } },
  { name: LAYER_NAME.DRIVER_NOT_AVAIBLE, childProps: { isBlockingTime: true } },
  { name: LAYER_NAME.CHANGES_CONFIRMED },
  { name: LAYER_NAME.PAYMENT_TIME_EXPIRED },
  { name: LAYER_NAME.PAYMENT_TIPPING_TIME_EXPIRED },
  { name: LAYER_NAME.ACTION_NEEDED },
  { name: LAYER_NAME.PENDING_EDIT_PAYMENT },
  { name: LAYER_NAME.EDIT_BOOKING },
  { name: LAYER_NAME.CANCEL_2C2P_PAYMENT, childProps: { onLeave: done('left') } },
  { name: LAYER_NAME.REIMBURSEMENT_DRIVER, childProps: { onback: done('back') } },
  { name: LAYER_NAME.BAN_OR_FAVORITE },
  { name: LAYER_NAME.CONTACT_WITH_CS_TO_CANCEL, childProps: {} },
  { name: LAYER_NAME.LAST_MINUTE_CANCEL_FEE, childProps: { penaltyFee: 250 } },
  { name: LAYER_NAME.PAY_CANCEL_FEE, childProps: { penaltyFee: 250 } },
  { name: LAYER_NAME.CANCEL_REASON, childProps: {} },
  { name: LAYER_NAME.LET_US_HELP, childProps: {} },
  { name: LAYER_NAME.RATE_EXPERICENCE },
  { name: LAYER_NAME.CUSTOM_TOAST, childProps: { content: 'saveSuccessfully' } },
  { name: LAYER_NAME.EYE_POPUP, modalProps: { ...still, ...inPlace }, childProps: { popup } },
  { name: LAYER_NAME.DROP_DOWN, childProps: { selectorPath: '', onConfirm: done('option') } },
  {
    name: LAYER_NAME.OPTIONS_SELECT_FILE,
    childProps: { selectFile: done('file'), takePhoto: done('photo'), selectPhoto: done('photo') },
  },
  { name: LAYER_NAME.CONFIRM_REMOVE_ATTACHMENT, childProps: { onYesBtnPress: done('removed') } },
  { name: LAYER_NAME.REQUIREMENTS_NOT_MET, childProps: { id: 1, driverName } },
  {
    name: LAYER_NAME.DRIVER_NOT_AVAIBLE_FOR_ASSIGN,
    childProps: { driverName, onScheduleTool: done('tool') },
  },
  {
    name: LAYER_NAME.CONFIRM_UNASSIGN_DRIVER,
    childProps: { driverName, onUnassignDriver: done('unassigned') },
  },
  {
    name: LAYER_NAME.CONFIRM_NEW_PICKUP_TIME,
    childProps: { driverName, time: '14:00, 27-Dec-26', onAssignDriver: done('assigned') },
  },
  {
    name: LAYER_NAME.ASSIGN_DRIVER_AVAILABLE,
    childProps: { type: 'favorite', onNavigate: done('drivers') },
  },
  {
    name: LAYER_NAME.DATE_TIME_PICKER,
    modalProps: { backDropColor: 'transparent' },
    childProps: {
      // Logs in UTC, so a time picked as 14:00 in a zone seven hours ahead prints as 07:00. The
      // starting time below is one hour after the module loaded, not after the popup was opened.
      onOk: (time) => console.log(new Date(time).toISOString()),
      currentTime: new Date(Date.now() + 3_600_000),
      timeType: 'schedule',
      showWarning: true,
    },
  },
  {
    name: LAYER_NAME.CHANGING_BOOKING_DETAILS,
    modalProps: { ...still, allowCloseByPressBack: true },
    childProps: { todo: done('changed') },
  },
  {
    name: LAYER_NAME.FIRST_STEP_EYE_POPUP,
    modalProps: { ...still, ...inPlace, showFullScreen: true },
    childProps: {},
  },
  { name: LAYER_NAME.CHANGE_BILLING_ACCOUNT, childProps: { disableConfirm: done('disabled') } },
  { name: LAYER_NAME.PAYMENT_GAYWAY_ISSUSE },
  {
    name: LAYER_NAME.FORCE_REFRESH_DIALOG,
    modalProps: { ...still, ...inPlace },
    childProps: { message: '' },
  },
  { name: LAYER_NAME.UPDATE_PRICE, modalProps: inPlace },
  { name: LAYER_NAME.SUBMIT_EDITS },
  {
    name: LAYER_NAME.SERVER_MAINTENANCE,
    modalProps: inPlace,
    childProps: { message: translate('weWillBackOnlineInAFewMinutes') },
  },
  {
    name: LAYER_NAME.INVALID_ASSIGN_DRIVER,
    modalProps: { ...inPlace, allowCloseByPressBack: true },
    childProps: { message: translate('thisDriverIsNotAvailableAtYourSelectedDate') },
  },
  {
    name: LAYER_NAME.LOCATION_NOTE,
    childProps: { note: 'Gate 3, ask for the guard', onSave: done('saved') },
  },
  { name: LAYER_NAME.CONFIRMATION_DIALOG, modalProps: inPlace, childProps: { type: 'GPS' } },
  { name: LAYER_NAME.VENDOR_TIPPING },
  { name: LAYER_NAME.BOOKING_CANCELLATION },
  {
    name: LAYER_NAME.PLATFORM_FEE,
    childProps: { subTitle: 'It pays for support and insurance.', mainIcon: Images.icPricePopup },
  },
];

/** Further forms of some popups. */
const VARIANTS: Record<string, OpenLayerRequest> = {
  saver: {
    name: LAYER_NAME.FIRST_STEP_EYE_POPUP,
    modalProps: still,
    childProps: { isSaver: true },
  },
  refused: {
    name: LAYER_NAME.FIRST_STEP_EYE_POPUP,
    modalProps: { ...still, ...inPlace },
    childProps: {
      isShowButtons: true,
      positiveText: translate('ok'),
      data: {
        popup_type: 'ar_bp_snb',
        icon: '',
        popup_items: [{ item_type: 'content', content: 'This booking cannot be tried again.' }],
      },
    },
  },
  timezone: {
    name: LAYER_NAME.CONFIRMATION_DIALOG,
    modalProps: inPlace,
    childProps: { type: 'TIME_ZONE' },
  },
};

/**
 * Dispatches its request unchanged on each press. The label shows the id and then the layer's key,
 * read back from its value as a numeric enum allows; the variant saver reads "saver
 * FIRST_STEP_EYE_POPUP". A value without such a key leaves just the id.
 */
const Chip = ({ id, request }: { id: string; request: OpenLayerRequest }) => (
  <Pressable
    accessibilityRole="button"
    onPress={() => rootStore.dispatch(openLayer(request))}
    style={{ padding: 6, borderRadius: 4, backgroundColor: Colors.greyThree }}
    testID={`open_${id}`}
  >
    <Text style={{ fontSize: 11 }}>{`${id} ${LAYER_NAME[request.name as number] ?? ''}`}</Text>
  </Pressable>
);

/**
 * The main requests use the layer name as React key and as test ID, so a layer may be listed only
 * once there. A further form of the same layer goes into VARIANTS under an id of its own, as saver
 * and refused do. LayerFullScreen comes after the scrolling buttons, so it is drawn over them, and
 * the frame of screen size clips whatever reaches beyond it.
 */
export default function VehiclePopupsPage() {
  return (
    <Provider store={rootStore}>
      <View style={{ margin: -16, width: SCREEN_WIDTH, height: SCREEN_HEIGHT, overflow: 'hidden' }}>
        <ScrollView
          contentContainerStyle={{ flexDirection: 'row', flexWrap: 'wrap', gap: 6, padding: 12 }}
        >
          {REQUESTS.map((request) => (
            <Chip key={request.name} id={String(request.name)} request={request} />
          ))}
          {Object.entries(VARIANTS).map(([id, request]) => (
            <Chip key={id} id={id} request={request} />
          ))}
        </ScrollView>
        <LayerFullScreen />
      </View>
    </Provider>
  );
}
