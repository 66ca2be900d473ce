/*
 * Stacks and removes the app's root views and sets how late the host answers. The list of views is
 * read from the phone at each render and decides which chips make sense.
 */
import { Chip, Section } from './levers';
import type { Phone } from './phone';
import { useHost } from './useHost';

const PROFILE = { navigationConfig: { module: 'user_profile_module' } };
/**
 * Milliseconds, compared strictly with the host's `late` to light a chip.
 */
const LATE = { 'At once': 0, 'After 3 s': 3000 };

/** What a native host may do to the app at any time. */
export const HostLevers = ({ phone }: { phone: Phone }) => {
  'use no memo';
  const { host } = phone;
  const { late, language } = useHost(host);
  // Bottom view first: `views[0]` is the one removed from below, while `unmount()` without an
  // argument takes the top one.
  const views = phone.rootViews();
  // English turns to Indonesian and any other language to English. The host changes first, so that
  // `update` runs with the new language already in place.
  const handOtherLanguage = () => {
    host.change({ language: language === 'en' ? 'id' : 'en' });
    phone.update();
  };
  return (
    <>
      <Section title={`Root views: ${views.length}`}>
        <Chip label="Profile on top" onPress={() => phone.mount(PROFILE)} />
        {views.length > 0 && (
          <>
            <Chip label="Remove the top one" onPress={() => phone.unmount()} />
            <Chip label="Hand over another language" onPress={handOtherLanguage} />
          </>
        )}
        {views.length > 1 && (
          <Chip label="Remove the bottom one" onPress={() => phone.unmount(views[0])} />
        )}
      </Section>
      <Section title="The host answers">
        {Object.entries(LATE).map(([label, wait]) => (
          <Chip
            key={label}
            label={label}
            chosen={wait === late}
            onPress={() => host.change({ late: wait })}
          />
        ))}
      </Section>
    </>
  );
};
