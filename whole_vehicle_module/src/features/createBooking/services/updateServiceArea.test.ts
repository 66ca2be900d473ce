/*
 * Checks what a change of service area does to the store, the server and the host, and in which
 * order. The thunk resolves before the settings it asks for have arrived, so tests that look at
 * them wait for `settled()` too. The last cases overlap two changes and hold back the older one's
 * answer at a chosen request.
 */
import { Axios } from '@common/api/httpClient';
import { openSandbox, settled } from '@sandbox/testing';
import { MARKETS } from '@sandbox/world/markets';
import { updateServiceArea } from './updateServiceArea';

const [JAKARTA, ELSEWHERE] = MARKETS.ID.areas.map(({ id }) => id);

const open = () => {
  const all = openSandbox({ platform: 'ios' });
  // Gives the paths of matching requests, so that a test can count them and see their area.
  const request = (path: string) =>
    all.sandbox.requests.filter((one) => one.path.includes(path)).map((one) => one.path);
  return { ...all, request, setting: () => all.store.getState().setting };
};

describe('another service area', () => {
  test('becomes the current one, brings its settings, and is told to the host last', async () => {
    const { host, store, setting, request } = open();
    const update = updateServiceArea({ areaId: JAKARTA, countryCode: 'TH' });
    const result = await store.dispatch(update).unwrap();
    expect(result).toEqual({ areaId: JAKARTA, countryCode: 'TH' });
    await settled();
    expect(setting()).toMatchObject({
      currentAreaId: JAKARTA,
      currentCountryCode: 'TH',
      serverConfig: { current_country_code: 'TH' },
    });
    expect(request('customers/settings')).toEqual([expect.stringContaining(`area_id=${JAKARTA}`)]);
    expect(host.callsOf('updateAreaId')).toEqual([[JAKARTA]]);
    expect(host.callsOf('updateCountryCode')).toEqual([['TH']]);
    // The second argument is `!isLCL`, which is true by default.
    expect(host.callsOf('updateSettings')).toEqual([[expect.anything(), true]]);
  });

  test('needs an id, but no country', async () => {
    const { host, store, setting } = open();
    await store.dispatch(updateServiceArea({ areaId: JAKARTA, countryCode: 'ID', isLCL: true }));
    // Zero counts as no id: the call is rejected before it touches the state, so "TH" appears
    // nowhere.
    const none = await store.dispatch(updateServiceArea({ areaId: 0, countryCode: 'TH' }));
    expect(none).toMatchObject({ meta: { requestStatus: 'rejected' }, payload: null });
    expect(setting()).toMatchObject({ currentAreaId: JAKARTA, currentCountryCode: 'ID' });

    // A missing country clears the one in the state and the request header, but the host isn't
    // told and keeps "ID".
    await store.dispatch(updateServiceArea({ areaId: JAKARTA }));
    expect(setting().currentCountryCode).toBeNull();
    expect(Axios.getHeader()['country-code']).toBeUndefined();
    expect(host.callsOf('updateCountryCode')).toEqual([['ID']]);
  });

  test('keeps the old settings when the server does not take it', async () => {
    const { sandbox, host, store, setting, request } = open();
    const { serverConfig } = setting();
    // The area is set before this request and stays; settings and host come after it and are never
    // reached.
    sandbox.trouble.replies = [{ path: 'keep_track', status: 500 }];
    await store.dispatch(updateServiceArea({ areaId: JAKARTA, countryCode: 'ID' }));
    await settled();
    expect(setting()).toMatchObject({ currentAreaId: JAKARTA, serverConfig });
    expect(request('customers/settings')).toEqual([]);
    expect(host.callsOf('updateAreaId')).toEqual([]);
  });

  // The older area's answer is held back at either of its two requests.
  test.each(['keep_track', 'customers/settings'])(
    'wins over an older one whose %s comes late',
    async (late) => {
      const { host, store, setting } = open();
      let release = () => {};
      const held = new Promise<void>((done) => {
        release = done;
      });
      // Taken before the spy is set, or the mock would call itself.
      const { request } = Axios;
      const slow = jest.spyOn(Axios, 'request').mockImplementation(async (options) => {
        // The id may stand in the URL or in the parameters. It is matched as text, so the newer
        // area's id must not contain the older one's.
        const isOld = `${options.url} ${options.params?.area_id}`.includes(String(JAKARTA));
        const answer = await request.call(Axios, options);
        if (isOld && options.url?.includes(late)) await held;
        // Settings are reduced to their area, which shows whose reply was stored.
        return options.url?.includes('settings') ? { area: options.params?.area_id } : answer;
      });

      const older = store.dispatch(updateServiceArea({ areaId: JAKARTA, countryCode: 'ID' }));
      // Here the older call must have got as far as its settings request. In the other case,
      // waiting for it would never end, as its answer is held until `release`.
      if (late === 'customers/settings') await older;
      await store.dispatch(updateServiceArea({ areaId: ELSEWHERE, countryCode: 'ID' }));
      await settled();
      release();
      await older;
      await settled();
      slow.mockRestore();

      expect(setting()).toMatchObject({
        currentAreaId: ELSEWHERE,
        serverConfig: { area: ELSEWHERE },
      });
      // The older call may have told the host its area earlier, so only the last call counts.
      expect(host.callsOf('updateAreaId').at(-1)).toEqual([ELSEWHERE]);
      // The older settings never reach the host, whichever request was late.
      expect(host.callsOf('updateSettings')).toHaveLength(1);
    },
  );
});
