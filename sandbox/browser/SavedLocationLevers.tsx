/*
 * Opens the saved locations and the address search through the general module's route, and asks
 * for more contacts in bulk. The tag travels as `navigateFrom`, which the address search leaves
 * undefined.
 */
import { Chip, Section } from './levers';
import type { Phone } from './phone';

const TAGS = ['Menu', 'DocumentReturn', 'CreateBooking'];

/** Opens the saved locations with the tags that only a host gives. */
export const SavedLocationLevers = ({ phone }: { phone: Phone }) => {
  const open = (stack: string, navigateFrom?: string) =>
    phone.openRoute('general_module', { stack, navigateFrom });
  // Reads the customer at the moment of the press; signed out, `customerId` is undefined.
  const add = (count: number) =>
    phone.tell('contacts', { customerId: phone.host.state.customer?.id, count });
  return (
    <Section title="Saved locations">
      {TAGS.map((tag) => (
        <Chip key={tag} label={`From "${tag}"`} onPress={() => open('MyLocationScreen', tag)} />
      ))}
      <Chip label="Address search" onPress={() => open('SearchAddress')} />
      <Chip label="12 more" onPress={() => add(12)} />
      <Chip label="500 more" onPress={() => add(500)} />
    </Section>
  );
};
