/*
 * Builds the catalogue of services and vehicle types that each area offers, once, when the module
 * loads. `MODELS` holds the short facts for each market; `servicesOf` turns each model into a
 * service for one area, and `vehicleType` fills in the types below it with popups, time choices,
 * settings and a price factor. Ids come from places in those lists, so their order is part of the
 * data. Some popups and lists are shared between entries by reference, so a change made to one in
 * place would show up in others.
 */
import { MARKETS, type MarketCode } from './markets';

/**
 * The names used inside the catalogue. `time_type_explanations` says 'now' for 'immediate', while
 * `booking_button_list` keeps 'immediate'.
 */
type TimeButton = 'immediate' | 'schedule' | 'full_day' | 'long_haul';

export type PopupItem = { item_type: string; content: string; link_text?: string };
export type Popup = { popup_type: string; icon: string; popup_items: PopupItem[] };

export type QuickChoice = {
  id: number;
  name_on_mobile: string;
  name_on_webapp: string;
  /**
   * Minutes: 60 goes with "Within 1 hour" and 180 with "Within 3 hours".
   */
  schedule_time: number;
  time_type: string;
};

export type VehicleType = {
  id: number;
  name: string;
  is_saver: boolean;
  popups: Popup[];
  popup_icon_url: string;
  popup_icon_s1_url: string;
  /**
   * Filled for saver types, and an empty list for the others.
   */
  quick_choices: QuickChoice[];
  time_type_explanations: {
    time_type: string;
    /**
     * True for the first time the model offers: 'immediate' with `VAN_TIMES`, 'schedule' with
     * `TRUCK_TIMES`.
     */
    shown_as_default: boolean;
    icon: string;
    title: string;
    content: string;
    link_text: string;
    link_url: string;
  }[];
  /**
   * An empty string when the model has no 'long_haul' among its times.
   */
  longhaul_description: string;
  settings: Record<string, boolean | number | string | string[]>;
  /** How much dearer than a small van. The services never tell it. */
  priceFactor: number;
};

export type ServiceType = {
  id: number;
  area_id: number;
  name: string;
  active_icon_url: string;
  inactive_icon_url: string;
  top_view_icon_url_customize: string;
  top_view_icon_size: number;
  is_coming: boolean;
  is_package: boolean;
  popups: Popup[];
  /**
   * The model's own times, or `VAN_TIMES` when it names none. It is the very array that the
   * constants hold, not a copy.
   */
  booking_button_list: TimeButton[];
  vehicle_types: VehicleType[];
};

/** Pictures are drawn by the back end; it puts its own address in front. */
const picture = (name: string, look = '') => `/pictures/${name}.svg${look && `?look=${look}`}`;

/**
 * Takes the load first, though the popup shows the size before it. Both are plain strings, so the
 * compiler won't notice if they are swapped. The service and each of its vehicle types get a popup
 * of this kind with the same figures.
 */
const explain = (load: string, size: string): Popup => ({
  popup_type: 'st_pe',
  icon: '',
  popup_items: [
    { item_type: 'st_pe_content', content: 'What you send has to fit in here.' },
    { item_type: 'st_pe_size_text', content: size },
    { item_type: 'st_pe_weight_text', content: load },
  ],
});

/**
 * Added to a service as soon as one of its types is a saver, and as a single object for all those
 * services.
 */
const SAVER: Popup = {
  popup_type: 'st_sbe_pop',
  icon: '',
  popup_items: [
    { item_type: 'st_sbe_title', content: 'Saver' },
    { item_type: 'st_sbe_content', content: 'A lower price when the pickup can wait a little.' },
    { item_type: 'st_sbe_subtitle', content: 'The same drivers and vehicles.' },
  ],
};

/** Their items may be named after another popup than their own. */
export const explanation = (type: string, title: string, content: string, items = type): Popup => ({
  popup_type: type,
  icon: '',
  popup_items: [
    { item_type: `${items}_title`, content: title },
    { item_type: `${items}_content`, content },
  ],
});

/**
 * The last argument, where given, names the items: 'rb_tl' holds 'cr_pe_title' and
 * 'cr_pe_content'. Three popups share 'cr_pe', so only the popup type tells them apart. The list
 * is filled on load, so it has to stand below `explanation`.
 */
