// Draws the views of a phone's screen, each where the layout has put it.
import { createCanvas, loadImage, Path2D } from '@napi-rs/canvas';
import { FONTS } from '../../common_module/src/ui/fonts.ts';

/**
 * Pixels for each point, across and down. The layout and nearly all drawing count in points, as
 * the brush is scaled once in `drawScreen`.
 */
const SCALE = 2;
/** Stands for a picture that isn't there. */
const GREY = '#d9dde3';
const MAP = '#e6efe6';
/** The map places its markers, and the keyboard has a bar of its own. */
const ELSEWHERE = /Marker$|InputAccessoryView/;

/** The native side gets colours as numbers: a byte each for alpha, red, green and blue. */
const colourOf = (value) => {
  // Names, other texts and undefined pass unchanged, so callers can add a colour of their own with
  // `??`.
  if (typeof value !== 'number') return value;
  // For example, 0xFF336699 gives 255, 51, 102 and 153, so rgba(51,102,153,1). `>>>` also copes
  // with numbers that arrive as negative.
  const [alpha, red, green, blue] = [24, 16, 8, 0].map((from) => (value >>> from) & 255);
  return `rgba(${red},${green},${blue},${alpha / 255})`;
};
/** Percentages are parts of a `whole`. */
const lengthOf = (value, whole) =>
  typeof value === 'string' ? (Number.parseFloat(value) / 100) * whole : value;

/**
 * Leaves the path on the brush for the caller to fill, stroke or clip. A radius is held to half
 * the shorter side, and the inset shrinks it with the box: 100 by 40 with radius 30 and inset 1
 * gives 98 by 38 with radius 19.
 */
const outline = (brush, props, { width, height }, inset = 0) => {
  const most = Math.min(width, height) / 2;
  const radii = ['TopLeft', 'TopRight', 'BottomRight', 'BottomLeft'].map((corner) => {
    const radius = lengthOf(props[`border${corner}Radius`] ?? props.borderRadius ?? 0, width);
    return Math.max(Math.min(radius, most) - inset, 0);
  });
  const [inWidth, inHeight] = [width, height].map((one) => Math.max(one - 2 * inset, 0));
  brush.beginPath();
  brush.roundRect(inset, inset, inWidth, inHeight, radii);
};

const drawBox = (brush, props, frame) => {
  const { width, height } = frame;
  // A shadow is cast by the background's fill, so a box without a background has none. The
  // `restore` below keeps the shadow off the border and the content.
  if (props.backgroundColor) {
    brush.save();
    if (props.elevation || props.shadowOpacity) {
      brush.shadowColor = `rgba(0,0,0,${props.shadowOpacity ?? 0.25})`;
      // A canvas doesn't scale shadows with the brush, so the blur and the offset are turned into
      // pixels here.
      brush.shadowBlur = SCALE * (props.shadowRadius ?? props.elevation);
      brush.shadowOffsetY = SCALE * (props.shadowOffset?.height ?? props.elevation / 2);
    }
    brush.fillStyle = colourOf(props.backgroundColor);
    outline(brush, props, frame);
    brush.fill();
    brush.restore();
  }
  const sides = ['Top', 'Right', 'Bottom', 'Left'].map((side) => ({
    thick: props[`border${side}Width`] ?? props.borderWidth ?? 0,
    colour: colourOf(props[`border${side}Color`] ?? props.borderColor) ?? '#000',
  }));
  const [top, right, bottom, left] = sides;
  // Only an even border can follow the round corners, in the top side's colour. A stroke lies half
  // on each side of its path, so the path moves in by half the thickness. Uneven borders are drawn
  // as straight strips instead.
  if (top.thick && sides.every(({ thick }) => thick === top.thick)) {
    brush.strokeStyle = top.colour;
    brush.lineWidth = top.thick;
    brush.setLineDash(props.borderStyle === 'dashed' ? [4, 3] : []);
    outline(brush, props, frame, top.thick / 2);
    brush.stroke();
    return;
  }
  const fill = ({ thick, colour }, x, y, ...size) => {
    if (!thick) return;
    brush.fillStyle = colour;
    brush.fillRect(x, y, ...size);
  };
  fill(top, 0, 0, width, top.thick);
  fill(right, width - right.thick, 0, right.thick, height);
  fill(bottom, 0, height - bottom.thick, width, bottom.thick);
  fill(left, 0, 0, left.thick, height);
};

