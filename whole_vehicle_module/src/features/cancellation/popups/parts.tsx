// What the dialogs about a booking have in common.
import { COUNTRY_CODE } from '@common/booking/enums';
import { Image, type ImageSource } from '@common/ui/Image';
import { useBookingId, useCountryCode } from '@vehicle/booking/hooks/fields';
import { VehicleNativeFunction } from '@vehicle/core/VehicleNativeFunction';
import { translate } from '@vehicle/translate';
import { ICON_BOTTOM_SHEET } from '@vehicle/ui/dialogs/PopupBadge';
import { styles as buttons } from '@vehicle/ui/dialogs/styles';

export type Closable = { onClose: () => void };

/** As a template's `onClose`: its buttons then leave the sheet up. */
export const stayOpen = () => {};

/** A picture that fills the dialog's badge. */
export const FullBadge = ({ source }: { source: ImageSource }) => (
  <Image
    source={source}
    resizeMode="contain"
    style={{ width: ICON_BOTTOM_SHEET, height: ICON_BOTTOM_SHEET }}
  />
);

export const GREY_FIRST = { horizontalBtn: true, firstBtnContainerStyle: buttons.grayBorderBtn };
export const RED_FIRST = {
  horizontalBtn: true,
  firstBtnContainerStyle: buttons.firstRedBtn,
  firstBtnTextStyle: buttons.textRedColor,
};
export const RED_SECOND = {
  secondBtnContainerStyle: buttons.redBtn,
  secondBtnTextStyle: buttons.textRedColor,
};
export const GREEN_SECOND = {
  secondBtnContainerStyle: buttons.secondGrassBtn,
  secondBtnTextStyle: buttons.textWhiteColor,
};
export const GREEN_THIRD = {
  thirdBtnContainerStyle: buttons.thirdGrassBtn,
  thirdBtnTextStyle: buttons.textWhiteColor,
};

/** The button for customer service, which in Thailand doesn't work around the clock. */
export const useHelpButton = () => {
  const bookingId = useBookingId();
  const isThai = useCountryCode() === COUNTRY_CODE.TH;
  return {
    title: translate(isThai ? 'getCsHelp' : 'getCsHelp24/7'),
    onPress: () => {
      if (bookingId) VehicleNativeFunction.openCsChatHelper(bookingId);
    },
  };
};
