import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Page, Promo } from '@/components';
import { EGeneralColors, globalStyles } from '@/components/theme';
import { Device } from '@/services/Device';

interface SignInPageProps {
  title: string;
  isBusy?: boolean;
  children: ReactNode;
}

/** The frame of the screens on which a user types what proves who he is. */
export const SignInPage = ({ title, isBusy, children }: SignInPageProps) => (
  <Page
    title={title}
    isBusy={isBusy}
    background={EGeneralColors.primaryWATSBackground}
    contentStyle={styles.content}
  >
    <Promo />
    {children}
  </Page>
);

const styles = StyleSheet.create({
  content: { ...globalStyles.authContainer, gap: Device.isSE ? 20 : 40 },
});
