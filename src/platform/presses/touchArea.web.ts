const WIDE = { dataSet: { touch: 'wide' } };

// Browsers know no `hitSlop`. The area lies behind what the control holds, and a switch is an input inside it,
// which Firefox paints pale while it is disabled.
if (globalThis.document) {
  const style = document.createElement('style');
  style.textContent = `
    [data-touch]::after { content: ''; position: absolute; z-index: -1; inset: min(0px, (100% - 44px) / 2); }
    [data-touch] > input { top: -12px; height: 44px; background: none; }
  `;
  document.head.append(style);
}

/** Spread over a control that is drawn smaller than a finger: it takes presses in 44 points around its middle. */
export const touchArea = (_slop: number): object => WIDE;
