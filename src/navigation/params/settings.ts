import type { TImage } from '@/components/images';
import type { IncomingLine, Plan, Tariff } from '@/server/operations/models';
import type { IArrowPosition, InitialConfigurationSteps } from '@/texts/enums/firstSteps';
import type { TariffChangeResultType } from '@/texts/enums/screenModes';

/** The first steps with a new exchange, its numbers, plans and tariffs. */
export interface SettingsParams {
  InitialConfiguration: { step?: InitialConfigurationSteps } | undefined;
  MainSettings: { initialConfigurationReject?: SkippedStep } | undefined;
  NumberEdit: { item: IncomingLine; icon: TImage };
  AvailablePlanDetail: PlanParams;
  PlanChangeRestrictionsInfo: PlanParams;
  PlanChangeInfoSuccess: PlanParams;
  AvailableTariffDetail: { selectedTariff: Tariff };
  TariffChangeResult: TariffChangeParams;
  TariffChangeResultSwipeDisabled: TariffChangeParams;
}

/** A screen that does one of the first steps. */
export interface WizardTask {
  /** The step that follows: `InitialConfiguration` opens with it when the task is done. */
  goBackToInitialConfigurationStep: InitialConfigurationSteps;
}

/** Tells on a tab's first screen where a skipped step can be done later. */
export interface SkippedStep {
  text: string;
  arrowPosition: IArrowPosition;
  nextStep: InitialConfigurationSteps;
}

interface PlanParams {
  plan: Plan;
}

interface TariffChangeParams {
  type: TariffChangeResultType;
  /** The new tariff's name, after a success. */
  tariff?: string | null;
}