const STEP_TWO_POPUPS = [
  explanation('vt_fd_s2', 'Days', 'Each day begins at your pickup time.', 'vt_fd'),
  explanation('vt_lh_dr', 'Document Return', 'A courier brings the signed papers back.'),
  explanation('vt_sf_pod', 'Document Return / COD', 'The driver brings papers and cash back.'),
  explanation('rb_tl', 'Tolls', 'The driver may take toll roads, and you pay them.', 'cr_pe'),
  explanation('rb_pk', 'Parking', 'You pay what parking costs at your stops.', 'cr_pe'),
  explanation('rb_wt', 'Extra Wait Time', 'It begins after 30 minutes at a stop.', 'cr_pe'),
  explanation('vt_rb_wt_lh', 'Extra Wait Time', 'It begins after four hours.', 'vt_rb_lh_pe'),
];

/**
 * The name alone decides what is a saver, and capitals count. Renaming 'Van Saver' to something
 * with another ending would take away its lower price, its quick choices and the Saver popup of
 * its service.
 */
const isSaverName = (name: string) => name.endsWith('Saver');

/**
 * What differs from one service to the next; `servicesOf` and `vehicleType` add the rest.
 */
type Model = {
  name: string;
  picture: string;
  load: string;
  size: string;
  /**
   * The price factor of the first type, unless that is a saver. Each later type costs 8% of this
   * figure more per place: with 3.2, 'CDD Bak' stays at 3.2, 'CDD Box' gets 3.456 and 'CDD Long'
   * 3.712. A saver gets 0.8 of it wherever it stands, so the 'Van Saver' of a model with factor
   * 1.1 has 0.88.
   */
  factor: number;
  /**
   * Left out, it means `VAN_TIMES`, for cars and pickups as well as vans.
   */
  times?: TimeButton[];
  /**
   * Either true or left out; `servicesOf` turns a missing one into false.
   */
  coming?: true;
  /** Names of the vehicle types; the first one is chosen with the service. */
  types: string[];
};

const VAN_TIMES: TimeButton[] = ['immediate', 'schedule', 'full_day'];
/**
 * Without 'immediate', which also switches off `immediate_enabled` and makes 'schedule' the
 * default. 'long_haul' in turn switches on the long-haul settings.
 */
const TRUCK_TIMES: TimeButton[] = ['schedule', 'full_day', 'long_haul'];

/**
 * A market without an entry doesn't compile. The order of models, and of `types` within them,
 * decides the ids: a model put in the middle renumbers those after it in every area of that
 * market.
 */
