/** The launch picture is part of the page, so that a slow phone shows something while it loads the application. */
export const keepSplash = () => undefined;
export const hideSplash = () => document.getElementById('splash')?.remove();
