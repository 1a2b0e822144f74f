import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { CardField, Page, SettingsGroup } from '@/components';
import { EViewColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';

interface NewNumberPageProps {
  title: string;
  field: ComponentProps<typeof CardField>;
  isWrong: boolean;
  note: string;
  canSubmit: boolean;
  onSubmit: () => void;
}

/** One field, what it is for, and the header's button. */
export const NewNumberPage = ({ title, field, isWrong, note, canSubmit, onSubmit }: NewNumberPageProps) => (
  <Page
    title={title}
    rightNavBarItem={{ title: texts.global.ready, disabled: !canSubmit, onPress: onSubmit }}
  >
    <SettingsGroup>
      <CardField autoFocus onSubmitEditing={() => canSubmit && onSubmit()} {...field} isWrong={isWrong} />
    </SettingsGroup>
    <VeltoText style={styles.note}>{note}</VeltoText>
  </Page>
);

const styles = StyleSheet.create({
  note: {
    marginTop: -8,
    marginHorizontal: 16,
    fontSize: 13,
    lineHeight: 18,
    color: EViewColors.statusBarOnboardingAndroid,
  },
});
