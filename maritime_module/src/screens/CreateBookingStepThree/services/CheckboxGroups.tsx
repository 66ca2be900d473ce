/*
 * Lists the extra services of a booking as tick rows: loading at pickup, the electronic proof of
 * delivery, and the reimbursements. The first two take their ticks from the store and dispatch a
 * toggle when pressed, as far as the edit rules allow. The reimbursements are there to be read:
 * always ticked and never pressable.
 */
import { useAppDispatch } from '@common/state/store';
import { LAYER_NAME } from '@maritime/core/layers';
import { openLayer } from '@maritime/state/app/appSlice';
import { useEditFields } from '@maritime/state/bookingDetail/editHooks';
import {
  selectExtraService,
  toggleElectronicPod,
} from '@maritime/state/createBooking/createBookingSlice';
import { useGetIsD2D, useTargetPrices } from '@maritime/state/createBooking/hooks';
import {
  getExtraSelected,
  selectCustomReimbursements,
  selectElectronicPod,
} from '@maritime/state/createBooking/selectors';
import { useSelector } from '@maritime/state/hooks';
import { useEPODEnable } from '@maritime/state/serverConfig/hooks';
import { translate } from '@maritime/translate';
import { formatAmount } from '@maritime/ui/amounts';
import { MaritimeColors } from '@maritime/ui/colors';
import { ServiceRow } from './ServiceRow';

/**
 * Takes the place of the fee style that `ServiceRow` uses by default, as the text under a
 * reimbursement is a remark and not an amount.
 */
const REMARK = { size: 12, color: MaritimeColors.warmGreyTwo };

export const CheckboxGroups = () => {
  const dispatch = useAppDispatch();
  const isD2D = useGetIsD2D();
  // The price of the loading service, under a local name. At 0 its row is not offered.
  const { extraServices: loadingFee } = useTargetPrices();
  const isPodOffered = useEPODEnable();
  const hasLoading = useSelector(getExtraSelected);
  const hasPod = useSelector(selectElectronicPod);
  const reimbursements = useSelector(selectCustomReimbursements);
  // Each flag is used twice: `disabled` stops the press and `editable` sets the locked look.
  const { loadingServices, electronicPodSelected } = useEditFields();

  const explainPod = () =>
    dispatch(
      openLayer({
        name: LAYER_NAME.ELECTRONIC_POD_POPUP,
        modalProps: {
          backDropColor: 'rgba(0,0,0,0.9)',
          allowCollapse: false,
          turnOnAnimated: false,
        },
      }),
    );

  // Loading and reimbursements appear only from door to door, while the proof of delivery depends
  // on the server's setting alone. Empty reimbursements are filtered out first, because taking
  // fields from null would throw. Their rows leave `editable` at its default of true, so they are
  // disabled without looking locked.
  return (
    <>
      {isD2D && loadingFee > 0 && (
        <ServiceRow
          name={translate('loadingAtPickup')}
          subTitle={formatAmount(loadingFee)}
          checked={Boolean(hasLoading)}
          disabled={!loadingServices}
          editable={loadingServices}
          onPress={() => dispatch(selectExtraService())}
          testID="cb_loading_service"
        />
      )}
      {isPodOffered && (
        <ServiceRow
          name={translate('electronicPOD')}
          subTitle={translate('included')}
          checked={Boolean(hasPod)}
          disabled={!electronicPodSelected}
          editable={electronicPodSelected}
          onPress={() => dispatch(toggleElectronicPod())}
          onPressInfoIcon={explainPod}
          testID="cb_electronic_pod"
        />
      )}
      {isD2D &&
        reimbursements
          .filter(Boolean)
          .map(({ reimbursement_name: name, sub_text }, position) => (
            <ServiceRow
              key={name ?? position}
              name={name ?? ''}
              subTitle={sub_text}
              subTitleStyle={REMARK}
              checked
              disabled
            />
          ))}
    </>
  );
};