const drawText = (brush, { name, props, children }, { width, height }, linesIn) => {
  const free = (side, axis) =>
    props[`padding${side}`] ?? props[`padding${axis}`] ?? props.padding ?? 0;
  // The closest name wins: `paddingLeft`, then `paddingHorizontal`, then `padding`.
  const left = free('Left', 'Horizontal');
  const room = width - left - free('Right', 'Horizontal');
  const { lines, height: needed } = linesIn({ name, props, children }, room);
  const isField = name !== 'RCTText';
  // A field of one line has its text in the middle: with a height of 48 and 20 needed, it starts
  // at 14. Other texts start below their top padding.
  const top = isField && !props.multiline ? (height - needed) / 2 : free('Top', 'Vertical');
  // In a field without text this colour goes before each piece's own. It is false elsewhere, so
  // that the pieces keep theirs.
  const hint = isField && !props.text && (colourOf(props.placeholderTextColor) ?? '#999');
  for (const line of lines) {
    const rest = room - line.width;
    // With a room of 200 and a line of 140, centred text starts 30 points in and right-aligned
    // text 60. Any other alignment, or none, starts at the left.
    let x = left + ({ center: rest / 2, right: rest }[props.textAlign] ?? 0);
    const y = top + line.baseline;
    for (const { text, look, font, width: length } of line.pieces) {
      brush.font = font;
      brush.letterSpacing = `${look.letterSpacing ?? 0}px`;
      brush.fillStyle = hint || (colourOf(look.color) ?? '#000');
      brush.fillText(text, x, y);
      // Two separate tests, since one value can ask for both lines. A missing value matches
      // neither.
      if (/underline/.test(look.textDecorationLine)) brush.fillRect(x, y + 2, length, 1);
      if (/through/.test(look.textDecorationLine)) {
        brush.fillRect(x, y - look.fontSize / 3, length, 1);
      }
      x += length;
    }
  }
};

/**
 * Names that aren't here, such as groups, leave the path empty, and `drawShape` goes on to their
 * children. Sizes may come as texts, which is why they pass through `Number`.
 */
const SHAPES = {
  RNSVGPath: (path, { d }) => path.addPath(new Path2D(d)),
  RNSVGRect: (path, { x = 0, y = 0, width, height, rx = 0 }) =>
    path.roundRect(...[x, y, width, height, rx].map(Number)),
  RNSVGCircle: (path, { cx = 0, cy = 0, r }) =>
    path.arc(...[cx, cy, r].map(Number), 0, 2 * Math.PI),
  RNSVGLine: (path, { x1, y1, x2, y2 }) => path.addPath(new Path2D(`M${x1} ${y1}L${x2} ${y2}`)),
};
/** The numbers on badges and pins. */
const drawLabel = (brush, { x, y, font }, children) => {
  brush.font = `${font.fontWeight ?? 400} ${font.fontSize}px ${FONTS.REGULAR}`;
  brush.textAlign = font.textAnchor === 'middle' ? 'center' : 'left';
  brush.fillText(children.map(({ props }) => props.content ?? '').join(''), ...[x, y].map(Number));
};
const INK = [
  ...['fill', 'fillOpacity', 'fillRule', 'stroke', 'strokeOpacity', 'strokeWidth'],
  ...['strokeDasharray', 'strokeLinecap', 'strokeLinejoin'],
];

