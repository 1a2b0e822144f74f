import type { DurationParts } from '@/texts/format';

/** "01:02:05" */
export const toClock = ({ hoursString, minutesString, secondsString }: DurationParts) =>
  `${hoursString}:${minutesString}:${secondsString}`;
