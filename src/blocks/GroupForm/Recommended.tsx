/*
 * Draws two switches of the group form, for forwarding and for calling back, and the settings that
 * depend on them. It keeps no state: values come from the form, and each choice goes back through
 * change as a partial update. Under a switch that is on, a price note appears while the option
 * could still be connected for the product.
 */
import { StyleSheet, View } from 'react-native';
import { CardLink, SettingsGroup } from '@/components';
import { SwitchRow } from '@/components/switchRow';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { usePaidOption } from '@/store/hooks/usePaidOption';
import texts from '@/texts/catalogue';
import { IServices } from '@/texts/enums/services';
import { clearMarks } from '@/texts/format';
import type { GroupFormState } from './formState';
import { PaidNote } from './PaidOptions';
import { isOffered } from './paidServices';

const { group: groupTexts, global } = texts;

export interface RecommendedProps {
  form: GroupFormState;
  navigation: Pick<ScreenNavigation, 'navigate'>;
  change: (changes: Partial<GroupFormState>) => void;
}

/** What the group does for callers whom somebody knows, and for those whom nobody answered. */
export function Recommended({ form, navigation, change }: RecommendedProps) {
  // Both options are looked up whatever the switches say, because hooks must run in the same order
  // on every render.
  const sameEmployee = usePaidOption(IServices.ALG_PERSON_OPERATOR);
  const callback = usePaidOption(IServices.GROUP_AUTO_CALLBACK);

  // Only turning on is reported to analytics; turning off just changes the form.
  const onChangeForward = (forward: boolean) => {
    if (forward) AnalyticsService.reportEvent(TEvent.Groups_Callforward_On);
    change({ forward });
  };
  const onChangeRecall = (recall: boolean) => {
    if (recall) AnalyticsService.reportEvent(TEvent.Groups_Autocallback_On);
    change({ recall });
  };

  // The picker opens with the number the form shows now, which may be the stored one that
  // useGroupForm found and not one picked here. Its answer comes back through onSubmit and is
  // merged as a single field, so edits to the other fields stay.
  const chooseRecallNumber = () =>
    navigation.navigate('RecallNumber', {
      selectedRecallNumber: form.selectedRecallNumber,
      onSubmit: (selectedRecallNumber) => change({ selectedRecallNumber }),
    });

  return (
    <SettingsGroup title={groupTexts.recommended}>
      <View>
        <SwitchRow
          text={groupTexts.forward}
          // Its line break fits one width only.
          rowDescription={groupTexts.forwardHint.replace(/\s+/g, ' ')}
          switcher={{ value: form.forward, onValueChange: onChangeForward }}
          style={styles.switch}
        />
        {form.forward && isOffered(sameEmployee) && <PaidNote service={sameEmployee} />}
      </View>
      <SwitchRow
        text={groupTexts.recall}
        rowDescription={groupTexts.recallHint}
        switcher={{ value: form.recall, onValueChange: onChangeRecall }}
        style={styles.switch}
      />
      {form.recall && (
        <View>
          <CardLink
            title={groupTexts.recallNumber}
            text={clearMarks(form.selectedRecallNumber?.number_title) || global.notChosen}
            isWrong={!form.selectedRecallNumber}
            onPress={chooseRecallNumber}
          />
          {isOffered(callback) && <PaidNote service={callback} />}
        </View>
      )}
    </SettingsGroup>
  );
}

const styles = StyleSheet.create({ switch: { paddingHorizontal: 16 } });
