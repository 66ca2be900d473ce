/*
 * A tap anywhere closes this dark full-screen notice, which asks the user to give the document to
 * the driver or the depot admin. Backdrop and card sit inside one pressable, so the card needs no
 * button of its own, and a tap on the text closes it too. Nothing is read from or written to the
 * store.
 */
import { Icons } from '@common/icons/Icons';
import { Colors } from '@common/ui/colors';
import { SCREEN_HEIGHT } from '@common/ui/sizes';
import { Text } from '@common/ui/Text';
import type { LayerProps } from '@maritime/core/layers';
import { translate } from '@maritime/translate';
import { MaritimeColors } from '@maritime/ui/colors';
import { Badge } from '@maritime/ui/Sheet';
import { Pressable, StyleSheet, View } from 'react-native';

export const ElectronicPODPopup = ({ onClose }: LayerProps<'electronicPODPopup'>) => (
  <Pressable accessibilityRole="button" style={styles.screen} onPress={onClose}>
    <View style={styles.card}>
      <Badge>
        <Icons.EPOD />
      </Badge>
      <Text size={22} medium color={Colors.sunflowerYellowTwo} style={styles.centred}>
        {translate('electronicPOD')}
      </Text>
      <Text size={18} color={MaritimeColors.white} style={styles.centred}>
        {translate('giveYourDocumentToDriverOrDepotAdmin')}
      </Text>
    </View>
  </Pressable>
);

/**
 * SCREEN_HEIGHT fills the screen, while flexShrink lets a shorter parent squeeze the backdrop
 * instead of being overflowed.
 */
const styles = StyleSheet.create({
  screen: {
    height: SCREEN_HEIGHT,
    flexShrink: 1,
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.9)',
  },
  card: {
    gap: 12,
    marginHorizontal: 20,
    padding: 20,
    paddingTop: 44,
    borderRadius: 16,
    backgroundColor: MaritimeColors.grassFour,
  },
  centred: { textAlign: 'center' },
});
