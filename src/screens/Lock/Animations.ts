import { Animated, Easing } from 'react-native';
import { hasNativeDriver } from '@/platform/drawing/motion';

export const CODE_LENGTH = 4;

const duration = 200;
/** The wave over the dots runs a little faster than everything else. */
const waveDuration = duration / 1.2;

const HALF = 1;
const FULL = 2;

const makeValues = () => Array.from({ length: CODE_LENGTH }, () => new Animated.Value(0));

/** Moves the dots of one PIN screen. */
export class Animations {
  /** 0 is hidden, 1 full size. */
  readonly codeItemsScale = makeValues();
  /** 0 is transparent, 1 half, 2 opaque. */
  readonly codeItemsOpacity = makeValues();
  /** Shakes the row; it rests at 0. */
  readonly codeItemsError = new Animated.Value(0);

  /** Fills the first dots and empties the others. */
  switchCodeItemsAnimation = (count: number) => this.codeItemsAnimation(count).start();

  /** A wave runs over the full dots, then they vanish. */
  successCodeItemsAnimation = (onEnd: () => void) =>
    this.run(
      [
        this.codeItemsAnimation(CODE_LENGTH),
        this.timingAnimation(duration / 2, this.codeItemsOpacity[0], HALF),
        ...this.codeItemsOpacity.slice(1).map((_, index) => this.parallelCodeItemsOpacityAnimation(index)),
        this.timingAnimation(duration / 2, this.codeItemsOpacity[CODE_LENGTH - 1], FULL),
        this.codeItemsAnimation(0),
      ],
      onEnd,
    );

  errorCodeItemsAnimation = (onEnd: () => void) =>
    this.run(
      [
        this.timingAnimation(duration, this.codeItemsError, 1),
        this.timingAnimation(duration / 2, this.codeItemsError, 0.5),
        this.timingAnimation(duration / 2, this.codeItemsError, 1),
        this.timingAnimation(duration, this.codeItemsError, 0),
      ],
      onEnd,
    );

  /** What was to follow an animation doesn't follow any more. */
  stop = () => {
    for (const value of [...this.codeItemsScale, ...this.codeItemsOpacity, this.codeItemsError]) {
      value.stopAnimation();
    }
  };

  private run = (steps: Animated.CompositeAnimation[], onEnd: () => void) =>
    Animated.sequence(steps).start(({ finished }) => finished && onEnd());

  private timingAnimation = (time: number, value: Animated.Value, toValue: number) =>
    Animated.timing(value, {
      toValue,
      duration: time,
      easing: Easing.ease,
      useNativeDriver: hasNativeDriver,
    });

  private codeItemsAnimation = (count: number) =>
    Animated.parallel([
      ...this.codeItemsScale.map((value, index) =>
        this.timingAnimation(duration, value, index < count ? 1 : 0),
      ),
      ...this.codeItemsOpacity.map((value, index) =>
        this.timingAnimation(duration, value, index < count ? FULL : 0),
      ),
    ]);

  /** Hands the half-bright spot from one dot to the next. */
  private parallelCodeItemsOpacityAnimation = (index: number) =>
    Animated.parallel([
      this.timingAnimation(waveDuration, this.codeItemsOpacity[index], FULL),
      this.timingAnimation(waveDuration, this.codeItemsOpacity[index + 1], HALF),
    ]);
}
