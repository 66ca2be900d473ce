/*
 * Draws an arrow that unfolds up to two buttons at the side of a row, one for saved locations and
 * one for removal. The parent owns the open state, and this component turns it into a width that
 * is animated between 0 and the room the buttons need. Their presence follows a second, lingering
 * value, so that they can stay while the group folds up.
 */
import { useLinger } from '@common/utils/useLinger';
import { translate } from '@vehicle/translate';
import { IconButton } from '@vehicle/ui/PlainButtons';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import {
  LeftArrowGrayIcon,
  LocationIconImage,
  NextArrowGreen,
  RemoveIcon,
} from './LocationPanelIcons';
import { motion } from './motion';

type GroupIconButtonProps = {
  isSelected: boolean;
  /**
   * Receives the state as it was before the press, so true means that the customer wants to close
   * it.
   */
  onPress: (isSelected: boolean) => void;
  isCanPickLocation: boolean;
  onMyLocationPress: () => void;
  isCanRemove: boolean;
  onRemove: () => void;
};

/** What a row offers at its side, folded behind an arrow. */
export const GroupIconButton = ({
  isSelected,
  onPress,
  isCanPickLocation,
  onMyLocationPress,
  isCanRemove,
  onRemove,
}: GroupIconButtonProps) => {
  // False is turned into undefined, so that a closed group counts as having no value. The buttons
  // and the clipping depend on this result, not on isSelected: otherwise they would vanish before
  // the width had shrunk.
  const isDrawn = useLinger(isSelected || undefined);
  // The width is summed up by hand because it is animated as a number: 80 with both buttons, 40
  // with removal only, 42 with locations only. A new button needs its share here, or it will be
  // cut off.
  const width = (isCanRemove ? 38 : 0) + (isCanPickLocation ? 40 : 0) + 2;
  return (
    <>
      <IconButton
        icon={isSelected ? <NextArrowGreen /> : <LeftArrowGrayIcon />}
        onPress={() => onPress(isSelected)}
        accessibilityLabel={translate('more')}
        accessibilityState={{ expanded: isSelected }}
        style={styles.arrow}
        testID={isSelected ? 'img_close_arrow' : 'img_open_arrow'}
      />
      <Animated.View
        style={[
          styles.group,
          isDrawn && styles.folding,
          motion.change,
          { width: isSelected ? width : 0 },
        ]}
      >
        {isDrawn && isCanPickLocation && (
          <Animated.View style={motion.arrival}>
            <IconButton
              icon={<LocationIconImage />}
              onPress={onMyLocationPress}
              accessibilityLabel={translate('myLocations')}
              testID="img_my_location"
            />
          </Animated.View>
        )}
        {isDrawn && isCanRemove && (
          <Animated.View style={motion.arrival}>
            <IconButton
              icon={<RemoveIcon />}
              onPress={onRemove}
              accessibilityLabel={translate('remove')}
              testID="img_remove_location"
            />
          </Animated.View>
        )}
      </Animated.View>
    </>
  );
};

/**
 * The arrow's padding of 6 is cancelled by a margin of -6, which widens the touch area without
 * pushing its neighbours away.
 */
const styles = StyleSheet.create({
  // As high as its row: a thumb finds it.
  arrow: { height: 40, justifyContent: 'center', paddingHorizontal: 6, marginHorizontal: -6 },
  group: { flexDirection: 'row', alignItems: 'center' },
  folding: { overflow: 'hidden' },
});
