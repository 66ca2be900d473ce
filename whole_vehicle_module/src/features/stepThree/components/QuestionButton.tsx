import { Icons } from '@common/icons/Icons';
import { InfoButton } from '@common/ui/InfoButton';

export const QuestionButton = ({ onPress }: { onPress: () => void }) => (
  <InfoButton
    icon={<Icons.QuestionIcon width={14} height={14} />}
    hitSlop={20}
    onPress={onPress}
    testID="ic_question"
  />
);
