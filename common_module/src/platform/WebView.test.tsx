/*
 * Checks which page reaches the platform's view for a given source, and that the loading state is
 * asked for only where there is something to load.
 */
import { render, screen } from '@testing-library/react-native';
import { WebView } from './WebView';

// Each row holds the source given and the start expected.
test.each([
  [{ uri: ' https://karvellon.example/terms ' }, { uri: 'https://karvellon.example/terms' }],
  [{ uri: 'javascript:alert(1)' }, { uri: '' }],
  [{ uri: 'file:///data/data/token' }, { uri: '' }],
  [{ html: '<p>Terms</p>' }, { html: '<p>Terms</p>' }],
])('a page that is to start at %j starts at %j', async (source, start) => {
  await render(<WebView source={source} testID="page" />);
  expect(screen.getByTestId('page').props.source).toEqual(start);
  expect(screen.getByTestId('page').props.startInLoadingState).toBe(Object.values(start)[0] !== '');
});
