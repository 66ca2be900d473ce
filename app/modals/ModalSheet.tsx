/*
 * Lays out the common look of the modals here: an icon badge above a white card with centred
 * texts, optional content and a row of buttons. The card may shrink to the space there is, and
 * then only the texts scroll while the buttons keep their place. Opening and closing stay with the
 * caller, which mounts the sheet and passes onClose down to BottomSheet.
 */
import { BottomSheet, type BottomSheetProps } from '@common/ui/BottomSheet';
import { IconBadge } from '@common/ui/IconBadge';
import { shadowStyle } from '@common/ui/sizes';
import { Text } from '@common/ui/Text';
import { type ReactNode, useContext } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

/**
 * Only these two BottomSheet props are open to callers. The others set below, such as the backdrop
 * colour, are fixed for every sheet.
 */
type ModalSheetProps = Pick<BottomSheetProps, 'onClose' | 'allowCloseByPressBack'> & {
  icon: ReactNode;
  title: string;
  subtitle: string;
  children?: ReactNode;
  /** Stays in reach when the texts have to scroll. */
  buttons?: ReactNode;
  testID?: string;
};

/** A sheet over the whole application, under a round icon, that can't be dragged away. */
export const ModalSheet = ({
  icon,
  title,
  subtitle,
  children,
  buttons,
  testID,
  ...sheet
}: ModalSheetProps) => {
  // Reading the context directly gives null outside a provider, where the library's hook would
  // throw. The bottom padding is then a plain 24, while an inset of 34 makes it 58.
  const insets = useContext(SafeAreaInsetsContext);
  return (
    <BottomSheet visible allowCollapse={false} backDropColor="rgba(0, 0, 0, 0.8)" {...sheet}>
      <View style={styles.shrink} testID={testID}>
        <IconBadge style={shadowStyle.ELEVATION_3}>{icon}</IconBadge>
        <View style={[styles.card, { paddingBottom: 24 + (insets?.bottom ?? 0) }]}>
          <ScrollView
            alwaysBounceVertical={false}
            style={styles.texts}
            contentContainerStyle={styles.content}
          >
            <Text size={22} medium accessibilityRole="header" style={styles.centred}>
              {title}
            </Text>
            <Text size={16} style={styles.centred}>
              {subtitle}
            </Text>
            {children}
          </ScrollView>
          {buttons && <View style={styles.buttons}>{buttons}</View>}
        </View>
      </View>
    </BottomSheet>
  );
};

/**
 * The shrink has to be allowed at every level, from the outer view through the card to the scroll
 * view. If one refuses, long texts push the buttons off the screen.
 */
const styles = StyleSheet.create({
  // Room for the badge and a little of the screen beneath, however long the texts.
  shrink: { flexShrink: 1, marginTop: 48 },
  card: {
    flexShrink: 1,
    paddingTop: 48,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: 'white',
  },
  texts: { flexGrow: 0, flexShrink: 1 },
  content: { gap: 12, paddingHorizontal: 24 },
  centred: { textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 20, marginTop: 24, paddingHorizontal: 24 },
});
