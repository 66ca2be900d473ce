import { Colors } from '@common/ui/colors';
import { FoldedText } from '@common/ui/FoldedText';
import { translate } from '@vehicle/translate';

type TextWithMoreProps = { description: string; testID?: string };

/** One line of a text. A longer one says "More", and a press shows it whole. */
export const TextWithMore = ({ description, testID }: TextWithMoreProps) => (
  <FoldedText
    text={description}
    more={translate('more')}
    moreColor={Colors.greenSecondary}
    testID={testID}
  />
);
