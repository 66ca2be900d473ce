/** A contact, and the one of its numbers that was chosen. */
export type PickedContact = { contact?: { name?: string }; selectedPhone?: { number?: string } };

// On Android the host opens the phone book; a browser has none.
let pick = async (): Promise<PickedContact | undefined> => undefined;

/** Puts another phone book in this one's place. */
export const providePhoneBook = (other: typeof pick) => {
  pick = other;
};

/** Opens the phone book of iOS. Nothing when no number is chosen. */
export const pickContact = () => pick();
