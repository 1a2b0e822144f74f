import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { KeyboardAwareScrollView } from '@/components/KeyboardAwareScrollView';
import { navBar as NavBar } from '@/components/navBar';
import { ETextCategory, ETextColor, globalStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { Device } from '@/services/Device';

interface RecoveryPageProps {
  title: string;
  description: ReactNode;
  children: ReactNode;
}

/** One step on the way to a new password. */
export const RecoveryPage = ({ title, description, children }: RecoveryPageProps) => (
  <SafeAreaView style={globalStyles.safeAreaViewStyleWithBackground}>
    <NavBar title={title} />
    <KeyboardAwareScrollView contentContainerStyle={styles.content}>
      <VeltoText category={ETextCategory.body} color={ETextColor.primary} style={styles.description}>
        {description}
      </VeltoText>
      {children}
    </KeyboardAwareScrollView>
  </SafeAreaView>
);

const styles = StyleSheet.create({
  content: { paddingVertical: 24, paddingHorizontal: Device.isSE ? 8 : 16 },
  description: { lineHeight: 22, marginBottom: 24 },
});
