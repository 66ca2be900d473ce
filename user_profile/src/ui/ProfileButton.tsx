/*
 * Wraps the common button in one of three looks, green by default, each of which pairs a panel
 * style with a title colour.
 */
import { Button, type ButtonProps } from '@common/ui/Button';
import { Colors, commonStyles } from './styles';

const LOOKS = {
  green: { panel: { backgroundColor: Colors.grass }, color: Colors.white },
  red: { panel: { backgroundColor: Colors.tomato }, color: Colors.white },
  framed: {
    panel: { backgroundColor: Colors.white, borderWidth: 1, borderColor: Colors.grayTwo },
    color: Colors.black,
  },
};

type ProfileButtonProps = ButtonProps & { look?: keyof typeof LOOKS };

/**
 * Later styles win: shared shape, then the look, then the caller's own style. The disabled styles
 * come after the spread of `props`, so a caller can't replace them.
 */
export const ProfileButton = ({
  look = 'green',
  buttonStyle,
  titleStyle,
  ...props
}: ProfileButtonProps) => (
  <Button
    {...props}
    buttonStyle={[commonStyles.buttonContainerStyle, LOOKS[look].panel, buttonStyle]}
    titleStyle={[commonStyles.buttonTitleStyle, { color: LOOKS[look].color }, titleStyle]}
    disabledStyle={commonStyles.disabledButtonStyle}
    disabledTitleStyle={commonStyles.disabledButtonTitleStyle}
  />
);
