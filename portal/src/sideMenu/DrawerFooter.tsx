/*
 * Shows the app version at the bottom of the menu and counts the presses on it.
 */
import { useAppSelector } from '@common/state/store';
import type { RootState } from '@common/state/types';
import { Colors } from '@common/ui/colors';
import { Text } from '@common/ui/Text';
import { Pressable, StyleSheet } from 'react-native';
import { PortalHostBridge } from '../core/PortalHostBridge';
import { translate } from '../translate';
import { useContinuousClicksHandler } from './useContinuousClicksHandler';

/**
 * The fallback keeps the version a string when the header is absent.
 */
const selectVersion = ({ setting }: RootState) => setting.appHeader['App-Version'] ?? '';

/** The version. Ten quick presses on it open the recorded requests, for support. */
export const DrawerFooter = () => {
  const version = useAppSelector(selectVersion);
  // A pause of more than 1000 ms between two presses starts the count again.
  const onPress = useContinuousClicksHandler(10, 1000, {
    onContinuousClicksSuccessful: PortalHostBridge.showNetworkInspectorDialog,
  });
  return (
    <Pressable
      onPress={onPress}
      accessibilityRole="text"
      style={styles.footer}
      testID="txt_version"
    >
      <Text size={13} color={Colors.dimGray}>
        {translate('versionBuild', { version })}
      </Text>
    </Pressable>
  );
};

/**
 * The automatic margin takes up the free height of the scroll body, which grows to fill the menu,
 * and so pushes the version down.
 */
const styles = StyleSheet.create({ footer: { marginTop: 'auto', padding: 18 } });
