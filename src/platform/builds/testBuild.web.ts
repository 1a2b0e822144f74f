/** Whoever serves the page may show it as a test build, without building it anew. */
export const isServedAsTestBuild = globalThis.document?.documentElement.dataset.build === 'test';
