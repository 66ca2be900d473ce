/*
 * Draws the commodity field of one booking item and, on a press, opens the list of commodities as
 * a layer of its own, placed level with the field's box. The press first sends the item's card to
 * the top of the scrolled list. The place of the layer is then added up from the safe area, the
 * measured heights and the margins, and not measured on the screen. The layer receives two
 * setters, because the id and the name of a commodity are separate form fields.
 */
import { isIOS } from '@common/platform/os';
import { useAppDispatch } from '@common/state/store';
import { isSameId } from '@common/utils/isSameId';
import { formatCommodityAllias } from '@maritime/core/formats';
import { LAYER_NAME } from '@maritime/core/layers';
import { openLayer } from '@maritime/state/app/appSlice';
import { useCommodities } from '@maritime/state/serverConfig/hooks';
import { translate } from '@maritime/translate';
import { type RefObject, use, useRef } from 'react';
import { TouchableOpacity, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { StepTwoContext } from '../StepTwoContext';
import { useTimers } from '../useTimers';
import { useFieldController } from './controllers';
import { boxStyle, CAPTION_MARGIN, CARD_MARGIN, type FieldProps, INPUT_SPACING } from './layout';
import { Chevron, Choice } from './parts';
import { SectionTitle } from './SectionTitle';

const ANDROID_DELAY_MS = 50;

type CommodityProps = FieldProps & { packageTitleHeightRef: RefObject<number> };

export const Commodity = ({ index, editable, packageTitleHeightRef }: CommodityProps) => {
  const dispatch = useAppDispatch();
  const later = useTimers();
  const insets = useSafeAreaInsets();
  // Both may be missing when no provider is above: the scroll is then skipped and the header
  // counts as 0.
  const { scrollRef, headerHeightRef } = use(StepTwoContext);
  // A ref, since the height is read only on a press and a change to it needs no new drawing. It is
  // 0 until the first layout.
  const captionHeight = useRef(0);
  const { value, error, onChange } = useFieldController('commodityId', index);
  const { onChange: onChangeCommodityName } = useFieldController('commodityName', index);
  // An id that is not in the list leaves this undefined, and the field is then announced as not
  // yet chosen.
  const chosen = useCommodities().find(({ id }) => isSameId(id, value));
  const label = chosen && formatCommodityAllias(chosen.aliasName);

  const showList = () => {
    // Where the box will be once its card has reached the top.
    const cardTop = insets.top + (headerHeightRef?.current ?? 0) + CARD_MARGIN;
    const fieldTop = cardTop + packageTitleHeightRef.current + INPUT_SPACING;
    // With an inset of 40, a header of 60, a package title of 30 and a caption of 24, this is 154
    // plus the three margins.
    const top = fieldTop + captionHeight.current + CAPTION_MARGIN;
    dispatch(
      openLayer({
        name: LAYER_NAME.COMMODITY_DROPDOWN,
        modalProps: { showFullScreen: true, allowCollapse: false, turnOnAnimated: false },
        childProps: { style: { top }, value, onChange, onChangeCommodityName },
      }),
    );
  };

  const open = () => {
    // The sum in showList holds only for a card at the top, so the scroll has to be asked for on
    // each opening. The sum uses the card's destination and need not wait for the movement to end.
    scrollRef?.current?.scrollToIndex({ index, animated: true });
    requestAnimationFrame(() => (isIOS ? showList() : later(showList, ANDROID_DELAY_MS)));
  };

  return (
    <View>
      <SectionTitle
        title={translate('commodity')}
        error={error}
        onLayout={({ nativeEvent }) => {
          captionHeight.current = nativeEvent.layout.height;
        }}
      />
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={`${translate('commodity')}: ${label ?? translate('select')}`}
        activeOpacity={0.7}
        disabled={!editable}
        onPress={open}
        style={boxStyle(editable, error)}
        testID={`btnCommodity_${index}`}
      >
        <Choice label={label} />
        <Chevron editable={editable} />
      </TouchableOpacity>
    </View>
  );
};
