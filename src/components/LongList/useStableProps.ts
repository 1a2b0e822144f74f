import { useLayoutEffect, useMemo, useRef } from 'react';

type Values = Record<string, unknown>;

/**
 * The same object until a value in it changes, so that memoised rows stay as they are. Functions keep their
 * identity, and a call runs the newest: they are for presses, not for drawing.
 */
export function useStableProps<P extends object>(props: P | undefined): P {
  const newest = useRef(props);
  useLayoutEffect(() => {
    newest.current = props;
  });
  const values = Object.entries(props ?? {});
  return useMemo(
    () =>
      Object.fromEntries(
        values.map(([name, value]) => [
          name,
          typeof value === 'function'
            ? (...args: unknown[]) => ((newest.current as Values)[name] as typeof value)(...args)
            : value,
        ]),
      ) as P,
    // biome-ignore lint/correctness/useExhaustiveDependencies: a list has the same properties at every drawing
    values.map(([, value]) => (typeof value === 'function' ? 'function' : value)),
  );
}
