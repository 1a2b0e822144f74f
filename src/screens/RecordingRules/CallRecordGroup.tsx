/*
 * Edits the recording rule of one group, be it new or existing. Group id and record type are local
 * state that starts from the rule in the route params, and the group is looked up in the store on
 * each render. A press on the group field leads either to making a group or to the choice among
 * those that exist, and both get setGroup for the result. Saving joins the two values with the
 * fields of useRuleFields. With no groups in the store, NobodyToRecord takes the place of the
 * form.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import { useNewGroup } from '@/blocks/NewGroup';
import { Page } from '@/components';
import { TImage } from '@/components/images';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, Loader } from '@/server/loaders';
import { ECallRecordType, type Group } from '@/server/operations/models';
import { Device } from '@/services/Device';
import { PERMISSION } from '@/services/PermissionService';
import { employeesAC } from '@/store/actionCreatorIndex';
import { isSame } from '@/store/requests/layOver';
import { getGroups, getProductId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { EmptyGroupType } from '@/texts/enums/screenModes';
import { NobodyToRecord } from './NobodyToRecord';
import { RuleFields } from './RuleFields';
import { findById } from './rules';
import { SettingField } from './SettingField';
import { SheetField } from './SheetField';
import { useRuleFields, useRuleSaving } from './useRuleForm';

const listLoader = new Loader(ILoaderName.GroupList);
const { callRecordSettings } = texts.dashboard.settings;
const { callRecordTypes, ruleType } = callRecordSettings;
/**
 * The sheet shows its rows in this order, and each type is also the key of its title in
 * callRecordTypes.
 */
const recordTypes = [ECallRecordType.group, ECallRecordType.group_and_direct];

/** Records the calls of a group, with or without those that reach its members directly. */
export function CallRecordGroup({ navigation, route: { params } }: ScreenProps<'CallRecordGroup'>) {
  const rule = params?.rule;
  const productId = useSelector(getProductId) ?? '';
  const groups = useSelector(getGroups);
  const [groupId, setGroupId] = useState(rule?.group_id);
  const [recordType, setRecordType] = useState(rule?.group_recording_type);
  const fields = useRuleFields(rule);
  const { hasGroups, makeGroup } = useNewGroup(navigation, EmptyGroupType.record);
  // Group and type are compared as pairs in the same order, so a change of either one counts, as
  // does one in the other fields.
  const hasChanged =
    fields.hasChanged || !isSame([groupId, recordType], [rule?.group_id, rule?.group_recording_type]);
  const { saveRule, leave, isSending, addButton } = useRuleSaving({ navigation, rule, hasChanged });

  if (groups.length === 0) {
    return (
      <NobodyToRecord
        loader={listLoader}
        read={() => employeesAC.getGroups({ productId })}
        title={ruleType.group}
        picture={TImage.add_group}
        missing={callRecordSettings.noGroupTitle}
        reason={callRecordSettings.noGroupDescription}
        buttonTitle={callRecordSettings.createGroup}
        permission={PERMISSION.CREATE_GROUP}
        onPress={() => navigation.navigate('AddGroup')}
      />
    );
  }

  const group = findById(groups, groupId);
  // A new rule has no record type to begin with, so the condition stays true until the user has
  // chosen a group, a type and at least one direction. It also keeps NaN out of group_id, which
  // Number would give without a group.
  const button = addButton(!group || !recordType || fields.directions.length === 0, () =>
    saveRule({ group_id: Number(group?.id), group_recording_type: recordType }, fields),
  );
  // Takes a whole group but keeps only its id; the name shown is read from the store. The record
  // type stays as it was, since it doesn't depend on which group is chosen.
  const setGroup = ({ id }: Group) => setGroupId(Number(id));
  const chooseGroup = () => {
    // hasGroups is the answer of useNewGroup, not the length checked above. If it is false the
    // list isn't opened, and setGroup goes to makeGroup instead.
    if (!hasGroups) return makeGroup(setGroup);
    navigation.navigate(
      'GroupChange',
      {
        title: texts.group.groupChoice,
        // Works in two steps: called with the chosen group it changes nothing yet, but returns the
        // function that sets it.
        getGroup: (chosen) => () => setGroup(chosen),
        activeGroupIds: group ? [group.id] : [],
        rootScreen: IScreensNames.CallRecordGroup,
        isNotMultiSelect: true,
      },
      IScreensNames.CallRecordGroup,
    );
  };

  return (
    <Page
      title={ruleType.group}
      backButtonAction={leave}
      rightNavBarItem={Device.isIOS ? button : undefined}
      isBusy={isSending}
    >
      <RuleFields fields={fields} disabled={!group} button={button}>
        <SettingField
          icon={TImage.group}
          title={callRecordSettings.group}
          value={group?.name}
          onPress={chooseGroup}
        />
        <SheetField
          icon={TImage.ic_rec}
          title={callRecordSettings.callRecordType}
          value={recordType && callRecordTypes[recordType]}
          disabled={!group}
          getRows={() =>
            recordTypes.map((type) => ({
              title: callRecordTypes[type],
              icon: type === recordType && 'check',
              onPress: () => setRecordType(type),
            }))
          }
        />
      </RuleFields>
    </Page>
  );
}
