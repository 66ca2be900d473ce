/*
 * Draws one tab button of the detail's tab bar, with a badge of failed stops on the locations tab.
 * It holds no selection itself: the parent passes isSelected, and a press only calls back through
 * onFocus.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { detailFrame } from '@common/ui/detailFrame';
import { NormalText } from '@common/ui/Text';
import { useBookingField } from '@vehicle/booking/hooks/fields';
import { translate } from '@vehicle/translate';
import { TouchableOpacity, View } from 'react-native';

/** How many stops have failed. */
const ErrorIcon = () => {
  // Zero and a missing value both hide the badge, so it never reads 0. The count is read here, so
  // the summary tab, which does not render this icon, does not subscribe to it.
  const count = useBookingField('decilineLocationAmount');
  if (!count) return null;
  return (
    <View accessibilityLabel={`${translate('Unsuccessful')}: ${count}`} testID="failed_stops">
      <Icons.LocationBadgeStopsCopy label={String(count)} />
    </View>
  );
};

type TabItemProps = { onFocus: () => void; title: 'summary' | 'locations'; isSelected: boolean };

/**
 * The title does three jobs: it is the translation key, part of the test ID, and the switch for
 * the badge.
 */
export const TabItem = ({ onFocus, title, isSelected }: TabItemProps) => (
  <TouchableOpacity
    accessibilityRole="tab"
    aria-selected={isSelected}
    hitSlop={{ top: 8, bottom: 8 }}
    onPress={onFocus}
    style={[detailFrame.tab, isSelected && detailFrame.selectedTab]}
    testID={`tab_${title}`}
  >
    <NormalText
      size={14}
      medium={isSelected}
      color={isSelected ? Colors.emeraldGreen : Colors.text}
      maxFontSizeMultiplier={1.4}
      numberOfLines={1}
    >
      {translate(title)}
    </NormalText>
    {title === 'locations' && <ErrorIcon />}
  </TouchableOpacity>
);
