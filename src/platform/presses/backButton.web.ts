/** Returns true when it has dealt with the press; the newest handler is asked first. */
export type BackButtonHandler = () => boolean;

const handlers: BackButtonHandler[] = [];
let stepBack: BackButtonHandler | undefined;
let steps: number | undefined;

export const addBackButtonHandler = (handler: BackButtonHandler): (() => void) => {
  // A handler may be added twice; each call removes its own entry.
  const entry = () => handler();
  handlers.push(entry);
  keepEntries();
  return () => {
    const index = handlers.indexOf(entry);
    if (index >= 0) handlers.splice(index, 1);
  };
};

/** A browser has no back button of its own: whoever hears one (the history, a test) runs the handlers. */
export const pressBackButton = () =>
  [...handlers].reverse().some((handler) => handler()) || Boolean(stepBack?.());

/** Who answers a press that no screen wants. */
export const answerBackButton = (handler: BackButtonHandler) => {
  stepBack = handler;
  return () => {
    if (stepBack === handler) stepBack = undefined;
  };
};

/**
 * The browser's back button leaves the page once its history has no entry of the page left. So there is one
 * for every step back that the application can take. They are added as the user goes forward and not as he
 * comes back, because browsers skip entries that a page adds without a press.
 */
export const offerBackSteps = (count: number) => {
  if (steps === undefined) {
    window.addEventListener('popstate', followHistory);
    markEntry(readEntry());
  }
  steps = count;
  keepEntries();
};

const readEntry = (): number => window.history.state?.backSteps ?? 0;
/** Tells the page's own entries from those that a link behind the "#" makes. */
const markEntry = (backSteps: number) => window.history.replaceState({ backSteps }, '');

let entry = 0;
let isLeavingFrame = false;
/** As long as the page's own entries make the history. */
let ownLength = 0;

function keepEntries() {
  if (steps === undefined || isLeavingFrame) return;
  for (entry = readEntry(); entry < steps + handlers.length; entry += 1) {
    window.history.pushState({ backSteps: entry + 1 }, '');
    ownLength = window.history.length;
  }
}

/** Long enough for a browser to go through entries that show nothing. */
const LEAVING = 200;

/**
 * Each page that is opened within a frame, as on the way through a payment, gets an entry of its own. Some
 * browsers keep it when the frame has gone: the back button would do nothing, once for each. The returned
 * function passes over them before the page adds further ones.
 */
export function watchFrameEntries() {
  ownLength = window.history.length;
  const end = () => {
    isLeavingFrame = false;
    keepEntries();
  };
  return () => {
    isLeavingFrame = true;
    // By then the frame has gone, and its entries with it where a browser drops them.
    setTimeout(() => {
      const left = window.history.length - ownLength;
      if (left <= 0) return end();
      window.history.go(-left);
      setTimeout(end, LEAVING);
    });
  };
}

function followHistory() {
  if (isLeavingFrame) return;
  if (!window.history.state) return markEntry(entry);
  const isForward = readEntry() > entry;
  entry = readEntry();
  if (isForward) return;
  if (pressBackButton()) setTimeout(keepEntries);
  else window.history.go(-1 - entry);
}
