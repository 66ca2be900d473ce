/*
 * Draws the bar at the bottom of the location panel, with the options button on the left and the
 * one for adding a stop on the right. A badge beside the options counts how many are on; it reads
 * the store itself, so a new count redraws the badge and not the bar.
 */
import { useAppSelector } from '@common/state/store';
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { translate } from '@vehicle/translate';
import { BUTTON_GROUP_HEIGHT, CARD_PADDING, PIN_ICON_SIZE } from '@vehicle/ui/layout';
import { TextButton } from '@vehicle/ui/PlainButtons';
import { StyleSheet, View } from 'react-native';
import { PlusIcon } from './LocationPanelIcons';

const OptionsBadge = () => {
  // Adds the three flags as 0 or 1: with the map shown and the return discount on, the badge says
  // 2. When one option goes on as another goes off, the sum is unchanged and nothing is drawn
  // again.
  const count = useAppSelector(
    ({ vehicle: { firstStep } }) =>
      Number(firstStep.isShowMap) +
      Number(firstStep.isOptimizeRoute) +
      Number(firstStep.isReturnDiscount),
  );
  // With all options off there is no badge at all, rather than one that says 0.
  if (!count) return null;
  return (
    <View style={styles.badge}>
      <NormalText
        size={12}
        color={Colors.white}
        maxFontSizeMultiplier={1.2}
        testID="txt_options_count"
      >
        {count}
      </NormalText>
    </View>
  );
};

type FooterCardProps = { onOptions: () => void; addLocation: () => void };

export const FooterCard = ({ onOptions, addLocation }: FooterCardProps) => (
  <View style={styles.bar}>
    <View style={styles.options}>
      <TextButton text={translate('options')} onPress={onOptions} testID="btn_options" />
      <OptionsBadge />
    </View>
    <TextButton
      text={translate('addStop')}
      rightIcon={<PlusIcon />}
      onPress={addLocation}
      testID="btn_add_stop"
    />
  </View>
);

/**
 * The bar lies over the list instead of below it, so the list needs free space at its end for the
 * last row to scroll clear. The badge is a circle of 18, and its text of 12 grows to 14.4 at most,
 * which still fits.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    // Whatever the size of its texts: it would grow over the last address.
    height: BUTTON_GROUP_HEIGHT + 6,
    // In line with the addresses.
    paddingLeft: CARD_PADDING + PIN_ICON_SIZE + CARD_PADDING,
    paddingRight: 17,
    borderBottomLeftRadius: 6,
    borderBottomRightRadius: 6,
    backgroundColor: Colors.white,
  },
  options: { flexDirection: 'row', alignItems: 'center' },
  badge: {
    width: 18,
    height: 18,
    marginLeft: 8,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.mediumDarkGreen,
  },
});
