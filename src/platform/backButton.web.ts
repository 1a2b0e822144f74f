/** Returns true when it has dealt with the press; the newest handler is asked first. */
export type BackButtonHandler = () => boolean;

const handlers: BackButtonHandler[] = [];

export const addBackButtonHandler = (handler: BackButtonHandler): (() => void) => {
  // A handler may be added twice; each call removes its own entry.
  const entry = () => handler();
  handlers.push(entry);
  return () => {
    const index = handlers.indexOf(entry);
    if (index >= 0) handlers.splice(index, 1);
  };
};

/** A browser has no back button of its own: whoever hears one (the history, a test) runs the handlers. */
export const pressBackButton = () => [...handlers].reverse().some((handler) => handler());
