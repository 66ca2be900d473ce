import axeCore from 'axe-core';
import type { Page } from 'playwright-core';

declare const axe: typeof axeCore;

/** What keeps a screen reader's user from going on, on the page as it stands: a line a control. */
export const criticalFindings = async (page: Page) => {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axeCore.source);
  return page.evaluate(async () => {
    const { violations } = await axe.run(document.body, {
      resultTypes: ['violations'],
      iframes: false,
      // Never critical, and by far the slowest rule.
      rules: { 'color-contrast': { enabled: false } },
    });
    return violations.flatMap(({ id, nodes }) =>
      nodes
        .filter(({ impact }) => impact === 'critical')
        .map(({ html }) => `${id}: ${html.replace(/ (class|style)="[^"]*"/g, '').slice(0, 200)}`),
    );
  });
};
