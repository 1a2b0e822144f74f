const SITE_FOLDER = 'vzerede/';

/** What a link from outside asks for: "payment" in "velto-ruv://payment" as in "https://…/vzerede/payment". */
export const getLinkTarget = (url: unknown): string | undefined =>
  typeof url === 'string' ? url.split(/^http/i.test(url) ? SITE_FOLDER : '//')[1] : undefined;
