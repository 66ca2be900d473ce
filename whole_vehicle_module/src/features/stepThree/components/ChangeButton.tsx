/*
 * Draws the small "change" link used on cards, as a button of its own for touch and for screen
 * readers. The accessibility label joins the translated "change" with `what`, while sighted users
 * see the bare word.
 */
import { Colors } from '@common/ui/colors';
import { NormalText } from '@common/ui/Text';
import { translate } from '@vehicle/translate';
import { TouchableOpacity } from 'react-native';

type ChangeButtonProps = {
  /** Tells a screen reader which of the card's two buttons this is. */
  what: string;
  onPress: () => void;
  testID: string;
};

export const ChangeButton = ({ what, onPress, testID }: ChangeButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={`${translate('change')}: ${what}`}
    hitSlop={12}
    onPress={onPress}
    testID={testID}
  >
    <NormalText medium size={14} color={Colors.grassThree}>
      {translate('change')}
    </NormalText>
  </TouchableOpacity>
);
