// Runs in the browser and draws the views where the phones' own layout engine places them.
import { loadYoga } from '../../node_modules/yoga-layout/dist/src/load.js';
import { createLayout, isImage, isInput, isScroll, isSvg, isSwitch, isText } from './layout.js';

export const draw = async (views, options, dialog, scrolled) => {
  const { width, height, platform } = options;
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

  /** The script sends colours as numbers: opacity, red, green, blue. */
  const colorOf = (value, other) => {
    if (value === undefined) return other;
    if (typeof value === 'object') return 'black';
    const [a, r, g, b] = [24, 16, 8, 0].map((bits) => (value >>> bits) & 255);
    return `rgba(${r},${g},${b},${a / 255})`;
  };
  const fontOf = ({ fontStyle = 'normal', fontWeight = 400, fontSize = 14 }) =>
    `${fontStyle} ${fontWeight} ${fontSize}px phone, sans-serif`;

  const canvas = document.createElement('canvas').getContext('2d');
  const widthOf = (text, style) => {
    canvas.font = fontOf(style);
    return canvas.measureText(text).width;
  };
  const { layOut, layText, textOf, enlarge } = createLayout(await loadYoga(), options, widthOf);
  const root = layOut(views, scrolled);

  const element = (parent, style, text = '') => {
    const made = document.createElement('div');
    Object.assign(made.style, { position: 'absolute', boxSizing: 'border-box' }, style);
    made.textContent = text;
    parent.append(made);
    return made;
  };

  const paintText = (view, into) => {
    const { x, w } = view.box;
    const { left, right } = view.padding;
    const inner = w - left - right;
    const { lines, isCut, isTooWide } = layText(view, inner);
    const start = `"${textOf(view).slice(0, 60)}"`;
    if (isTooWide) notes.push(`wider than its place: ${start}`);
    else if (isCut) notes.push(`cut: ${start}`);
    if (x < width && x + w > width + 1) notes.push(`leaves the screen: ${start}`);
    let { top } = view.padding;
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

  const paintInput = ({ name, props }, into) => {
    const { text = props.value ?? '', placeholder = '', secureTextEntry } = props;
    const shown = secureTextEntry ? '•'.repeat(text.length) : text;
    const color = text ? colorOf(props.color, 'black') : colorOf(props.placeholderTextColor, 'gray');
    const isAtTop = isIOS ? /Multiline/.test(name) : props.textAlignVertical === 'top';
    const top = `${props.paddingTop ?? props.paddingVertical ?? props.padding ?? 0}px`;
    const place = {
      left: `${props.paddingLeft ?? 0}px`,
      ...(isAtTop ? { top } : { top: '50%', transform: 'translateY(-50%)' }),
    };
    element(
      into,
      { ...place, whiteSpace: 'pre', font: fontOf(enlarge({ fontSize: 14, ...props })), color },
      shown || placeholder,
    );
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

  /** Without the steps by which the view has been moved to its place already. */
  const transformOf = (steps) =>
    steps
      .flatMap((step) => Object.entries(step))
      .filter(([name, value]) => name !== 'matrix' && !(/translate/.test(name) && typeof value === 'number'))
      .map(([name, value]) => `${name}(${value})`)
      .join(' ');

  const decorate = ({ style }, view) => {
    const { props } = view;
    if (props.backgroundColor !== undefined) style.background = colorOf(props.backgroundColor);
    if (/LinearGradient/.test(view.name)) {
      style.background = `linear-gradient(${props.colors.map((color) => colorOf(color))})`;
      if (props.borderRadii) style.borderRadius = `${props.borderRadii[0]}px`;
    }
    if (props.opacity !== undefined) style.opacity = props.opacity;
    // It only counts among the views of one parent.
    style.zIndex = props.zIndex ?? 0;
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
      const shadow = `${x}px ${y}px ${(props.shadowRadius ?? 0) * 1.4}px rgba(0,0,0,${props.shadowOpacity})`;
      // Without a ground of its own a view casts the shadow of what it holds.
      if (props.backgroundColor >>> 24) style.boxShadow = shadow;
      else style.filter = `drop-shadow(${shadow})`;
    }
    if (!isIOS && props.elevation) {
      style.boxShadow = `0 ${props.elevation / 2}px ${props.elevation}px rgba(0,0,0,.24)`;
    }
  };

  const paint = (view, parent, x, y) => {
    // It only keeps room, and its texts needn't fit.
    if (view.props.opacity === 0) return;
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
    for (const child of view.placed) paint(child, into, box.x + into.clientLeft, box.y + into.clientTop);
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
