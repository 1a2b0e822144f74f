/*
 * Lays out the black list page: a header with the explanation, the switch and the two add buttons,
 * and below it the entries in a long list. Data and handlers come in through props, and the only
 * state kept here is whether the user is editing. That mode decides the title of the bar button,
 * the look of the rows and whether a press on a row goes to onRemove or onEdit.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IButtonType, LongList, Page, SettingsGroup, TextLoader, VeltoButton } from '@/components';
import { SwitchRow } from '@/components/switchRow';
import { ETextCategory, EViewColors, StylesHelper } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { RequestState } from '@/server/loaders';
import type { BlackListNumber } from '@/server/operations/models';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { BlackListRow } from './BlackListRow';

interface BlackListViewProps {
  /**
   * May be undefined or null as well as empty; all three leave the edit button disabled and edit
   * mode off.
   */
  numbers?: BlackListNumber[] | null;
  state: RequestState;
  /** Unless the exchange goes by its white list. */
  isInForce: boolean;
  /** Calls without a number are let through. */
  isAllowed: boolean;
  /**
   * Makes the whole page busy while a removal is being sent.
   */
  isRemoving: boolean;
  onAllow: (isAllowed: boolean) => void;
  onAddPhone: () => void;
  onAddSip: () => void;
  /**
   * Called for a press on a row outside edit mode; within it the same press calls onRemove.
   */
  onEdit: (entry: BlackListNumber) => void;
  onRemove: (entry: BlackListNumber) => void;
  onReload: () => void;
}

const { title, description, allowCallsFromUndefinedNumbers, addPhone, addSip, emptyList, whiteListInForce } =
  texts.dashboard.settings.blackList;

/**
 * The key is the entry's id rather than its number, so two entries with the same text remain
 * distinct rows.
 */
const getKey = ({ number_id }: BlackListNumber) => number_id;
/**
 * Must agree with what BlackListRow draws: a second line of text appears under the same condition,
 * a comment that isn't empty, and takes the height from 52 to 64.
 */
const getRowHeight = ({ comment }: BlackListNumber) => (comment ? 64 : 52);

const side = StylesHelper.screenSide;

export function BlackListView(props: BlackListViewProps) {
  const { numbers, state, isInForce, isAllowed, isRemoving, onEdit, onRemove, onReload } = props;
  const [isEditModeEnabled, setIsEditModeEnabled] = useState(false);
  // Editing can be switched only once the list has loaded and has entries.
  const canEdit = state === RequestState.success && Boolean(numbers?.length);
  // The request state is left out on purpose of canEdit's stricter test: while a reload keeps the
  // entries in place, edit mode stays on and only its button is disabled. When the last entry
  // goes, the rows' mode ends by itself.
  const isEditing = isEditModeEnabled && Boolean(numbers?.length);

  return (
    <Page
      title={title}
      rightNavBarItem={{
        title: isEditing ? texts.global.submit : texts.global.rule,
        disabled: !canEdit,
        // The button works only when there are entries, and then isEditing equals the stored flag,
        // so this is a plain toggle.
        onPress: () => setIsEditModeEnabled(!isEditing),
      }}
      isBusy={isRemoving}
      scrolls={false}
    >
      <LongList
        isCard
        items={numbers}
        getKey={getKey}
        Row={BlackListRow}
        rowProps={{ isEditing, onPress: isEditing ? onRemove : onEdit }}
        rowHeight={getRowHeight}
        lineStart={isEditing ? 52 : 16}
        state={state}
        onRetry={onReload}
        onRefresh={onReload}
        skeleton={skeleton}
        emptyText={emptyList}
        header={
          <View style={styles.header}>
            <VeltoText category={ETextCategory.caption} style={styles.description}>
              {description}
            </VeltoText>
            {isInForce ? (
              <>
                <SettingsGroup>
                  <SwitchRow
                    text={allowCallsFromUndefinedNumbers}
                    style={styles.allow}
                    switcher={{ value: isAllowed, onValueChange: props.onAllow }}
                  />
                </SettingsGroup>
                <View style={styles.buttons}>
                  <VeltoButton
                    type={IButtonType.empty}
                    title={addPhone}
                    onPress={props.onAddPhone}
                    style={[styles.button, styles.wider]}
                  />
                  <VeltoButton
                    type={IButtonType.empty}
                    title={addSip}
                    onPress={props.onAddSip}
                    style={styles.button}
                  />
                </View>
              </>
            ) : (
              <VeltoText accessibilityLiveRegion="polite">{whiteListInForce}</VeltoText>
            )}
          </View>
        }
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  header: { gap: 16, paddingVertical: 16, paddingHorizontal: side },
  description: { color: EViewColors.statusBarOnboardingAndroid },
  allow: { paddingHorizontal: 16 },
  buttons: { flexDirection: 'row', gap: 8 },
  button: { flex: 1, flexBasis: 0, paddingHorizontal: 2 },
  // Half of a small screen would be too narrow for its words.
  wider: { flex: Device.isSE ? 1.3 : 1 },
  skeleton: { marginHorizontal: side },
  skeletonRow: { gap: 8, padding: 16 },
});

/**
 * This element is built once, when the module loads, and reads styles at that moment. It therefore
 * has to stay below the style sheet, while the component above may use both because it runs later.
 */
const skeleton = (
  <View style={styles.skeleton}>
    <SettingsGroup>
      {['first', 'second'].map((row) => (
        <View key={row} style={styles.skeletonRow}>
          <TextLoader height={22} />
          <TextLoader height={22} />
        </View>
      ))}
    </SettingsGroup>
  </View>
);
