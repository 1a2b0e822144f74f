// Places the views as the phones do: Yoga is their own layout engine. Runs in Node.js, and in the page that draws.

export const isText = ({ name }) => name === 'RCTText';
export const isInput = ({ name }) => /TextInput/.test(name);
export const isSwitch = ({ name }) => /Switch$/.test(name);
export const isImage = ({ name }) => /Image/.test(name);
export const isSvg = ({ name }) => /^RNSVG/.test(name);
export const isScroll = ({ name }) => /ScrollView$/.test(name);
const isSpinner = ({ name }) => /Indicator|ProgressBar/.test(name);
const isScreen = ({ name }) => name === 'RNSScreen' || name === 'RNSModalScreen';
// The system draws these itself, or nothing at all.
const isLeftOut = ({ name }) => name === 'RNSScreenStackHeaderConfig' || name === 'DebuggingOverlay';

/** `widthOf` gives the width of a piece of text in its style. */
export const createLayout = (
  yoga,
  { width, height, scale, fontScale, insets, platform },
  widthOf,
  childrenOf = ({ children }) => children,
) => {
  const isIOS = platform === 'ios';
  const config = yoga.Config.create();
  config.setUseWebDefaults(false);
  config.setPointScaleFactor(scale);
  // React Native keeps to what Yoga did in former versions.
  config.setErrata(yoga.ERRATA_ALL);

  // --- Texts

  const TEXT_STYLE = [
    'fontSize',
    'fontWeight',
    'fontStyle',
    'color',
    'lineHeight',
    'textAlign',
    'letterSpacing',
    'textTransform',
    'allowFontScaling',
    'maxFontSizeMultiplier',
  ];
  const lettersOf = ({ props: { text } }, { textTransform }) =>
    textTransform === 'uppercase' ? String(text).toUpperCase() : String(text);
  /** The text size that the system is set to, as far as the text follows it. */
  const enlarge = (style) => {
    const { allowFontScaling = true, maxFontSizeMultiplier: most = 0 } = style;
    if (fontScale === 1 || !allowFontScaling) return style;
    const by = most >= 1 ? Math.min(fontScale, most) : fontScale;
    const sizes = ['fontSize', 'lineHeight', 'letterSpacing'].filter((name) => style[name]);
    return { ...style, ...Object.fromEntries(sizes.map((name) => [name, style[name] * by])) };
  };
  const runsOf = (view, inherited = { fontSize: 14 }) => {
    const own = TEXT_STYLE.filter((key) => view.props[key] !== undefined).map((key) => [
      key,
      view.props[key],
    ]);
    const style = { ...inherited, ...Object.fromEntries(own) };
    return view.children.flatMap((child) =>
      child.name === 'RCTRawText'
        ? { text: lettersOf(child, style), style: enlarge(style) }
        : runsOf(child, style),
    );
  };
  const textOf = (view) =>
    runsOf(view)
      .map(({ text }) => text)
      .join('');

  /** Ends a line with dots in place of what has no room. */
  const withDots = (pieces, most) => {
    const last = pieces.at(-1);
    for (let text = last?.text; text; text = text.slice(0, -1)) {
      const end = last.x + widthOf(`${text}…`, last.style);
      if (end <= most) return [...pieces.slice(0, -1), { ...last, text: `${text}…`, end }];
    }
    return pieces.length > 1 ? withDots(pieces.slice(0, -1), most) : pieces;
  };

  /** Breaks a text into lines no wider than `most`. */
  const layText = (view, most, size = 1) => {
    const runs = runsOf(view).map(({ text, style }) => ({
      text,
      style: { ...style, fontSize: style.fontSize * size },
    }));
    const lines = [[]];
    let x = 0;
    let widest = 0;
    for (const { text, style } of runs) {
      for (const piece of text.split(/(\n| +)/).filter(Boolean)) {
        const length = widthOf(piece, style) + (style.letterSpacing ?? 0) * piece.length;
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
    const isCut = lines.length > limit;
    const isTooWide = widest > most + 1;
    const { adjustsFontSizeToFit, minimumFontScale = 0.5 } = view.props;
    if (adjustsFontSizeToFit && (isCut || isTooWide) && size > minimumFontScale)
      return layText(view, most, Math.max(size - 0.05, minimumFontScale));
    if (isCut) {
      const kept = lines[limit - 1];
      const next = lines[limit].slice(0, 1).map((piece) => ({ ...piece, x: kept.at(-1)?.end ?? 0 }));
      lines[limit - 1] = withDots([...kept, ...next], most);
    }
    const shown = lines.slice(0, limit).map((pieces) => {
      const styles = pieces.length ? pieces.map(({ style }) => style) : [runs[0]?.style ?? {}];
      const heights = styles.map(({ lineHeight, fontSize = 14 }) => lineHeight || Math.ceil(fontSize * 1.19));
      const words = pieces.filter(({ text }) => text.trim());
      return { pieces, height: Math.max(...heights), width: words.at(-1)?.end ?? 0 };
    });
    return {
      lines: shown,
      width: isCut ? Math.max(...shown.map(({ width }) => width)) : Math.min(widest, most),
      height: shown.reduce((sum, line) => sum + line.height, 0),
      isCut,
      isTooWide,
    };
  };

  // --- Layout

  const edgeOf = (side) => yoga[`EDGE_${side.toUpperCase()}`];
  /** What each property of a view sets on its node. */
  const setters = {};
  const capital = (name) => name[0].toUpperCase() + name.slice(1);
  const PLAIN =
    'width height minWidth minHeight maxWidth maxHeight flex flexGrow flexShrink flexBasis aspectRatio';
  for (const name of PLAIN.split(' ')) {
    const setter = `set${capital(name)}`;
    setters[name] = (node, value) => node[setter](value);
  }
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
  for (const [name, kind] of Object.entries(CHOICES)) {
    const setter = name === 'position' ? 'setPositionType' : `set${capital(name)}`;
    setters[name] = (node, value) => {
      // 'space-between' of `justifyContent` is JUSTIFY_SPACE_BETWEEN.
      const choice = yoga[`${kind}_${value.toUpperCase().replaceAll('-', '_')}`];
      if (choice !== undefined) node[setter](choice);
    };
  }
  const SIDES = ['Left', 'Top', 'Right', 'Bottom', 'Start', 'End'];
  for (const side of ['', 'Horizontal', 'Vertical', ...SIDES]) {
    const edge = edgeOf(side || 'all');
    setters[`margin${side}`] = (node, value) => node.setMargin(edge, value);
    setters[`padding${side}`] = (node, value) => node.setPadding(edge, value);
    setters[`border${side}Width`] = (node, value) => node.setBorder(edge, value);
  }
  for (const side of ['all', ...SIDES]) {
    const edge = edgeOf(side);
    setters[side === 'all' ? 'inset' : side.toLowerCase()] = (node, value) => node.setPosition(edge, value);
  }
  setters.gap = (node, value) => node.setGap(yoga.GUTTER_ALL, value);
  setters.rowGap = (node, value) => node.setGap(yoga.GUTTER_ROW, value);
  setters.columnGap = (node, value) => node.setGap(yoga.GUTTER_COLUMN, value);

  /** The size of what has no children, but a content of its own. */
  const measureOf = (view) => {
    const { lineHeight, fontSize } = enlarge({ fontSize: 14, ...view.props });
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
    for (const name in props) if (props[name] !== undefined) setters[name]?.(node, props[name]);
    if (isScroll(view)) node.setOverflow(yoga.OVERFLOW_SCROLL);
    if (isScreen(view)) {
      node.setPositionType(yoga.POSITION_TYPE_ABSOLUTE);
      node.setPosition(yoga.EDGE_LEFT, 0);
      node.setPosition(yoga.EDGE_TOP, 0);
      node.setWidthPercent(100);
      node.setHeightPercent(100);
    }
    // A safe area keeps clear of the phone's edges wherever it stands: one inside another does so twice.
    const { edges = {} } = props;
    for (const side of view.name === 'RNCSafeAreaView' ? ['Top', 'Bottom'] : []) {
      if (edges[side.toLowerCase()] === 'off') continue;
      const own = Number(props[`padding${side}`] ?? props.paddingVertical ?? props.padding) || 0;
      node.setPadding(edgeOf(side), insets[side.toLowerCase()] + own);
    }
    const measure = measureOf(view);
    if (measure) node.setMeasureFunc(measure);
    const hasPlaces = !measure && !isSvg(view) && !isImage(view);
    view.placed = hasPlaces ? childrenOf(view).filter((child) => !isLeftOut(child)) : [];
    view.placed.forEach((child, index) => {
      node.insertChild(build(child), index);
    });
    return node;
  };
  /** How far a view stands from where it was laid out. */
  const shiftOf = ({ props: { transform } }) => {
    const steps = Array.isArray(transform) ? transform : [];
    const sum = (name) =>
      steps.reduce((moved, step) => (typeof step[name] === 'number' ? moved + step[name] : moved), 0);
    return { x: sum('translateX'), y: sum('translateY') };
  };
  const place = (view, x, y, scrolled) => {
    const { node } = view;
    const { left, top, width: w, height: h } = node.getComputedLayout();
    const shift = shiftOf(view);
    view.frame = { x: left, y: top, width: w, height: h };
    view.box = { x: x + left + shift.x, y: y + top + shift.y, w, h };
    if (isText(view)) {
      const [leftPadding, topPadding, rightPadding] = ['LEFT', 'TOP', 'RIGHT'].map((edge) =>
        node.getComputedPadding(yoga[`EDGE_${edge}`]),
      );
      view.padding = { left: leftPadding, top: topPadding, right: rightPadding };
    }
    const moved = scrolled[view.tag] ?? { x: 0, y: 0 };
    for (const child of view.placed) place(child, view.box.x - moved.x, view.box.y - moved.y, scrolled);
  };
  /** Gives each view its `box` on the screen. `scrolled` tells by tags how far the content of a view has moved. */
  const layOut = (views, scrolled = {}) => {
    const root = { name: 'root', props: { width, height }, children: views };
    const node = build(root);
    node.calculateLayout(width, height, yoga.DIRECTION_LTR);
    place(root, 0, 0, scrolled);
    node.freeRecursive();
    return root;
  };

  return { layOut, layText, textOf, enlarge };
};
