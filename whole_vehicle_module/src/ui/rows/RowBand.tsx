import type { ReactNode } from 'react';
import { TouchableOpacity, View } from 'react-native';
import { LeftTextBlock } from './LeftTextBlock';
import { getBgColorInEditMode, styles, type VehicleRowProps } from './styles';

type RowBandProps = VehicleRowProps & {
  /** The control beside the texts. */
  children: ReactNode;
};

/**
 * A row from edge to edge, whose background tells whether it is locked. A screen reader finds what
 * it holds, and not the band.
 */
export const RowBand = ({
  title,
  price,
  description,
  onPressEyeIcon,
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
  const content = (
    <View style={[styles.containerRowDirection, containerStyle]}>
      <LeftTextBlock {...{ title, price, description, onPressEyeIcon }} />
      {children}
    </View>
  );
  return touchRow ? (
    <TouchableOpacity accessible={false} activeOpacity={0.7} onPress={onPressRow} style={band}>
      {content}
    </TouchableOpacity>
  ) : (
    <View style={band}>{content}</View>
  );
};
