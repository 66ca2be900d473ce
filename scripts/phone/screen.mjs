/*
 * Builds the trees of plain nodes that React asks for, has them laid out, and sends events back to
 * React's handlers. Changes arrive through `manager`: nodes are created or cloned, gathered in a
 * set, and take effect together in `completeRoot`, which replaces `drawn`. Lookups, taps and
 * drawing read that last complete tree, while sizes and places come from the layout. React has to
 * register its event handler before anything is sent, and `close` ends the use of the layout.
 */
import { drawScreen } from './draw.mjs';
import { findFaults } from './faults.mjs';
import { wordingsOf } from './language.mjs';
import { createLayout } from './layout.mjs';

const [width, height] = (process.env.PHONE_SIZE ?? '390x844').split('x').map(Number);
const fontScale = Number(process.env.PHONE_LETTERS ?? 1);
export const WINDOW = { width, height, scale: 3, fontScale };
const SAFE_AREA = {
  insets: { top: height > 700 ? 47 : 20, right: 0, bottom: height > 700 ? 34 : 0, left: 0 },
  frame: { x: 0, y: 0, width, height },
};

/**
 * A `text` of its own wins, even an empty one; otherwise the nested texts are joined, so "Hello "
 * with "Budi" inside reads "Hello Budi".
 */
const textOf = ({ props, children }) => props.text ?? children.map(textOf).join('');

const reads = (text, name) => wordingsOf(name).some((start) => text.startsWith(start));

/** By its test id, the name of its native view, how its text begins, or its picture's address. */
const isCalled = (node, name) =>
  node.props.testID === name ||
  node.name === name ||
  [node.props.source].flat().some((source) => source?.uri?.includes(name)) ||
  (node.name === 'RCTText' && reads(textOf(node), name));

/** The way down to the last such node: later ones lie on top. */
const pathTo = (nodes, name) => {
  // Hidden branches are skipped. A match returns an empty rest, which is still truthy, and each
  // level puts itself in front: the result runs from the root to the node. Without a match it is
  // undefined.
  for (const node of nodes.toReversed()) {
    if (node.props.display === 'none') continue;
    const below = isCalled(node, name) ? [] : pathTo(node.children, name);
    if (below) return [node, ...below];
  }
};

/**
 * Read from React's own instance at the time of the call, so that an event meets the latest
 * handlers.
 */
const handlersOf = (node) => node.handle.stateNode?.canonical?.currentProps ?? {};

const isButton = (node) => handlersOf(node).onClick;
const buttonIn = (node) => (isButton(node) ? node : node.children.map(buttonIn).find(Boolean));

/** By this the animations' library knows a native object. */
const NATIVE = 'REANIMATED_MAGIC_KEY';

