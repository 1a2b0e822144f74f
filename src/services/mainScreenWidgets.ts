import texts from '@/texts/catalogue';
import { LocalStore } from './LocalStore';

const { widgets } = texts.dashboard;

export type WidgetTag = keyof typeof widgets;

/** One card of the home screen. */
export interface MainScreenWidget {
  id: number;
  title: string;
  /** Tells which card it is. */
  tag: WidgetTag;
  isActive: boolean;
  isCollapsed?: boolean;
}

/** The number of each card, in the order in which they stand at first. */
const ids: Record<WidgetTag, number> = {
  Balance: 1,
  Calls: 2,
  BusinessAnalyticsWidget: 3,
  CallsWidget: 4,
  GroupsWidget: 5,
  CallRecordsWidget: 6,
  VoiceMailWidget: 7,
  SchemesWidget: 8,
};

/** The home screen as each sign-in finds it. */
export const list: readonly MainScreenWidget[] = (Object.keys(ids) as WidgetTag[]).map((tag) => ({
  id: ids[tag],
  title: widgets[tag],
  tag,
  isActive: true,
  isCollapsed: false,
}));

interface StoredWidgets {
  /** Nothing when the text can't be read. */
  widgets?: MainScreenWidget[];
  /** There is no text at all. */
  isMissing: boolean;
}

/** What is kept may be from before an update that calls the card otherwise. */
const withTitle = (widget: MainScreenWidget): MainScreenWidget => ({
  ...widget,
  title: widgets[widget.tag] ?? widget.title,
});

async function readWidgets(): Promise<StoredWidgets> {
  const text = await LocalStore.retrieveData('MAIN_SCREEN_ORDER');
  if (!text) return { isMissing: true };
  try {
    const stored = JSON.parse(text);
    if (!Array.isArray(stored)) return { isMissing: false };
    return { widgets: stored.map(withTitle), isMissing: false };
  } catch {
    return { isMissing: false };
  }
}

let last: Promise<unknown> = Promise.resolve();

/**
 * Reads the cards as the user arranged them, and keeps what `change` answers. The home screen, its cards and the
 * settings share one text: whoever comes second must see what the first has written.
 */
export function changeWidgets(
  change: (stored: StoredWidgets) => readonly MainScreenWidget[] | undefined,
): Promise<void> {
  const turn = last.then(async () => {
    const changed = change(await readWidgets());
    if (changed) await LocalStore.storeData('MAIN_SCREEN_ORDER', JSON.stringify(changed));
  });
  last = turn.catch(() => undefined);
  return turn;
}
