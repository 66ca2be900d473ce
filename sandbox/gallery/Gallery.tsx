/*
 * Sets the language while the module loads, from the lang query parameter or else English, and
 * then exports the shell that shows gallery pages. The shell wraps its content in the theme,
 * gesture, keyboard and safe-area providers and in one padded white ScrollView. Inside it stands
 * either the page whose name was given or a list of the known names.
 */
import { i18nInstance } from '@common/i18n/translate';
import { Text } from '@common/ui/Text';
import { razTheme, ThemeProvider } from '@common/ui/theme';
import { query } from '@sandbox/browser/address';
import { Linking, Pressable, ScrollView, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { pages } from './pages';

// Before a page is loaded: some translate at once.
i18nInstance.changeLanguage(query.get('lang') ?? 'en');

/** Every part of the UI kit and every icon, for looking at: `?gallery` or `?gallery=page`. */
export const Gallery = ({ page }: { page: string }) => {
  // Entries are functions that return a component, so a page's entry is called only when that page
  // is shown. An unknown name gives undefined and leads to the list of names. The call repeats on
  // each render, so an entry must return the same component every time, or React would remount the
  // page and drop its state.
  const Page = pages[page]?.();
  return (
    <ThemeProvider theme={razTheme}>
      <GestureHandlerRootView style={{ flex: 1 }}>
        <KeyboardProvider>
          <SafeAreaProvider>
            <ScrollView
              style={{ flex: 1, backgroundColor: 'white' }}
              contentContainerStyle={{ padding: 16 }}
              testID="gallery"
            >
              {Page ? (
                <Page />
              ) : (
                Object.keys(pages).map((name) => (
                  <Pressable key={name} onPress={() => Linking.openURL(`?gallery=${name}`)}>
                    <View style={{ paddingVertical: 12 }}>
                      <Text h5>{name}</Text>
                    </View>
                  </Pressable>
                ))
              )}
            </ScrollView>
          </SafeAreaProvider>
        </KeyboardProvider>
      </GestureHandlerRootView>
    </ThemeProvider>
  );
};
