/*
 * Checks the picture a mounted `Image` hands on as its address changes: empty, failing, then new.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image, type ImageSource } from './Image';

const nobody = { uri: 'nobody.png' };
const shown = () => screen.getByTestId('photo').props.source?.[0]?.uri;
const photo = (source?: ImageSource) => (
  <Image testID="photo" source={source} defaultSource={nobody} />
);

test('a picture that is missing or cannot be loaded gives way to the default', async () => {
  await render(photo({ uri: '' }));
  expect(shown()).toBe('nobody.png');
  // The address counts as good until an error event arrives.
  await screen.rerender(photo({ uri: 'gone.png' }));
  expect(shown()).toBe('gone.png');
  await fireEvent(screen.getByTestId('photo'), 'error', { nativeEvent: { error: '404' } });
  expect(shown()).toBe('nobody.png');
  // No reset is needed: the failure is remembered by address, and this one differs from
  // `gone.png`.
  await screen.rerender(photo({ uri: 'new.png' }));
  expect(shown()).toBe('new.png');
});
