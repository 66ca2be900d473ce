/*
 * Draws a centred name on a blank screen and adds the header only when the navigator has somewhere
 * to go back to.
 */
import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from './colors';
import { Header } from './Header';
import { SafeAreaView } from './SafeAreaView';
import { Text } from './Text';

/** Stands where a screen will be, with its name on it and the way back. */
export const EmptyScreen = ({ name }: { name: string }) => {
  // Reading the context directly gives undefined outside a navigator, where `useNavigation` would
  // throw; the header is then left out.
  const canGoBack = useContext(NavigationContext)?.canGoBack();
  return (
    <SafeAreaView style={styles.screen} testID={`screen_${name}`}>
      {canGoBack && <Header />}
      <View style={styles.content}>
        <Text medium style={styles.name}>
          {name}
        </Text>
      </View>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: 20 },
});
