import type { AppUpdates } from './updates.types';

/** A page that stays open for days keeps its scripts, while the server has newer ones. */
export const updates: AppUpdates = {
  find: async () => {
    const answer = await fetch('/', { cache: 'no-cache' });
    if (!answer.ok) return undefined;
    const page = new DOMParser().parseFromString(await answer.text(), 'text/html');
    const isNew = [...page.querySelectorAll('script[src]')].some(
      (script) => !document.querySelector(`script[src="${script.getAttribute('src')}"]`),
    );
    return isNew ? { isMandatory: false } : undefined;
  },
  install: async () => undefined,
  restart: async () => globalThis.location.reload(),
  useProgress: () => undefined,
};
