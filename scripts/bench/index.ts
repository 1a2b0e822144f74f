import './browserModules';
import { benchFirstLoad } from './firstLoad';
import { benchFormatting } from './formatting';
import { benchHistory } from './history';
import { benchHome } from './home';
import { benchKit } from './kit';
import { benchSelectors } from './selectors';
import { benchTabs } from './tabs';

/** Each gives the lines to print. Add yours here. */
const benches: Readonly<Record<string, () => string[] | Promise<string[]>>> = {
  formatting: benchFormatting,
  selectors: benchSelectors,
  'first load': benchFirstLoad,
  kit: benchKit,
  history: benchHistory,
  home: benchHome,
  tabs: benchTabs,
};

async function run() {
  const all = Object.entries(benches);
  for (const [place, [name, bench]] of all.entries()) {
    // Some take a minute. Whoever keeps the figures alone doesn't get these lines.
    console.error(`${place + 1} of ${all.length}: ${name}…`);
    for (const line of await bench()) console.log(line);
  }
}

run();
