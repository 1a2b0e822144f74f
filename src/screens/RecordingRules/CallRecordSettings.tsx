/*
 * Shows and edits the call recording settings of the chosen exchange, or a load state while no
 * exchange is known. Settings are read into a form that is compared with what is saved: fields
 * change the form, the save button sends it, and a successful save leaves the screen. Rules go
 * another way, through their own hook and editor screens, and do not wait for the save button.
 * Leaving reports whether recording is set up, which decides where the first steps go on. The form
 * is read on mounting and again on each focus.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { IButtonType, LoadState, Page, useLeaving, VeltoButton, VeltoImage } from '@/components';
import { useAndroidBackButton, useHandler } from '@/components/hooks';
import { TImage } from '@/components/images';
import { textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { useFirstStep } from '@/navigation/useFirstStep';
import { ECallRecordModeType, ICallRecTariffMode } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventProp } from '@/services/analytics/events';
import { useAccountReading } from '@/store/hooks/useAccountReading';
import { useNewestNames } from '@/store/hooks/useNewestNames';
import { getCallsRecMode, getCallsRecTariff, getEmployees, getProductId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { InitialConfigurationSteps } from '@/texts/enums/firstSteps';
import { PaidServices } from './PaidServices';
import { RecordMode } from './RecordMode';
import { RecordProperties } from './RecordProperties';
import { RecordRules } from './RecordRules';
import { RuleList } from './RuleList';
import { findById, getRuleType, type RuleType } from './rules';
import { isEmailMissing, toExcluded, withDirections } from './settingsForm';
import { usePlanOffer } from './usePlanOffer';
import { useRecordingSettings } from './useRecordingSettings';
import { useRules } from './useRules';

const { leaveConfirm, needBaseATC, needExpandATC, noRecordModeDescription, title } =
  texts.dashboard.settings.callRecordSettings;

type Props = ScreenProps<'CallRecordSettings' | 'CallRecordSettingsSwipeDisabled'>;

/**
 * Serves both ways into an editor: opened with a `rule` it edits that one, opened without it adds
 * a new one.
 */
const editors = {
  employee: 'CallRecordEmployee',
  group: 'CallRecordGroup',
  number: 'CallRecordNumber',
} as const;

/** What an exchange records, where recordings go and what that costs. */
export function CallRecordSettings(props: Props) {
  const { navigation, route } = props;
  const productId = useSelector(getProductId);
  const account = useAccountReading();

  const leave = useFirstStep(navigation, route.params, InitialConfigurationSteps.step3);
  const goBack = () => leave(false);
  // The settings answer by themselves.
  useAndroidBackButton(goBack, !productId);

  // The key mounts the settings anew when the exchange changes, so neither a half-edited form nor
  // an e-mail error is carried over to another exchange.
  if (productId) return <Settings key={productId} productId={productId} leave={leave} {...props} />;
  return (
    <Page title={title} backButtonAction={goBack}>
      <LoadState state={account.state} onRetry={account.readAgain} />
    </Page>
  );
}

interface SettingsProps extends Props {
  productId: string;
  /** To where the user came from: the settings or the first steps, which go on when recording is set up. */
  leave: (isDone: boolean) => void;
}

