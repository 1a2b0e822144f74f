const product = globalThis.document?.title ?? '';
let pageName = '';
const covers: string[] = [];

const show = () => {
  const name = covers.at(-1) ?? pageName;
  const title = name ? `${name} – ${product}` : product;
  if (document.title !== title) document.title = title;
};

/** What the browser calls its tab and keeps in its history; without a name the product's stands alone. */
export const setPageName = (name = '') => {
  pageName = name;
  show();
};

/** Takes the page's place in the title until the returned function is called. */
export const coverPageName = (name: string) => {
  covers.push(name);
  show();
  return () => {
    covers.splice(covers.indexOf(name), 1);
    show();
  };
};
