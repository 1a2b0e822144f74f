import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { navBar as NavBar } from '@/components';
import { iconGallery } from '@/components/icons/iconGallery';
import { EGeneralColors, ETextCategory, ETextColor } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';

/** The developers' list of every icon with its name. */
export const IconsScreen = () => (
  <SafeAreaView style={styles.screen}>
    <NavBar title="Иконки" />
    <ScrollView contentContainerStyle={styles.list}>
      {Object.entries(iconGallery).map(([name, Icon]) => (
        <View key={name} style={styles.row}>
          <Icon />
          <VeltoText category={ETextCategory.body} color={ETextColor.primary} style={styles.name}>
            {name}
          </VeltoText>
        </View>
      ))}
    </ScrollView>
  </SafeAreaView>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: EGeneralColors.primaryLightNew },
  list: { gap: 20, padding: 16, paddingBottom: 60 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  name: { flexShrink: 1 },
});