/** A shape is inked like the group around it, but for what it names itself. */
const drawShape = (brush, { name, props, children }, outer = {}) => {
  // These only serve other shapes and would show as stray ones. A shape with a mask is left out
  // whole, with its children.
  if (/Defs|ClipPath|Mask/.test(name) || props.mask) return;
  const ink = { ...outer };
  for (const key of INK) {
    // `propList` names what the shape sets itself. The rest stays as the group has it: in a group
    // with a red stroke, a path that names only `fill` keeps that stroke. The outermost shape has
    // nothing to inherit, so it takes all its own values.
    if (props.propList?.includes(key) || !(key in ink)) ink[key] = props[key];
  }
  brush.save();
  if (props.matrix) brush.transform(...props.matrix);
  // Multiplied, not set, so that opacities add up through the levels: a half within a half shows
  // at a quarter.
  brush.globalAlpha *= props.opacity ?? 1;
  const path = new Path2D();
  SHAPES[name]?.(path, props);
  if (ink.fill && ink.fillOpacity !== 0) {
    // A fill that brings no plain colour, such as a reference to a gradient, is shown in grey.
    brush.fillStyle = colourOf(ink.fill.payload) ?? GREY;
    brush.fill(path, ink.fillRule === 0 ? 'evenodd' : 'nonzero');
    // The label uses the fill colour that was just set, so a text without a fill isn't drawn.
    if (name === 'RNSVGText') drawLabel(brush, props, children);
  }
  if (ink.stroke && ink.strokeOpacity !== 0) {
    brush.strokeStyle = colourOf(ink.stroke.payload) ?? GREY;
    brush.setLineDash((ink.strokeDasharray ?? []).map(Number));
    brush.lineWidth = Number(ink.strokeWidth ?? 1);
    brush.lineCap = ['butt', 'round', 'square'][ink.strokeLinecap ?? 0];
    brush.lineJoin = ['miter', 'round', 'bevel'][ink.strokeLinejoin ?? 0];
    brush.stroke(path);
  }
  // Before `restore`, so that the children keep this shape's matrix and opacity.
  for (const child of children) drawShape(brush, child, ink);
  brush.restore();
};

/**
 * The clip and the scale stay on the brush, so the caller has to save it before and restore it
 * after.
 */
const drawSvg = (brush, { props, children }, { width, height }) => {
  const { minX, minY, vbWidth, vbHeight } = props;
  brush.beginPath();
  brush.rect(0, 0, width, height);
  brush.clip();
  if (vbWidth) {
    // The smaller ratio keeps the whole drawing in view, centred. A view box of 24 by 24 in a
    // frame of 48 by 24 has scale 1 and starts 12 points from the left. The shift by `minX` and
    // `minY` comes last, as it counts in the view box's units.
    const scale = Math.min(width / vbWidth, height / vbHeight);
    brush.translate((width - vbWidth * scale) / 2, (height - vbHeight * scale) / 2);
    brush.scale(scale, scale);
    brush.translate(-minX, -minY);
  }
  for (const child of children) drawShape(brush, child);
};

const drawPicture = (brush, picture, props, frame) => {
  const { width, height } = frame;
  outline(brush, props, frame);
  brush.clip();
  if (!picture) {
    brush.fillStyle = GREY;
    brush.fillRect(0, 0, width, height);
    return;
  }
  const isWhole = /contain|scale-down/.test(props.contentFit ?? props.resizeMode);
  // A picture of 200 by 100 in a frame of 100 by 100 becomes 100 by 50 if it must be whole, with
  // 25 points free above and below. Otherwise it keeps its size, and the clip takes 50 points off
  // each side.
  const scale = Math[isWhole ? 'min' : 'max'](width / picture.width, height / picture.height);
  const size = [picture.width * scale, picture.height * scale];
  brush.drawImage(picture, (width - size[0]) / 2, (height - size[1]) / 2, ...size);
};

/**
 * Turning and scaling go around the view's middle, so the origin moves there first and back at the
 * end. The steps apply in the order listed, as each changes the axes for the next.
 */
const transform = (brush, steps, { width, height }) => {
  brush.translate(width / 2, height / 2);
  for (const [kind, value] of steps.flatMap(Object.entries)) {
    if (kind === 'translateX') brush.translate(lengthOf(value, width), 0);
    if (kind === 'translateY') brush.translate(0, lengthOf(value, height));
    if (kind === 'scale') brush.scale(value, value);
    if (/^rotateZ?$/.test(kind)) {
      // "90deg" becomes about 1.57. Without deg, the number is taken as radians.
      brush.rotate(Number.parseFloat(value) * (/deg/.test(value) ? Math.PI / 180 : 1));
    }
  }
  brush.translate(-width / 2, -height / 2);
};

