/*
 * Fixes the icon, touch margin and test ID, leaving callers just the press.
 */
import { Icons } from '@common/icons/Icons';
import { InfoButton } from '@common/ui/InfoButton';

export const QuestionButton = ({ onPress }: { onPress: () => void }) => (
  <InfoButton icon={<Icons.QuestionIcon />} hitSlop={20} onPress={onPress} testID="ic_question" />
);
