/*
 * Builds the addresses and service keys for each environment once, when the module is loaded.
 * Every setting passes through address, which falls back to a local one, and describe derives the
 * remaining addresses from the results. Production differs in one point: its CLIENT_WEB_URL is the
 * site, not the cabinet.
 */
import { getLocalOperatorUrl } from '@/platform/builds/localOperator';
import { IEnv } from './IEnv';
import { serviceKeys } from './serviceKeys';

export interface EnvConfig {
  /** The application server: no slash at its end, nor at that of any other address here. */
  GRAPHQL_URL: string;
  GRAPHQL_VVPBX_URL: string;
  CALL_RECORD_DOWNLOAD_URL: string;
  MELODY_DOWNLOAD_URL: string;
  AUTH_URL: string;
  /** The web cabinet. */
  CLIENT_URL: string;
  /** Where the links to further details of the integrations begin. */
  CLIENT_WEB_URL: string;
  BUY_NUMBER_URL: string;
  /**
   * The same in every environment, like the key below, since describe takes both from serviceKeys.
   */
  AMPLITUDE_API_KEY: string;
  ONESIGNAL_API_KEY: string;
}

const local = getLocalOperatorUrl();
/**
 * An empty setting counts as missing, hence || and not ??. Slashes at the end are cut however many
 * there are, so 'host/api//' becomes 'host/api'.
 */
const address = (setting: string | undefined, localAddress: string) =>
  (setting || localAddress).replace(/\/+$/, '');

/**
 * Shared by all environments, as only one setting exists for it.
 */
const siteUrl = address(process.env.EXPO_PUBLIC_SITE_URL, `${local}/site`);

/**
 * Each argument falls back on its own, so a build that sets only some of them mixes configured and
 * local addresses.
 */
function describe(
  graphql: string | undefined,
  auth: string | undefined,
  client: string | undefined,
): EnvConfig {
  // Trimmed before the paths are appended below; otherwise they would begin with a double slash.
  const graphqlUrl = address(graphql, local);
  const clientUrl = address(client, `${local}/cabinet`);
  return {
    GRAPHQL_URL: graphqlUrl,
    GRAPHQL_VVPBX_URL: `${graphqlUrl}/graphql/vvpbx`,
    CALL_RECORD_DOWNLOAD_URL: `${graphqlUrl}/blob/download-call-record`,
    MELODY_DOWNLOAD_URL: `${graphqlUrl}/blob/download-melody`,
    AUTH_URL: address(auth, local),
    CLIENT_URL: clientUrl,
    CLIENT_WEB_URL: clientUrl,
    BUY_NUMBER_URL: `${siteUrl}/shop/numbers`,
    AMPLITUDE_API_KEY: serviceKeys.analytics,
    ONESIGNAL_API_KEY: serviceKeys.push,
  };
}

// The build replaces only settings that are written out in full.
export const environments: Readonly<Record<IEnv, EnvConfig>> = {
  [IEnv.dev]: describe(
    process.env.EXPO_PUBLIC_DEV_GRAPHQL_URL,
    process.env.EXPO_PUBLIC_DEV_AUTH_URL,
    process.env.EXPO_PUBLIC_DEV_CLIENT_URL,
  ),
  [IEnv.prerelease]: describe(
    process.env.EXPO_PUBLIC_PRERELEASE_GRAPHQL_URL,
    process.env.EXPO_PUBLIC_PRERELEASE_AUTH_URL,
    process.env.EXPO_PUBLIC_PRERELEASE_CLIENT_URL,
  ),
  [IEnv.pres]: describe(
    process.env.EXPO_PUBLIC_PRES_GRAPHQL_URL,
    process.env.EXPO_PUBLIC_PRERELEASE_AUTH_URL,
    process.env.EXPO_PUBLIC_PRES_CLIENT_URL,
  ),
  [IEnv.prod]: {
    ...describe(
      process.env.EXPO_PUBLIC_PROD_GRAPHQL_URL,
      process.env.EXPO_PUBLIC_PROD_AUTH_URL,
      process.env.EXPO_PUBLIC_PROD_CLIENT_URL,
    ),
    CLIENT_WEB_URL: siteUrl,
  },
};
