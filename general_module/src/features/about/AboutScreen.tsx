/*
 * Lists the legal documents that suit the customer's market and kind of account, and opens the
 * chosen one in the module's web view screen. The server configuration and the business flag go
 * into documentsOf, which gives back titles and addresses; a row passes both on as route
 * parameters.
 */
import { Icons } from '@common/icons/Icons';
import { useBackRN } from '@common/navigation/navigation';
import { useIsBpUser } from '@common/state/business';
import { useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { Header } from '@common/ui/Header';
import { Text } from '@common/ui/Text';
import { Colors } from '@general/core/colors';
import { COMMON_STACK, useGeneralNavigation } from '@general/core/navigation';
import { translate } from '@general/translate';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { type AboutItem, documentsOf } from './documents';

const selectServerConfig = ({ setting }: RootState) => setting.serverConfig;

/**
 * The address travels as `uri`, the name under which WebViewScreen reads it, and the title goes
 * along so that the header need not wait for the page.
 */
const AboutSection = ({ item: { title, url } }: { item: AboutItem }) => {
  const { navigate } = useGeneralNavigation();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={() => navigate(COMMON_STACK.WEBVIEW_SCREEN, { title, uri: url })}
      style={styles.row}
    >
      <Text size={16} style={styles.title}>
        {title}
      </Text>
      <Icons.ArrowRightIcon />
    </TouchableOpacity>
  );
};

export const AboutScreen = () => {
  const { goBack } = useBackRN();
  // Worked out again at each render, so a changed configuration or account shows at once. The
  // titles also serve as list keys and must therefore differ from one another.
  const documents = documentsOf(useAppSelector(selectServerConfig), useIsBpUser());
  return (
    <View style={styles.screen} testID="about_screen">
      <Header title={translate('about')} onBackPress={goBack} />
      {documents.map((item) => (
        <AboutSection key={item.title} item={item} />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    minHeight: 56,
    borderBottomWidth: 1,
    borderBottomColor: Colors.whiteTwo,
  },
  title: { flex: 1 },
});