function Settings({ navigation, route: { params }, productId, leave }: SettingsProps) {
  const step = params?.goBackToInitialConfigurationStep;
  const employees = useSelector(getEmployees);
  const tariffs = useSelector(getCallsRecTariff) ?? [];
  const modes = useSelector(getCallsRecMode);
  const [isEmailWrong, setIsEmailWrong] = useState(false);
  const planOffer = usePlanOffer(() => navigation.navigate('AvailablePlanList'));

  // Without their names, rules and exclusions would look as if there were none.
  const readNames = useNewestNames(productId);
  const rules = useRules(productId);
  const settings = useRecordingSettings({
    productId,
    // Outside the first steps the screen closes when the settings can't be read. Within them it
    // stays, and the load state below offers another try.
    onUnreadable: () => {
      if (!step) leave(false);
    },
    onSaved: () => leave(true),
    isReadLater: Boolean(step),
  });
  // Both effects below depend on `load`. It has to keep its identity between renders, or each
  // render would start another reading.
  const load = useHandler(() => {
    settings.load();
  });
  useEffect(load, [load]);
  // Reads again when the user comes back from an editor or a picker. `addListener` returns its own
  // unsubscribe function, which the effect passes on as cleanup.
  useEffect(() => navigation.addListener('focus', load), [navigation, load]);

  const { form, saved, change } = settings;
  /** Nothing can be saved then: the arrow is the only way on. */
  const isRecording =
    saved !== undefined &&
    saved.tariff !== ICallRecTariffMode.disabled &&
    (saved.mode === ECallRecordModeType.all ||
      (saved.mode === ECallRecordModeType.rule && rules.rules.length > 0 && !rules.isNobodyRecorded));
  /** A new rule is saved at once, and looks as if the mode that it needs were, too. */
  const goBack = useLeaving({
    hasChanged: settings.hasChanged,
    isSaving: settings.isSaving,
    question: leaveConfirm,
    // Unsaved changes count as not done even where the saved settings record, so someone who
    // discards changes is taken to the earlier step.
    onLeave: () => leave(isRecording && !settings.hasChanged),
  });

  // Stands after all hooks, whose order must not vary between renders. Below it `form` and `saved`
  // are known to be there.
  if (!form || !saved) {
    return (
      <Page title={title} backButtonAction={goBack}>
        <LoadState state={settings.loadState} onRetry={load} />
      </Page>
    );
  }

  const report = (event: TEvent, type: string) =>
    AnalyticsService.reportEvent(event, { [TEventProp.type]: type });

  // The form keeps ids as numbers, employees have them as strings, hence the conversions here and
  // in `chooseExceptions`.
  const excludedIds = form.excluded.map(({ id }) => id);
  // For display only. Someone whom the employee list lacks drops out here but stays in
  // `form.excluded`, so saving doesn't lose the exclusion.
  const excluded = employees.filter(({ id }) => excludedIds.includes(Number(id)));
  const chooseExceptions = () =>
    navigation.navigate('CallRecordExceptions', {
      // The picker reads the list anew: somebody who is missing here may be in it by then, and must be ticked.
      selectedList: excludedIds.map((id) => findById(employees, id) ?? { id: String(id) }),
      setExceptions: (chosen) => change({ excluded: toExcluded(chosen) }),
    });
  const openEditor = (kind: RuleType) => navigation.navigate(editors[kind]);

  const save = () => {
    // Compared with `saved` too, since the check depends on more than the form. A wrong address
    // stops the whole save, including a changed tariff or mode.
    const isWrong = isEmailMissing(form, saved);
    setIsEmailWrong(isWrong);
    if (!isWrong) settings.save();
  };

  /** Elsewhere nobody sees them. */
  const hasNoDirection = form.mode === ECallRecordModeType.all && form.directions.length === 0;
  // Taken from `saved`, because a tariff merely picked in the form is not paid for yet and its
  // price must still be shown.
  const isTariffAllPayed = saved.tariff === ICallRecTariffMode.all;
  return (
    <Page
      title={title}
      backButtonAction={goBack}
      onRefresh={() => {
        // Settings and employee names are read separately, so a pull has to start both.
        load();
        readNames();
      }}
      isBusy={settings.isSaving || rules.isSending}
    >
      <RecordProperties
        {...{ form, tariffs, isTariffAllPayed, isEmailWrong }}
        setRecordTariff={(tariff) => {
          report(TEvent.Record_Tariff, tariff);
          change({ tariff });
        }}
        setRecordStorage={(storage) => {
          report(TEvent.Record_Storage, storage);
          change({ storage });
        }}
        setRecordEmail={(email) => {
          // Takes the error away while the user types; the address is checked again on the next
          // save.
          setIsEmailWrong(false);
          change({ email: email.trim() });
        }}
        onNeedBaseATC={(message) => planOffer.show({ title: needBaseATC.title, message })}
      />
      <RecordMode
        recordMode={form.mode}
        isNobodyRecorded={rules.isNobodyRecorded}
        hasRules={Boolean(
          modes?.some(({ mode, available }) => mode === ECallRecordModeType.rule && available),
        )}
        setRecordMode={(mode) => {
          report(TEvent.Record_Select, mode);
          // Works on the newest form instead of the one rendered. Where no direction was ever
          // chosen, switching to recording all calls fills in all three, so the user doesn't start
          // with a form that can't be saved.
          change((newest) => withDirections({ ...newest, mode }));
        }}
        onNeedExtendedATC={() =>
          planOffer.show({ title: needExpandATC.title, message: needExpandATC.description })
        }
      />
      <RecordRules
        form={form}
        recordExceptions={excluded}
        setRecordDirections={(toggle) => change(({ directions }) => ({ directions: toggle(directions) }))}
        onPressExceptions={chooseExceptions}
        onAddRule={openEditor}
      />
      {form.mode === ECallRecordModeType.manual && <NothingRecorded />}
      {form.mode === ECallRecordModeType.rule && (
        <RuleList
          {...rules}
          editRule={(rule) => {
            // A rule whose kind isn't recognised has no editor, so tapping it does nothing.
            const kind = getRuleType(rule);
            if (kind) navigation.navigate(editors[kind], { rule });
          }}
        />
      )}
      <PaidServices {...{ form, tariffs, isTariffAllPayed }} />
      <VeltoButton
        type={IButtonType.main}
        title={texts.global.save}
        disabled={!settings.hasChanged || hasNoDirection}
        onPress={save}
        style={styles.save}
      />
      {planOffer.dialog}
    </Page>
  );
}

/**
 * Follows the mode in the form, so it appears as soon as that mode is picked, before saving.
 */
const NothingRecorded = () => (
  <View style={styles.manual}>
    <VeltoImage name={TImage.no_call_records} style={styles.picture} />
    <VeltoText style={styles.text}>{noRecordModeDescription}</VeltoText>
  </View>
);

const styles = StyleSheet.create({
  manual: { alignItems: 'center', gap: 16, paddingVertical: 8 },
  picture: { width: 80, height: 80 },
  text: { ...textStyles.paragraph, textAlign: 'center' },
  save: { marginTop: 8 },
});
