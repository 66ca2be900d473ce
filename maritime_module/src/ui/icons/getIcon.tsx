/*
 * Finds an icon by its name. The names fall into two tables: icons that are drawn with the
 * caller's props, and icons whose colour and size are settled in the table. `getIcon` first checks
 * that the name is listed, then looks in the adjustable table and after that in the fixed one. The
 * factories `outlined` and `stage` are called while this module loads, so each entry is one
 * lasting component and not a new one per render.
 */
import { Icons } from '@common/icons/Icons';
import type { Drawing } from '@common/icons/types';
import type { ComponentProps } from 'react';
import { MaritimeColors } from '../colors';
import { DownArrowSolidIcon, EditIcon, UpArrowSolidIcon } from './controls';
import { FromIcon, ToIcon } from './stops';
import {
  CalendarIcon,
  CashIcon,
  ClockIcon,
  DollarIcon,
  outlined,
  SvgQuoteIcon,
  SvgTargetPriceIcon,
  stage,
} from './things';

/**
 * Taken from `ToIcon`, so a caller can pass `textColor` besides the props that a plain `Drawing`
 * takes.
 */
type IconProps = ComponentProps<typeof ToIcon>;

/** These take the caller's props. */
const ADJUSTABLE: Record<string, Drawing> = {
  duplicate: (canvas) => <Icons.DuplicateIcon {...canvas} />,
  'trash-bin': (canvas) => <Icons.TrashIcon {...canvas} />,
  edit: EditIcon,
  unlistCancel: outlined('refusal'),
  from: FromIcon,
  to: ToIcon,
};

/**
 * `getIcon` drops the caller's props for these, so a tint has to be given here, as the second
 * argument of `outlined`. Without one the icon is drawn in `INK`.
 */
const FIXED: Record<string, Drawing> = {
  target_price: SvgTargetPriceIcon,
  quote: SvgQuoteIcon,
  clock: ClockIcon,
  upArrow: UpArrowSolidIcon,
  downArrow: DownArrowSolidIcon,
  cash: CashIcon,
  bpTranfer: outlined('bank', MaritimeColors.grassThree),
  credit: outlined('card', MaritimeColors.grassThree),
  creditOrCash: CashIcon,
  progress_book: stage('sheet', true),
  'delivery-inactive': stage('flag', false),
  'delivery-active': stage('flag', true),
  'dispatch-active': stage('truck', true),
  'dispatch-inactive': stage('truck', false),
  'pickup-active': stage('parcel', true),
  'pickup-inactive': stage('parcel', false),
  book_tab: outlined('sheet'),
  quote_tab: outlined('gavel'),
  progress_tab: outlined('route'),
  communication_tab: outlined('speech'),
  payment_tab: outlined('card'),
  calendar: CalendarIcon,
  dollar: DollarIcon,
  user: outlined('person'),
  pickupTruck: outlined('van'),
  cancel: outlined('refusal', MaritimeColors.tomato),
  heart: outlined('heart', MaritimeColors.tomato),
};

/**
 * Merging the tables first means that a name present in both would be listed once.
 */
export const LOOKUP_NAMES = Object.keys({ ...ADJUSTABLE, ...FIXED });

/** Nothing for a name that is not listed. */
export const getIcon = (name: string, props?: IconProps) => {
  // A plain object also answers to inherited names: "constructor" would find a function in either
  // table. The list holds the tables' own keys, so such a name ends here with null.
  if (!LOOKUP_NAMES.includes(name)) return null;
  const Adjustable = ADJUSTABLE[name];
  const Fixed = FIXED[name];
  // The adjustable table goes first, so it would win if a name stood in both.
  if (Adjustable) return <Adjustable {...props} />;
  return Fixed ? <Fixed /> : null;
};
