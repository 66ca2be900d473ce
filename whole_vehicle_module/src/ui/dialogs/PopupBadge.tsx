import { IconBadge } from '@common/ui/IconBadge';
import { Image, type ImageSource } from '@common/ui/Image';
import { shadowStyle } from '@common/ui/sizes';
import { isValidElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Width and height of the icon on a bottom sheet, and on a popup in the middle. */
export const ICON_BOTTOM_SHEET = 64;
export const ICON_POPUP_CENTER = 60;

type PopupBadgeProps = {
  /** An image address, a packaged image or a drawing. */
  icon: ReactNode | ImageSource;
  size?: number;
};

/** The round icon that straddles the upper edge of a popup: 30 points above it, the rest below. */
export const PopupBadge = ({ icon, size = ICON_BOTTOM_SHEET }: PopupBadgeProps) => (
  <IconBadge size={size} style={[shadowStyle.ELEVATION_4, { marginBottom: 30 - size }]}>
    <View style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }]}>
      {isValidElement(icon) ? (
        icon
      ) : (
        <Image
          source={typeof icon === 'string' ? { uri: icon } : (icon as ImageSource)}
          resizeMode="contain"
          style={styles.image}
        />
      )}
    </View>
  </IconBadge>
);

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  image: { width: 40, height: 40 },
});
