import { fileURLToPath } from 'node:url';

/** Where tests find what is imported from "@/…". */
export const sources = {
  find: /^@\//,
  replacement: fileURLToPath(new URL('../src/', import.meta.url)),
};
