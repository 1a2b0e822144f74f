// @vitest-environment jsdom
import { expect, it, vi } from 'vitest';

it("holds the second half of a double tap in an iPhone's browser, which counts no presses", async () => {
  // isIPhoneBrowser is used as a ready value, so the stub has to be in place before the import.
  vi.stubGlobal('CSS', { supports: (name: string) => name === '-webkit-touch-callout' });
  const { holdSecondTaps } = await import('./secondTap.web');
  holdSecondTaps();
  // Nothing has a place here, so the page counts as left after each press.
  document.body.innerHTML = '<main><button>Назад</button></main>';
  const button = document.querySelector('button') as HTMLElement;
  const heard: number[] = [];
  button.addEventListener('click', ({ timeStamp }) => heard.push(timeStamp));

  const tap = (timeStamp: number, clientX: number) => {
    const press = new MouseEvent('click', { bubbles: true, clientX, detail: 1 });
    // An event sets its own time, so a property of the same name is laid over it.
    button.dispatchEvent(Object.defineProperty(press, 'timeStamp', { value: timeStamp }));
  };
  tap(1000, 20);
  // Held: 200 ms and 10 points after the first, below the limits of 350 and 24.
  tap(1200, 30);
  tap(2000, 30);
  // Heard: 200 ms is soon enough for a double tap, but 60 points is too far.
  tap(2200, 90);
  expect(heard).toEqual([1000, 2000, 2200]);
  vi.unstubAllGlobals();
});
