import { type TurboModule, TurboModuleRegistry } from 'react-native';

interface SourceCode extends TurboModule {
  getConstants: () => { scriptURL?: string | null };
}

/** The machine that serves this development build also runs the local operator; the script's address names it. */
export const getLocalOperatorUrl = (): string => {
  const script = TurboModuleRegistry.get<SourceCode>('SourceCode')?.getConstants().scriptURL;
  const host = script?.match(/^https?:\/\/([^/:]+)/)?.[1] ?? 'localhost';
  return `http://${host}:${process.env.EXPO_PUBLIC_OPERATOR_PORT || 8080}`;
};
