/*
 * Sorts a request about a place into one of five kinds and holds what the sheet shows for each.
 * kindOf turns the request's flags into a key of OSA_KINDS, and the entry under it names the icon,
 * the texts and the possible buttons.
 */
import type { OsaModalRequest } from '@vehicle/core/types';
import type { VehicleTextKey } from '@vehicle/translate';
import { Images } from '@vehicle/ui/images';

/**
 * `satisfies` checks each entry against this type but keeps its exact keys, so `'link' in look`
 * can tell the kinds apart.
 */
type Look = {
  icon: number;
  title: VehicleTextKey;
  text: VehicleTextKey;
  link?: VehicleTextKey;
  back: VehicleTextKey;
  /**
   * Either true or left out: its presence is what is tested, so `false` would still show the
   * button.
   */
  canProceed?: true;
};

/** What can be wrong with a place, and what the customer can do about it. */
export const OSA_KINDS = {
  timeType: {
    icon: Images.changeTimeTypePopupIcon,
    title: 'textChangeYourTimeType',
    text: 'textChangeTimeTypeDescription',
    link: 'buttonChangeAddress',
    back: 'buttonChangeToSchedule',
  },
  notRecognised: {
    icon: Images.distanceErrIcon,
    title: 'isNotRecognizedErr',
    text: 'isNotRecognizedDescription',
    link: 'btnSelectOnMap',
    back: 'back',
  },
  fullDayRadius: {
    icon: Images.outsideFMZPopupIcon,
    title: 'outSideFullDayRadius',
    text: 'errTextOutSizeFMZDescription',
    link: 'learnMore',
    back: 'back',
  },
  outsideArea: {
    icon: Images.redOSAIcon,
    title: 'osa',
    text: 'oSADescription',
    link: 'mapOfService',
    back: 'back',
  },
  extendedArea: {
    icon: Images.greenOSAIcon,
    title: 'osa',
    text: 'extendOSADescription',
    back: 'back',
    canProceed: true,
  },
} as const satisfies Record<string, Look>;

/**
 * The order is the priority: with both `isDistanceErr` and `isFMZErr` the result is
 * `notRecognised`. No flags at all give `outsideArea`, and `isOSA: false` alone gives
 * `extendedArea`.
 */
export const kindOf = ({
  isChangeTimeType,
  isDistanceErr,
  isFMZErr,
  isOSA = true,
}: OsaModalRequest): keyof typeof OSA_KINDS => {
  if (isChangeTimeType) return 'timeType';
  if (isDistanceErr) return 'notRecognised';
  if (isFMZErr) return 'fullDayRadius';
  return isOSA ? 'outsideArea' : 'extendedArea';
};
