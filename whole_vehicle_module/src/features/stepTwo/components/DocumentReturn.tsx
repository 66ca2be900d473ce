/*
 * Decides whether the row for cash and proof on delivery is shown, what it says on its right, and
 * where a press leads. The location check of the first step drives it, combined with the account
 * type and the time type. An active row shows a price or "free"; an advertised one shows a "learn
 * more" label and no arrow. Either kind passes its press to handlePopupThunk, with opening the
 * document return module as the callback.
 */
import { FTL_TIME_TYPE } from '@common/booking/enums';
import { openRoute } from '@common/navigation/navigation';
import { Modules } from '@common/navigation/routes';
import { useIsBpUser } from '@common/state/business';
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { formatPriceByCountryV2 } from '@vehicle/booking/formats';
import { useCountryCode } from '@vehicle/features/createBooking/account/accountRules';
import {
  getTimeType,
  useVehicleSelector,
  type VehicleState,
} from '@vehicle/features/createBooking/state/selectors';
import { handlePopupThunk } from '@vehicle/features/createBooking/steps/codPodChoices';
import {
  getVehiclePopup,
  openExplanation,
} from '@vehicle/features/createBooking/steps/openExplanation';
import { translate } from '@vehicle/translate';
import { RowWithRightArrow, styles } from '@vehicle/ui/rows';
import { View } from 'react-native';

const getLocationCheck = ({ firstStep }: VehicleState) => firstStep.locationCorrection;
const getFees = ({ createBooking }: VehicleState) => createBooking.codPodFees;
const needsPodAtPickup = ({ firstStep }: VehicleState) => firstStep.pickupLocation.needPod;

/** Leads to cash and proof on delivery, or says why the customer can't have them. */
export const DocumentReturn = () => {
  const dispatch = useAppDispatch();
  const isBusiness = useIsBpUser();
  const country = useCountryCode();
  const check = useVehicleSelector(getLocationCheck);
  const fees = useVehicleSelector(getFees);
  const needPod = useVehicleSelector(needsPodAtPickup);
  const isLongHaul = useVehicleSelector(getTimeType) === FTL_TIME_TYPE.LONG_HAUL;
  const isOffered = Boolean(check?.cod_pod);
  const isByCourier = check?.cod_pod === 'new_gen_pod';
  // Picks title and explanation together: "POD" with vt_lh_dr when true, "POD/CODn" with vt_sf_pod
  // otherwise.
  const isReturnAlone = isByCourier || isLongHaul;
  const popup = useVehicleSelector((vehicle) =>
    isOffered ? getVehiclePopup(vehicle, isReturnAlone ? 'vt_lh_dr' : 'vt_sf_pod') : undefined,
  );

  // A business customer gets whatever is offered, another customer just new_gen_pod. With a
  // different cod_pod value, a customer without a business account therefore sees no row: it is
  // not active, and being offered rules out the advertisement below.
  const isActive = isBusiness ? isOffered : isByCourier;
  const isAdvertised = !isBusiness && !isOffered && !check?.hide_sfpod_nonbp;
  if (!isActive && !isAdvertised) return null;

  // The order of the checks matters. A long haul is free before the fees are looked at. Fees that
  // are not a number, or are 0 for new_gen_pod, give an empty label, and the row's price shows a
  // dash instead.
  const getLabel = () => {
    if (!isActive) return translate('learnMore');
    if (isLongHaul) return translate('free');
    if (typeof fees !== 'number' || (isByCourier && !fees)) return '';
    return formatPriceByCountryV2(fees, country, false);
  };
  return (
    <View testID="document_return_row">
      <RowWithRightArrow
        title={translate(isReturnAlone ? 'POD' : 'POD/CODn')}
        price={isActive && !isLongHaul && !fees ? '-' : undefined}
        iconLabel={getLabel()}
        iconLabelColor={isActive ? Colors.grassFive : Colors.blackTwo}
        hideArrow={!isActive}
        arrowColor={isLongHaul && !needPod ? Colors.warmGrey : Colors.grassFive}
        onPressEyeIcon={popup && (() => dispatch(openExplanation(popup)))}
        onPressRow={() => dispatch(handlePopupThunk(() => openRoute(Modules.DOCUMENT_RETURN)))}
        containerStyle={styles.separate}
        txtRightTestID="tv_cod_pod_price"
        arrowTestID="img_cod_pod"
      />
    </View>
  );
};
