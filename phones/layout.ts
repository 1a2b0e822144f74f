/*
 * Prepares the layout of a screen for one platform, joining the Yoga engine, the phone's measures
 * and the widths of its font. The caller gets the `layOut` function along with the screen and
 * insets it was made for.
 */
import type { Platform } from './build';
import { createLayout } from './drawing/layout';
import { measureBy } from './fonts';
import { visibleChildren } from './screen';
import type { Layout } from './view';

const SCREENS = {
  android: { width: 412, height: 915, scale: 2.625, fontScale: 1, densityDpi: 420 },
  ios: { width: 390, height: 844, scale: 3, fontScale: 1 },
};
const INSETS = { android: { top: 24, bottom: 48 }, ios: { top: 47, bottom: 34 } };

/** `size` is that of another phone, or of its texts. */
export async function loadLayout(platform: Platform, size?: Partial<Layout['screen']>): Promise<Layout> {
  const { loadYoga } = await import('yoga-layout/load');
  // What `size` gives wins, the rest stays: `{ width: 320 }` keeps the height and scale of the
  // platform.
  const screen = { ...SCREENS[platform], ...size };
  const insets = INSETS[platform];
  const options = { ...screen, insets, platform };
  const { layOut } = createLayout(await loadYoga(), options, measureBy(platform), visibleChildren);
  return { screen, insets, layOut };
}
