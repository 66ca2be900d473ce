import { phoneUtils, withDialCode } from '../utils/phone';

/** Whom the driver asks for at a stop, and where exactly. */
export type PlaceContact = {
  name?: string | null;
  phone?: string | null;
  /** With or without its plus. Absent where the number has it in front. */
  dialCode?: string | null;
  detail?: string | null;
};

const readNumber = ({ phone, dialCode }: PlaceContact) => {
  try {
    return phoneUtils.parse(withDialCode(phone ?? '', dialCode ?? ''));
  } catch {
    const nationalNumber = (phone ?? '').replace(/\D/g, '').replace(/^0+/, '');
    return { nationalNumber, countryCallingCode: undefined };
  }
};

/** The forms write a number in their own way, and add its dial code. */
const isSameNumber = (one: PlaceContact, other: PlaceContact) => {
  const [a, b] = [readNumber(one), readNumber(other)];
  const [code, otherCode] = [a.countryCallingCode, b.countryCallingCode];
  return a.nationalNumber === b.nationalNumber && (!code || !otherCode || code === otherCode);
};

type GivenContact = Partial<Record<keyof PlaceContact, string>>;

/** The parts that are given, and are not the other's as well. A number keeps its dial code. */
const without = (contact: PlaceContact, other: PlaceContact): GivenContact => {
  const { name, phone, dialCode, detail } = contact;
  return {
    ...(name && name !== other.name && { name }),
    ...(phone && !isSameNumber(contact, other) && { phone, dialCode: dialCode ?? undefined }),
    ...(detail && detail !== other.detail && { detail }),
  };
};

/**
 * The contact of a stop that gets another place. What the place before had brought goes with it;
 * what the customer typed, or took from the phone book, stays. `brought` is to be kept for the next
 * change. Values are compared, as the forms write every field back, typed or not.
 */
export const changePlaceContact = (
  held: PlaceContact,
  broughtBefore: PlaceContact,
  given: PlaceContact,
) => {
  const own = without(held, broughtBefore);
  return { contact: { ...own, ...without(given, {}) }, brought: without(given, own) };
};
