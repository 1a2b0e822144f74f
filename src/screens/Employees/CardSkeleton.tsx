import { StyleSheet, View } from 'react-native';
import { SettingsGroup, TextLoader } from '@/components';
import { LOADING } from '@/texts/spoken';
import { CARD_TEXT_START } from './ContainerItem';

const Row = () => (
  <View style={styles.row}>
    <TextLoader height={24} width={24} />
    <TextLoader height={18} width={180} />
  </View>
);

/** An employee's card as long as he is not known. */
export const CardSkeleton = () => (
  <View role="progressbar" accessibilityLabel={LOADING} style={styles.column}>
    <View style={styles.name}>
      <TextLoader height={26} width={200} />
    </View>
    <SettingsGroup textStart={CARD_TEXT_START}>
      <Row />
      <Row />
    </SettingsGroup>
    <SettingsGroup textStart={CARD_TEXT_START}>
      <Row />
      <Row />
      <Row />
    </SettingsGroup>
  </View>
);

const styles = StyleSheet.create({
  column: { gap: 16 },
  name: { alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, height: 64, paddingHorizontal: 16 },
});
