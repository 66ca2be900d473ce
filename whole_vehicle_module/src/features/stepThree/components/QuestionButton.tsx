import { Icons } from '@common/icons/Icons';
import { spoken } from '@common/ui/spoken';
import { TouchableOpacity } from 'react-native';

export const QuestionButton = ({ onPress }: { onPress: () => void }) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={spoken('moreInformation')}
    hitSlop={20}
    onPress={onPress}
    testID="ic_question"
  >
    <Icons.QuestionOutlineIcon />
  </TouchableOpacity>
);
