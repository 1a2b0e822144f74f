import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Page, Promo } from '@/components';
import { EGeneralColors, globalStyles } from '@/components/theme';
import { Device } from '@/services/Device';

interface SignInPageProps {
  title: string;
  children: ReactNode;
}

/** The frame of the screens on which a user types what proves who he is. */
export const SignInPage = ({ title, children }: SignInPageProps) => (
  <Page title={title} background={EGeneralColors.primaryWATSBackground} contentStyle={styles.content}>
    <Promo />
    {children}
  </Page>
);

const styles = StyleSheet.create({
  content: { ...globalStyles.authContainer, gap: Device.isSE ? 20 : 40 },
});
