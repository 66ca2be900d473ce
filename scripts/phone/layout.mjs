// Lays the app's views out with the phones' own engine, set up as React Native sets it up.
import Yoga from 'yoga-layout';
import { breakText, lookOf } from './text.mjs';

const upper = (name) => name[0].toUpperCase() + name.slice(1);
/**
 * Only the first hyphen is replaced, which is enough for values of two words: "space-between" for
 * JUSTIFY gives `JUSTIFY_SPACE_BETWEEN`. "nowrap" has no hyphen to split it, so it is spelled out.
 */
const constant = (kind, value) =>
  Yoga[`${kind}_${value === 'nowrap' ? 'NO_WRAP' : value.replace('-', '_').toUpperCase()}`];
/** "auto" and percentages stay texts. */
const size = (value) => (Number.isNaN(Number(value)) ? value : Number(value));

/** Hands each of the native side's style properties to the engine. */
const SETTERS = {
  // "16/9" gives 16 / 9, and a plain 1.5 is divided by 1. "auto" becomes NaN, which `||` turns
  // into undefined, so that no ratio is set.
  aspectRatio: (yoga, value) => {
    const [width, height = 1] = String(value).split('/').map(Number);
    yoga.setAspectRatio(width / height || undefined);
  },
  position: (yoga, value) => yoga.setPositionType(constant('POSITION_TYPE', value)),
  gap: (yoga, value) => yoga.setGap(Yoga.GUTTER_ALL, size(value)),
  rowGap: (yoga, value) => yoga.setGap(Yoga.GUTTER_ROW, size(value)),
  columnGap: (yoga, value) => yoga.setGap(Yoga.GUTTER_COLUMN, size(value)),
};
const CONSTANTS = {
  alignContent: 'ALIGN',
  alignItems: 'ALIGN',
  alignSelf: 'ALIGN',
  display: 'DISPLAY',
  flexDirection: 'FLEX_DIRECTION',
  flexWrap: 'WRAP',
  justifyContent: 'JUSTIFY',
  overflow: 'OVERFLOW',
};
// For example, `flexDirection: 'row-reverse'` ends as
// `setFlexDirection(Yoga.FLEX_DIRECTION_ROW_REVERSE)`. The key has to match the setter's name,
// which is why `position` has its own entry above.
for (const [name, kind] of Object.entries(CONSTANTS)) {
  SETTERS[name] = (yoga, value) => yoga[`set${upper(name)}`](constant(kind, value));
}
const SIZES = ['width', 'height', 'minWidth', 'minHeight', 'maxWidth', 'maxHeight'];
for (const name of ['flex', 'flexGrow', 'flexShrink', 'flexBasis', ...SIZES]) {
  SETTERS[name] = (yoga, value) => yoga[`set${upper(name)}`](size(value));
}
const SIDES = ['Left', 'Top', 'Right', 'Bottom', 'Start', 'End', 'Horizontal', 'Vertical'];
// The empty side stands for all edges and gives `margin`, `padding`, `borderWidth` and `inset`;
// "Left" gives `marginLeft`, `paddingLeft`, `borderLeftWidth` and `left`. The engine keeps a value
// for each edge and lets the narrower one win, so the order of the props doesn't matter.
for (const side of ['', ...SIDES]) {
  const edge = Yoga[`EDGE_${side.toUpperCase() || 'ALL'}`];
  SETTERS[`margin${side}`] = (yoga, value) => yoga.setMargin(edge, size(value));
  SETTERS[`padding${side}`] = (yoga, value) => yoga.setPadding(edge, size(value));
  SETTERS[`border${side}Width`] = (yoga, value) => yoga.setBorder(edge, size(value));
  SETTERS[side.toLowerCase() || 'inset'] = (yoga, value) => yoga.setPosition(edge, size(value));
}

/** Views whose native side says how big they are. */
const OWN_SIZES = {
  AndroidSwitch: { width: 46, height: 27 },
  Switch: { width: 53, height: 31 },
  RNDateTimePicker: { width: 320, height: 216 },
};
/** Android's theme keeps this much free around what is typed. */
const TYPED = { Left: 4, Right: 4, Top: 10, Bottom: 11 };

const isInput = ({ name }) => /TextInput/.test(name);
const holdsText = (node) => node.name === 'RCTText' || isInput(node);

/** The texts in a text, each as it looks. An empty one is as high as a line. */
const runsOf = ({ props, children }, outer) => {
  // A nested text starts from the look of the text around it and changes only what its own props
  // name.
  const look = lookOf(props, outer);
  if (!children.length) return [{ text: '', look }];
  return children.flatMap((child) =>
    child.name === 'RCTRawText' ? { text: child.props.text, look } : runsOf(child, look),
  );
};

