/*
 * Lets the applicant switch between two forms, both of which stay mounted. The chosen index is the
 * only state here, and each form learns from it whether to draw itself. The fields, the sending
 * and the navigation belong to the forms, so switching back and forth loses nothing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Page, Promo, VeltoSegmentControl } from '@/components';
import { EViewColors } from '@/components/theme';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { SignUpEntitiesForm } from './SignUpEntitiesForm';
import { SignUpIndividualsForm } from './SignUpIndividualsForm';

const { title, individuals, entities } = texts.signUpInitScreen;
/**
 * The order matters: the index of the pressed segment is compared with 0 for individuals and 1 for
 * entities below.
 */
const applicants = [{ name: individuals }, { name: entities }];

/** The application of a future customer. */
export function SignUpInit({ navigation }: ScreenProps<'SignUpInit'>) {
  // Starts at 0, so the form for individuals is shown first.
  const [applicant, setApplicant] = useState(0);
  return (
    <Page title={title}>
      <View style={styles.promo}>
        <Promo />
      </View>
      <VeltoSegmentControl
        stretch
        buttonList={applicants}
        activeIndex={applicant}
        onChange={setApplicant}
        containerStyle={styles.segments}
        periodContainerStyle={styles.track}
      />
      <View style={styles.form}>
        <SignUpIndividualsForm isVisible={applicant === 0} navigation={navigation} />
        <SignUpEntitiesForm isVisible={applicant === 1} navigation={navigation} />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  // With the page's own 16 as far from what surrounds it as on the way in.
  promo: { alignItems: 'center', marginVertical: Device.isSE ? 8 : 24 },
  segments: { backgroundColor: EViewColors.transparent },
  track: { backgroundColor: EViewColors.searchBarBackground },
  form: { gap: 24 },
});
