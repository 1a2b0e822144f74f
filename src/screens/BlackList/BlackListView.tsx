import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IButtonType, Loadable, Page, SettingsGroup, TextLoader, VeltoButton } from '@/components';
import { switchRow as SwitchRow } from '@/components/switchRow';
import { ETextCategory, EViewColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { RequestState } from '@/server/loaders';
import type { BlackListNumber } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { BlackListRow } from './BlackListRow';

interface BlackListViewProps {
  numbers?: BlackListNumber[] | null;
  state: RequestState;
  /** Calls without a number are let through. */
  isAllowed: boolean;
  isRemoving: boolean;
  onAllow: (isAllowed: boolean) => void;
  onAddPhone: () => void;
  onAddSip: () => void;
  onEdit: (entry: BlackListNumber) => void;
  onRemove: (entry: BlackListNumber) => void;
  onReload: () => void;
}

const { title, description, allowCallsFromUndefinedNumbers, addPhone, addSip, emptyList } =
  texts.dashboard.settings.blackList;

export function BlackListView(props: BlackListViewProps) {
  const { numbers, state, isAllowed, isRemoving, onAllow, onAddPhone, onAddSip, onEdit, onRemove, onReload } =
    props;
  const [isEditModeEnabled, setIsEditModeEnabled] = useState(false);
  const canEdit = state === RequestState.success && Boolean(numbers?.length);
  const isEditing = isEditModeEnabled && Boolean(numbers?.length);

  return (
    <Page
      title={title}
      rightNavBarItem={{
        title: isEditing ? texts.global.submit : texts.global.rule,
        disabled: !canEdit,
        onPress: () => setIsEditModeEnabled(!isEditing),
      }}
      isBusy={isRemoving}
      onRefresh={onReload}
      isLoading={state === RequestState.in_progress}
    >
      <VeltoText category={ETextCategory.caption} style={styles.description}>
        {description}
      </VeltoText>
      <SettingsGroup>
        <SwitchRow
          text={allowCallsFromUndefinedNumbers}
          style={styles.allow}
          switcher={{ value: isAllowed, onValueChange: onAllow }}
        />
      </SettingsGroup>
      <View style={styles.buttons}>
        <VeltoButton type={IButtonType.empty} title={addPhone} onPress={onAddPhone} style={styles.button} />
        <VeltoButton type={IButtonType.empty} title={addSip} onPress={onAddSip} style={styles.button} />
      </View>
      <Loadable
        state={state}
        data={numbers}
        onRetry={onReload}
        skeleton={<BlackListSkeleton />}
        emptyText={emptyList}
      >
        {(entries) => (
          <SettingsGroup textStart={isEditing ? 52 : undefined}>
            {entries.map((entry) => (
              <BlackListRow
                key={entry.number_id}
                entry={entry}
                isEditing={isEditing}
                onPress={() => (isEditing ? onRemove : onEdit)(entry)}
              />
            ))}
          </SettingsGroup>
        )}
      </Loadable>
    </Page>
  );
}

const BlackListSkeleton = () => (
  <SettingsGroup>
    {['first', 'second'].map((row) => (
      <View key={row} style={styles.skeletonRow}>
        <TextLoader height={22} />
        <TextLoader height={22} />
      </View>
    ))}
  </SettingsGroup>
);

const styles = StyleSheet.create({
  description: { color: EViewColors.statusBarOnboardingAndroid },
  allow: { paddingHorizontal: 16 },
  buttons: { flexDirection: 'row', gap: 8 },
  button: { flex: 1, flexBasis: 0, paddingHorizontal: 4 },
  skeletonRow: { gap: 8, padding: 16 },
});
