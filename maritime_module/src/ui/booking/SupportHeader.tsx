import { Header, type HeaderProps } from '@common/ui/Header';
import { spoken } from '@common/ui/spoken';
import { View } from 'react-native';
import { CsIcon } from '../icons/controls';
import { openCSSupportPopup } from '../support';

/** The title bar of a booking's screens, with the way to customer service. */
export const SupportHeader = (props: HeaderProps) => (
  <Header
    RightIcon={
      <View accessibilityLabel={spoken('customerService')}>
        <CsIcon />
      </View>
    }
    onRightIconPress={openCSSupportPopup}
    {...props}
  />
);
