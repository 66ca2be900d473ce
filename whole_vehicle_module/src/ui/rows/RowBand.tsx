import type { ReactNode } from 'react';
import { TouchableOpacity, View } from 'react-native';
import { getBgColorInEditMode, styles, type VehicleRowProps } from './styles';

type RowBandProps = Pick<
  VehicleRowProps,
  'disableInEditMode' | 'onPressRow' | 'touchRow' | 'wrapperStyle' | 'containerStyle'
> & { children: ReactNode };

/**
 * A row from edge to edge, whose background tells whether it is locked. It holds controls of its
 * own, so a screen reader finds those and not the band.
 */
export const RowBand = ({
  disableInEditMode,
  onPressRow,
  touchRow,
  wrapperStyle,
  containerStyle,
  children,
}: RowBandProps) => {
  const band = [
    styles.wapper,
    { backgroundColor: getBgColorInEditMode(disableInEditMode) },
    wrapperStyle,
  ];
  const content = <View style={[styles.containerRowDirection, containerStyle]}>{children}</View>;
  return touchRow ? (
    <TouchableOpacity accessible={false} activeOpacity={0.7} onPress={onPressRow} style={band}>
      {content}
    </TouchableOpacity>
  ) : (
    <View style={band}>{content}</View>
  );
};
