/*
 * Checks that the sea-freight module loads lazily. Each of its source files is wrapped in a mock
 * that notes the file's name and then hands over the real module, so the test can compare what has
 * run before and after the module is opened.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { openRoute, openRoutes } from '@common/navigation/navigation';
import { mountRootView, openSandbox, settled } from '@sandbox/testing';
import { act } from '@testing-library/react-native';

const ROOT = join(__dirname, '../maritime_module/src');
const evaluated: string[] = [];

// Every file of the module tells when it is first run.
for (const file of readdirSync(ROOT, { recursive: true }) as string[]) {
  if (!/\.tsx?$/.test(file) || file.includes('.test.')) continue;
  // Unlike jest.mock, doMock is not hoisted, so the factory can use the loop's file. It runs at
  // the first require, not here.
  jest.doMock(join(ROOT, file), () => {
    evaluated.push(file);
    return jest.requireActual(join(ROOT, file));
  });
}

const viewsAndTexts = () =>
  evaluated.filter((file) => /\.tsx$|^(screens|icons|ui|assets|lang)\//.test(file));

test('no screen, icon or text of sea freight is run before the module is opened', async () => {
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
  jest.spyOn(console, 'log').mockImplementation();
  await mountRootView(openSandbox({ frontPage: true }).host);
  await settled(500);
  await act(async () => openRoute('creation_stack'));
  await settled(500);
  expect(openRoutes()).toEqual(['portal_module', 'creation_stack']);
  expect(viewsAndTexts()).toEqual([]);

  await act(async () => openRoute('maritime_module'));
  await settled(500);
  expect(viewsAndTexts()).toContainEqual(expect.stringMatching(/^screens\//));
  // Opening the module runs its first screens, but the files of the third step still wait.
  expect(viewsAndTexts().filter((file) => /StepThree/.test(file))).toEqual([]);
}, 60_000);
