/*
 * Checks that the readers turn numbers into text, digits into counts and a decimal comma into a
 * point, and give undefined for what is no count.
 */
import { readCount, readPhoneParts, readPosition } from './answers';

test('what a host says is read in whichever form it comes', () => {
  expect(readPhoneParts('{"phoneNumber":81555,"dialCode":62}')).toEqual({
    phoneNumber: '81555',
    dialCode: '62',
  });
  expect(readPosition({ latitude: '-6,2', longitude: 106.8 })).toEqual({
    latitude: -6.2,
    longitude: 106.8,
  });
  expect([3, '12', '', 'text', true, null].map(readCount)).toEqual([
    3,
    12,
    ...Array<undefined>(4).fill(undefined),
  ]);
});