const MODELS: Record<MarketCode, Model[]> = {
  ID: [
    {
      name: 'Economy',
      picture: 'car',
      load: '200 kg',
      size: '1.1 × 0.9 × 0.8 m',
      factor: 0.7,
      types: ['Car'],
    },
    {
      name: 'Van',
      picture: 'van',
      load: '600 kg',
      size: '2.1 × 1.5 × 1.2 m',
      factor: 1,
      types: ['Van', 'Van Saver'],
    },
    {
      name: 'Pickup',
      picture: 'pickup',
      load: '800 kg',
      size: '2.4 × 1.6 × 1.2 m',
      factor: 1.15,
      types: ['Pickup Bak', 'Pickup Box'],
    },
    {
      name: 'Engkel',
      picture: 'truck',
      load: '2,200 kg',
      size: '3.1 × 1.7 × 1.7 m',
      factor: 2.1,
      types: ['Engkel Bak', 'Engkel Box'],
      times: TRUCK_TIMES,
    },
    {
      name: 'Double Engkel',
      picture: 'truck',
      load: '4,500 kg',
      size: '4.3 × 2.0 × 2.0 m',
      factor: 3.2,
      types: ['CDD Bak', 'CDD Box', 'CDD Long'],
      times: TRUCK_TIMES,
    },
    {
      name: 'Fuso',
      picture: 'lorry',
      load: '8,000 kg',
      size: '5.7 × 2.4 × 2.4 m',
      factor: 5,
      types: ['Fuso Bak', 'Fuso Box'],
      times: TRUCK_TIMES,
    },
    {
      name: 'Tronton',
      picture: 'lorry',
      load: '15,000 kg',
      size: '9.5 × 2.4 × 2.4 m',
      factor: 7.5,
      types: ['Tronton Wingbox'],
      times: TRUCK_TIMES,
      coming: true,
    },
  ],
  TH: [
    {
      name: 'Sedan',
      picture: 'car',
      load: '200 kg',
      size: '1.0 × 0.9 × 0.7 m',
      factor: 0.75,
      types: ['4-Door Car'],
    },
    {
      name: 'Pickup',
      picture: 'pickup',
      load: '1,100 kg',
      size: '2.3 × 1.7 × 1.9 m',
      factor: 1.2,
      types: ['Pickup', 'Pickup with Box'],
    },
    {
      name: '4-Wheel Jumbo',
      picture: 'truck',
      load: '2,000 kg',
      size: '3.1 × 1.8 × 2.0 m',
      factor: 2.3,
      types: ['Jumbo Box'],
      times: TRUCK_TIMES,
    },
    {
      name: '6-Wheel',
      picture: 'lorry',
      load: '5,500 kg',
      size: '6.0 × 2.3 × 2.3 m',
      factor: 4.4,
      types: ['6-Wheel Stall', '6-Wheel Box'],
      times: TRUCK_TIMES,
    },
  ],
  PH: [
    {
      name: 'MPV',
      picture: 'car',
      load: '300 kg',
      size: '1.2 × 1.0 × 0.9 m',
      factor: 0.8,
      types: ['MPV'],
    },
    {
      name: 'L300 / Van',
      picture: 'van',
      load: '1,000 kg',
      size: '2.1 × 1.3 × 1.2 m',
      factor: 1.1,
      types: ['L300', 'Closed Van', 'Van Saver'],
    },
    {
      name: '4-Wheeler Truck',
      picture: 'truck',
      load: '2,000 kg',
      size: '3.0 × 1.7 × 1.7 m',
      factor: 2.2,
      types: ['Closed Truck', 'Open Truck'],
      times: TRUCK_TIMES,
    },
    {
      name: '6-Wheeler Truck',
      picture: 'lorry',
      load: '7,000 kg',
      size: '5.4 × 2.1 × 2.1 m',
      factor: 4.6,
      types: ['Closed 6W', 'Open 6W'],
      times: TRUCK_TIMES,
    },
  ],
  VN: [
    {
      name: 'Van',
      picture: 'van',
      load: '500 kg',
      size: '1.7 × 1.2 × 1.2 m',
      factor: 1,
      types: ['Van 500kg', 'Van 1000kg'],
    },
    {
      name: 'Truck 1 t',
      picture: 'truck',
      load: '1,000 kg',
      size: '3.0 × 1.6 × 1.6 m',
      factor: 1.7,
      types: ['Truck 1 t'],
      times: TRUCK_TIMES,
    },
    {
      name: 'Truck 2 t',
      picture: 'lorry',
      load: '2,000 kg',
      size: '4.2 × 1.8 × 1.8 m',
      factor: 2.4,
      types: ['Truck 2 t'],
      times: TRUCK_TIMES,
    },
  ],
};

/**
 * All saver types hold this same array.
 */
const QUICK_CHOICES: QuickChoice[] = [
  {
    id: 1,
    name_on_mobile: 'Within 1 hour',
    name_on_webapp: 'Within 1 hour',
    schedule_time: 60,
    time_type: 'schedule',
  },
  {
    id: 2,
    name_on_mobile: 'Within 3 hours',
    name_on_webapp: 'Within 3 hours',
    schedule_time: 180,
    time_type: 'schedule',
  },
];

/**
 * A record over `TimeButton`, so a new button doesn't compile until it has a title and a text.
 * `vehicleType` adds "Learn more." to the text, and names the same words as the link.
 */
export const EXPLANATIONS: Record<TimeButton, [title: string, content: string]> = {
  immediate: ['Immediate', 'A driver comes as soon as possible.'],
  schedule: ['Schedule', 'You choose the day and the time of the pickup.'],
  full_day: ['Full Day', 'Driver and vehicle are yours for the whole day.'],
  long_haul: ['Fixed Price Route', 'One price for a long trip to another city.'],
};

/**
 * `step` is the type's place within its model, from 0, and serves only the price. Load, size,
 * picture and times come from the model, so types of one model differ by id, name, price and what
 * being a saver changes: quick choices, no full day in the settings, and tolls to avoid.
 */
