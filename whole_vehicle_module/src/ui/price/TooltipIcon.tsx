import { useAppDispatch } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { openLayer } from '@vehicle/core/appSlice';
import { LAYER_NAME } from '@vehicle/core/layerNames';
import { type ComponentRef, type ReactNode, useRef, useState } from 'react';
import type { View } from 'react-native';
import { InfoIcon, type InfoIconProps, QuestionMark } from './InfoIcon';

type TooltipIconProps = Pick<InfoIconProps, 'label' | 'disabled' | 'testID'> & {
  message: string;
  /** The tooltip of step three, which points into the icon and not at its lower edge. */
  isV2?: boolean;
  /** In place of the question mark. */
  icon?: (isOpen: boolean) => ReactNode;
};

// The whole screen, so that the tooltip's points are the screen's.
const SHEET = { backDropColor: 'transparent', turnOnAnimated: false, showFullScreen: true };
const SHEET_V2 = {
  ...SHEET,
  allowCollapse: false,
  allowCloseByPressBack: true,
  testID: 'mini_tooltip',
};

/** Opens a tooltip that points at it, and is green for as long as that shows. */
export const TooltipIcon = ({ message, isV2, icon, ...button }: TooltipIconProps) => {
  const dispatch = useAppDispatch();
  const area = useRef<ComponentRef<typeof View>>(null);
  const [isOpen, setIsOpen] = useState(false);

  const open = () =>
    area.current?.measure((_x, _y, width, height, pageX, pageY) => {
      const position = { left: pageX + width / 2, top: pageY + (isV2 ? height / 2 + 5 : height) };
      const childProps = { position, message, closeToolTip: () => setIsOpen(false) };
      setIsOpen(true);
      dispatch(
        isV2
          ? openLayer({
              name: LAYER_NAME.MINI_TOOLTIP_V2,
              childProps: { ...childProps, testID: 'mini_tooltip' },
              modalProps: SHEET_V2,
            })
          : openLayer({ name: LAYER_NAME.MINI_TOOLTIP, childProps, modalProps: SHEET }),
      );
    });

  return (
    <InfoIcon {...button} ref={area} onPress={open}>
      {icon ? icon(isOpen) : <QuestionMark color={isOpen ? Colors.grassTwo : undefined} />}
    </InfoIcon>
  );
};
