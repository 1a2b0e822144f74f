import { useState } from 'react';
import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';

const PERIOD = 1200;

/** The browser animates each view by itself; the delay keeps all of them in step. */
export function PulsingView({ style, ...props }: ViewProps) {
  const [inStep] = useState(() => ({ animationDelay: `${-(performance.now() % PERIOD)}ms` }) as ViewStyle);
  return <View {...props} style={[style, styles.pulse, inStep]} />;
}

const styles = StyleSheet.create({
  pulse: {
    animationKeyframes: { '0%': { opacity: 1 }, '50%': { opacity: 0.4 }, '100%': { opacity: 1 } },
    animationDuration: `${PERIOD}ms`,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease',
  } as ViewStyle,
});
