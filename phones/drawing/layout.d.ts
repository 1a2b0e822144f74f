import type { loadYoga } from 'yoga-layout/load';
import type { Platform } from '../build';
import type { Scrolled, View } from '../view';

interface Options {
  width: number;
  height: number;
  scale: number;
  /** How much larger than usual the system shows texts. */
  fontScale: number;
  insets: { top: number; bottom: number };
  platform: Platform;
}

export function createLayout(
  yoga: Awaited<ReturnType<typeof loadYoga>>,
  options: Options,
  widthOf: (text: string, style: { fontSize?: number; fontWeight?: number | string }) => number,
  childrenOf?: (view: View) => View[],
): { layOut: (views: View[], scrolled?: Scrolled) => View };
