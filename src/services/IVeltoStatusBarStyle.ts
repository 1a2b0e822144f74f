/** Who asked for the status bar's current look. */
export enum IVeltoStatusBarStyle {
  default = 'default',
  initialConfiguration = 'initialConfiguration',
  onboarding = 'onboarding',
  upSale = 'upSale',
  welcome = 'welcome',
  modal = 'modal',
  wats = 'wats',
}
