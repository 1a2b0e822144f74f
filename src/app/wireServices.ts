import type { Store } from 'redux';
import { VeltoAlertManager } from '@/components';
import { Navigator } from '@/navigation/NavigationService';
import { PushNotificationService } from '@/navigation/PushNotificationService';
import { api } from '@/server/auth/api';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import { Reauthorization } from '@/server/pipeline';
import { AppStateService } from '@/services/AppStateService';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { ConfigService } from '@/services/ConfigService';
import { RateAppService } from '@/services/RateAppService';
import { BannerHelper } from '@/store/account/BannerHelper';
import { UpSaleService } from '@/store/product/UpSaleService';
import type { RootState } from '@/store/state';

const services = [
  ConfigService,
  RxGraphAPI,
  Reauthorization,
  AnalyticsService,
  Navigator,
  VeltoAlertManager,
  UpSaleService,
  BannerHelper,
  RateAppService,
  PushNotificationService.getInstance(),
];

/** The one place that hands the store to the services, for the application as for its tests. */
export function wireServices(store: Store<RootState>) {
  for (const service of services) service.setStore(store);
  AppStateService.init(store);
  for (const follow of [api.changeUrlListener, RxGraphAPI.changeUrlListener, Reauthorization.authListener]) {
    store.subscribe(follow);
  }
}
