/*
 * Opens the live map of one booking while its answer is held back, leaves it, and opens a second
 * one before the late answer is let through. The second map must still stand then, without a trace
 * of the first. A set of websocket paths, filled from before the page opens, shows that both of
 * its listeners end once the map is left.
 */
import assert from 'node:assert/strict';
import { journey } from './journey';
import { goBack, openLiveMap, shown } from './steps';
import { eventually, holdRequests, letPass } from './waiting';
import { seededId } from './world';

const SLOW = seededId('onTheWay');
const NEXT = seededId('inProgress');

journey(
  'A slow booking is left for another, and nothing listens on',
  {},
  async ({ page, open }) => {
    const listening = new Set<string>();
    page.on('websocket', (socket) =>
      socket.on('framesent', ({ payload }) => {
        // A frame with "q" starts listening to a path and one with "n" ends it. Other frames match
        // neither, so path stays undefined and the set is untouched.
        const [, action, path] = /"a":"([qn])","b":\{"p":"([^"]+)"/.exec(String(payload)) ?? [];
        if (path && action === 'q') listening.add(path);
        else if (path) listening.delete(path);
      }),
    );
    await open();
    const nodes = () => [...listening].filter((path) => /\/(bookings|drivers)\//.test(path));
    const until = (count: number) => eventually(() => nodes().length, count);

    const { release } = await holdRequests(page, `/bookings/${SLOW}`);
    await openLiveMap(page, SLOW);
    await page.getByTestId('booking_placeholder').waitFor();
    await goBack(page);
    await page.getByTestId('booking_placeholder').waitFor({ state: 'detached' });

    await openLiveMap(page, NEXT);
    await shown(page, new RegExp(String(NEXT))).waitFor();
    await release();
    // Nothing announces that a late answer was ignored, so it gets time to do harm before the
    // checks.
    await letPass(page, 300);
    await shown(page, new RegExp(String(NEXT))).waitFor();
    assert.equal(await page.getByText(String(SLOW)).count(), 0);

    // The booking and its driver.
    await until(2);
    await goBack(page);
    await until(0);
  },
);
