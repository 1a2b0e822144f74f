/*
 * Reports a completed plan change: the plan name from the route params goes through getChangeText
 * into the details, and the footer button leads back to the dashboard.
 */
import { BackToDashboard } from '@/blocks/BackToDashboard';
import { ResultPage } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import texts from '@/texts/catalogue';
import { getChangeText } from './getChangeText';

const { title, success } = texts.dashboard.settings.plan;

export const PlanChangeInfoSuccess = ({ route }: ScreenProps<'PlanChangeInfoSuccess'>) => (
  <ResultPage
    title={title}
    result={success.title}
    details={getChangeText(success.details, route.params.plan.plan_name)}
    footer={<BackToDashboard />}
  />
);
