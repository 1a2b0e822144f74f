import { useNavigationState } from '@react-navigation/native';
import { useEffect, useMemo, useState } from 'react';
import { Boundary } from '@/components/Boundary';
import { LoadState } from '@/components/Loadable';
import { Page } from '@/components/Page';
import { updates } from '@/platform/builds/updates';
import { hideSplash } from '@/platform/device/splash';
import { RequestState } from '@/server/loaders';
import { offerUpdate } from './offerUpdate';
import type { ScreenName } from './routeTable';
import type { ScreenComponent, ScreenNavigation, ScreenProps } from './screenNavigation';

/** Most screens are there sooner: a header and a spinner that come and go at once would only flicker. */
const PATIENCE_MS = 300;

type ScreenFile = Readonly<Partial<Record<ScreenName, ScreenComponent>>>;

/** Where a screen comes from: a file, here or still to be fetched, whose component is called as the route. */
export class ScreenSource {
  screen?: ScreenComponent;

  constructor(
    private readonly name: ScreenName,
    private readonly file: ScreenFile | (() => Promise<ScreenFile>),
  ) {
    if (typeof file !== 'function') this.screen = file[name];
  }

  fetch = async () => {
    const file = typeof this.file === 'function' ? await this.file() : this.file;
    this.screen = file[this.name] as ScreenComponent;
    return this.screen;
  };
}

/** Fetches screens ahead of time, one after another. What fails is tried again when it opens. */
export async function prepareScreens(sources: readonly ScreenSource[]) {
  for (const source of sources) await source.fetch().catch(() => {});
}

interface LazyScreenProps extends ScreenProps<never> {
  source: ScreenSource;
}

interface FailedPageProps extends ScreenProps<never> {
  isFetching?: boolean;
  onRetry: () => void;
}

/** Stands in place of a screen that isn't there, with the way back from it. */
function FailedPage({ navigation, route, isFetching = false, onRetry }: FailedPageProps) {
  const isRoot = useNavigationState(({ routes }) => routes[0].key === route.key);
  useEffect(() => {
    if (!isFetching) hideSplash();
  }, [isFetching]);
  return (
    <Page hidesBackButton={isRoot} backButtonAction={navigation.goBack} scrolls={false}>
      <LoadState state={isFetching ? RequestState.in_progress : RequestState.error} onRetry={onRetry} />
    </Page>
  );
}

/** A screen whose file is fetched when it first opens. One that can't be drawn leaves the tabs and all others alone. */
export const LazyScreen = (props: LazyScreenProps) => (
  <Boundary renderFailed={(drawAgain) => <FailedPage {...props} onRetry={drawAgain} />}>
    <FetchedScreen {...props} />
  </Boundary>
);

function FetchedScreen({ source, ...props }: LazyScreenProps) {
  const [Early] = useState(() => source.screen);
  const [Late, setLate] = useState<ScreenComponent>();
  if (Early) return <Early {...props} />;
  if (Late) return <LateScreen {...props} Screen={Late} />;
  return <Loading {...props} source={source} onLoaded={(screen) => setLate(() => screen)} />;
}

interface LoadingProps extends LazyScreenProps {
  onLoaded: (screen: ScreenComponent) => void;
}

function Loading({ source, onLoaded, ...props }: LoadingProps) {
  const [phase, setPhase] = useState<'blank' | 'slow' | 'failed'>('blank');
  const isFetching = phase !== 'failed';

  // biome-ignore lint/correctness/useExhaustiveDependencies: the functions belong to the screen for good.
  useEffect(() => {
    if (!isFetching) {
      // The server may hold the files of a newer version only.
      offerUpdate(updates.restart).catch(() => undefined);
      return;
    }
    let isPast = false;
    const unlessPast =
      <T,>(step: (value: T) => void) =>
      (value: T) =>
        isPast || step(value);
    const timer = setTimeout(() => setPhase('slow'), PATIENCE_MS);
    source.fetch().then(
      unlessPast(onLoaded),
      unlessPast(() => setPhase('failed')),
    );
    return () => {
      isPast = true;
      clearTimeout(timer);
    };
  }, [isFetching]);

  if (phase === 'blank') return <Page header={null} scrolls={false} />;
  return <FailedPage {...props} isFetching={isFetching} onRetry={() => setPhase('slow')} />;
}

/** The navigator told of the screen's first focus while there was nobody to hear it. */
function LateScreen({ Screen, navigation, ...props }: ScreenProps<never> & { Screen: ScreenComponent }) {
  const [listeners] = useState(() => new Set<() => void>());

  const own = useMemo((): ScreenNavigation => {
    const addListener: ScreenNavigation['addListener'] = (event, listener) => {
      const remove = navigation.addListener(event, listener);
      if (event === 'focus') listeners.add(listener);
      return () => {
        listeners.delete(listener);
        remove();
      };
    };
    return { ...navigation, addListener };
  }, [navigation, listeners]);

  // The screen's own effects have run by now: its listeners are there.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, for the missed event.
  useEffect(() => {
    if (navigation.isFocused()) for (const listener of [...listeners]) listener();
  }, []);

  return <Screen {...props} navigation={own} />;
}
