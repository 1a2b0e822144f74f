import Constants from 'expo-constants';

/** The machine that serves this development build also runs the local operator. */
export const getLocalOperatorUrl = (): string => {
  const host = Constants.expoConfig?.hostUri?.split(':')[0] || 'localhost';
  return `http://${host}:${process.env.EXPO_PUBLIC_OPERATOR_PORT || 8080}`;
};
