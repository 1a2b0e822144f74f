import { useDispatch, useSelector } from 'react-redux';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { authAC } from '@/store/actionCreatorIndex';
import { getProduct } from '@/store/selectorIndex';
import { askToLogOff } from './askToLogOff';
import { MainSettingsView } from './MainSettingsView';
import { menu } from './menu';

/** The "More" tab. */
export function MainSettings() {
  const dispatch = useDispatch();
  const product = useSelector(getProduct);

  const logOff = () => dispatch(authAC.logoffStart());
  const reportAndLogOff = async () => {
    await AnalyticsService.reportEvent(TEvent.Login_Out);
    logOff();
  };

  return (
    <MainSettingsView
      title={product?.name}
      groups={menu}
      onLogOff={() => askToLogOff(reportAndLogOff)}
      onEnvChange={logOff}
    />
  );
}
