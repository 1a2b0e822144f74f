import { useHandler } from '@/components/hooks';
import { IScreensNames } from '@/texts/enumIndex';
import type { InitialConfigurationSteps } from '@/texts/enums/firstSteps';
import { NavigationService } from './NavigationService';
import type { WizardTask } from './params/settings';
import type { ScreenNavigation } from './screenNavigation';

/**
 * Closes a screen. One that does the task of a first step leads to what follows when the task is done, else back to
 * that `step`.
 */
export function useFirstStep(
  navigation: ScreenNavigation,
  params: Partial<WizardTask> | undefined,
  step: InitialConfigurationSteps,
) {
  const next = params?.goBackToInitialConfigurationStep;
  return useHandler((isDone: boolean) => {
    // An answer may come late: whoever has gone to another tab stays there.
    if (!next || !navigation.isFocused()) return navigation.goBack();
    NavigationService.navigate(IScreensNames.InitialConfiguration, { step: isDone ? next : step });
  });
}
