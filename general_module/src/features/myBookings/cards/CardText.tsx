import { Colors } from '@common/ui/colors';
import { Text, type TextProps } from '@common/ui/Text';

/** White, on the card's colour. */
export const CardText = (props: TextProps) => <Text color={Colors.white} {...props} />;
