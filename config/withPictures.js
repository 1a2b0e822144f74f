/**
 * Copies the prepared pictures into the native Android and iOS projects, where they become
 * resources of each application. The two modifications are chained: the iOS one wraps the
 * configuration that the Android one returns, so both run.
 */
const { cpSync, existsSync } = require('node:fs');
const { join } = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

const source = (projectRoot, platform) => {
  const folder = join(projectRoot, 'build/pictures', platform);
  if (!existsSync(folder))
    throw new Error('The pictures are missing: run `npx tsx scripts/pictures.ts` first');
  return folder;
};

/** Gives both phone projects the pictures that the application shows by name. */
module.exports = function withPictures(config) {
  const withAndroid = withDangerousMod(config, [
    'android',
    (mod) => {
      const { projectRoot, platformProjectRoot } = mod.modRequest;
      cpSync(source(projectRoot, 'android'), join(platformProjectRoot, 'app/src/main/res'), {
        recursive: true,
      });
      return mod;
    },
  ]);
  return withDangerousMod(withAndroid, [
    'ios',
    (mod) => {
      const { projectRoot, platformProjectRoot, projectName } = mod.modRequest;
      // The asset catalogue lies in the folder named after the project. Files already there stay,
      // except those with the same path, which are overwritten.
      cpSync(source(projectRoot, 'ios'), join(platformProjectRoot, projectName, 'Images.xcassets'), {
        recursive: true,
      });
      return mod;
    },
  ]);
};
