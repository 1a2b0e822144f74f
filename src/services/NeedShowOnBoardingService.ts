import { LocalStore, type LocalStoreKey } from './LocalStore';

/** Keeps the first-visit hints away while the wizard of the first sign-in shows the way. */
export class NeedShowOnBoardingService {
  private static readonly instance = new NeedShowOnBoardingService();
  private onBoardingBlocked = false;

  static getInstance = () => NeedShowOnBoardingService.instance;

  blockOnBoarding = (isBlocked: boolean) => {
    this.onBoardingBlocked = isBlocked;
  };

  needShowOnSettingsScreen = () => this.needShow('ONBOARDING_SETTINGS_SHOWN');

  needShowOnStuffScreen = () => this.needShow('ONBOARDING_CREATE_GROUP_BEFORE_SHOWN');

  private needShow = async (key: LocalStoreKey) =>
    !this.onBoardingBlocked && !(await LocalStore.retrieveData(key));
}
