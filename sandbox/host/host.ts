/*
 * Plays the native application around the app, with one state that its operations, events and
 * permissions share. A call from the app passes the proxy of its module, is noted, checked by
 * `findMistake` and run by `perform`, which sends callbacks and promised answers through
 * `deliver`, where they can be held or late. A question such as the login or the time dialog sets
 * `state.screen` and waits until a test or the sandbox calls `signIn`, `answerTime` or the like.
 * State is altered through `change`, so that watchers hear of it.
 */
import type { HostEvent, HostModuleName } from '@common/platform/hostModules';
import type { PermissionName, PermissionStatus } from '@common/platform/permissions';
import { frontPageFor } from '@sandbox/world/frontPage';
import { MARKETS, type MarketCode, type Point } from '@sandbox/world/markets';
import { CUSTOMERS, type Customer, personOf, tokenFor, userRecord } from '@sandbox/world/people';
import { nearestPlace } from '@sandbox/world/places';
import { isReached } from '@sandbox/world/seaFreight';
import { settingsFor } from '@sandbox/world/settings';
import { servicesAt } from '@sandbox/world/world';
import { findMistake } from './signatures';

export type HostCall = {
  /**
   * The position in `calls`, counted from 0.
   */
  number: number;
  module: HostModuleName;
  operation: string;
  args: unknown[];
};
type Callback = (...answers: unknown[]) => void;
/**
 * With `never[]` as parameters, functions of any signature fit this type; the price is a cast
 * wherever one is called.
 */
type Operation = (...args: never[]) => unknown;

/** What the Android host's date and time dialog shows. Times are milliseconds. */
type TimeQuestion = {
  value: number;
  /**
   * Undefined when the app set no minimum, as `latest` is when there is no usable maximum.
   * `answerTime` then leaves that side open.
   */
  earliest?: number;
  latest?: number;
  color: string;
  label: string;
  callback: Callback;
};

export type HostOptions = {
  /**
   * Decides more than a label: the form in which records cross, the operations that exist, the
   * place of some arguments and how often a permission can be asked for.
   */
  platform?: 'ios' | 'android';
  market?: MarketCode;
  language?: string;
  frontPage?: boolean;
  /** Whether the host has services and news for the front page, which else shows its built-in ones. */
  content?: boolean;
  /** Where the back end answers. */
  backend?: string;
  /** Nobody is signed in when it is null. */
  customer?: Customer | null;
  /**
   * 0 stands for the customer's own account.
   */
  companyId?: number;
  /** What the phone has been told about its location; "denied" can still be asked for. */
  location?: PermissionStatus;
  /** Milliseconds that every answer takes. */
  late?: number;
};

/** What the app may call without the host having anything to answer. */
const UNANSWERED: Record<HostModuleName, string[]> = {
  HostBridge: [
    'initFrontPageCompleted',
    'openHotlineLiveChat',
    'openHotlineFAQ',
    'openChatCS',
    'openCsChatHelper',
    'openCsChatHelperV2',
    'openFreshChatFromLastMinuteCancelDialog',
    'openChatCsByTag',
    'openChatCSByTag',
    'openChatCSByBookingId',
    'openDriverChat',
    'trackEvent',
    'trackClickBookVehicleOnFrontPage',
    'showForceUpdateAndRatingPopups',
    'updateAreaId',
    'updateCountryCode',
    'openRatingAppRN',
    'openWallet',
    'openWalletFromLeftMenu',
    'navigateToWholeVehicle',
    'navigateToPartialLoad',
    'navigateToLCLBookingDetail',
    'navigateToCreateLCLBookingStep1',
    'navigateToNotificationScreen',
    'showNetworkInspectorDialog',
    'openReferFriends',
    'handleBackButtonNavigation',
    'setStatusBarDarkContent',
  ],
  WholeVehicleModule: ['openChatScreen', 'setupUnreadChat', 'navigateToWholeVehicleByStack'],
  GeneralModule: [
    'onMyLocationItemSet',
    'onSetMyLocation',
    'navigateToPaymentFTL',
    'navigateToPaymentLCL',
    'navigateToPaymentScreen',
    'openEyePopup',
  ],
  UserProfileModule: [
    'trackMoEngagePartialToFullAccount',
    'trackMoEngageSelectDeleteAccount',
    'trackMoEngageSelectDeleteReason',
  ],
};

