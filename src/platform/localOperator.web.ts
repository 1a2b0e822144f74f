/** The local operator serves the page as well. Outside a page (in tests) its usual address stands in. */
export const getLocalOperatorUrl = (): string =>
  process.env.EXPO_PUBLIC_OPERATOR_URL ?? globalThis.location?.origin ?? 'http://localhost:8080';
