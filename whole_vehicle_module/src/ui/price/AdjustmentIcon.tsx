/*
 * Turns the server's explanation of a price adjustment into a button that opens a dialog.
 * `explain` builds the dialog's inputs, and the icon dispatches them to the layer that its `kind`
 * selects. Without a text there is no icon.
 */
import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import type { DialogTemplateInputs } from '@vehicle/core/layers';
import { translate } from '@vehicle/translate';
import { openWebPage } from '../dialogs/openWebPage';
import { Images } from '../images';
import { InfoIcon } from './InfoIcon';

/** What the server says of a line of the price. */
export type Explanation = { text?: string | null; hyperlink_url?: string | null };

/**
 * A null or empty link spreads nothing, so the inputs then hold no button keys at all.
 */
export const explain = ({ text, hyperlink_url: link }: Explanation): DialogTemplateInputs => ({
  mainIcon: Images.icPricePopup,
  subTitle: text,
  ...(link && {
    firstTitleBtn: translate('moreInfo'),
    firstBtnContainerStyle: { borderWidth: 1, borderColor: Colors.gray1 },
    onPressFirstBtn: () => openWebPage(link),
  }),
});

/**
 * The keys are translation keys too, as `kind` also gives the label: a new entry needs a text of
 * the same name.
 */
const LAYERS = {
  demandAdjustment: LAYER_NAME.DEMAND_ADJUSTMENT,
  specialAdjustment: LAYER_NAME.SPECIAL_ADJUSTMENT,
} as const;

type AdjustmentIconProps = { kind: keyof typeof LAYERS; explanation?: Explanation | null };

/** The question mark of an adjustment that the server explains. */
export const AdjustmentIcon = ({ kind, explanation }: AdjustmentIconProps) => {
  const dispatch = useAppDispatch();
  if (!explanation?.text) return null;
  const open = () => dispatch(openLayer({ name: LAYERS[kind], childProps: explain(explanation) }));
  return <InfoIcon label={translate(kind)} onPress={open} />;
};
