/*
 * Draws the fields of a group's form and opens the screens on which its larger settings are
 * chosen. The values come from form, typed text goes out through onChangeName and onChangeNumber,
 * and the setting screens get an onSubmit that hands a partial update to change. Whether group is
 * given decides what appears: the employees card needs a stored group, and the delete button needs
 * canDelete as well.
 */
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { CardField, CardLink, IButtonType, type InputRef, SettingsGroup, VeltoButton } from '@/components';
import { EGeneralColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { Group } from '@/server/operations/models';
import { Device } from '@/services/Device';
import { getCurrentProductInfo } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { PaidOptions } from './PaidOptions';
import { getNamedServices } from './paidServices';
import { Recommended, type RecommendedProps } from './Recommended';
import { reportAlgorithm } from './reportAlgorithm';

const { group: groupTexts, global } = texts;
/**
 * Enforced by the input through maxLength, so typing stops at 64 characters and no error text is
 * needed for the length.
 */
const MAX_NAME_LENGTH = 64;

/**
 * form, navigation and change come in through RecommendedProps and are also handed on to
 * Recommended.
 */
interface GroupFormViewProps extends RecommendedProps {
  /**
   * The view shows number only while the field has text, because its message speaks of a number
   * already in use and would not fit an empty field.
   */
  errors: { name: boolean; number: boolean };
  /** The stored group; none for a new one. */
  group?: Group;
  nameInput: Ref<InputRef>;
  canDelete: boolean;
  onChangeName: (name: string) => void;
  /**
   * Gets the text as entered. The numeric keyboard is only a choice of keys, and pasted text may
   * hold other characters.
   */
  onChangeNumber: (number: string) => void;
  remove: () => void;
}

export function GroupFormView(props: GroupFormViewProps) {
  const { form, errors, group, navigation, nameInput, canDelete, change, remove } = props;
  const isEditMode = Boolean(group);
  const members = group?.members ?? [];
  // Compared strictly with false, so a member whose active is missing counts as active. Of 5
  // members with 2 inactive, the card's description is built from 3 and 2.
  const inactiveCount = members.filter(({ active }) => active === false).length;
  // Worked out from the form as it stands, unsaved edits included; an empty result hides
  // PaidOptions. The useSelector call in the argument is a hook, so this line must keep running at
  // each render and not move behind a condition.
  const namedServices = getNamedServices(form, useSelector(getCurrentProductInfo));

  // The current value travels along as a parameter, and the answer comes back through onSubmit.
  // That callback belongs to the render in which the link was pressed, so its change must still
  // work when the other screen calls it later.
  const chooseReceiveCall = () =>
    navigation.navigate('ReceiveCall', {
      receiveCall: form.receiveCall,
      onSubmit: (receiveCall) => change({ receiveCall }),
    });
  const chooseAlgorithm = () =>
    navigation.navigate('Algorithm', {
      algorithm: form.algorithm,
      // The report goes out when the choice is submitted, not when the group is saved, and nothing
      // here checks whether the algorithm differs from the former one.
      onSubmit: (algorithm) => {
        reportAlgorithm(algorithm, isEditMode);
        change({ algorithm });
      },
    });
  // One screen edits three fields of the form and returns them by position, so the parameters of
  // onSubmit must keep the order in which that screen passes them: swapping the two flags would
  // exchange the settings. All three reach change in a single call. melodyId is taken from the
  // stored group and is undefined for a new one.
  const openWaiting = () =>
    navigation.navigate('WaitingForOperatorResponse', {
      waitingForOperatorResponseMelody: form.waitingForOperatorResponseMelody,
      melodyId: group?.melody_id,
      operatorAnswerLeftEnable: form.operatorAnswerLeftEnable,
      yourQueueNumberEnable: form.yourQueueNumberEnable,
      onSubmit: (waitingForOperatorResponseMelody, operatorAnswerLeftEnable, yourQueueNumberEnable) =>
        change({ waitingForOperatorResponseMelody, operatorAnswerLeftEnable, yourQueueNumberEnable }),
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
      <Recommended form={form} navigation={navigation} change={change} />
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

/**
 * The fixed row wraps: when label and value do not fit side by side, the value moves to a second
 * line and minHeight lets the row grow beyond 56. flexGrow with right alignment keeps the value at
 * the right edge in both cases.
 */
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
  remove: { color: EGeneralColors.error },
});
