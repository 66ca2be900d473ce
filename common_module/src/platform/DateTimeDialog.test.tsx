/*
 * Checks the dialog's sequence of questions and what it reports, without a real Android dialog.
 * The mocked `open` records the options of each call, and `answer` plays the customer by calling
 * the handler in the latest ones. So each answer goes to the question asked last.
 */
import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { render } from '@testing-library/react-native';
import { DateTimeDialog } from './DateTimeDialog';

// Jest lifts this above the imports, so the component gets the mocked `open` as well.
jest.mock('@react-native-community/datetimepicker', () => ({
  DateTimePickerAndroid: { open: jest.fn() },
}));
const dialog = jest.mocked(DateTimePickerAndroid.open);
const asked = () => dialog.mock.calls.map(([{ mode }]) => mode);

/** The customer answers the dialog that is open. */
const answer = (iso: string) =>
  dialog.mock.lastCall?.[0].onValueChange?.({} as never, new Date(iso));

const onChange = jest.fn();
const now = new Date('2030-05-14T09:00:00Z');

// `dialog` and `onChange` are shared by the tests; without this, calls of the first would be
// counted in the second.
beforeEach(() => jest.clearAllMocks());

test('a day and a time are asked one after the other, and none too early is taken', async () => {
  await render(
    <DateTimeDialog mode="datetime" value={now} minimumDate={now} onChange={onChange} />,
  );
  // Answers the day, which must lead to a second question and not yet to a report.
  answer('2030-05-14T09:00:00Z');
  expect(asked()).toEqual(['date', 'time']);
  expect(onChange).not.toHaveBeenCalled();
  // 07:15 lies before the minimum of 09:00, so the minimum itself is reported.
  answer('2030-05-14T07:15:00Z');
  expect(onChange.mock.calls).toEqual([
    [{ type: 'set', nativeEvent: { timestamp: now.getTime() } }],
  ]);
});

test('a time alone is handed on as it was picked, and so is backing out', async () => {
  await render(<DateTimeDialog mode="time" value={now} minimumDate={now} onChange={onChange} />);
  // The same early time goes through unchanged here, since bounds are applied only after a day and
  // a time.
  answer('2030-05-14T07:15:00Z');
  dialog.mock.lastCall?.[0].onDismiss?.();
  expect(asked()).toEqual(['time']);
  expect(onChange.mock.calls).toEqual([
    [{ type: 'set', nativeEvent: { timestamp: Date.parse('2030-05-14T07:15:00Z') } }],
    [{ type: 'dismissed', nativeEvent: {} }],
  ]);
});