/** The native side of the renderer: keeps what would stand on the screen, and sends its events. */
export const createScreen = ({ isIOS, clock, onDrawn, onFault }) => {
  const layout = createLayout({ isIOS, window: WINDOW, insets: SAFE_AREA.insets });
  let drawn = [];
  // Nodes created since the last complete tree, which haven't been welcomed yet.
  let fresh = [];
  let dispatch;
  let toast = '';
  const send = (node, event, values = {}) =>
    dispatch(node.handle, event, { target: node.tag, ...values });

  const welcome = (node) => {
    const { onMapReady, onInsetsChange } = handlersOf(node);
    if (onInsetsChange) send(node, 'topInsetsChange', SAFE_AREA);
    if (onMapReady) send(node, 'topMapReady');
  };
  const tellSizes = () => {
    // Compares objects, not numbers: the layout makes a new frame whenever it has placed a view
    // again.
    const isNews = ({ node, frame, told }) => frame !== told && handlersOf(node).onLayout;
    for (const view of clock.aside(() => [...layout.views.values()].filter(isNews))) {
      // Noted before the event goes out: if the handler causes another layout, the newer frame
      // still counts as news.
      view.told = view.frame;
      send(view.node, 'topLayout', { layout: view.frame });
    }
  };

  const manager = {
    registerEventHandler: (handler) => {
      dispatch = handler;
    },
    createNode: (tag, name, _root, props, handle) => {
      const node = { tag, name, props: props ?? {}, handle, children: [], [NATIVE]: true };
      fresh.push(node);
      return node;
    },
    cloneNode: (node) => ({ ...node }),
    // The new array matters: React may append to the clone, and the old node's children must stay
    // as they were.
    cloneNodeWithNewChildren: (node, children = []) => ({ ...node, children }),
    // React names only the props that have changed, and a removed one comes as null, which the
    // layout skips.
    cloneNodeWithNewProps: (node, props) => ({ ...node, props: { ...node.props, ...props } }),
    // Called with either the props alone or the children and the props, so the props are always
    // last.
    cloneNodeWithNewChildrenAndProps: (node, ...rest) => ({
      ...node,
      children: rest.length > 1 ? rest[0] : [],
      props: { ...node.props, ...rest.at(-1) },
    }),
    createChildSet: () => [],
    appendChild: (parent, child) => {
      // A browser shows such a text. A phone leaves it out.
      if (child.name === 'RCTRawText' && child.props.text && !/Text/.test(parent.name)) {
        onFault(`"${child.props.text}" stands outside a Text`);
      }
      parent.children.push(child);
      return parent;
    },
    appendChildToSet: (set, child) => set.push(child),
    completeRoot: (_root, nodes) => {
      drawn = nodes;
      clock.aside(() => layout.update(nodes));
      // Taken out before the callback runs, so that nodes of a later render wait for their own
      // tree.
      const created = fresh;
      fresh = [];
      clock.soon(() => {
        created.forEach(welcome);
        tellSizes();
      });
      onDrawn();
    },
  };

  const texts = (nodes = drawn) =>
    nodes.flatMap((node) => (node.name === 'RCTText' ? textOf(node) : texts(node.children)));

  return {
    manager,
    /** Answers the app's questions about where its views are. */
    measuring: {
      // The position in the parent is answered as 0, 0; the place in the window comes last.
      measure: (node, answer) => {
        const [x, y, width, height] = layout.boxOf(node);
        answer(0, 0, width, height, x, y);
      },
      measureInWindow: (node, answer) => answer(...layout.boxOf(node)),
      measureLayout: (node, from, _fail, answer) => {
        const [x, y, width, height] = layout.boxOf(node);
        const [left, top] = layout.boxOf(from);
        answer(x - left, y - top, width, height);
      },
    },
    move: (changes) => {
      layout.move(changes);
      clock.soon(tellSizes);
    },
    draw: (load) => drawScreen(drawn, layout, { ...WINDOW, isIOS }, load),
    faults: () => {
      const { top, bottom } = SAFE_AREA.insets;
      // With a height of 844, the safe part runs from 47 to 810.
      const safe = { from: top, to: height - bottom };
      return findFaults(drawn, layout.views, { height, safe, textOf, isButton });
    },
    close: layout.free,
    texts,
    shows: (name) => reads(toast, name) || Boolean(pathTo(drawn, name)),
    // One disabled node on the way down is enough for a no, and so is a name that isn't found.
    offers: (name) =>
      pathTo(drawn, name)?.every(({ props }) => !props.accessibilityState?.disabled) ?? false,
    /** Android's own, which is no view of the app. */
    toast: (text) => {
      // Stays until the next toast replaces it, and `shows` finds it until then.
      toast = text;
      onDrawn();
    },
    tap: (name) => {
      const path = pathTo(drawn, name);
      // The nearest button at or above the named node is pressed, as when a label is touched;
      // failing that, the first one inside it. The name has to be on the screen, and whether the
      // button is disabled isn't looked at here.
      const button = path.findLast(isButton) ?? buttonIn(path.at(-1));
      if (!button) throw new Error(`"${name}" can't be pressed`);
      send(button, 'topClick');
    },
    type: (name, text) => {
      const field = pathTo(drawn, name).at(-1);
      send(field, 'topFocus');
      // Replaces the whole text. The count is one above the last that the field knows, so 4 is
      // followed by 5, and a new field starts with 1.
      send(field, 'topChange', { text, eventCount: (field.props.mostRecentEventCount ?? 0) + 1 });
    },
  };
};
