/*
 * Renders the popup with small made-up item lists and checks which items get a rule under them,
 * found by the position in the test ID. A second test records the callbacks in one array, so that
 * their order is checked as well as their number.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { EyePopup } from './EyePopup';

const withItems = (...types: string[]) => ({
  popup_items: types.map((item_type, position) => ({ item_type, content: `text ${position}` })),
});

// Each row gives the item types in order, then the positions that must have a rule.
test.each([
  [['content', 'content', 'cr_pe_title'], [1]],
  [['vt_fd_content_small', 'content', 'vt_fd_content_small'], [0]],
  [['content', 'title'], []],
  [['es_pe_content_final', 'es_pe_title', 'es_pe_content_final'], [0]],
  [['es_pe_content_last', 'es_pe_content_last'], [0]],
])('rules between %j stand after %j', async (types, ruled) => {
  await render(<EyePopup popup={withItems(...types)} />);
  // Yields the position where a rule is drawn and an empty array elsewhere, which `flatMap` drops.
  const found = types.flatMap((_type, position) =>
    screen.queryByTestId(`eye_popup_rule_${position}`) ? [position] : [],
  );
  expect(found).toEqual(ruled);
});

test('a tapped link closes the popup, then goes to its owner', async () => {
  const calls: string[] = [];
  const item = { item_type: 'es_pe_content_last', content: 'Read the terms', link_text: 'terms' };
  // The item is given twice because the last one has no rule anyway; only the first can show that
  // the link is the reason.
  await render(
    <EyePopup
      popup={{ popup_items: [item, item] }}
      onClose={() => calls.push('closed')}
      onPressLink={(text) => calls.push(text)}
    />,
  );
  // An item with a link has no rule.
  expect(screen.queryByTestId('eye_popup_rule_0')).toBeNull();
  await fireEvent.press(screen.getAllByText('terms')[0]!);
  expect(calls).toEqual(['closed', 'terms']);
  await fireEvent.press(screen.getByTestId('eye_popup_outside'));
  expect(calls).toEqual(['closed', 'terms', 'closed']);
});
