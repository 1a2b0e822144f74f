/**
 * Holds fixed switches and a version string; nothing is computed here.
 */
export const FeatureFlags = {
  features: { newBanners: true, roleModel: true, version: '5.5.1' },
};