/**
 * Keeps one engine node per view, found by its tag, from one update to the next, so that only what
 * has changed is laid out again. The engine's nodes aren't garbage collected: whoever creates a
 * layout has to call `free` in the end, and nothing else after it.
 */
export const createLayout = ({ isIOS, window, insets }) => {
  const { width, height, scale, fontScale } = window;
  const config = Yoga.Config.create();
  config.setErrata(Yoga.ERRATA_ALL);
  // Edges are rounded to whole pixels: with a scale of 3, to thirds of a point.
  config.setPointScaleFactor(scale);
  const views = new Map();
  const root = { yoga: Yoga.Node.create(config), children: [] };

  /** The customer's own letter size, as far as a text follows it. */
  const grow = (runs, { allowFontScaling = true, maxFontSizeMultiplier }) => {
    // With a `fontScale` of 2 and a multiplier of 1.5, a size of 16 becomes 24. A multiplier of 0
    // or null sets no limit.
    const times = allowFontScaling ? Math.min(fontScale, maxFontSizeMultiplier || Infinity) : 1;
    return runs.map(({ text, look }) => ({
      text,
      look: {
        ...look,
        fontSize: times * look.fontSize,
        lineHeight: look.lineHeight && times * look.lineHeight,
      },
    }));
  };

  /** The lines of a text or field that has this much room. */
  const linesIn = (node, room) => {
    const { props } = node;
    if (isInput(node)) {
      // An empty field without a placeholder is measured with a space, so that it still gets the
      // height of a line.
      const run = { text: props.text || props.placeholder || ' ', look: lookOf(props) };
      const own = { room: props.multiline ? room : Infinity, isIOS, scale };
      return breakText(grow([run], props), own);
    }
    const { numberOfLines, ellipsizeMode, adjustsFontSizeToFit, minimumFontScale = 0.3 } = props;
    const limits = { room, most: numberOfLines || Infinity, ellipsizeMode, isIOS, scale };
    const runs = grow(runsOf(node), props);
    let lines = breakText(runs, limits);
    const least = adjustsFontSizeToFit ? minimumFontScale : 1;
    // Tries 95%, 90% and so on of the full size until the text fits or `least` is passed. Each try
    // starts from the full-sized runs, so the steps don't multiply, and line heights stay as they
    // are. Without `adjustsFontSizeToFit`, `least` is 1 and the loop never starts. If no size
    // fits, the last try is returned, still cut.
    for (let part = 0.95; lines.isCut && part >= least; part -= 0.05) {
      const smaller = ({ fontSize, ...look }) => ({ ...look, fontSize: part * fontSize });
      lines = breakText(
        runs.map(({ text, look }) => ({ text, look: smaller(look) })),
        limits,
      );
    }
    return lines;
  };

  // A text 120 wide in a room of 100 gets 100 under "at most"; in a room of 200 it keeps its 120,
  // but gets 200 under "exactly".
  const within = (own, room, mode) => {
    if (mode === Yoga.MEASURE_MODE_EXACTLY) return room;
    return mode === Yoga.MEASURE_MODE_AT_MOST ? Math.min(own, room) : own;
  };
  const measure = (node, room, mode, roomAbove, modeAbove) => {
    // In this mode the engine gives no usable number as room, so the text is broken as if there
    // were no limit.
    const isOpen = mode === Yoga.MEASURE_MODE_UNDEFINED;
    const own = OWN_SIZES[node.name] ?? linesIn(node, isOpen ? Infinity : room);
    return {
      width: within(own.width, room, mode),
      height: within(own.height, roomAbove, modeAbove),
    };
  };

  const style = (yoga, name, props) => {
    // The free space is set only on sides for which the props say nothing, since a value for one
    // edge would win over `paddingHorizontal` or `padding`. With `paddingVertical: 8`, top and
    // bottom follow the 8, while left and right still get 4.
    for (const [side, free] of Object.entries(name === 'AndroidTextInput' ? TYPED : {})) {
      const axis = side === 'Left' || side === 'Right' ? 'Horizontal' : 'Vertical';
      const own = props[`padding${side}`] ?? props[`padding${axis}`] ?? props.padding;
      if (own == null) SETTERS[`padding${side}`](yoga, free);
    }
    for (const [key, value] of Object.entries(props)) {
      if (value != null) SETTERS[key]?.(yoga, value);
    }
    // Comes after the props, because it replaces the padding they have set with the sum: a
    // `paddingTop` of 10 and an inset of 47 give 57. An edge that is "off" keeps its own padding
    // alone.
    if (name === 'RNCSafeAreaView') {
      for (const [edge, mode] of Object.entries(props.edges ?? {})) {
        const own = props[`padding${upper(edge)}`] ?? props.padding ?? 0;
        SETTERS[`padding${upper(edge)}`](yoga, own + (mode === 'off' ? 0 : insets[edge]));
      }
    }
    if (name === 'ModalHostView') {
      yoga.setPositionType(Yoga.POSITION_TYPE_ABSOLUTE);
      yoga.setWidth(width);
      yoga.setHeight(height);
    }
  };
  // The style is built on a new node and copied as a whole, so that a property missing from the
  // new props falls back to its default instead of staying behind. What an animation has moved
  // wins over the props.
  const restyle = ({ node, moved, yoga }) => {
    const styled = Yoga.Node.create(config);
    style(styled, node.name, { ...node.props, ...moved });
    yoga.copyStyle(styled);
    styled.free();
  };

  const forget = (view) => {
    view.children.forEach(forget);
    views.delete(view.node.tag);
    view.yoga.free();
  };
  const hold = (view, children) => {
    const before = view.children;
    // The same children in the same order leave the engine's node untouched, and with it the
    // layout it has cached.
    if (children.length === before.length && children.every((one, at) => one === before[at])) {
      return;
    }
    // The engine takes no child that still has a parent, so all are detached before any is
    // inserted. From [A, B] to [B, C], both are removed, A is freed with all below it, then B and
    // C go in.
    for (const child of before) view.yoga.removeChild(child.yoga);
    const staying = new Set(children);
    for (const child of before) if (!staying.has(child)) forget(child);
    for (const [at, child] of children.entries()) {
      child.parent = view;
      view.yoga.insertChild(child.yoga, at);
    }
    view.children = children;
  };

  /** What React has left alone is the same object as before. */
  const keep = (node) => {
    const view = views.get(node.tag) ?? { yoga: Yoga.Node.create(config), children: [] };
    const before = view.node;
    // An unchanged node ends the walk here, with everything below it. This relies on nodes being
    // replaced by clones, not changed in place, once they are drawn.
    if (before === node) return view;
    // Has to be set before `restyle`, which reads the node from the view.
    view.node = node;
    views.set(node.tag, view);
    if (before?.props !== node.props) restyle(view);
    // These are leaves to the engine, which allows no children beside a measure function; nested
    // texts therefore get no view of their own. The function reads `view.node` when it is called,
    // so it is set once and later nodes only mark the cached size as outdated.
    if (holdsText(node) || OWN_SIZES[node.name]) {
      if (before) view.yoga.markDirty();
      else view.yoga.setMeasureFunc((...room) => measure(view.node, ...room));
    } else if (!/SvgView/.test(node.name)) hold(view, node.children.map(keep));
    return view;
  };

  // Where the engine has computed nothing new, the whole branch keeps its frames. Elsewhere the
  // frame is a new object, even with equal numbers, and the screen recognises news by that.
  // Positions are relative to the parent.
  const place = (view) => {
    if (!view.yoga.hasNewLayout()) return;
    view.yoga.markLayoutSeen();
    const { left, top, width, height } = view.yoga.getComputedLayout();
    view.frame = { x: left, y: top, width, height };
    view.children.forEach(place);
  };
  const settle = () => {
    root.yoga.calculateLayout(width, height, Yoga.DIRECTION_LTR);
    place(root);
  };
  root.yoga.setWidth(width);
  root.yoga.setHeight(height);

  return {
    views,
    linesIn,
    /** Where a view lies in the window, and how big it is. */
    boxOf: ({ tag }) => {
      const view = views.get(tag);
      // Nested texts and the contents of an SVG have no view, and are answered with zeros.
      if (!view) return [0, 0, 0, 0];
      let { x, y } = view.frame;
      // A view at 10, 5 in a parent at 20, 100 lies at 30, 105.
      for (let { parent } = view; parent; parent = parent.parent) {
        x += parent.frame.x;
        y += parent.frame.y;
      }
      return [x, y, view.frame.width, view.frame.height];
    },
    // `nodes` has to be the whole tree: views that are no longer in it are freed.
    update: (nodes) => {
      hold(root, nodes.map(keep));
      settle();
    },
    /** What an animation has changed outlasts what React says later. */
    move: (changes) => {
      for (const { shadowNodeWrapper, updates } of changes) {
        const view = views.get(shadowNodeWrapper.tag);
        if (!view) continue;
        // Merged even if nothing here concerns the layout, such as an opacity; only names with a
        // setter call for a new style.
        view.moved = { ...view.moved, ...updates };
        if (Object.keys(updates).some((name) => name in SETTERS)) restyle(view);
      }
      settle();
    },
    free: () => {
      // The views go first, then the root, and last the config that their nodes were created with.
      hold(root, []);
      root.yoga.free();
      config.free();
    },
  };
};