/**
 * A source can be one object or a list, of which the first counts. Without one the result is
 * undefined.
 */
const sourceOf = ({ source }) => [source].flat()[0]?.uri;
const sourcesIn = (nodes) =>
  nodes.flatMap(({ props, children }) => [sourceOf(props) ?? [], sourcesIn(children)].flat());

/** Where a view is and how it looks by now, if it shows. */
export const lookAt = ({ tag, name, props }, views) => {
  // A view that the layout hasn't placed has no frame and doesn't show. What animations have
  // `moved` goes over the props, so a view faded to 0 counts as hidden too.
  const { frame, moved } = views.get(tag) ?? {};
  const now = { ...props, ...moved };
  const isHidden = now.display === 'none' || now.opacity === 0 || ELSEWHERE.test(name);
  return frame && !isHidden ? { frame, props: now } : undefined;
};

/** A stack shows its last screen, and a pager its open page. */
export const shownIn = ({ name, props, children }) => {
  if (name === 'RNSScreenStack') return children.slice(-1);
  // With `initialPage` 2 only the third child shows, and without it the first.
  if (name === 'RNCViewPager') return children.slice(props.initialPage).slice(0, 1);
  return children;
};

/** What lies on top comes last. On Android a shadow lifts its view above all that have none. */
const fromBelow = (isIOS) => (one, other) => {
  const rise = (name) => (one.props[name] ?? 0) - (other.props[name] ?? 0);
  // The elevation decides first, and `zIndex` only between equals. Views equal in both keep their
  // order in the tree, as sorting is stable.
  return (isIOS ? 0 : rise('elevation')) || rise('zIndex');
};

/** Gives a PNG. `load` gives the data of a picture's address, if there is any. */
export const drawScreen = async (nodes, { views, linesIn }, { width, height, isIOS }, load) => {
  const pictures = new Map();
  // Pictures are loaded ahead, since drawing itself doesn't wait. Each address is loaded once, and
  // one without data or with data that can't be read ends up as a grey box.
  for (const address of new Set(sourcesIn(nodes))) {
    const data = await load(address);
    if (data) pictures.set(address, await loadImage(data).catch(() => undefined));
  }
  const canvas = createCanvas(SCALE * width, SCALE * height);
  const brush = canvas.getContext('2d');
  brush.scale(SCALE, SCALE);
  brush.fillStyle = '#fff';
  brush.fillRect(0, 0, width, height);

  /** Modal views have windows of their own, above all else. */
  const windows = new Set();
  const draw = (node) => {
    const shown = lookAt(node, views);
    if (!shown) return;
    const { frame, props } = shown;
    const { name } = node;
    // Met for the first time, a modal view is only put aside. When `windows` is gone through it is
    // already known, and is drawn from the screen's corner, free of its parents' clips and shifts.
    if (name === 'ModalHostView' && !windows.has(node)) {
      windows.add(node);
      return;
    }
    brush.save();
    // Frames count from the parent's corner. The parent's shift is still on the brush here, so
    // they add up.
    brush.translate(frame.x, frame.y);
    brush.globalAlpha *= props.opacity ?? 1;
    if (Array.isArray(props.transform)) transform(brush, props.transform, frame);
    const isMap = /Map(View)?$/.test(name);
    // A map gets a plain background in place of its own props, and its children are drawn on top.
    drawBox(brush, isMap ? { backgroundColor: MAP } : props, frame);
    if (/SvgView/.test(name)) drawSvg(brush, node, frame);
    else if (/^RCTText$|TextInput/.test(name)) drawText(brush, node, frame, linesIn);
    else if (/Image/.test(name)) drawPicture(brush, pictures.get(sourceOf(props)), props, frame);
    else {
      // Clipped only after the view's own box is drawn, as its shadow would be cut off otherwise.
      if (/hidden|scroll/.test(props.overflow)) {
        outline(brush, props, frame);
        brush.clip();
      }
      shownIn(node).toSorted(fromBelow(isIOS)).forEach(draw);
    }
    brush.restore();
  };
  nodes.forEach(draw);
  // A `Set` also goes through what is added on the way, so a modal view inside another comes after
  // it and lies above.
  windows.forEach(draw);
  return canvas.encode('png');
};
