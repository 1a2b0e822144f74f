import { StyleSheet, View } from 'react-native';
import { IButtonType, Page, VeltoButton, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { ETextColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import texts from '@/texts/catalogue';
import { offerStyles } from './offerStyles';

const { noGroupTitle, createGroup } = texts.dashboard.settings.callRecordSettings;

/** Says why a group is needed first, and leads to making one. */
export const EmptyGroup = ({ navigation, route }: ScreenProps<'EmptyGroup'>) => (
  <Page
    title={route.params.title}
    contentStyle={styles.content}
    footer={
      <VeltoButton
        type={IButtonType.main}
        title={createGroup}
        onPress={() => navigation.replace('AddGroup')}
      />
    }
  >
    <VeltoImage name={TImage.add_group} />
    <VeltoText accessibilityRole="header" style={offerStyles.title}>
      {noGroupTitle}
    </VeltoText>
    <View style={styles.reason}>
      <View style={styles.bar} />
      <VeltoText style={[offerStyles.text, styles.text]}>
        {texts.needGroup[route.params.emptyGroupType]}
      </VeltoText>
    </View>
  </Page>
);

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center', gap: 24, paddingBottom: 48 },
  reason: { flexDirection: 'row', alignSelf: 'stretch', gap: 12 },
  bar: { width: 3, borderRadius: 2, backgroundColor: ETextColors.dark },
  text: { flex: 1 },
});