const vehicleType = (id: number, name: string, model: Model, step: number): VehicleType => {
  const times = model.times ?? VAN_TIMES;
  const isSaver = isSaverName(name);
  return {
    id,
    name,
    is_saver: isSaver,
    popups: [
      explain(model.load, model.size),
      {
        popup_type: 'vt_fd_s1',
        icon: '',
        popup_items: [
          { item_type: 'vt_fd_title', content: 'Full Day' },
          { item_type: 'vt_fd_content', content: 'Ten working hours inside the city.' },
        ],
      },
      ...STEP_TWO_POPUPS,
      {
        popup_type: 'vt_rt_pe',
        icon: picture(model.picture),
        popup_items: [
          { item_type: 'vt_rt_pe_title', content: 'Return Discount' },
          {
            item_type: 'vt_rt_pe_content',
            content: 'The driver brings back what was not delivered, at a lower price.',
          },
        ],
      },
      {
        popup_type: 'vt_or_pe',
        icon: picture(model.picture),
        popup_items: [
          { item_type: 'vt_or_pe_title', content: 'Optimize Route' },
          {
            item_type: 'vt_or_pe_content',
            content: 'Your stops change places until the way through them is the shortest.',
          },
        ],
      },
    ],
    popup_icon_url: picture(model.picture),
    popup_icon_s1_url: picture(model.picture),
    quick_choices: isSaver ? QUICK_CHOICES : [],
    time_type_explanations: times.map((button, index) => {
      // Looked up by the button's own name, before 'immediate' becomes 'now' in the answer. The
      // picture and the link keep the button's name too.
      const [title, content] = EXPLANATIONS[button];
      return {
        time_type: button === 'immediate' ? 'now' : button,
        shown_as_default: index === 0,
        icon: picture(button, 'light'),
        title,
        content: `${content} Learn more.`,
        link_text: 'Learn more',
        link_url: `/pictures/pages/time-types/${button}`,
      };
    }),
    longhaul_description: times.includes('long_haul') ? 'City to city' : '',
    settings: {
      minimum_pickup_time_schedule: 30,
      minimum_pickup_time_fullday: 60,
      minimum_pickup_time_longhaul: 4,
      buffer_time_for_pick_time_single: 1,
      immediate_enabled: times.includes('immediate'),
      schedule_enabled: true,
      full_day_enabled: !isSaver && times.includes('full_day'),
      long_haul_enabled: times.includes('long_haul'),
      show_long_haul_time_type: times.includes('long_haul'),
      full_day_is_beta: false,
      long_haul_is_beta: false,
      eta_within_time: 30,
      sending_eta_sms_period: 2,
      eta_on_live_tracking_map: ['now', 'schedule', 'full_day', 'long_haul'],
      route_options_avoid: isSaver ? ['tolls'] : [],
      tally_enabled: true,
      transit_time_enabled: true,
      full_day_working_time: 10,
      enable_round_trip: ['bp', 'nonbp'],
    },
    priceFactor: model.factor * (isSaver ? 0.8 : 1 + step * 0.08),
  };
};

/** The services of an area. Ids tell the area: 1103 is the third service of area 11. */
const servicesOf = (market: MarketCode, area_id: number): ServiceType[] =>
  MODELS[market].map((model, index) => {
    // Two digits are left for the service and, further down, one for the vehicle type: service
    // 1103 has types 11031, 11032 and so on. More than 99 models in a market or 9 types in a model
    // would run into the ids of a neighbour.
    const id = area_id * 100 + index + 1;
    return {
      id,
      area_id,
      name: model.name,
      active_icon_url: picture(model.picture, 'active'),
      inactive_icon_url: picture(model.picture, 'inactive'),
      top_view_icon_url_customize: picture('above'),
      top_view_icon_size: 40,
      is_coming: model.coming ?? false,
      is_package: false,
      popups: [explain(model.load, model.size), ...(model.types.some(isSaverName) ? [SAVER] : [])],
      booking_button_list: model.times ?? VAN_TIMES,
      vehicle_types: model.types.map((name, step) =>
        vehicleType(id * 10 + step + 1, name, model, step),
      ),
    };
  });

/**
 * Every area gets its own service objects, even where the market is the same, because the ids hold
 * the area. It has to stay below the constants it reads, since it runs on load.
 */
export const SERVICES = Object.values(MARKETS).flatMap(({ code, areas }) =>
  areas.flatMap((area) => servicesOf(code, area.id)),
);
