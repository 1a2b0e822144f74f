import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { CardField, CardLink, IButtonType, type InputRef, SettingsGroup, VeltoButton } from '@/components';
import { SwitchRow } from '@/components/switchRow';
import { EGeneralColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import type { Group } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { Device } from '@/services/Device';
import { usePaidOption } from '@/store/hooks/usePaidOption';
import { getCurrentProductInfo } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IServices } from '@/texts/enums/services';
import { clearMarks } from '@/texts/format';
import type { GroupFormState } from './formState';
import { PaidNote, PaidOptions } from './PaidOptions';
import { getNamedServices, isOffered } from './paidServices';
import { reportAlgorithm } from './reportAlgorithm';

const { group: groupTexts, global } = texts;
const MAX_NAME_LENGTH = 64;
const MAX_NUMBER_LENGTH = 5;

interface GroupFormViewProps {
  form: GroupFormState;
  errors: { name: boolean; number: boolean };
  /** The stored group; none for a new one. */
  group?: Group;
  navigation: Pick<ScreenNavigation, 'navigate'>;
  nameInput: Ref<InputRef>;
  canDelete: boolean;
  change: (changes: Partial<GroupFormState>) => void;
  onChangeName: (name: string) => void;
  onChangeNumber: (number: string) => void;
  remove: () => void;
}

export function GroupFormView(props: GroupFormViewProps) {
  const { form, errors, group, navigation, nameInput, canDelete, change, remove } = props;
  const isEditMode = Boolean(group);
  const members = group?.members ?? [];
  const inactiveCount = members.filter(({ active }) => active === false).length;
  const namedServices = getNamedServices(form, useSelector(getCurrentProductInfo));
  const sameEmployee = usePaidOption(IServices.ALG_PERSON_OPERATOR);
  const callback = usePaidOption(IServices.GROUP_AUTO_CALLBACK);

  const onChangeForward = (forward: boolean) => {
    if (forward) AnalyticsService.reportEvent(TEvent.Groups_Callforward_On);
    change({ forward });
  };
  const onChangeRecall = (recall: boolean) => {
    if (recall) AnalyticsService.reportEvent(TEvent.Groups_Autocallback_On);
    change({ recall });
  };

  const chooseReceiveCall = () =>
    navigation.navigate('ReceiveCall', {
      receiveCall: form.receiveCall,
      onSubmit: (receiveCall) => change({ receiveCall }),
    });
  const chooseAlgorithm = () =>
    navigation.navigate('Algorithm', {
      algorithm: form.algorithm,
      onSubmit: (algorithm) => {
        reportAlgorithm(algorithm, isEditMode);
        change({ algorithm });
      },
    });
  const openWaiting = () =>
    navigation.navigate('WaitingForOperatorResponse', {
      waitingForOperatorResponseMelody: form.waitingForOperatorResponseMelody,
      melodyId: group?.melody_id,
      operatorAnswerLeftEnable: form.operatorAnswerLeftEnable,
      yourQueueNumberEnable: form.yourQueueNumberEnable,
      onSubmit: (waitingForOperatorResponseMelody, operatorAnswerLeftEnable, yourQueueNumberEnable) =>
        change({ waitingForOperatorResponseMelody, operatorAnswerLeftEnable, yourQueueNumberEnable }),
    });
  const chooseRecallNumber = () =>
    navigation.navigate('RecallNumber', {
      selectedRecallNumber: form.selectedRecallNumber,
      onSubmit: (selectedRecallNumber) => change({ selectedRecallNumber }),
    });

  return (
    <>
      <SettingsGroup>
        <CardField
          ref={nameInput}
          title={groupTexts.form.name}
          placeholder={groupTexts.name}
          value={form.name}
          onChangeText={props.onChangeName}
          maxLength={MAX_NAME_LENGTH}
          isWrong={errors.name}
          errorText={global.notEmptyMessage}
        />
        <CardField
          title={groupTexts.form.number}
          placeholder={groupTexts.form.numberPlaceholder}
          value={form.number}
          onChangeText={props.onChangeNumber}
          maxLength={MAX_NUMBER_LENGTH}
          keyboardType={Device.isIOS ? 'number-pad' : 'numeric'}
          isWrong={errors.number && Boolean(form.number)}
          errorText={groupTexts.numberAlreadyInUse}
        />
        <CardLink
          title={groupTexts.form.receiveCall}
          text={form.receiveCall?.title ?? ''}
          onPress={chooseReceiveCall}
        />
        <CardLink
          title={groupTexts.form.algorithm}
          text={form.algorithm?.title ?? ''}
          onPress={chooseAlgorithm}
        />
      </SettingsGroup>
      {group && (
        <SettingsGroup>
          <CardLink
            text={groupTexts.waitingForOperatorResponse.employees}
            description={groupTexts.form.members(members.length - inactiveCount, inactiveCount)}
            onPress={() =>
              navigation.navigate('InnerEmployeeList', {
                group,
                title: groupTexts.waitingForOperatorResponse.employees,
              })
            }
          />
        </SettingsGroup>
      )}
      <SettingsGroup title={groupTexts.additionalSettings}>
        <CardLink text={groupTexts.waitingForOperatorResponse.title} onPress={openWaiting} />
        <View style={styles.fixed}>
          <VeltoText style={styles.text}>{texts.autoAttendant.title}:</VeltoText>
          <VeltoText style={[styles.text, styles.fixedValue]}>{global.default}</VeltoText>
        </View>
        {namedServices.length > 0 && <PaidOptions services={namedServices} isEditMode={isEditMode} />}
      </SettingsGroup>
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
      {isEditMode && canDelete && (
        <VeltoButton
          type={IButtonType.link}
          title={groupTexts.deleteGroupTitle}
          textStyle={styles.remove}
          onPress={remove}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  fixed: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: 16,
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  text: textStyles.row,
  fixedValue: { flexGrow: 1, textAlign: 'right', color: EGeneralColors.secondary },
  switch: { paddingHorizontal: 16 },
  remove: { color: EGeneralColors.error },
});
