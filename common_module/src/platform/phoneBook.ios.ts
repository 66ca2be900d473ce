/*
 * Lets the customer pick a contact and then one of its numbers. The picker's result is narrowed to
 * usable numbers, and without a chosen one the answer is undefined.
 */
import { presentContactPickerAsync } from 'expo-contacts/legacy';
import { ActionSheetIOS } from 'react-native';
import { spoken } from '../ui/spoken';
import type { PickedContact } from './phoneBook';

const chooseNumber = (numbers: string[]) =>
  new Promise<string | undefined>((resolve) => {
    // None gives undefined; a single one needs no question.
    if (numbers.length < 2) return resolve(numbers[0]);
    ActionSheetIOS.showActionSheetWithOptions(
      { options: [...numbers, spoken('close')], cancelButtonIndex: numbers.length },
      (index) => resolve(numbers[index]),
    );
  });

// The system's own picker needs no permission.
let pick = async (): Promise<PickedContact | undefined> => {
  const contact = await presentContactPickerAsync();
  const numbers = (contact?.phoneNumbers ?? []).flatMap(({ number }) => number || []);
  const number = await chooseNumber(numbers);
  return number ? { contact: { name: contact?.name }, selectedPhone: { number } } : undefined;
};

export const providePhoneBook = (other: typeof pick) => {
  pick = other;
};

export const pickContact = () => pick();
