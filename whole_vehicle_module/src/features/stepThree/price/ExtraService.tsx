/*
 * Draws the rows for extra services and for badges on the price card. ExtraService joins the
 * listed extras with the surcharges found in the price record, and draws nothing until there is a
 * price. Two of its rows can carry an info icon, which opens a full-screen layer with a text that
 * comes from the server settings or the vehicle state.
 */
import { openRoute } from '@common/navigation/navigation';
import { useAppDispatch, useAppSelector } from '@common/state/store';
import { closeLayerNamed, openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { useCountryCode } from '@vehicle/features/createBooking/account/accountRules';
import { getItems, isChosen } from '@vehicle/features/createBooking/extras/extraRules';
import {
  getDemandAdjustmentDynamicText,
  getGroup,
  getPriceRecord,
  useVehicleSelector,
} from '@vehicle/features/createBooking/state/selectors';
import { translate } from '@vehicle/translate';
import { explain } from '@vehicle/ui/price/AdjustmentIcon';
import { isNonZero } from '@vehicle/ui/price/amounts';
import { InfoIcon } from '@vehicle/ui/price/InfoIcon';
import { line, present } from '@vehicle/ui/price/lines';
import { RowGroup } from '@vehicle/ui/price/PriceRows';
import { shallowEqual } from 'react-redux';
import { checkingPlatFormFee } from '../extraPrice';
import { getPricedSize, isListed, toExtraLine } from './extraLines';
import { useAmounts } from './usePrice';

/**
 * Shared by both layers below: Back on the device may close them, but they can't be collapsed.
 */
const modalProps = { allowCollapse: false, allowCloseByPressBack: true };

const PlatformFeeIcon = () => {
  const dispatch = useAppDispatch();
  const text = useAppSelector(
    ({ setting }) => setting.serverConfig.dynamic_texts?.platform_fee?.text,
  );
  // Without a text there is nothing to explain, so the row stays and loses just its icon.
  if (!text) return null;
  const open = () =>
    dispatch(
      openLayer({ name: LAYER_NAME.PLATFORM_FEE, childProps: explain({ text }), modalProps }),
    );
  return <InfoIcon label={translate('platformFee')} onPress={open} />;
};

/** Its dialog stays while the page is read, unlike that of the booking detail. */
const DemandIcon = () => {
  const dispatch = useAppDispatch();
  const explanation = useVehicleSelector(getDemandAdjustmentDynamicText);
  if (!explanation?.text) return null;
  const open = () => {
    // The spread comes first, so the three handlers after it win over any of the same name from
    // explain.
    const childProps = {
      ...explain(explanation),
      // Does nothing, so a close call from the dialog leaves the layer open. The third button is
      // what takes it down, by its layer name.
      onClose: () => {},
      onPressFirstBtn: () => openRoute('web_view', { uri: explanation.hyperlink_url ?? '' }),
      onPressThirdBtn: () => dispatch(closeLayerNamed(LAYER_NAME.DEMAND_ADJUSTMENT)),
    };
    dispatch(openLayer({ name: LAYER_NAME.DEMAND_ADJUSTMENT, childProps, modalProps }));
  };
  return <InfoIcon label={translate('demandAdjustment')} onPress={open} />;
};

/** What was chosen on step two, and what the price adds to it. */
export const ExtraService = () => {
  const price = useVehicleSelector(getPriceRecord);
  const extras = useVehicleSelector((vehicle) => getGroup(vehicle, 'extra_requirements'));
  // Compared field by field, so an equal size in a new object doesn't draw the section again.
  const size = useVehicleSelector(getPricedSize, shallowEqual);
  const isByCourier = useVehicleSelector(
    ({ firstStep }) => firstStep.locationCorrection?.cod_pod === 'new_gen_pod',
  );
  const country = useCountryCode();
  const { plain, orFree } = useAmounts();
  // This return has to stay below the hooks, which must run in the same order on each render.
  if (!price) return null;

  const { surcharges_fees: demand, out_of_service_area_fee: farOut } = price;
  const chosen = getItems(extras)
    .filter(isListed)
    .map((extra) => ({
      ...toExtraLine(extra, country, size),
      leftIcon: checkingPlatFormFee(extra.name) && <PlatformFeeIcon />,
    }));
  // The arguments are in display order. Demand and out-of-area rows depend on a non-zero fee,
  // whereas the POD row depends on the flag hasCODorPOD, so it stays when its fee is 0.
  const list = present(
    ...chosen,
    isNonZero(demand) && line(translate('demandAdjustment'), plain(demand), <DemandIcon />),
    Boolean(price.hasCODorPOD) &&
      line(translate(isByCourier ? 'POD' : 'POD/COD'), orFree(price.cod_pod_fees)),
    isNonZero(farOut) && line(translate('outOfServiceArea'), plain(farOut)),
  );
  return <RowGroup mainTitle={translate('extraServices')} list={list} />;
};

/**
 * Company badges come before those of the vehicle type. Extras that aren't chosen are left out,
 * and the rest read as free whatever fee they may carry.
 */
export const Badges = () => {
  const ofCompany = useVehicleSelector((vehicle) => getGroup(vehicle, 'company_badges'));
  const ofVehicle = useVehicleSelector((vehicle) => getGroup(vehicle, 'vehicle_type_badges'));
  const list = [...getItems(ofCompany), ...getItems(ofVehicle)]
    .filter(isChosen)
    .map(({ name }) => line(name, translate('free')));
  return <RowGroup mainTitle={translate('badges')} list={list} />;
};
