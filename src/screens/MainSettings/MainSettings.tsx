import { useDispatch, useSelector } from 'react-redux';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { authAC } from '@/store/actionCreatorIndex';
import { getAccount, getProduct } from '@/store/selectorIndex';
import { IAccountStatus } from '@/texts/enums/account';
import { askToLogOff } from './askToLogOff';
import { MainSettingsView } from './MainSettingsView';
import { getMenu } from './menu';

/** The "More" tab. */
export function MainSettings() {
  const dispatch = useDispatch();
  const product = useSelector(getProduct);
  const isCanceled = useSelector(getAccount)?.status === IAccountStatus.canceled;

  const logOff = () => dispatch(authAC.logoffStart());
  const reportAndLogOff = async () => {
    await AnalyticsService.reportEvent(TEvent.Login_Out);
    logOff();
  };

  return (
    <MainSettingsView
      title={product?.name}
      groups={getMenu(isCanceled)}
      onLogOff={() => askToLogOff(reportAndLogOff)}
      onEnvChange={logOff}
    />
  );
}
