import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { KeyboardAwareScrollView } from '@/components/KeyboardAwareScrollView';
import { navBar as NavBar } from '@/components/navBar';
import { Promo } from '@/components/Promo';
import { globalStyles } from '@/components/theme';
import { Device } from '@/services/Device';

interface SignInPageProps {
  title: string;
  children: ReactNode;
}

/** The frame of the screens on which a user types what proves who he is. */
export const SignInPage = ({ title, children }: SignInPageProps) => (
  <SafeAreaView style={globalStyles.safeAreaViewStyleWithBackground}>
    <NavBar title={title} />
    <KeyboardAwareScrollView
      keyboardDismissMode="interactive"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
    >
      <Promo />
      {children}
    </KeyboardAwareScrollView>
  </SafeAreaView>
);

const styles = StyleSheet.create({
  content: { ...globalStyles.authContainer, gap: Device.isSE ? 20 : 40, paddingBottom: 24 },
});
