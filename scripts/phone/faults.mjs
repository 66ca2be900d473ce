// What is wrong on a screen, and needs no eye to be seen.
import { lookAt, shownIn } from './draw.mjs';

/** Points that a finger needs, and that a rounded size may be off. */
const FINGER = 24;
const SLACK = 1;

const slopOf = ({ hitSlop = 0 }) =>
  typeof hitSlop === 'number' ? 2 * hitSlop : (hitSlop.top ?? 0) + (hitSlop.bottom ?? 0);

const movedDown = ({ transform }) =>
  (Array.isArray(transform) ? transform : [])
    .map(({ translateY }) => (typeof translateY === 'number' ? translateY : 0))
    .reduce((all, one) => all + one, 0);

/**
 * What of a screen can't be read or pressed. Only from top to bottom is it looked at: much is meant to
 * go on beyond the sides.
 */
export const findFaults = (nodes, views, { height, safe, textOf, isButton }) => {
  const faults = new Set();
  const window = { top: 0, from: 0, to: height, isFixed: true };

  const look = (node, outer) => {
    const shown = lookAt(node, views);
    if (!shown) return;
    const { frame, props } = shown;
    const top = outer.top + frame.y + movedDown(props);
    const bottom = top + frame.height;
    const isSeen = top < outer.to - SLACK && bottom > outer.from + SLACK;
    const isText = node.name === 'RCTText' && textOf(node).trim();
    const isPressable = isButton(node) && props.accessible !== false;

    const tell = (fault) => faults.add(`"${textOf(node) || props.testID}" ${fault}`);
    if (isSeen && (isText || isPressable)) {
      const middle = (top + bottom) / 2;
      const [first, last] = isText ? [top + SLACK, bottom - SLACK] : [middle, middle];
      if (outer.isFixed && (first < safe.from || last > safe.to))
        tell("lies under the phone's bars");
      if (top < outer.from - SLACK || bottom > outer.to + SLACK) tell('is cut');
      const room = Math.round(frame.height + slopOf(props));
      if (isPressable && room < FINGER) tell(`is ${room} points high to the touch`);
    }

    const inner = node.name === 'ModalHostView' ? { ...window } : { ...outer, top };
    if (/hidden|scroll/.test(props.overflow)) {
      inner.from = Math.max(outer.from, top);
      inner.to = Math.min(outer.to, bottom);
    }
    // The rest of what is higher than its scroll view comes by scrolling.
    const isHigher = ({ tag }) => views.get(tag)?.frame.height > frame.height + SLACK;
    if (/ScrollView$/.test(node.name) && node.children.some(isHigher)) {
      Object.assign(inner, { from: -Infinity, to: Infinity, isFixed: false });
    }
    for (const child of shownIn(node)) look(child, inner);
  };
  for (const node of nodes) look(node, window);
  return [...faults];
};
