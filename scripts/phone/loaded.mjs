// Which files of a bundle have run, and which of them should not have yet.

export const FOLDERS = {
  vehicle: 'whole_vehicle_module',
  maritime: 'maritime_module',
  general: 'general_module',
  portal: 'portal',
  profile: 'user_profile',
};
/** Screens and their parts, icons, and tables of pictures. */
const VIEW = /\.tsx$|\/(screens|icons|assets)\/|\/(icons|images)\.ts$/i;
/** The front page's side menu is also that of a booking's first step. */
const LENT = { vehicle: /^portal\/src\/(sideMenu\/|core\/Portrait)/ };

/** The file behind each of the bundle's numbers. Pictures have none. */
export const filesOf = (code, map) => {
  const files = new Map();
  let first = 0;
  for (const [line, text] of code.split('\n').entries()) {
    if (text.startsWith('__d(')) first = line;
    const id = /^\},(\d+),[[{]/.exec(text)?.[1];
    const entry = id && map.findEntry(line, 0);
    if (entry?.generatedLine >= first) files.set(+id, entry.originalSource.replace(/^\//, ''));
  }
  return files;
};

/** The numbers of what runs in this engine, from now on. Call it before the bundle starts. */
export const watchLoading = (engine) => {
  const ran = new Set();
  let define;
  Object.defineProperty(engine, '__d', {
    get: () => define,
    set: (own) => {
      define = (factory, id, ...rest) => {
        const noted = (...args) => {
          ran.add(id);
          factory(...args);
        };
        own(noted, id, ...rest);
      };
    },
  });
  return ran;
};

/** What is wrong with these files having run, when only the modules `opens` have been opened. */
export const findEarly = (files, { opens, without = [] }) => {
  const isLent = (file) => opens.some((name) => LENT[name]?.test(file));
  const views = Object.entries(FOLDERS).flatMap(([name, folder]) => {
    const own = files.filter((file) => file.startsWith(`${folder}/`) && VIEW.test(file));
    if (opens.includes(name)) return own.length ? [] : `no view of ${folder} is seen to run`;
    return own.filter((file) => !isLent(file)).map((file) => `${file} ran, but ${name} is closed`);
  });
  const needless = without.filter((part) => files.some((file) => file.includes(part)));
  return [...views, ...needless.map((part) => `${part} ran, but isn't needed yet`)];
};
