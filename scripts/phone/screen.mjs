export const WINDOW = { width: 390, height: 844, scale: 3, fontScale: 1 };
const SAFE_AREA = {
  insets: { top: 47, right: 0, bottom: 34, left: 0 },
  frame: { x: 0, y: 0, width: WINDOW.width, height: WINDOW.height },
};
/** Nothing is really laid out: a view that states no height gets this one, or all when it flexes. */
const ROW = 60;

const sizeOf = ({ width, height, flex }) => ({
  width: typeof width === 'number' ? width : WINDOW.width,
  height: typeof height === 'number' ? height : flex ? WINDOW.height : ROW,
});

const textOf = ({ props, children }) => props.text ?? children.map(textOf).join('');

/** By its test id, the name of its native view, how its text begins, or its picture's address. */
const isCalled = (node, name) =>
  node.props.testID === name ||
  node.name === name ||
  [node.props.source].flat().some((source) => source?.uri?.includes(name)) ||
  (node.name === 'RCTText' && textOf(node).startsWith(name));

/** The way down to the last such node: later ones lie on top. */
const pathTo = (nodes, name) => {
  for (const node of nodes.toReversed()) {
    if (node.props.display === 'none') continue;
    const below = isCalled(node, name) ? [] : pathTo(node.children, name);
    if (below) return [node, ...below];
  }
};

const handlersOf = (node) => node.handle.stateNode?.canonical?.currentProps ?? {};

const isButton = (node) => handlersOf(node).onClick;
const buttonIn = (node) => (isButton(node) ? node : node.children.map(buttonIn).find(Boolean));

/** The native side of the renderer: keeps what would stand on the screen, and sends its events. */
export const createScreen = (later, onDrawn, onFault) => {
  let drawn = [];
  let fresh = [];
  let dispatch;
  let toast = '';
  const send = (node, event, values = {}) =>
    dispatch(node.handle, event, { target: node.tag, ...values });

  const welcome = (node) => {
    const { onLayout, onMapReady, onInsetsChange } = handlersOf(node);
    if (onLayout) send(node, 'topLayout', { layout: { x: 0, y: 0, ...sizeOf(node.props) } });
    if (onInsetsChange) send(node, 'topInsetsChange', SAFE_AREA);
    if (onMapReady) send(node, 'topMapReady');
  };

  const manager = {
    registerEventHandler: (handler) => {
      dispatch = handler;
    },
    createNode: (tag, name, _root, props, handle) => {
      const node = { tag, name, props: props ?? {}, handle, children: [] };
      fresh.push(node);
      return node;
    },
    cloneNode: (node) => ({ ...node }),
    cloneNodeWithNewChildren: (node, children = []) => ({ ...node, children }),
    cloneNodeWithNewProps: (node, props) => ({ ...node, props: { ...node.props, ...props } }),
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
      const created = fresh;
      fresh = [];
      if (created.length) later(() => created.forEach(welcome));
      onDrawn();
    },
  };

  const texts = (nodes = drawn) =>
    nodes.flatMap((node) => (node.name === 'RCTText' ? textOf(node) : texts(node.children)));

  return {
    manager,
    texts,
    shows: (name) => toast.startsWith(name) || Boolean(pathTo(drawn, name)),
    offers: (name) =>
      pathTo(drawn, name)?.every(({ props }) => !props.accessibilityState?.disabled) ?? false,
    /** Android's own, which is no view of the app. */
    toast: (text) => {
      toast = text;
      onDrawn();
    },
    tap: (name) => {
      const path = pathTo(drawn, name);
      const button = path.findLast(isButton) ?? buttonIn(path.at(-1));
      if (!button) throw new Error(`"${name}" can't be pressed`);
      send(button, 'topClick');
    },
    type: (name, text) => {
      const field = pathTo(drawn, name).at(-1);
      send(field, 'topFocus');
      send(field, 'topChange', { text, eventCount: (field.props.mostRecentEventCount ?? 0) + 1 });
    },
  };
};
