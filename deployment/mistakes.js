/**
 * Compares a deployment's settings with a model built from the sandbox's, and tells each
 * difference in a line of text. One walk goes down both side by side and finds what is missing,
 * unknown, of another kind or no proper address. A second pass asks whether each shared value
 * reaches every environment, as it may be given at more than one level.
 */
const sandbox = require('./sandbox.json');

const ALWAYS = ['test', 'stg', 'prod'];
/**
 * Gives dev, then dev2 to dev13.
 */
const DEVELOPMENT = ['dev', ...Array.from({ length: 12 }, (_, index) => `dev${index + 2}`)];
const ACCOUNTS = ['nonProduction', 'ph', 'th', 'id', 'quelvantrope'];
const UPDATE_KEYS = ['karvellonAndroid', 'karvellonIos', 'quelvantropeAndroid', 'quelvantropeIos'];

const isRecord = (value) => typeof value === 'object' && value !== null && !Array.isArray(value);
const each = (names, like) => Object.fromEntries(names.map((name) => [name, like]));

const values = { ...sandbox.shared, updateKeys: each(UPDATE_KEYS, '') };
/**
 * The numbers and 'th' serve as examples of a type; the values given are not compared with them.
 */
const account = { ...sandbox.helpdesk.nonProduction, groupId: 1, responderId: 1, routing: 'th' };
/** Every setting, with a value like the one that it takes. */
const EVERY = {
  ...sandbox,
  helpdesk: each(ACCOUNTS, account),
  shared: values,
  environments: each(['development', ...ALWAYS, ...DEVELOPMENT], values),
};

/**
 * A value absent from `shared` or from one environment is no mistake by itself: findMissing looks
 * at the levels together.
 */
const MAY_BE_ABSENT = [
  /^(helpdesk|shared|environments(\.\w+)?)\.\w+$/,
  /\.(groupId|responderId|routing|updateKeys\.\w+)$/,
];
/** The database's console adds what it likes. */
const IS_OPEN = /\.firebase$/;
/** The app adds a path to these. */
const IS_START = /^(websites|helpdesk|shared|environments)\./;
const ADDRESS = /^https?:\/\/[^/\s]/;

const findWrong = (name, like, given) => {
  if (given === undefined) {
    return MAY_BE_ABSENT.some((names) => names.test(name)) ? [] : [`${name} is missing`];
  }
  // An array has the type 'object' too, so isRecord has to tell it from a record.
  if (isRecord(like) !== isRecord(given) || typeof given !== typeof like) {
    return [`${name} is no ${isRecord(like) ? 'record' : typeof like}`];
  }
  if (isRecord(like)) {
    const inside = (key) => (name ? `${name}.${key}` : key);
    const unknown = Object.keys(given).filter((key) => !(key in like) && !IS_OPEN.test(name));
    return [
      ...unknown.map((key) => `${inside(key)} is unknown`),
      ...Object.keys(like).flatMap((key) => findWrong(inside(key), like[key], given[key])),
    ];
  }
  // An empty one says that there is none.
  if (!given || !ADDRESS.test(like)) return [];
  if (!ADDRESS.test(given)) return [`${name} is no web address`];
  return IS_START.test(name) && given.endsWith('/') ? [`${name} ends with a slash`] : [];
};

const findMissing = ({ shared, environments }) => {
  // dev3 may take a value from `shared`, its own record or `development`; prod only from the first
  // two. An empty value counts as given.
  const has = (name, key) =>
    [shared, environments[name], DEVELOPMENT.includes(name) && environments.development].some(
      (own) => own && key in own,
    );
  // The three fixed names are checked even where the settings have no record for them.
  const names = [...new Set([...ALWAYS, ...Object.keys(environments)])];
  return Object.keys(values).flatMap((key) => {
    const lacking = names.filter((name) => !has(name, key));
    return lacking.length ? `${key} is missing for ${lacking.join(', ')}` : [];
  });
};

/** What is wrong with a deployment's settings, in a line each. */
exports.findMistakes = (settings) => {
  if (!isRecord(settings)) return ['This is no record'];
  const wrong = findWrong('', EVERY, settings);
  const isReadable = isRecord(settings.shared) && isRecord(settings.environments);
  return isReadable ? [...wrong, ...findMissing(settings)] : wrong;
};
