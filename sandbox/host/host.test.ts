/*
 * Checks the sandbox host itself: when its answers arrive, and which calls it counts as mistakes.
 * Most tests call a module's operation directly; one goes through `tellHost`, as the app does.
 */
import { provideHost, tellHost } from '@common/platform/hostModules';
import { createHost, type Host } from './host';

const call = (host: Host, operation: string, ...args: unknown[]) =>
  host.modules.HostBridge[operation]!(...(args as never[]));

afterEach(() => jest.useRealTimers());

test('a held answer comes when it is released, and tells how things stood', async () => {
  const host = createHost();
  const release = host.hold('generateHeaderForApi');
  const answered = jest.fn();
  call(host, 'generateHeaderForApi', answered);
  host.signOut();
  // The host answers in a microtask. This lets it get as far as the held queue, so that the next
  // check proves the holding and `release` has something to let go.
  await Promise.resolve();
  expect(answered).not.toHaveBeenCalled();
  release();
  // The header was built at the call, before the sign-out; built at the release it would have no
  // `Authorization`.
  expect(JSON.parse(answered.mock.calls[0][0])).toHaveProperty('Authorization');
});

test('a late host is late with callbacks and promises', async () => {
  jest.useFakeTimers();
  const host = createHost({ late: 300 });
  const answered = jest.fn();
  call(host, 'getUserInfo', answered);
  (call(host, 'isGPSEnabled') as Promise<boolean>).then(answered);
  // The async variant also runs pending promises, without which the host would not have set its
  // timers yet.
  await jest.advanceTimersByTimeAsync(299);
  expect(answered).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(answered).toHaveBeenCalledTimes(2);
});

test('an operation that the platform lacks is a mistake, even if the app swallows it', () => {
  const host = createHost({ platform: 'ios' });
  provideHost(host);
  jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
  tellHost('HostBridge', 'saveCachedSetting', '{}');
  expect(host.mistakes).toEqual([expect.stringContaining('HostBridge.saveCachedSetting on ios')]);
});

test.each<['ios' | 'android', string, unknown[]]>([
  ['android', 'trackEvent', [{ eventName: 'a' }]],
  ['ios', 'trackEvent', ['{"eventName":"a"}']],
  ['android', 'showLoginPopup', [jest.fn()]],
  ['ios', 'showLoginPopup', [0, jest.fn(), jest.fn()]],
  ['android', 'isBookingOutSideMGZ', [7]],
  ['ios', 'getUserInfo', []],
])('%s refuses %s with %j', (platform, operation, args) => {
  const host = createHost({ platform });
  expect(() => call(host, operation, ...args)).toThrow(operation);
  // These operations exist on their platforms, so the one mistake comes from the arguments.
  expect(host.mistakes).toHaveLength(1);
});
