/*
 * Offers the support chat and, if the server configuration allows it, the FAQ, and hands a press
 * over to the host bridge. The unread count flows from the host through the freshChat slice into
 * the badge and is followed live. Whether the FAQ row exists is settled once, at the first render,
 * and holds until the screen is mounted again.
 */
import { Icons } from '@common/icons/Icons';
import { useBackRN } from '@common/navigation/navigation';
import { useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { Header } from '@common/ui/Header';
import { NormalText, Text } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { GeneralHostBridge } from '@general/core/GeneralHostBridge';
import { translate } from '@general/translate';
import { type ReactNode, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { selectBadgeNumber } from './freshChatSlice';

/**
 * A setting that is missing counts as false, so the FAQ row is left out until the server has asked
 * for it.
 */
const selectHasFaq = ({ setting }: RootState) => Boolean(setting.serverConfig.show_customer_faqs);

type BadgeImageProps = { count: number; image: ReactNode };

/**
 * The comparison with 0 yields a boolean. Writing `count &&` would leave a bare 0 in the view,
 * which React Native refuses outside a text element.
 */
const BadgeImage = ({ count, image }: BadgeImageProps) => (
  <View style={styles.image}>
    {image}
    {count !== 0 && (
      <View style={styles.badge}>
        <NormalText bold size={9} testID="tv_badge">
          {count}
        </NormalText>
      </View>
    )}
  </View>
);

type RowProps = BadgeImageProps & { title: 'FAQ' | 'liveChat'; onPress: () => void };

/**
 * The title is at once the translation key and the end of the test id, as in btn_FAQ. The press
 * handler is wrapped so that the bridge function is called without the press event as an argument.
 */
const Row = ({ title, onPress, ...image }: RowProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    onPress={() => onPress()}
    style={styles.row}
    testID={`btn_${title}`}
  >
    <BadgeImage {...image} />
    <Text size={16} style={styles.title}>
      {translate(title)}
    </Text>
  </TouchableOpacity>
);

/** The two ways to support. Both open in the host. */
export const FreshChatScreen = () => {
  const { goBack } = useBackRN();
  // Read from the store at each change, unlike the FAQ choice below, where useState keeps its
  // first value and ignores later ones.
  const unread = useAppSelector(selectBadgeNumber);
  // As at the opening: rows must not move under a finger.
  const [hasFaq] = useState(useAppSelector(selectHasFaq));
  return (
    <View style={styles.screen} testID="fresh_chat_screen">
      <Header title={translate('customerService')} onBackPress={goBack} />
      {hasFaq && (
        <Row
          title="FAQ"
          count={0}
          image={<Icons.FAQIcon />}
          onPress={GeneralHostBridge.openHotlineFAQ}
        />
      )}
      <Row
        title="liveChat"
        count={unread}
        image={<Icons.LiveChatIcon />}
        onPress={GeneralHostBridge.openHotlineLiveChat}
      />
    </View>
  );
};

/**
 * The badge lies outside the layout flow, so its coming and going does not shift the icon. Its
 * width is a minimum, which lets a count of several digits widen it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 14,
    borderBottomWidth: 1,
    borderBottomColor: Colors.whiteTwo,
  },
  title: { flex: 1 },
  image: { width: 40, height: 31, alignItems: 'center', justifyContent: 'center' },
  badge: {
    position: 'absolute',
    top: -3,
    right: 0,
    minWidth: 16,
    minHeight: 16,
    paddingHorizontal: 4,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.yellow,
  },
});
