import './browserModules';
import { benchFirstLoad } from './firstLoad';
import { benchFormatting } from './formatting';
import { benchHistory } from './history';
import { benchHome } from './home';
import { benchKit } from './kit';
import { benchSelectors } from './selectors';
import { benchTabs } from './tabs';

/** Each gives the lines to print. Add yours here. */
const benches: (() => string[] | Promise<string[]>)[] = [
  benchFormatting,
  benchSelectors,
  benchFirstLoad,
  benchKit,
  benchHistory,
  benchHome,
  benchTabs,
];

async function run() {
  for (const bench of benches) {
    for (const line of await bench()) console.log(line);
  }
}

run();
