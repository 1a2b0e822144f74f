/*
 * Shows a notice with one button for getting a new version. The button calls getNewVersion and
 * gives it openStore to use, and the splash is hidden once the screen has mounted.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { IButtonType, Notice, Page, VeltoButton } from '@/components';
import { TImage } from '@/components/images';
import { safeOpenURL } from '@/components/VeltoText';
import { getNewVersion } from '@/platform/builds/newVersion';
import { hideSplash } from '@/platform/device/splash';
import texts from '@/texts/catalogue';

/**
 * The link is asked for at each call and not when the module loads.
 */
const openStore = () => safeOpenURL('UpdateVersion', texts.global.storeLink());

/** Stands in place of the whole application when the servers no longer speak its version. */
export function UpdateVersion() {
  // Without this the splash could go on covering the notice, as no other screen is there to hide
  // it.
  useEffect(hideSplash, []);
  const { title, description, update } = texts.updateVersion;

  return (
    <Page header={null} contentStyle={styles.column}>
      <Notice image={TImage.icon} imageSize={60} title={title} description={description} />
      <VeltoButton type={IButtonType.main} title={update} onPress={() => getNewVersion(openStore)} />
    </Page>
  );
}

const styles = StyleSheet.create({
  column: { gap: 0, alignItems: 'center', justifyContent: 'center' },
});
