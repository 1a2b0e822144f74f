/*
 * Turns the action picked for an auto attendant rule into a finished `execute`. END_CALL needs no
 * target and is reported at once; the other actions open a screen, or make a group first, and
 * their callbacks end in `set`, which hands the result to `onChange`. Picking the action the rule
 * already has offers its stored target and wait time as defaults.
 */
import { useNewGroup } from '@/blocks/NewGroup';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import {
  type AutoAttendantExecute,
  type AutoAttendantRule,
  EAutoAttendantAction,
} from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { ExternalPhoneScreenMode } from '@/texts/enums/screenModes';
import { getPhoneNumberFormatted } from '@/texts/format';

const { actions } = texts.autoAttendant;
const { END_CALL, VOICE_MAIL, REDIRECT_GROUP, REDIRECT_MEMBER, REDIRECT_EXT_NUMBER } = EAutoAttendantAction;
const MAX_RING_TIME = 200;

const formatNumber = (number: string) => getPhoneNumberFormatted(number, true);

/** Gives the function that asks where the chosen action leads. Until that is answered the rule keeps the former one. */
export function useActionChoice(
  navigation: ScreenNavigation,
  current: AutoAttendantRule['execute'],
  onChange: (execute: AutoAttendantExecute) => void,
) {
  const { hasGroups, makeGroup } = useNewGroup(navigation);

  return (action: EAutoAttendantAction) => {
    const isCurrent = current?.action === action;
    // A change of action starts empty: an address stored for VOICE_MAIL must not turn up as the
    // number of REDIRECT_EXT_NUMBER.
    const param = (isCurrent && current.param) || '';
    const waitTime = (isCurrent && current.wait_time) || null;
    // Without a second argument the former wait time is kept. An explicit null stays null, since a
    // default only replaces undefined.
    const set = (next: string, wait_time = waitTime) => onChange({ action, param: next, wait_time });

    switch (action) {
      case END_CALL:
        return isCurrent || onChange({ action });
      case VOICE_MAIL:
        return navigation.navigate('AddMailForVoiceMail', {
          title: actions[VOICE_MAIL],
          defaultValue: param,
          onSubmit: (email) => set(email),
        });
      case REDIRECT_GROUP:
        // With no group to pick from, a new one is made and becomes the target.
        if (!hasGroups) return makeGroup(({ id }) => set(id));
        return navigation.navigate(
          'GroupChange',
          {
            activeGroupIds: param ? [param] : [],
            getGroup:
              ({ id }) =>
              () =>
                set(id),
            rootScreen: 'AutoAttendantRule',
            isNotMultiSelect: true,
            showSaveBtn: false,
          },
          'AutoAttendantRule',
        );
      case REDIRECT_MEMBER:
        return navigation.navigate('CallRecordEmployeeList', {
          selectedId: param || null,
          setEmployee: ({ id }) => set(id),
        });
      case REDIRECT_EXT_NUMBER:
        return navigation.navigate('ExternalPhone', {
          title: actions[REDIRECT_EXT_NUMBER],
          formMode: ExternalPhoneScreenMode.phone,
          defaultValue: param,
          timeout: waitTime ?? 0,
          timeoutLimit: MAX_RING_TIME,
          keyboardType: 'phone-pad',
          numberFormat: formatNumber,
          // This `waitTime` is the typed one and hides the outer: '30' gives 30, while '' and '0'
          // give null.
          onSubmit: (number, waitTime) => set(number, Number(waitTime) || null),
        });
      default:
        // Compilation fails here once the enum gets an action that has no case above.
        action satisfies never;
    }
  };
}
