/*
 * Lets a maintainer put a page and two loadable blocks into any loader state by hand. The state
 * and the data are held apart, so the footer buttons can combine each state with names or with
 * none. Pull to refresh and retry run an imitation load, which takes a second and ends in success.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoginIconSquare } from '@/components/icons';
import { Loadable } from '@/components/Loadable';
import { Page } from '@/components/Page';
import { MenuGroup } from '@/components/SettingsGroup';
import { TextLoader } from '@/components/TextLoader';
import { EGeneralColors } from '@/components/theme';
import { VeltoButton } from '@/components/VeltoButton';
import { VeltoText } from '@/components/VeltoText';
import { RequestState } from '@/server/loaders';

export const isPage = true;

/** Every state of a loader, with and without former content, in a page and in a card. */
export default function Pages() {
  // Starts as loading although no load is running, so the first skeleton stays until a footer
  // button, a refresh or a retry changes it.
  const [state, setState] = useState(RequestState.in_progress);
  const [people, setPeople] = useState<string[]>();
  // Former names stay in place while this runs, which shows loading over old content. A state
  // chosen by hand during that second is overwritten when the timer fires.
  const load = () => {
    setState(RequestState.in_progress);
    setTimeout(() => {
      // Set before the state, so this load's success is not rendered ahead of its names.
      setPeople(['Анна Соколова', 'Вера Крылова']);
      setState(RequestState.success);
    }, 1000);
  };
  // Shared by both blocks, so the card, with its own skeleton and texts, and the bare block, with
  // the defaults, can be compared in the same state.
  const loadable = { state, data: people, onRetry: load };
  return (
    <Page
      hidesBackButton
      title="Pages"
      rightNavBarItem={{ title: 'Пусто', onPress: () => setPeople(undefined) }}
      onRefresh={load}
      isLoading={state === RequestState.in_progress}
      footer={Object.values(RequestState).map((name) => (
        <VeltoButton key={name} title={name} disabled={name === state} onPress={() => setState(name)} />
      ))}
    >
      <View style={styles.card}>
        <Loadable
          {...loadable}
          skeleton={<TextLoader height={44} />}
          failedText="Сотрудники не загружены. Повторить?"
          emptyText="Нет сотрудников"
        >
          {(names) => <VeltoText>{names.join(', ')}</VeltoText>}
        </Loadable>
      </View>
      <Loadable {...loadable}>
        {(names) => (
          <MenuGroup
            title="Сотрудники"
            rows={names.map((text) => ({ text, Icon: LoginIconSquare, onPress: () => undefined }))}
          />
        )}
      </Loadable>
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { padding: 16, borderRadius: 12, backgroundColor: EGeneralColors.white },
});
