import { Icons } from '@common/icons/Icons';
import { Image } from '@common/ui/Image';
import { translate } from '@vehicle/translate';
import { StyleSheet, View } from 'react-native';
import { Images } from './images';

/** Stands in the headers for customer service, with a dot while something there is unread. */
export const SupportIcon = ({ hasUnread }: { hasUnread: boolean }) => (
  <View accessibilityLabel={translate('customerService')}>
    <Icons.CSIcon2 />
    {hasUnread && (
      <Image source={Images.unreadMessageIcon} style={styles.unread} testID="img_unread_message" />
    )}
  </View>
);

const styles = StyleSheet.create({
  unread: { position: 'absolute', right: -8, bottom: -6, width: 16, height: 16 },
});
