// Runs in the browser: Yoga, the phones' own layout engine, places the views, and the page draws them there.
import { loadYoga } from '../../node_modules/yoga-layout/dist/src/load.js';

export const draw = async (views, options, dialog) => {
  const { width, height, scale, insets, platform } = options;
  const yoga = await loadYoga();
  await Promise.all([400, 500, 600, 700].map((weight) => document.fonts.load(`${weight} 15px phone`, 'Яa')));

  const isIOS = platform === 'ios';
  const notes = [];

  /** The native projects hold the pictures by their names. */
  const pictures = {};
  const loadPictures = async ({ name, props, children }) => {
    const { uri } = (/Image/.test(name) && [props.source ?? props.src ?? []].flat()[0]) || {};
    const picture = new Image();
    picture.src = isIOS
      ? `/build/pictures/ios/${uri}.imageset/${uri}@3x.png`
      : `/build/pictures/android/drawable-xxhdpi/${uri}.png`;
    const load = async () => {
      await picture.decode();
      pictures[uri] = `url(${picture.src})`;
    };
    await Promise.all([uri && load().catch(() => {}), ...children.map(loadPictures)]);
  };
  await Promise.all(views.map(loadPictures));

  const config = yoga.Config.create();
  config.setUseWebDefaults(false);
  config.setPointScaleFactor(scale);

  const isText = ({ name }) => name === 'RCTText';
  const isInput = ({ name }) => /TextInput/.test(name);
  const isSwitch = ({ name }) => /Switch$/.test(name);
  const isImage = ({ name }) => /Image/.test(name);
  const isSvg = ({ name }) => /^RNSVG/.test(name);
  const isScroll = ({ name }) => /ScrollView$/.test(name);
  const isSpinner = ({ name }) => /Indicator|ProgressBar/.test(name);
  const isScreen = ({ name }) => name === 'RNSScreen' || name === 'RNSModalScreen';
  // The system draws these itself, or nothing at all.
  const isLeftOut = ({ name }) => name === 'RNSScreenStackHeaderConfig' || name === 'DebuggingOverlay';

  /** The script sends colours as numbers: opacity, red, green, blue. */
  const colorOf = (value, other) => {
    if (value === undefined) return other;
    if (typeof value === 'object') return 'black';
    const [a, r, g, b] = [24, 16, 8, 0].map((bits) => (value >>> bits) & 255);
    return `rgba(${r},${g},${b},${a / 255})`;
  };
  const fontOf = ({ fontStyle = 'normal', fontWeight = 400, fontSize = 14 }) =>
    `${fontStyle} ${fontWeight} ${fontSize}px phone, sans-serif`;

  // --- Texts

  const canvas = document.createElement('canvas').getContext('2d');
  const TEXT_STYLE = [
    'fontSize',
    'fontWeight',
    'fontStyle',
    'color',
    'lineHeight',
    'textAlign',
    'letterSpacing',
    'textTransform',
  ];
  const lettersOf = ({ props: { text } }, { textTransform }) =>
    textTransform === 'uppercase' ? String(text).toUpperCase() : String(text);
  const runsOf = (view, inherited = { fontSize: 14 }) => {
    const own = TEXT_STYLE.filter((key) => view.props[key] !== undefined).map((key) => [
      key,
      view.props[key],
    ]);
    const style = { ...inherited, ...Object.fromEntries(own) };
    return view.children.flatMap((child) =>
      child.name === 'RCTRawText' ? { text: lettersOf(child, style), style } : runsOf(child, style),
    );
  };
  const textOf = (view) =>
    runsOf(view)
      .map(({ text }) => text)
      .join('');

  /** Breaks a text into lines no wider than `most`. */
  const layText = (view, most) => {
    const runs = runsOf(view);
    const lines = [[]];
    let x = 0;
    let widest = 0;
    for (const { text, style } of runs) {
      canvas.font = fontOf(style);
      for (const piece of text.split(/(\n| +)/).filter(Boolean)) {
        const length = canvas.measureText(piece).width + (style.letterSpacing ?? 0) * piece.length;
        const isWord = piece.trim() !== '';
        if (piece === '\n' || (isWord && x > 0 && x + length > most + 0.6)) {
          lines.push([]);
          x = 0;
        }
        if (piece === '\n') continue;
        lines.at(-1).push({ text: piece, x, end: x + length, style });
        x += length;
        if (isWord) widest = Math.max(widest, x);
      }
    }
    const limit = view.props.numberOfLines || Number.POSITIVE_INFINITY;
    const shown = lines.slice(0, limit).map((pieces) => {
      const styles = pieces.length ? pieces.map(({ style }) => style) : [runs[0]?.style ?? {}];
      const heights = styles.map(({ lineHeight, fontSize = 14 }) => lineHeight || Math.ceil(fontSize * 1.19));
      const words = pieces.filter(({ text }) => text.trim());
      return { pieces, height: Math.max(...heights), width: words.at(-1)?.end ?? 0 };
    });
    return {
      lines: shown,
      width: Math.min(widest, most),
      height: shown.reduce((sum, line) => sum + line.height, 0),
      isCut: lines.length > limit,
      isTooWide: widest > most + 1,
    };
  };

  // --- Layout

  const SIDES = ['Left', 'Top', 'Right', 'Bottom', 'Start', 'End'];
  const edgeOf = (side) => yoga[`EDGE_${side.toUpperCase()}`];
  /** 'space-between' of `justifyContent` is JUSTIFY_SPACE_BETWEEN. */
  const constant = (kind, value) => yoga[`${kind}_${value.toUpperCase().replaceAll('-', '_')}`];
  const PLAIN =
    'width height minWidth minHeight maxWidth maxHeight flex flexGrow flexShrink flexBasis aspectRatio';
  const CHOICES = {
    flexDirection: 'FLEX_DIRECTION',
    flexWrap: 'WRAP',
    justifyContent: 'JUSTIFY',
    alignItems: 'ALIGN',
    alignSelf: 'ALIGN',
    alignContent: 'ALIGN',
    display: 'DISPLAY',
    overflow: 'OVERFLOW',
    position: 'POSITION_TYPE',
  };
  const setterOf = (name) =>
    name === 'position' ? 'setPositionType' : `set${name[0].toUpperCase()}${name.slice(1)}`;

  const setBox = (node, props) => {
    for (const name of ['margin', 'padding']) {
      const set = (edge, value) => value !== undefined && node[setterOf(name)](edge, value);
      set(yoga.EDGE_ALL, props[name]);
      set(yoga.EDGE_HORIZONTAL, props[`${name}Horizontal`]);
      set(yoga.EDGE_VERTICAL, props[`${name}Vertical`]);
      for (const side of SIDES) set(edgeOf(side), props[`${name}${side}`]);
    }
    if (props.borderWidth !== undefined) node.setBorder(yoga.EDGE_ALL, props.borderWidth);
    for (const side of SIDES) {
      const border = props[`border${side}Width`];
      const position = props[side.toLowerCase()] ?? props.inset;
      if (border !== undefined) node.setBorder(edgeOf(side), border);
      if (position !== undefined) node.setPosition(edgeOf(side), position);
    }
    if (props.gap !== undefined) node.setGap(yoga.GUTTER_ALL, props.gap);
    if (props.rowGap !== undefined) node.setGap(yoga.GUTTER_ROW, props.rowGap);
    if (props.columnGap !== undefined) node.setGap(yoga.GUTTER_COLUMN, props.columnGap);
  };

  /** The size of what has no children, but a content of its own. */
  const measureOf = (view) => {
    const { lineHeight, fontSize = 14 } = view.props;
    const isFree = (mode) => mode === yoga.MEASURE_MODE_UNDEFINED;
    if (isText(view)) {
      return (most, mode) => {
        const text = layText(view, isFree(mode) ? Number.POSITIVE_INFINITY : most);
        const own = Math.ceil(text.width + 0.3);
        return { width: mode === yoga.MEASURE_MODE_EXACTLY ? most : own, height: text.height };
      };
    }
    if (isInput(view)) {
      const line = lineHeight || Math.ceil(fontSize * 1.2);
      return (most, mode) => ({ width: isFree(mode) ? 100 : most, height: line });
    }
    if (isSwitch(view)) return () => (isIOS ? { width: 51, height: 31 } : { width: 47, height: 27 });
    if (isSpinner(view)) return () => ({ width: 36, height: 36 });
  };

  const build = (view) => {
    const { props } = view;
    const node = yoga.Node.create(config);
    view.node = node;
    for (const name of PLAIN.split(' ')) if (props[name] !== undefined) node[setterOf(name)](props[name]);
    for (const [name, kind] of Object.entries(CHOICES)) {
      const choice = props[name] && constant(kind, props[name]);
      if (choice !== undefined) node[setterOf(name)](choice);
    }
    setBox(node, props);
    if (isScroll(view)) node.setOverflow(yoga.OVERFLOW_SCROLL);
    if (isScreen(view)) {
      node.setPositionType(yoga.POSITION_TYPE_ABSOLUTE);
      node.setPosition(yoga.EDGE_LEFT, 0);
      node.setPosition(yoga.EDGE_TOP, 0);
      node.setWidthPercent(100);
      node.setHeightPercent(100);
    }
    for (const side of ['Top', 'Bottom']) {
      const inset = view.safe?.[side];
      const own = Number(props[`padding${side}`] ?? props.paddingVertical ?? props.padding) || 0;
      if (inset) node.setPadding(edgeOf(side), inset + own);
    }
    const measure = measureOf(view);
    if (measure) node.setMeasureFunc(measure);
    else if (!isSvg(view) && !isImage(view)) {
      view.placed = view.children.filter((child) => !isLeftOut(child));
      view.placed.forEach((child, index) => {
        node.insertChild(build(child), index);
      });
    }
    return node;
  };
  const place = (view, x, y) => {
    const { left, top, width: w, height: h } = view.node.getComputedLayout();
    view.box = { x: x + left, y: y + top, w, h };
    for (const child of view.placed ?? []) place(child, view.box.x, view.box.y);
  };
  /** A safe area is padded by what the phone's edges cover of it. */
  const keepSafe = (view) => {
    if (view.name === 'RNCSafeAreaView') {
      const { edges = {} } = view.props;
      const { y, h } = view.box;
      view.safe = {
        Top: edges.top === 'off' ? 0 : Math.max(0, insets.top - y),
        Bottom: edges.bottom === 'off' ? 0 : Math.max(0, insets.bottom - (height - y - h)),
      };
    }
    for (const child of view.placed ?? []) keepSafe(child);
  };
  const root = { name: 'root', props: { width, height }, children: views };
  // A safe area inside of another needs the place that the outer one gives it.
  for (let round = 0; round < 3; round += 1) {
    build(root).calculateLayout(width, height, yoga.DIRECTION_LTR);
    place(root, 0, 0);
    if (round < 2) keepSafe(root);
  }

  // --- Drawing

  const element = (parent, style, text = '') => {
    const made = document.createElement('div');
    Object.assign(made.style, { position: 'absolute', boxSizing: 'border-box' }, style);
    made.textContent = text;
    parent.append(made);
    return made;
  };

  const paintText = (view, into) => {
    const { x, w } = view.box;
    const left = view.node.getComputedPadding(yoga.EDGE_LEFT);
    const inner = w - left - view.node.getComputedPadding(yoga.EDGE_RIGHT);
    const { lines, isCut, isTooWide } = layText(view, inner);
    const start = `"${textOf(view).slice(0, 60)}"`;
    if (isTooWide) notes.push(`wider than its place: ${start}`);
    else if (isCut) notes.push(`cut: ${start}`);
    if (x < width && x + w > width + 1) notes.push(`leaves the screen: ${start}`);
    let top = view.node.getComputedPadding(yoga.EDGE_TOP);
    for (const line of lines) {
      const { textAlign } = line.pieces[0]?.style ?? {};
      const shift = { center: (inner - line.width) / 2, right: inner - line.width }[textAlign] ?? 0;
      for (const { text, x: at, style } of line.pieces) {
        const piece = element(
          into,
          { left: `${left + shift + at}px`, top: `${top}px`, whiteSpace: 'pre' },
          text,
        );
        piece.style.font = fontOf(style);
        piece.style.lineHeight = `${line.height}px`;
        piece.style.letterSpacing = `${style.letterSpacing ?? 0}px`;
        piece.style.color = colorOf(style.color, 'black');
      }
      top += line.height;
    }
  };

  const paintInput = ({ props }, into) => {
    const { text = props.value ?? '', placeholder = '', secureTextEntry } = props;
    const shown = secureTextEntry ? '•'.repeat(text.length) : text;
    const color = text ? colorOf(props.color, 'black') : colorOf(props.placeholderTextColor, 'gray');
    const place = { left: `${props.paddingLeft ?? 0}px`, top: '50%', transform: 'translateY(-50%)' };
    element(into, { ...place, whiteSpace: 'pre', font: fontOf(props), color }, shown || placeholder);
  };

  const paintImage = ({ props }, into) => {
    const [source] = [props.source ?? props.src ?? []].flat();
    const picture = pictures[source?.uri];
    // The native project has no such picture, or it is one from the network.
    if (!picture) into.style.outline = '1px solid red';
    else {
      const size = { cover: 'cover', stretch: '100% 100%' }[props.resizeMode] ?? 'contain';
      const fitted = `${picture} center / ${size} no-repeat`;
      into.style.background = props.tintColor === undefined ? fitted : colorOf(props.tintColor);
      if (props.tintColor !== undefined) into.style.mask = fitted;
    }
  };

  const paintSwitch = ({ props, box }, into) => {
    const isOn = props.on ?? props.value;
    into.style.background = isOn ? colorOf(props.onTintColor ?? props.trackColorForTrue, 'green') : '#bbb';
    into.style.borderRadius = '16px';
    const size = `${box.h - 4}px`;
    const side = isOn ? 'right' : 'left';
    element(into, {
      width: size,
      height: size,
      top: '2px',
      [side]: '2px',
      borderRadius: '50%',
      background: 'white',
    });
  };

  const SHAPES = { RNSVGPath: 'path', RNSVGCircle: 'circle', RNSVGRect: 'rect', RNSVGGroup: 'g' };
  const paintSvg = (view, into) => {
    const brushOf = (brush) => {
      if (brush === undefined) return 'none';
      if (typeof brush !== 'object') return colorOf(brush);
      return colorOf(brush.payload ?? view.props.tintColor, 'currentColor');
    };
    const create = (tag, attributes) => {
      const made = document.createElementNS('http://www.w3.org/2000/svg', tag);
      for (const [key, value] of Object.entries(attributes))
        if (value !== undefined) made.setAttribute(key, value);
      return made;
    };
    const add = (children, parent) => {
      for (const { name, props, children: inner } of children) {
        const tag = SHAPES[name];
        if (!tag) continue;
        const { d, cx, cy, r, x, y, rx, ry, width: w, height: h, matrix, propList } = props;
        const shape = create(tag, { d, cx, cy, r, x, y, rx, ry, width: w, height: h });
        if (matrix) shape.setAttribute('transform', `matrix(${matrix})`);
        if (tag !== 'g') {
          // Only what is in the list was asked for; the rest comes from the group.
          if (!propList || propList.includes('fill')) shape.setAttribute('fill', brushOf(props.fill));
          if (props.stroke) shape.setAttribute('stroke', brushOf(props.stroke));
          if (props.stroke) shape.setAttribute('stroke-width', props.strokeWidth ?? 1);
        }
        parent.append(shape);
        add(inner, shape);
      }
    };
    const { minX = 0, minY = 0, vbWidth = view.box.w, vbHeight = view.box.h } = view.props;
    const viewBox = [minX, minY, vbWidth, vbHeight].join(' ');
    const svg = create('svg', { viewBox, width: view.box.w, height: view.box.h });
    add(view.children, svg);
    into.append(svg);
  };

  const transformOf = (steps) =>
    steps
      .flatMap((step) => Object.entries(step))
      .filter(([name]) => name !== 'matrix')
      .map(
        ([name, value]) =>
          `${name}(${/translate/.test(name) && typeof value === 'number' ? `${value}px` : value})`,
      )
      .join(' ');

  const decorate = ({ style }, view) => {
    const { props } = view;
    if (props.backgroundColor !== undefined) style.background = colorOf(props.backgroundColor);
    if (props.opacity !== undefined) style.opacity = props.opacity;
    if (props.zIndex !== undefined) style.zIndex = props.zIndex;
    if (props.overflow === 'hidden' || isScroll(view)) style.overflow = 'hidden';
    if (Array.isArray(props.transform)) style.transform = transformOf(props.transform);
    if (Array.isArray(props.transformOrigin)) {
      style.transformOrigin = props.transformOrigin
        .map((place) => (typeof place === 'number' ? `${place}px` : place))
        .join(' ');
    }
    for (const corner of ['', 'TopLeft', 'TopRight', 'BottomLeft', 'BottomRight']) {
      const radius = props[`border${corner}Radius`];
      if (radius !== undefined)
        style[`border${corner}Radius`] = typeof radius === 'number' ? `${radius}px` : radius;
    }
    for (const side of ['Top', 'Right', 'Bottom', 'Left']) {
      const line = props[`border${side}Width`] ?? props.borderWidth;
      const color = colorOf(props[`border${side}Color`] ?? props.borderColor, 'black');
      if (line) style[`border${side}`] = `${line}px ${props.borderStyle ?? 'solid'} ${color}`;
    }
    if (isIOS && props.shadowOpacity) {
      const { width: x = 0, height: y = 0 } = props.shadowOffset ?? {};
      style.boxShadow = `${x}px ${y}px ${(props.shadowRadius ?? 0) * 1.4}px rgba(0,0,0,${props.shadowOpacity})`;
    }
    if (!isIOS && props.elevation) {
      style.boxShadow = `0 ${props.elevation / 2}px ${props.elevation}px rgba(0,0,0,.24)`;
    }
  };

  const paint = (view, parent, x, y) => {
    const { box } = view;
    const place = {
      left: `${box.x - x}px`,
      top: `${box.y - y}px`,
      width: `${box.w}px`,
      height: `${box.h}px`,
    };
    const into = element(parent, place);
    decorate(into, view);
    if (isText(view)) paintText(view, into);
    else if (isInput(view)) paintInput(view, into);
    else if (isImage(view)) paintImage(view, into);
    else if (isSwitch(view)) paintSwitch(view, into);
    else if (isSvg(view)) paintSvg(view, into);
    // The browser counts from the inner side of a border, Yoga from the outer one.
    for (const child of view.placed ?? [])
      paint(child, into, box.x + into.clientLeft, box.y + into.clientTop);
  };

  document.body.style.margin = 0;
  const screen = element(document.body, { width: `${width}px`, height: `${height}px`, overflow: 'hidden' });
  paint(root, screen, 0, 0);
  if (dialog) {
    const cover = element(screen, { inset: 0, background: 'rgba(0,0,0,.3)', zIndex: 1000 });
    const place = { left: '10%', width: '80%', top: '40%', padding: '16px', borderRadius: '14px' };
    const content = [...dialog.texts, '', dialog.buttons.join('     ')].join('\n');
    element(cover, { ...place, background: 'white', font: '15px phone', whiteSpace: 'pre-wrap' }, content);
  }
  return notes;
};
