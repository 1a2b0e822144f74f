import { useEffect } from 'react';
import { Animated, Easing, type ViewProps } from 'react-native';
import { hasNativeDriver } from './motion';

const PERIOD = 1200;

/** One animation for all placeholders, so that they pulse together and cost no more than one. */
const pulse = new Animated.Value(1);

const fade = (toValue: number) =>
  Animated.timing(pulse, {
    toValue,
    duration: PERIOD / 2,
    easing: Easing.ease,
    useNativeDriver: hasNativeDriver,
  });
const loop = Animated.loop(Animated.sequence([fade(0.4), fade(1)]));

let users = 0;

const join = () => {
  users += 1;
  if (users > 1) return;
  // Once stopped, a loop starts again only after a reset.
  loop.reset();
  loop.start();
};

const leave = () => {
  users -= 1;
  if (users === 0) loop.stop();
};

/** Joins and leaves a frame later, when a list that exchanges its placeholders has settled. */
export function PulsingView({ style, ...props }: ViewProps) {
  useEffect(() => {
    requestAnimationFrame(join);
    return () => {
      requestAnimationFrame(leave);
    };
  }, []);
  return <Animated.View {...props} style={[style, { opacity: pulse }]} />;
}
