/** Unless a development server stands between them, the local operator serves the page as well. */
export const getLocalOperatorUrl = (): string => {
  const { origin, hostname } = globalThis.location ?? {};
  const port = process.env.EXPO_PUBLIC_OPERATOR_PORT;
  return origin && !port ? origin : `http://${hostname || 'localhost'}:${port || 8080}`;
};
