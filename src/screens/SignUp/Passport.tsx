/*
 * Collects two pictures of a passport and goes on to the check once both are there. Each slot has
 * its own state from usePicture, which also gives up the picker's file when the picture changes or
 * the screen goes. CheckPassport gets the pictures as route params, so their files last only while
 * this screen stays mounted beneath it.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IButtonType, Page, VeltoButton } from '@/components';
import { EGeneralColors, StylesHelper } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { filePickers } from '@/platform/files/filePickers';
import type { PickedFile } from '@/platform/files/filePickers.types';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { ImagePicker } from './imagePicker';
import { signUpStyles } from './signUpStyles';
import { VeltoMarkerNumber } from './VeltoMarkerNumber';

/** Nothing of a passport stays on the phone: the picker's copy goes with the picture or with the screen. */
function usePicture() {
  const [picture, setPicture] = useState<PickedFile>();
  // The cleanup holds the picture of its own run: a change from A to B forgets A and keeps B, and
  // leaving the screen then forgets B. Without a picture there is no cleanup.
  useEffect(() => {
    if (picture) return () => filePickers.forget(picture);
  }, [picture]);
  // Without as const the result would be typed as an array of either kind, and the callers could
  // not take picture and setter apart.
  return [picture, setPicture] as const;
}

/** The two pages of the passport that the operator has to see. */
export function Passport({ navigation }: ScreenProps<'Passport'>) {
  const [photo, setPhoto] = usePicture();
  const [address, setAddress] = usePicture();
  // A ref and not state: CheckPassport gets the same object at each visit, so whatever is put into
  // it there outlives that screen, and a change to it draws nothing here.
  const typed = useRef({});
  // The order matters: the index gives the number beside each task, so photo is 1 and address is
  // 2.
  const slots = [
    { text: texts.passport.photo, picture: photo, onChange: setPhoto },
    { text: texts.passport.address, picture: address, onChange: setAddress },
  ];

  const goOn = () => {
    // The button is disabled in the same case; the check also narrows both types, so that the
    // params below cannot hold undefined.
    if (!photo || !address) return;
    AnalyticsService.reportEvent(TEvent.SP_Scan_Passport_Complete);
    navigation.navigate(IScreensNames.CheckPassport, { photo, address, typed });
  };

  return (
    <Page hidesBackButton title={texts.passport.title} contentStyle={styles.content}>
      <VeltoText style={signUpStyles.text}>{texts.passport.description}</VeltoText>
      {slots.map(({ text, picture, onChange }, index) => (
        <View key={text} style={styles.step}>
          <View style={styles.task}>
            <VeltoMarkerNumber number={index + 1} />
            <VeltoText style={[signUpStyles.text, styles.taskText]}>{text}</VeltoText>
          </View>
          <ImagePicker
            label={text}
            picture={picture}
            onChange={onChange}
            styles={styles.picture}
            containerStyle={styles.slot}
          />
        </View>
      ))}
      <VeltoButton
        type={IButtonType.main}
        title={texts.global.next}
        disabled={!photo || !address}
        onPress={goOn}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { gap: 24, paddingHorizontal: 24 },
  step: { gap: 12 },
  task: { flexDirection: 'row', gap: 12 },
  taskText: { flex: 1, lineHeight: 20, paddingTop: 2 },
  slot: {
    ...StylesHelper.elevationLevel1,
    width: '100%',
    aspectRatio: 2,
    borderRadius: 8,
    backgroundColor: EGeneralColors.white,
  },
  picture: { borderRadius: 8 },
});
