/*
 * Maps a step of the first settings to its texts, its task list and the targets of its buttons,
 * without touching store or navigation. The main way carries the step to return to, and the skip
 * way carries the same step inside a rejection for the tab it opens. Both have to name the same
 * next step, or skipping and doing a task would lead to different places.
 */
import type { ScreenRequest } from '@/navigation/nextState';
import type { SkippedStep } from '@/navigation/params/settings';
import { ITabsName } from '@/navigation/TabBarNavigationOptionsService';
import { TEvent } from '@/services/analytics/events';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { IArrowPosition, InitialConfigurationSteps } from '@/texts/enums/firstSteps';

/**
 * The caller reports the event and then opens the screen request.
 */
interface Way {
  event: TEvent;
  to: ScreenRequest;
}

interface StepData {
  title: string;
  description: string;
  infoBlock?: string;
  toDoList: { number: number; done: boolean; title: string }[];
  primaryButtonText: string;
  /** To the screen that does the task. */
  primary: Way;
  /** To the tab where it can be done later. */
  skip?: Way & { tab: ITabsName };
  /**
   * True only for step5. The view then makes room for the picture, and the main button releases
   * the onboarding.
   */
  isFinish: boolean;
}

/**
 * Takes the shared texts out, so that steps keeps those of the single steps.
 */
const { stepsHint, buttons, toDoList, ...steps } = texts.initialConfiguration;
const { congratulations, addGroup, addCallsRecord, configureCallScheme, final } = steps;
const { step1, step2, step3, step4, step5 } = InitialConfigurationSteps;

/**
 * The order is that of the steps, as a task gets its number from its index: the first belongs to
 * step1, the fourth to step4.
 */
const tasks = [
  toDoList.addNewEmployee,
  toDoList.addNewGroup,
  toDoList.addCallsRecord,
  toDoList.configureCallScheme,
];

/** All tasks up to this one; those before it count as done, skipped ones too. */
const listTasks = (step: number) =>
  tasks.slice(0, step).map((title, index) => ({ number: index + 1, done: index + 1 < step, title }));

const skipTo = (
  event: TEvent,
  tab: ITabsName.employees | ITabsName.more,
  text: string,
  nextStep: InitialConfigurationSteps,
) => {
  // One flag picks both the arrow and the screen, so the arrow can't point to a tab other than the
  // one that opens.
  const isMore = tab === ITabsName.more;
  // Travels as a parameter to the opened screen, which thus knows the text to show and the step to
  // go on with.
  const initialConfigurationReject: SkippedStep = {
    text,
    arrowPosition: isMore ? IArrowPosition.more : IArrowPosition.employees,
    nextStep,
  };
  const name = isMore ? IScreensNames.MainSettings : IScreensNames.Employees;
  return { event, tab, to: { name, params: { initialConfigurationReject } } } as const;
};

/** What a step says and where its buttons lead. The group's step is left out where the plan has no groups. */
export function getScreenData(step: InitialConfigurationSteps, hasGroups: boolean): StepData {
  // Used by both ways out of step1, so without groups neither the main button nor skipping reaches
  // step2.
  const afterFirst = hasGroups ? step2 : step3;
  // There is no default: in strict mode TypeScript rejects the function if a new step is added
  // without its case.
  switch (step) {
    // Doesn't look at hasGroups: whoever asks for step2 gets it. Only the way out of step1 avoids
    // it.
    case step2:
      return {
        title: addGroup.title,
        description: stepsHint(2),
        infoBlock: addGroup.infoBlock,
        toDoList: listTasks(2),
        primaryButtonText: buttons.addGroup,
        primary: {
          event: TEvent.Firstrun_Step2_Add,
          to: {
            name: IScreensNames.NewEmployeesSwipeDisabled,
            params: { goBackToInitialConfigurationStep: step3, tabIndex: 1 },
          },
        },
        skip: skipTo(TEvent.Firstrun_Step2_Skip, ITabsName.employees, addGroup.rejection, step3),
        isFinish: false,
      };
    // listTasks(3) gives tasks 1 and 2 as done and 3 as open, since only numbers below the step
    // count as done.
    case step3:
      return {
        title: addCallsRecord.title,
        description: stepsHint(3),
        infoBlock: addCallsRecord.infoBlock,
        toDoList: listTasks(3),
        primaryButtonText: buttons.configure,
        primary: {
          event: TEvent.Firstrun_Step3_Add,
          to: {
            name: IScreensNames.CallRecordSettingsSwipeDisabled,
            params: { goBackToInitialConfigurationStep: step4 },
          },
        },
        skip: skipTo(TEvent.Firstrun_Step3_Skip, ITabsName.more, addCallsRecord.rejection, step4),
        isFinish: false,
      };
    case step4:
      return {
        title: configureCallScheme.title,
        description: stepsHint(4),
        infoBlock: configureCallScheme.infoBlock,
        toDoList: listTasks(4),
        primaryButtonText: buttons.configure,
        primary: {
          event: TEvent.Firstrun_Step4_Add,
          to: {
            name: IScreensNames.IVRSchemeCreateSwipeDisabled,
            params: { goBackToInitialConfigurationStep: step5 },
          },
        },
        skip: skipTo(TEvent.Firstrun_Step4_Skip, ITabsName.more, configureCallScheme.rejection, step5),
        isFinish: false,
      };
    // listTasks(5) finds just four tasks to slice, and all are done because 4 < 5. There is no
    // skip way, as nothing is left to put off.
    case step5:
      return {
        ...final,
        toDoList: listTasks(5),
        primaryButtonText: buttons.startUsing,
        primary: { event: TEvent.Firstrun_Step5, to: { name: IScreensNames.Dashboard } },
        isFinish: true,
      };
    case step1:
      return {
        title: congratulations.title,
        description: congratulations.description,
        infoBlock: congratulations.infoBlock,
        toDoList: listTasks(1),
        primaryButtonText: buttons.addEmployee,
        primary: {
          event: TEvent.Firstrun_Step1_Add,
          to: {
            name: IScreensNames.AddEmployee,
            params: { goBackToInitialConfigurationStep: afterFirst, tabIndex: 0 },
          },
        },
        skip: skipTo(TEvent.Firstrun_Step1_Skip, ITabsName.employees, congratulations.rejection, afterFirst),
        isFinish: false,
      };
  }
}
