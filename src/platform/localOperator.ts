import Constants from 'expo-constants';

const PORT = 8080;

/** The machine that serves this development build also runs the local operator. */
export const getLocalOperatorUrl = (): string => {
  const host = Constants.expoConfig?.hostUri?.split(':')[0] || 'localhost';
  return `http://${host}:${PORT}`;
};
