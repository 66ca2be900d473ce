/*
 * Opens pages through the root navigator and checks the address, the title bar and the back
 * button. The web view is a mock that draws nothing, so the test reads the props of its latest
 * render and calls onLoadEnd itself.
 */
import { navigationRef, openRoute } from '@common/navigation/navigation';
import { WebView } from '@common/platform/WebView';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { WebViewScreen } from './WebViewScreen';

jest.mock('@common/platform/WebView', () => ({ WebView: jest.fn(() => null) }));

const Stack = createNativeStackNavigator();
const Home = () => <Text>Home</Text>;
const page = () => jest.mocked(WebView).mock.lastCall![0];
const title = () => screen.getByTestId('tv_title_bar').props.children;

test('a page has its address, a title that fits, and a way back', async () => {
  // The library would rather have no functions in parameters.
  jest.spyOn(console, 'warn').mockImplementation();
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="portal_module" component={Home} />
        <Stack.Screen name="web_view" component={WebViewScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // The longest title that is shown whole. One of 31 characters is cut to its first 30, with three
  // dots after them.
  const exactly30 = 'x'.repeat(30);
  // Returns the route that is current when it is called, so the last check proves that the page
  // was left before the handler ran.
  const left = jest.fn(() => navigationRef.getCurrentRoute()?.name);

  await act(async () => openRoute('web_view', { uri: ' https://a.example \n', title: exactly30 }));
  expect(page().source).toEqual({ uri: 'https://a.example' });
  expect(title()).toBe(exactly30);

  await act(async () => openRoute('web_view', { uri: 'https://b.example', leftIconPress: left }));
  expect(title()).toBe('');
  // The first title with any text wins: the empty one is passed over, the long one is taken, and
  // Later changes nothing.
  await act(async () => page().onLoadEnd?.({ url: '', title: '' }));
  await act(async () => page().onLoadEnd?.({ url: '', title: `${exactly30}y` }));
  await act(async () => page().onLoadEnd?.({ url: '', title: 'Later' }));
  expect(title()).toBe(`${exactly30}...`);

  await fireEvent.press(screen.getByTestId('backBtn'));
  expect(left).toHaveReturnedWith('portal_module');
});
