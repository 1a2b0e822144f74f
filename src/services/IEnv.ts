/** The servers the application can work with. */
export enum IEnv {
  dev = 'dev',
  prerelease = 'prerelease',
  pres = 'pres',
  prod = 'prod',
}