/**
 * Promises look for `then`, `JSON.stringify` for `toJSON`, and React and test printers for
 * `$$typeof`. Without this list, merely awaiting or printing a module would be noted as a mistake.
 */
const ASKED_OF_ANY_OBJECT = ['then', 'toJSON', '$$typeof'];

/** The native application around the app: its modules, its events, its customer. */
export const createHost = ({
  platform = 'android',
  market = 'ID',
  language = 'en',
  frontPage = true,
  content = true,
  backend = 'http://127.0.0.1:4010',
  customer = personOf(market),
  companyId = 0,
  location = 'granted',
  late = 0,
}: HostOptions = {}) => {
  const isIOS = platform === 'ios';
  // This very array is handed out with the host, as are `mistakes` and `state`. Add to them or
  // alter them in place; a replacement would leave holders with the old one.
  const calls: HostCall[] = [];
  const mistakes: string[] = [];
  const listeners = new Set<(event: HostEvent) => void>();
  const watchers = new Set<() => void>();
  // The settings are worked out once, from the starting market, customer and language. A later
  // change of language or a sign-in leaves them as they are.
  const state = {
    platform,
    market,
    language,
    frontPage,
    customer,
    companyId,
    /** Counts the sign-ins. */
    session: 0,
    /** The host's own screen over the app, if any. */
    screen: null as 'login' | 'outside' | 'location' | 'time' | 'dates' | 'app' | null,
    /** What another application of the phone was opened for: "tel:…", "whatsapp:…". */
    address: '',
    time: null as TimeQuestion | null,
    location,
    late,
    /** Of the chats with drivers, and with customer service. */
    unread: { driver: 0, support: 0 },
    isOutsideZone: false,
    /** What the settings screen is told. */
    options: { sendSMSToRecipients: true, showPhoneToDriver: true },
    settings: {
      ...settingsFor(market, customer ?? undefined, undefined, language),
      turn_on_front_page: frontPage,
    },
  };
  // Callbacks of everyone who asked for a login, kept until `signIn` answers them together.
  let waitingForLogin: Callback[] = [];

  const changed = () => {
    for (const watcher of watchers) watcher();
  };
  // Replaces whole fields and does not merge deeper. For one value inside `unread` or `options`,
  // pass a copy of the record with that value changed, or its neighbours are lost.
  const change = (values: Partial<typeof state>) => {
    Object.assign(state, values);
    changed();
  };

  /** Records cross as they are on iOS, and as JSON text on Android. */
  const cross = (value: unknown) => (isIOS ? value : JSON.stringify(value));
  // Answers in a microtask, so the callback does not run inside the app's own call. The answers
  // are arguments and thus worked out at once: they tell the state at the time of the call, even
  // if it changes before delivery.
  const reply = (callback: Callback, ...answers: unknown[]) =>
    void Promise.resolve().then(() => callback(...answers));

  // Built anew at each use, so it follows the customer, the company and the number of sign-ins. It
  // is undefined while nobody is signed in.
  const token = () =>
    state.customer ? tokenFor(state.customer.id, state.companyId, state.session) : undefined;
  // Signed out, this is an empty record and not null, so Android still gets text that can be
  // parsed: `{}`.
  const user = () =>
    state.customer ? { ...userRecord(state.customer, state.companyId), access_token: token() } : {};
  // iOS gets the record inside `user`; Android gets the bare record as JSON text.
  const userAnswer = () => cross(isIOS ? { user: user() } : user());

  const emit = (type: string, payload?: unknown) => {
    // Loops over a copy, so a listener that subscribes or unsubscribes during an event does not
    // alter who hears that event.
    for (const listener of [...listeners]) listener({ type, payload });
  };

  const askToSignIn = (callback?: Callback) => {
    if (callback) waitingForLogin.push(callback);
    change({ screen: 'login' });
  };

  const signIn = (next: Customer = personOf(state.market)) => {
    // The state changes before anyone is told, so an app that asks for the user from within the
    // event or a callback already gets the new one. Signing in starts on the own account, and the
    // raised session goes into the new token.
    change({ customer: next, companyId: 0, session: state.session + 1, screen: null });
    emit('COMMON/SET_USER_INFO', userAnswer());
    for (const callback of waitingForLogin) callback(userAnswer(), 'sign_in');
    waitingForLogin = [];
  };

  const signOut = () => {
    // The session count stays, so the next sign-in gets a number of its own.
    change({ customer: null, companyId: 0, screen: null });
    emit('COMMON/LOG_OUT');
  };

  let waitingForPermission: ((status: PermissionStatus) => void)[] = [];
  // Counted over the life of this host, not per question.
  let refusals = 0;

  /** The phone's own question. iOS asks once, Android twice. */
  const answerPermission = (isAllowed: boolean) => {
    refusals += isAllowed ? 0 : 1;
    // On iOS the first refusal gives `blocked`, as 1 < 1 is false. On Android the first gives
    // `denied`, as 1 < 2, and can be asked again; the second gives `blocked`.
    const refused = refusals < (isIOS ? 1 : 2) ? 'denied' : 'blocked';
    change({ location: isAllowed ? 'granted' : refused, screen: null });
    // All who asked while the question was open get the same answer.
    for (const resolve of waitingForPermission) resolve(state.location);
    waitingForPermission = [];
  };

  const askTime = (
    value: string,
    _mode: string,
    _buffer: number,
    maxDays: number,
    minMinutes: number,
    color: string,
    label: string,
    callback: Callback,
  ) => {
    const earliest = Date.now() + minMinutes * 60_000;
    // With 3 days and 30 minutes the choice runs from 1,800,000 ms to 259,200,000 ms from now.
    // With 0 days and 30 minutes the end would lie before the start, so it is dropped and there is
    // no upper limit.
    const latest = Date.now() + maxDays * 86_400_000;
    const time = {
      value: Number(value),
      earliest: minMinutes ? earliest : undefined,
      latest: latest > earliest ? latest : undefined,
      color,
      label,
      callback,
    };
    change({ screen: 'time', time });
  };

  /** Chooses a time in the host's dialog, or cancels it. Only a choice is told. */
  const answerTime = (chosen?: number) => {
    // Has to be read before the next line clears it.
    const asked = state.time;
    change({ screen: null, time: null });
    if (!asked || !chosen) return;
    const { earliest = 0, latest = Number.POSITIVE_INFINITY, callback } = asked;
    // Moves a choice into the allowed span: between 1,000 and 5,000, a choice of 7,000 is told as
    // "5000". The app gets text, just as it gave the starting value as text.
    callback(String(Math.min(Math.max(chosen, earliest), latest)));
  };

  // Room for one question, unlike the lists for logins and permissions.
  let waitingForDates: ((range: unknown) => void) | undefined;

  const askDates = () =>
    new Promise((resolve) => {
      // Set before the screen changes, so a watcher that answers at once finds someone to answer.
      waitingForDates = resolve;
      change({ screen: 'dates' });
    });

  /** Chooses a range in the host's picker, in Unix seconds. Cancelled, it answers without ends. */
  const answerDates = (range?: { fromTime: number; toTime: number }) => {
    change({ screen: null });
    // A cancelled picker still settles the promise, with an empty record, so the app does not wait
    // for ever.
    waitingForDates?.(cross(range ?? {}));
    waitingForDates = undefined;
  };

  const others = new Set<PermissionName>();
  // These stand outside the modules: their requests are not noted in `calls` and do not pass
  // `deliver`.
  const permissions = {
    check: async (name: PermissionName): Promise<PermissionStatus> => {
      if (name === 'location') return state.location;
      // Permissions other than location start as denied and are granted at the first request,
      // without a screen.
      return others.has(name) ? 'granted' : 'denied';
    },
    request: async (name: PermissionName): Promise<PermissionStatus> => {
      if (name !== 'location') {
        others.add(name);
        return 'granted';
      }
      // Only `denied` opens the question. `granted` and `blocked` are final here and answered at
      // once.
      if (state.location !== 'denied') return state.location;
      change({ screen: 'location' });
      return new Promise((resolve) => waitingForPermission.push(resolve));
    },
  };

  const switchCompany = (id: number | string, atStep = '') => {
    // The id may come as text, so "12" finds company 12.
    const company = state.customer?.companies.find((one) => one.id === Number(id));
    // The own account is named by 0, or by the customer's id.
    const isOwn = [0, state.customer?.id].includes(Number(id));
    if (!state.customer || !(company || isOwn)) {
      return emit('SWITCH_ACCOUNT_FAILURE', { accountId: id, atStep });
    }
    // The own account is stored as 0 even when it was named by the customer's id, so the rest of
    // the code has one value to compare with.
    change({ companyId: company?.id ?? 0 });
    // The token is made after the change and so belongs to the new company.
    emit('COMMON/SWITCH_ACCOUNT', { company_id: state.companyId, token: token() });
  };

  const phoneParts = (phone: string) => {
    // If a market's dial code is "+62", then "+62 81 5550 0042" is split into "+62" and
    // "8155500042". A number that starts with none of the codes is kept whole, apart from its
    // spaces, and gets the code of the host's market.
    const dialCode = Object.values(MARKETS).find((one) => phone.startsWith(one.dialCode))?.dialCode;
    return cross({
      dialCode: dialCode ?? MARKETS[state.market].dialCode,
      phoneNumber: phone.slice(dialCode?.length ?? 0).replaceAll(' ', ''),
    });
  };

  const position = () => {
    const { latitude, longitude } = nearestPlace(MARKETS[state.market].areas[0]);
    return { latitude, longitude };
  };

  const contact = () => ({
    contact: { name: 'Rina' },
    selectedPhone: { number: '+62 81 5550 0042' },
  });

  const geocode = () => {
    const { name, address_components, country_code } = nearestPlace(position());
    return { addressName: name, address_components, location: position(), country_code };
  };

  /** Keeps the profile that the app has been given, and tells the app of its customer anew. */
  const takeProfile = (told: unknown) => {
    const { object } = (isIOS ? told : JSON.parse(told as string)) as { object?: Customer };
    // A profile with an unknown id is ignored without an event.
    const known = CUSTOMERS.find(({ id }) => id === object?.id);
    if (!object || !known) return;
    // Just these fields are taken from the app. The id, the companies and the rest come from the
    // known customer, so an incomplete profile cannot lose them.
    const { name, first_name, last_name, business_name, email, photo_url } = object;
    change({
      customer: { ...known, name, first_name, last_name, business_name, email, photo_url },
    });
    // Told in a microtask, after the app's own call has returned; the user is read at that moment.
    reply(() => emit('COMMON/SET_USER_INFO', userAnswer()));
  };

  const keepSettings = (settings: unknown) => {
    const record = isIOS ? settings : JSON.parse(settings as string);
    // Replaces all the settings, so the app has to hand over the full record.
    change({ settings: record as typeof state.settings });
  };

  // An operation answers through its callback or through a promise, and one that does neither just
  // changes the state. `perform` has already wrapped the callbacks, so nothing here needs to care
  // about held or late answers.
  const answered: Record<HostModuleName, Record<string, Operation>> = {
    HostBridge: {
      getUserInfo: (callback: Callback) => reply(callback, userAnswer()),
      getAllSettings: (callback: Callback) => reply(callback, cross(state.settings)),
      getCachedServiceType: (callback: Callback) =>
        reply(callback, cross(servicesAt(MARKETS[state.market].areas[0].id))),
      getCachedGeocode: (callback: Callback) => reply(callback, cross(geocode())),
      getCurrentLocation: (callback: Callback) => reply(callback, cross(position())),
      getPhoneNumberComponents: (phone: string, callback: Callback) =>
        reply(callback, phoneParts(phone)),
      getDataForSettingScreen: (callback: Callback) =>
        reply(callback, cross({ selectedLanguage: state.language, ...state.options })),
      unreadLCLMessageCount: (_request: unknown, callback: Callback) =>
        reply(callback, state.unread.driver),
      checkLocationOSA: (request: unknown, callback: Callback) => {
        const ends = isIOS ? request : JSON.parse(request as string);
        // An end that is missing or has no location counts as not served.
        const isServed = (end?: { location?: Point }) =>
          Boolean(end?.location && isReached(end.location));
        const both = {
          nameValuePairs: {
            pickupData: isServed(ends.pickupData),
            destinationData: isServed(ends.destinationData),
          },
        };
        // iOS gets the result under `isInside`; Android gets one more `nameValuePairs` around
        // that, all of it as text.
        const isInside = { isInside: both };
        reply(callback, cross(isIOS ? isInside : { nameValuePairs: isInside }));
      },
      saveLocationAsMyLocations: (_location: unknown, callback: Callback) => reply(callback),
      downloadAndSaveImage: (_url: string, callback: Callback) => reply(callback),
      downloadAndSaveFile: (_url: string, callback: Callback) => reply(callback),

      isGPSEnabled: async () => true,
      isBookingOutSideMGZ: async () => state.isOutsideZone,
      // The code may be in either case. One that is no market gives an empty text.
      getCountryDisplayName: async (_language: string, code: string) =>
        MARKETS[code.toUpperCase() as MarketCode]?.country ?? '',
      selectContactFromPhone: async () => cross(contact()),
      showDateRangePickerDialog: askDates,

      exitRN: () => change({ screen: 'outside' }),
      showLoginScreen: () => askToSignIn(),
      // The callback comes first on iOS and second on Android.
      showLoginPopup: (...args: unknown[]) => askToSignIn(args[isIOS ? 0 : 1] as Callback),
      showLoginPopupByStyle: (_style: string, _from: string, callback: Callback) =>
        askToSignIn(callback),
      showLoginPopupFromLeftMenu: (_from: string, callback: Callback) => askToSignIn(callback),
      switchAccount: (id: number | string, atStep: string) => switchCompany(id, atStep),
      showVerifyPhoneNumberPopup: (callback: Callback) => reply(callback),

      // Each platform's own operations.
      ...(isIOS
        ? {
            updateSettings: keepSettings,
            switchAccountForNetWorking: switchCompany,
            upgradeToNormalAccount: (callback: Callback) => reply(callback),
            delay: (wait: number, callback: Callback) => void setTimeout(callback, wait),
          }
        : {
            saveCachedSetting: keepSettings,
            showLoginPopupAtStep1: (_saved: boolean, callback: Callback) => askToSignIn(callback),
            getAndroidCurrentLocation: (callback: Callback) => reply(callback, cross(position())),
            generateHeaderForApi: (callback: Callback) => reply(callback, cross(header())),
          }),
    },
    WholeVehicleModule: {
      checkChannelExisted: (_channel: string, callback: Callback) => reply(callback, true),
      getUnreadMessageByChannel: (_channel: string, callback: Callback) => reply(callback, 0),
      removeOutside: () => change({ isOutsideZone: false }),
      getCSUnreadMessageCount: (callback: Callback) => reply(callback, state.unread.support),
      getTotalUnreadMessageOfBooking: (_booking: string, _inbound: boolean, callback: Callback) =>
        reply(callback, state.unread.driver),
      openDateTimePicker: askTime,
      upgradeToNormalAccount: (callback: Callback) => reply(callback),
    },
    GeneralModule: {
      applySelectedLanguage: (next: string) => change({ language: next }),
      // Copies the other options along, since `change` replaces the whole record.
      saveOptionSetting: (key: string, value: boolean) =>
        change({ options: { ...state.options, [key]: value } }),
    },
    UserProfileModule: {
      // Here the app reports its own sign-out, so unlike `signOut` this sends no event back.
      onUserSignedOut: () => change({ customer: null, companyId: 0 }),
      onAccountDeleted: () => change({ customer: null, companyId: 0 }),
      onUserProfileChanged: takeProfile,
      onUserChangedPasswordAfterForgot: takeProfile,
    },
  };

  // A key means that the operation is held, even while its list is empty. Keys are bare operation
  // names, so holding `upgradeToNormalAccount` holds it in every module that has it.
  const held = new Map<string, (() => void)[]>();

  /** Keeps back an operation's answers, as they are when it is called, until they are released. */
  const hold = (operation: string) => {
    // Holding twice keeps the answers gathered so far, and either release function lets all of
    // them go.
    held.set(operation, held.get(operation) ?? []);
    return () => release(operation);
  };

  const release = (operation: string) => {
    const answers = held.get(operation) ?? [];
    // Removed before the answers run, so that an answer which leads to the same operation again is
    // not caught in the old queue.
    held.delete(operation);
    for (const answer of answers) answer();
  };

  const deliver = (operation: string, answer: () => void) => {
    // Holding goes before lateness: once released, an answer comes at once and does not wait
    // `late` on top. Both are looked up when the answer is ready, not when the operation was
    // called.
    if (held.has(operation)) held.get(operation)?.push(answer);
    else if (state.late) setTimeout(answer, state.late);
    else answer();
  };

  const perform = (operation: string, run: Operation, args: unknown[]) => {
    // Swaps each callback for one that goes through `deliver`; other arguments pass unchanged. The
    // operations call it as usual.
    const delivered = args.map((value) =>
      typeof value === 'function'
        ? (...answers: unknown[]) => deliver(operation, () => value(...answers))
        : value,
    );
    const result = run(...(delivered as never[]));
    // A promised answer is held or delayed in the same way. A rejection skips `deliver` and
    // reaches the app directly.
    return result instanceof Promise
      ? result.then((answer) => new Promise((done) => deliver(operation, () => done(answer))))
      : result;
  };

  /** Each operation notes its call first, and refuses wrong arguments. An unknown one is noted too. */
  const moduleOf = (module: HostModuleName) => {
    const silent = UNANSWERED[module].map((name): [string, Operation] => [name, () => undefined]);
    // Should a name stand in both lists, the later, answered one wins in `Object.fromEntries`.
    const all = [...silent, ...Object.entries(answered[module])];
    const operations = Object.fromEntries(
      all.map(([operation, run]) => [
        operation,
        (...args: never[]) => {
          // Noted with the app's own arguments and before the check, so refused calls stand here
          // too.
          calls.push({ number: calls.length, module, operation, args });
          changed();
          const mistake = findMistake(platform, operation, args);
          if (!mistake) return perform(operation, run, args);
          mistakes.push(mistake);
          throw new TypeError(mistake);
        },
      ]),
    );
    // A test may take an operation away, to play an older host: that one is no mistake.
    const known = new Set([...Object.keys(operations), ...ASKED_OF_ANY_OBJECT]);
    return new Proxy(operations, {
      get: (target, name) => {
        // The `in` lets through inherited names such as `toString`, and operations that a test has
        // added. A name that gets past all three conditions is noted on reading it, even if it is
        // never called.
        if (typeof name === 'string' && !known.has(name) && !(name in target)) {
          mistakes.push(`The sandbox has no answer for ${module}.${name} on ${platform} yet`);
        }
        return Reflect.get(target, name);
      },
    });
  };

  // Defined below the operations that use it, which works because they call it only after
  // `createHost` has finished. Signed out, the spread adds nothing and the key `Authorization` is
  // absent.
  const header = () => ({
    'Accept-Language': state.language,
    'App-Version': '65',
    ...(state.customer && { Authorization: token() }),
  });

  // The front page is the sandbox's lever, whatever the app has stored meanwhile.
  const launchSettings = () => ({
    ...state.settings,
    turn_on_front_page: state.frontPage,
    front_page: content ? frontPageFor(state.language, backend) : null,
  });

  return {
    state,
    calls,
    /** The calls that were refused. The app often swallows those, so tests and journeys look here. */
    mistakes,
    hold,
    release,
    modules: {
      HostBridge: moduleOf('HostBridge'),
      WholeVehicleModule: moduleOf('WholeVehicleModule'),
      GeneralModule: moduleOf('GeneralModule'),
      UserProfileModule: moduleOf('UserProfileModule'),
    },
    events: () => ({
      addListener: (name: string, listener: (event: HostEvent) => void) => {
        // The app's events all travel under this one name. A listener for any other gets a
        // subscription that never fires.
        if (name === 'NativeCommunicationEvent') listeners.add(listener);
        return { remove: () => void listeners.delete(listener) };
      },
    }),
    /** The five launch values, in the platform's form. */
    launchValues: (others: Record<string, unknown> = {}) =>
      Object.fromEntries(
        Object.entries({ setting: launchSettings(), header: header(), ...others }).map(
          ([name, value]) => [name, typeof value === 'string' ? value : cross(value)],
        ),
      ),
    // The arguments of each call in order, refused calls included.
    callsOf: (operation: string) =>
      calls.filter((call) => call.operation === operation).map(({ args }) => args),
    /** What the trackers were given; Android gives it as text. */
    tracked: () =>
      calls
        .filter(({ operation }) => operation === 'trackEvent')
        .map(
          ({ args: [event] }): TrackedEvent =>
            typeof event === 'string' ? JSON.parse(event) : (event as TrackedEvent),
        ),
    emit,
    /** Whether the app listens already: earlier events are lost, as on a phone. */
    isHeard: () => listeners.size > 0,
    permissions,
    answerPermission,
    answerTime,
    answerDates,
    position,
    contact,
    signIn,
    signOut,
    switchCompany,
    change,
    watch: (watcher: () => void) => {
      watchers.add(watcher);
      return () => void watchers.delete(watcher);
    },
  };
};

/**
 * What the tests may read from a tracked event. It is asserted by a cast and not checked at run
 * time.
 */
type TrackedEvent = {
  eventName: string;
  eventData: Record<string, unknown>;
  trackingSource: string;
};

/**
 * Derived from the function, so a member added to the returned object is part of the type at once.
 */
export type Host = ReturnType<typeof createHost>;
