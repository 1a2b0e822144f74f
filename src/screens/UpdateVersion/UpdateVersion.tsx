import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { imageSources, TImage } from '@/components/images';
import { EFontWeight, ETextAlign, ETextCategory, ETextColor, EViewColors } from '@/components/theme';
import { IButtonType, VeltoButton } from '@/components/VeltoButton';
import { VeltoText } from '@/components/VeltoText';
import { openURL } from '@/platform/links';
import { hideSplash } from '@/platform/splash';
import texts from '@/texts/catalogue';

const openStore = () => {
  openURL(texts.global.storeLink()).catch(() => undefined);
};

/** Stands in place of the whole application when the servers no longer speak its version. */
export function UpdateVersion() {
  useEffect(hideSplash, []);
  const { title, description, update } = texts.updateVersion;

  return (
    <SafeAreaView style={styles.page}>
      <View style={styles.column}>
        <Image source={imageSources[TImage.icon]} style={styles.icon} />
        <VeltoText
          category={ETextCategory.title}
          color={ETextColor.primary}
          weight={EFontWeight.bold}
          textAlign={ETextAlign.center}
        >
          {title}
        </VeltoText>
        <VeltoText
          category={ETextCategory.body}
          color={ETextColor.primary}
          textAlign={ETextAlign.center}
          style={styles.description}
        >
          {description}
        </VeltoText>
        <VeltoButton type={IButtonType.main} title={update} onPress={openStore} />
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: EViewColors.background },
  column: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 16 },
  icon: { width: 60, height: 60, marginBottom: 24 },
  description: { marginTop: 8, marginBottom: 24 },
});
