import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { IButtonType, Notice, VeltoButton } from '@/components';
import { TImage } from '@/components/images';
import { EViewColors } from '@/components/theme';
import { safeOpenURL } from '@/components/VeltoText';
import { hideSplash } from '@/platform/splash';
import texts from '@/texts/catalogue';

const openStore = () => safeOpenURL('UpdateVersion', texts.global.storeLink());

/** Stands in place of the whole application when the servers no longer speak its version. */
export function UpdateVersion() {
  useEffect(hideSplash, []);
  const { title, description, update } = texts.updateVersion;

  return (
    <SafeAreaView style={styles.page}>
      <View style={styles.column}>
        <Notice image={TImage.icon} imageSize={60} title={title} description={description} />
        <VeltoButton type={IButtonType.main} title={update} onPress={openStore} />
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: EViewColors.background },
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
});
