/*
 * Builds the actions that open the edit layer, once to ask before a major edit and once to tell
 * that the changes hold. Nothing opens until a caller dispatches what these functions return.
 */
import { openInnerScreen } from '@common/navigation/navigation';
import { Text } from '@common/ui/Text';
import { LAYER_NAME } from '@maritime/core/layers';
import { BOOKING_STACK } from '@maritime/core/navigation';
import { openLayer } from '@maritime/state/app/appSlice';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';

const modalProps = { backDropColor: 'rgba(0,0,0,0.9)' };

/**
 * Splitting at the tags turns 'A <bold>B</bold> C' into 'A ', 'B' and ' C'. A translation without
 * tags lands whole in the first piece, and anything after a second opening tag is dropped.
 */
const driverMustAccept = (time: string) => {
  const [before, bold, after] = translate('uponSubmittingDriverMustAccept', { time }).split(
    /<\/?bold>/,
  );
  return (
    <>
      {before}
      <Text h5 bold color={MaritimeColors.defaultColor}>
        {bold}
      </Text>
      {after}
    </>
  );
};

/**
 * The subtitle is handed over as a function, because the time it needs is not known here.
 */
export const openConfirmMajorPopup = (onSubmit: () => void) =>
  openLayer({
    name: LAYER_NAME.EDIT,
    childProps: {
      title: translate('submitEdit'),
      subTitle: driverMustAccept,
      enableVesselInfo: false,
      rightBtnLabel: 'Submit',
      onPressRightBtn: onSubmit,
    },
    modalProps,
  });

export const openChangesConfirmed = () =>
  openLayer({
    name: LAYER_NAME.EDIT,
    childProps: {
      title: translate('changedConfirmed'),
      subTitle: translate('changedBookingSuccessfully'),
      enableVesselInfo: true,
      rightBtnLabel: translate('liveProgress'),
      // Step three is gone by then, and its navigation with it.
      onPressRightBtn: () => openInnerScreen(BOOKING_STACK.LIVE_TRACKING),
    },
    modalProps,
  });
