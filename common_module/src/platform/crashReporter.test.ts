import { type CrashLibrary, withCrashLibrary } from './crashLibrary';
import { crashReporter } from './crashReporter';

jest.mock('./crashLibrary', () => ({ withCrashLibrary: jest.fn() }));

test('reports name the addresses that were asked, and nothing that was asked of them', () => {
  const init = jest.fn();
  // Runs the action at once, so `init` has been called when `start` returns.
  jest
    .mocked(withCrashLibrary)
    .mockImplementation((act) => act({ init } as unknown as CrashLibrary));
  // Any non-empty `dsn` will do: without one `init` is never called.
  crashReporter.start({ dsn: 'x', environment: 'test', release: '1', dist: '1' });
  const [{ beforeBreadcrumb, beforeSend }] = init.mock.calls[0];

  const url = 'https://core.example/bookings/7?follow_token=secret';
  const failure = { config: { url, headers: { 'x-signature': 'secret' } } };
  const steps = [
    { category: 'xhr', data: { url, method: 'GET', status_code: 500 } },
    { category: 'console', message: 'A request failed', data: { arguments: [failure] } },
    { category: 'http', data: { url, 'http.query': 'follow_token=secret' } },
  ];
  const asked = 'https://core.example/bookings/7';
  const data = { url: asked, method: 'GET', status_code: 500 };
  expect(beforeBreadcrumb(steps[0])).toEqual({ category: 'xhr', data });

  const request = { url, headers: { Referer: url, 'User-Agent': 'Phone' } };
  const report = beforeSend({ message: 'Broken', request, breadcrumbs: steps });
  expect(report).toMatchObject({ message: 'Broken', request: { url: asked } });
  expect(JSON.stringify(report)).not.toContain('secret');
  // `toEqual` overlooks the undefined `request` and `breadcrumbs`.
  expect(beforeSend({ message: 'Broken' })).toEqual({ message: 'Broken' });
});
