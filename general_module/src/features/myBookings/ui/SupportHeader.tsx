/*
 * Wraps the common header and adds a customer service icon that opens the support contact view
 * through the store. The caller's props are spread first, so a right icon or its press handler
 * passed in is overridden here.
 */
import { Icons } from '@common/icons/Icons';
import { toggleFullScreenView } from '@common/state/actions';
import { useAppDispatch } from '@common/state/store';
import { Header, type HeaderProps } from '@common/ui/Header';
import { spoken } from '@common/ui/spoken';
import { View } from 'react-native';

/** The title bar, with customer service at its right. */
export const SupportHeader = (props: HeaderProps) => {
  const dispatch = useAppDispatch();
  return (
    <Header
      {...props}
      RightIcon={
        <View accessibilityLabel={spoken('customerService')}>
          <Icons.CSIcon2 />
        </View>
      }
      onRightIconPress={() => dispatch(toggleFullScreenView({ name: 'SUPPORT_CONTACT' }))}
    />
  );
};
